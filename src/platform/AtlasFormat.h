#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Record.h"

/// How an atlas lies in a bundle: this record as JSON, and each page as an asset of its own.
struct PackedSprite {
    std::string Name;
    int Page = 0;
    int X = 0, Y = 0, Width = 0, Height = 0;  // on the page, from its top left
    int Left = 0, Bottom = 0;                 // where this part lies in the whole picture
    int FullWidth = 0, FullHeight = 0;
    float PivotX = 0.5f, PivotY = 0.5f;
    float PixelsPerUnit = 100;
    List<int> Rims;  // left, top, right, bottom; empty: none
    void describe(Shape& shape);
};
struct PackedPage {
    int Width = 0, Height = 0;
    void describe(Shape& shape);
};
struct PackedAtlas {
    List<PackedPage> Pages;
    List<PackedSprite> Sprites;
    void describe(Shape& shape);
};

std::string atlasPageName(std::string_view atlas, int page);

/// Premultiplied RGBA, top row first, made small in a way that is quick to undo.
std::string packPixels(const std::vector<uint8_t>& rgba);
std::vector<uint8_t> unpackPixels(std::string_view packed, int width, int height);
