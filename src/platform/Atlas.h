#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/base/Dictionary.h"

struct Sprite;

/// The pictures of one folder on common textures.
class Atlas {
public:
    using PageReader = std::function<std::optional<std::string>(int page)>;
    Atlas(std::string_view index, const PageReader& readPage);

    /// The picture of exactly this name, or none.
    Shared<Sprite> sprite(std::string_view name) const;
    const Dictionary<std::string, Shared<Sprite>>& sprites() const { return _sprites; }

private:
    Dictionary<std::string, Shared<Sprite>> _sprites = New;
};
