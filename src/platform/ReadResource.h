#pragma once
#include "core/base/JsonText.h"
#include "platform/Bundle.h"

/// What an attribute of a template names by its path, `sprite="Ui/Kit/panel"`; none for the empty path. One
/// that does not exist is an error.
template <class T>
void readResource(JsonReader& reader, Shared<T>& value, const char* kind) {
    const std::string path = reader.readText();
    value = path.empty() ? nullptr : resource<T>(path);
    if (!value && !path.empty()) reader.failHere(std::string("there is no ") + kind + " " + path);
}
