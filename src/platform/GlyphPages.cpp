/*
 * Keeps drawn glyphs packed together in large textures and remembers where each one lies. find()
 * looks a glyph up by typeface, number, size and rim; on a miss, put() places its picture in a row
 * of the newest page. At the end of a frame all pages are dropped together if there are too many,
 * which changes the version.
 */
#include "platform/GlyphPages.h"

#include "core/base/Static.h"
#include "platform/Runtime.h"
#include "platform/Sprite.h"
#include "platform/Typeface.h"

namespace {
constexpr int PageSize = 1024;
constexpr size_t MostPages = 8;

struct Key {
    const Typeface* typeface;
    uint32_t glyph;
    int16_t pixels, rim;
    friend bool operator==(const Key&, const Key&) = default;
};
struct KeyHash {
    size_t operator()(const Key& key) const {
        const uint64_t size = uint64_t(uint16_t(key.pixels)) << 16 | uint16_t(key.rim);
        return (size_t(key.typeface) ^ (uint64_t(key.glyph) << 32 | size)) * 0x9E3779B97F4A7C15u >> 20;
    }
};

/// A texture filled in rows; a row is as high as its first picture.
struct Page {
    struct Row {
        int y, height, used;
    };
    Shared<Texture> texture =
        make<Texture>(PageSize, PageSize, std::vector<uint8_t>(size_t(PageSize) * PageSize * 4));
    std::vector<Row> rows;
    int used = 0;

    // Takes the first row with room that is not much too high: a height of 20 fits rows of 20 to
    // 20 * 5 / 4 + 2 = 27. The pointer holds only until the next row is added.
    Row* rowFor(int width, int height) {
        for (Row& row : rows) {
            if (height <= row.height && row.height <= height * 5 / 4 + 2 && row.used + width <= PageSize)
                return &row;
        }
        if (used + height > PageSize) return nullptr;
        rows.push_back({used, height, 0});
        used += height;
        return &rows.back();
    }
};

/// Each set of pages has its own number, so that nobody takes new pages for those that he knew.
uint32_t newVersion() {
    static uint32_t last = 0;
    return ++last;
}
struct Pages {
    uint32_t version = newVersion();
    std::vector<Page> pages;
    std::unordered_map<Key, GlyphPicture, KeyHash> known;
};
Static<Pages> all;

const PhaseHook makeRoom(Phase::FrameEnd, 0, [] {
    // Waits for the end of the frame, so that pictures found during it stay valid. The new set
    // gets its own version.
    if (all->pages.size() > MostPages) *all = {};
});

GlyphPicture put(const Typeface::Picture& picture) {
    // A blank pixel around each keeps its neighbours out when it is drawn smaller or turned.
    const int width = picture.width + 2, height = picture.height + 2;
    if (picture.coverage.empty() || width > PageSize || height > PageSize) return {};
    Page* page = all->pages.empty() ? nullptr : &all->pages.back();
    Page::Row* row = page ? page->rowFor(width, height) : nullptr;
    if (!row) {
        page = &all->pages.emplace_back();
        // An empty page has room for whatever passed the size check above, so this finds a row.
        row = page->rowFor(width, height);
    }

    std::vector<uint8_t> rgba(size_t(width) * height * 4);
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            const uint8_t covered = picture.coverage[size_t(y) * picture.width + x];
            // The same value in all four channels is premultiplied white, which the vertex colour
            // then tints.
            std::fill_n(&rgba[(size_t(y + 1) * width + x + 1) * 4], 4, covered);
        }
    }
    page->texture->update(row->used, row->y, width, height, std::move(rgba));
    const Rect area{float(row->used), float(row->y), float(width), float(height)};
    row->used += width;
    return {page->texture, area, {float(picture.left - 1), float(picture.bottom - 1)}};
}
}  // namespace

const GlyphPicture& GlyphPages::find(const Typeface& typeface, uint32_t glyph, int pixels, int rim) {
    const Key key{&typeface, glyph, int16_t(pixels), int16_t(rim)};
    if (const auto found = all->known.find(key); found != all->known.end()) return found->second;
    // Blanks are remembered too, so they are not drawn again. References into the map survive
    // later insertions.
    return all->known[key] = put(typeface.draw(glyph, pixels, rim));
}

uint32_t GlyphPages::version() {
    return all->version;
}
