/*
 * Packs pictures into atlas pages and describes where each one went. packAtlas first cuts each
 * picture to its visible area, then sorts by height and places the areas on pages, and copies
 * pixels only when all places are known, since page heights depend on them. Two lists run parallel
 * to the pictures: "from" is the area inside the picture, "to" the area on its page. Sizes used
 * for placing include a gap on all sides, while the stored areas do not.
 */
#include "pack/PackAtlas.h"

#include <algorithm>
#include <cmath>
#include <cstring>

#include "core/base/Json.h"
#include "platform/AtlasFormat.h"

namespace {
constexpr int LargestPage = 4096;  // what all phones can draw
constexpr int UsualPage = 2048;
// Between two pictures, filled with their own edges, so that neighbours never shine through, also in the
// smaller copies that the device makes of a texture.
constexpr int Gap = 4;

// Counted from the top left corner. The right and bottom ends, x + width and y + height, lie just
// outside.
struct Area {
    int x = 0, y = 0, width = 0, height = 0;
};

/// What is left without the transparent rows and columns at the edges. One of them stays: it makes the
/// edge of the drawn picture soft.
Area visibleArea(const Picture& picture) {
    // Rims are measured from the edges of the whole picture, so cutting it would shift them.
    if (!picture.rims.isEmpty()) return {0, 0, picture.width, picture.height};
    // The bounds start crossed over, so the first visible pixel sets all four. If right is still 0
    // afterwards, there was none.
    int left = picture.width, top = picture.height, right = 0, bottom = 0;
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            if (picture.pixel(x, y)[3] == 0) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = std::max(bottom, y + 1);
        }
    }
    // An invisible picture keeps one pixel, so that it still gets a sprite with a size above zero.
    if (right == 0) return {0, 0, 1, 1};
    // In a picture 10 wide with visible columns 3 to 5, left 3 and right 6 become 2 and 7, so the
    // width is 5. At the picture's edge there is nothing to add.
    left = std::max(0, left - 1), right = std::min(picture.width, right + 1);
    top = std::max(0, top - 1), bottom = std::min(picture.height, bottom + 1);
    return {left, top, right - left, bottom - top};
}

/// A page that is filled from the top; each new area goes where it ends highest.
class Page {
public:
    Page(int width, int height) : _filled(width, 0), _height(height) {}

    // Reads the size of the area and sets its position. If it returns false, neither the area nor
    // the page has changed.
    bool place(Area& area) {
        const int width = area.width + 2 * Gap, height = area.height + 2 * Gap;
        // One more than the lowest start that still fits, so that y < bestY also checks the page's
        // height.
        int best = -1, bestY = _height - height + 1;
        for (int x = 0; x + width <= static_cast<int>(_filled.size()); ++x) {
            // With equal first columns, moving right by one drops nothing from the maximum and may
            // add a higher column. Such a place cannot beat the one before it, so its search is
            // saved.
            if (x > 0 && _filled[x] == _filled[x - 1]) continue;
            const int y = *std::max_element(_filled.begin() + x, _filled.begin() + x + width);
            if (y < bestY) best = x, bestY = y;
        }
        if (best < 0) return false;
        // All columns under the area are taken down to its lower end, including hollows above it,
        // which are not filled later.
        std::fill_n(_filled.begin() + best, width, bestY + height);
        area.x = best + Gap, area.y = bestY + Gap;
        return true;
    }
    int width() const { return static_cast<int>(_filled.size()); }
    // The part in use, which can be less than the limit in _height. Pages are stored at this
    // height.
    int height() const { return *std::max_element(_filled.begin(), _filled.end()); }

private:
    std::vector<int> _filled;  // how far down each column is taken
    int _height;
};

void copyWithEdges(const Picture& picture, const Area& from, const Area& to, PackedPage page,
                   std::vector<uint8_t>& rgba) {
    // Starts outside the area on purpose: clamp repeats the nearest edge pixel into the gap, at
    // the corners too. The target must therefore lie at least Gap away from the page's edges, as
    // place ensures.
    for (int y = -Gap; y < from.height + Gap; ++y) {
        for (int x = -Gap; x < from.width + Gap; ++x) {
            const uint8_t* pixel = picture.pixel(from.x + std::clamp(x, 0, from.width - 1),
                                                 from.y + std::clamp(y, 0, from.height - 1));
            std::memcpy(&rgba[(size_t(to.y + y) * page.Width + to.x + x) * 4], pixel, 4);
        }
    }
}
}  // namespace

std::vector<PackedAsset> packAtlas(const std::string& name, const std::vector<Picture>& pictures) {
    std::vector<Area> from, to(pictures.size());
    std::vector<size_t> order;
    int64_t total = 0;
    int widest = 0, highest = 0;
    for (const Picture& picture : pictures) {
        order.push_back(from.size());
        from.push_back(visibleArea(picture));
        total += int64_t(from.back().width + 2 * Gap) * (from.back().height + 2 * Gap);
        widest = std::max(widest, from.back().width + 2 * Gap);
        highest = std::max(highest, from.back().height + 2 * Gap);
        if (std::max(from.back().width, from.back().height) + 2 * Gap > LargestPage) {
            fail(picture.name + " is larger than " + std::to_string(LargestPage) + " pixels");
        }
    }
    // Tall areas first leave fewer hollows. The stable sort keeps equal heights in the given
    // order, so the same input gives the same atlas.
    std::stable_sort(order.begin(), order.end(),
                     [&](size_t a, size_t b) { return from[a].height > from[b].height; });
    // Aims at a square page with a tenth more room than the areas need: a total of 1,000,000
    // pixels gives a width of 1048. The widest area must fit, even beyond the usual size.
    const int width =
        std::clamp(static_cast<int>(std::sqrt(total * 1.1)), widest, std::max(widest, UsualPage));

    PackedAtlas atlas = {New, New};
    std::vector<Page> pages;
    std::vector<int> pageOf(pictures.size());
    for (const size_t i : order) {
        to[i] = from[i];
        size_t page = 0;
        while (page < pages.size() && !pages[page].place(to[i])) ++page;
        // A new page is at least as wide and high as the largest area, so this placing cannot
        // fail.
        if (page == pages.size()) pages.emplace_back(width, std::max(highest, UsualPage)).place(to[i]);
        pageOf[i] = static_cast<int>(page);
    }
    std::vector<std::vector<uint8_t>> pixels;
    for (const Page& page : pages) {
        atlas.Pages.add({page.width(), page.height()});
        // Starts as zeros, so places that no picture covers are transparent.
        pixels.emplace_back(size_t(page.width()) * page.height() * 4);
    }
    for (size_t i = 0; i < pictures.size(); ++i) {
        const Picture& picture = pictures[i];
        copyWithEdges(picture, from[i], to[i], atlas.Pages[pageOf[i]], pixels[pageOf[i]]);
        PackedSprite sprite;
        sprite.Name = picture.name;
        sprite.Page = pageOf[i];
        sprite.X = to[i].x, sprite.Y = to[i].y, sprite.Width = to[i].width, sprite.Height = to[i].height;
        // Counted from the bottom, unlike Y: a picture 100 high whose area starts at row 10 and is
        // 60 high has a Bottom of 30.
        sprite.Left = from[i].x, sprite.Bottom = picture.height - from[i].y - from[i].height;
        sprite.FullWidth = picture.width, sprite.FullHeight = picture.height;
        sprite.PivotX = picture.pivotX, sprite.PivotY = picture.pivotY;
        sprite.PixelsPerUnit = picture.pixelsPerUnit;
        sprite.Rims = picture.rims;
        atlas.Sprites.add(sprite);
    }

    // The index comes first and the pages follow in the order of their numbers, which sprite.Page
    // refers to. Without pictures there is just an index.
    std::vector<PackedAsset> assets = {{name, toJson(atlas)}};
    for (size_t i = 0; i < pixels.size(); ++i) {
        assets.push_back({atlasPageName(name, static_cast<int>(i)), packPixels(pixels[i])});
    }
    return assets;
}
