#pragma once
#include <string_view>

class Element;
struct TemplateTag;

/// Where an element lies, as templates write it: `left right top bottom` are distances to the edges of the
/// parent, `width height` its size. With both edges of an axis it stretches, with one it hangs on it, with
/// none it lies in the middle, `x` and `y` beside it. `stretch` is all four edges; "20" or "20 40" or
/// "left top right bottom". The pivot is the middle unless `pivot` says otherwise.
void placeElement(const TemplateTag& tag, Element& element);
bool isPlaceAttribute(std::string_view name);
