/*
 * Turns the XML of a template into a tree of TemplateTag. A TagReader holds one file: read makes
 * none, one or several tags of a node, since repeat and content change the number, and readOne
 * fills in attributes and children. A tag that names no component class opens a second TagReader
 * on the piece's file, and the one tag that comes out takes its place. Short attributes are
 * spelled out only after parameters have been matched. Errors leave through TemplateTag::fail,
 * which does not return, so the code after a check relies on it.
 */
#include "platform/TemplateTag.h"

#include <pugixml.hpp>

#include "core/base/Text.h"
#include "platform/ComponentType.h"
#include "platform/Template.h"

namespace {
struct Meaning {
    std::string component, field;
};
std::map<std::string, Meaning, std::less<>>& shortAttributes() {
    static std::map<std::string, Meaning, std::less<>> all;
    return all;
}

using Parameters = std::map<std::string, std::string, std::less<>>;

/// One file while it is read.
class TagReader {
public:
    TagReader(const std::string& file, std::string_view text, int depth)
        : _file(file), _text(text), _depth(depth) {
        const pugi::xml_parse_result result = _document.load_buffer(text.data(), text.size());
        if (!result) here(result.offset).fail(result.description());
    }

    // Hands in no content, so a content tag outside a piece fails in read.
    TemplateTag readTemplate() { return only(read(_document.document_element(), {}, nullptr)); }

    /// The piece in place of the tag that asks for it.
    TemplateTag readPiece(const TemplateTag& use) {
        const pugi::xml_node root = _document.document_element();
        Parameters parameters;
        const bool isPiece = root.name() == std::string_view("piece");
        if (isPiece) {
            // Defaults are taken as written; a dollar in them is not filled in.
            for (const auto& each : root.attributes()) parameters[each.name()] = each.value();
        }
        std::vector<TemplateTag::Attribute> others;
        for (const auto& each : use.attributes) {
            // With a parameter title, title="Shop" left="5" sets title and keeps left for the
            // piece's own tag. Short words are not spelled out yet, so a parameter can share its
            // name with one.
            const auto parameter = parameters.find(each.name);
            parameter == parameters.end() ? others.push_back(each) : void(parameter->second = each.value);
        }
        // A copy that the content tag empties; whatever is left afterwards found no place.
        std::vector<TemplateTag> content = use.children;
        TemplateTag tag =
            only(isPiece ? readChildren(root, parameters, &content) : read(root, parameters, &content));
        if (!content.empty()) use.fail("<" + use.name + "> has no place for content");
        for (auto& other : others) {
            // What the user of the piece gives wins over the piece's own attribute of that name.
            std::erase_if(tag.attributes, [&](const auto& each) { return each.name == other.name; });
            tag.attributes.push_back(std::move(other));
        }
        // readOne has spelled out the piece's own attributes, but those just added may be short
        // words too.
        spellOut(tag);
        return tag;
    }

private:
    TemplateTag here(ptrdiff_t offset) const {
        TemplateTag tag;
        tag.file = _file;
        tag.line = 1 + int(std::count(_text.begin(), _text.begin() + std::max<ptrdiff_t>(offset, 0), '\n'));
        return tag;
    }

    TemplateTag only(std::vector<TemplateTag> tags) {
        if (tags.size() != 1) here(0).fail("one tag holds all others");
        return std::move(tags.front());
    }

    /// What a tag of the file stands for: mostly one tag.
    std::vector<TemplateTag> read(const pugi::xml_node& node, const Parameters& parameters,
                                  std::vector<TemplateTag>* content) {
        const TemplateTag place = here(node.offset_debug());
        if (node.type() != pugi::node_element) place.fail("text between the tags");
        if (node.name() == std::string_view("content")) {
            if (!content) place.fail("only pieces have content");
            // Leaves the list empty: a second content tag gets nothing, and readPiece can tell
            // that the content was placed.
            return std::exchange(*content, {});
        }
        const pugi::xml_attribute repeat = node.attribute("repeat");
        if (!repeat) return {readOne(node, parameters, content)};
        // Filled from the parameters around it, so a piece can be told how many to make. Zero or
        // less makes no tag.
        const auto times = parseInt(fill(place, repeat.value(), parameters));
        if (!times) place.fail("repeat is a number");
        std::vector<TemplateTag> tags;
        // A copy, so that a repeat further in counts its own i without changing this one.
        Parameters counted = parameters;
        for (int i = 0; i < *times; ++i) {
            counted["i"] = toText(i);
            tags.push_back(readOne(node, counted, content));
        }
        return tags;
    }

    std::vector<TemplateTag> readChildren(const pugi::xml_node& node, const Parameters& parameters,
                                          std::vector<TemplateTag>* content) {
        std::vector<TemplateTag> children;
        for (const pugi::xml_node& child : node) {
            for (TemplateTag& tag : read(child, parameters, content)) children.push_back(std::move(tag));
        }
        return children;
    }

    TemplateTag readOne(const pugi::xml_node& node, const Parameters& parameters,
                        std::vector<TemplateTag>* content) {
        TemplateTag tag = here(node.offset_debug());
        tag.name = node.name();
        for (const auto& each : node.attributes()) {
            if (each.name() == std::string_view("repeat")) continue;
            if (tag.find(each.name())) tag.fail(std::string("two attributes ") + each.name());
            std::string value = fill(tag, each.value(), parameters);
            // An attribute such as "$title" that comes out empty is dropped, so the default of a
            // piece called here stands. One written as "" stays and can blank that default.
            if (value.empty() && *each.value()) continue;
            tag.attributes.push_back({each.name(), std::move(value)});
        }
        // Read before a piece is opened, so names with a dollar in the children mean parameters of
        // this file, not of the piece.
        tag.children = readChildren(node, parameters, content);
        if (tag.name == "Object" || ComponentType::named(tag.name)) {
            spellOut(tag);
            return tag;
        }

        const std::string path = "Piece/" + tag.name;
        const auto text = templateText(path);
        if (!text) tag.fail("no component class and no piece is called " + tag.name);
        // Counts the nesting instead of comparing names, which also ends pieces that hold each
        // other in a circle.
        if (_depth > 20) tag.fail("the piece " + tag.name + " holds itself");
        return TagReader(path + ".xml", *text, _depth + 1).readPiece(tag);
    }

    // Each component gathered brings a blank in front, so with="Other" beside a key becomes "Other
    // LocalizationText".
    static void spellOut(TemplateTag& tag) {
        std::string with;
        for (auto& attribute : tag.attributes) {
            const auto meaning = shortAttributes().find(attribute.name);
            if (meaning == shortAttributes().end()) continue;
            with += " " + meaning->second.component;
            attribute.name = meaning->second.field;
        }
        if (with.empty()) return;
        for (auto& attribute : tag.attributes) {
            if (attribute.name != "with") continue;
            attribute.value += with;
            return;
        }
        tag.attributes.push_back({"with", with});
    }

    // With i as 3, "${i}20" gives "320", while "$i20" looks for a parameter i20. Inserted values
    // are not searched for dollars again.
    static std::string fill(const TemplateTag& tag, std::string_view text, const Parameters& parameters) {
        std::string filled;
        while (true) {
            const size_t dollar = text.find('$');
            filled += text.substr(0, dollar);
            if (dollar == std::string_view::npos) return filled;
            text.remove_prefix(dollar + 1);
            const bool inBraces = text.starts_with('{');
            size_t length = 0;
            if (inBraces) {
                text.remove_prefix(1);
                // Without a closing brace, the name is all the rest of the text.
                length = std::min(text.find('}'), text.size());
            }
            while (!inBraces && length < text.size() &&
                   std::isalnum(static_cast<unsigned char>(text[length]))) {
                ++length;
            }
            const auto parameter = parameters.find(text.substr(0, length));
            if (parameter == parameters.end()) {
                tag.fail("no parameter is called $" + std::string(text.substr(0, length)));
            }
            // Steps over the closing brace; the min below covers a text that ends without one.
            if (inBraces) ++length;
            filled += parameter->second;
            text.remove_prefix(std::min(length, text.size()));
        }
    }

    const std::string _file;
    const std::string _text;
    const int _depth;  // of pieces in pieces
    pugi::xml_document _document;
};
}  // namespace

// A later entry of the same name replaces the earlier one.
ShortAttribute::ShortAttribute(const char* name, const char* component, const char* field) {
    shortAttributes()[name] = {component, field};
}

// The result points into attributes, so it holds only until they change.
const std::string* TemplateTag::find(std::string_view attribute) const {
    for (const Attribute& each : attributes) {
        if (each.name == attribute) return &each.value;
    }
    return nullptr;
}
void TemplateTag::fail(const std::string& what) const {
    ::fail(file + ":" + std::to_string(line) + ": " + what);
}

TemplateTag readTemplateTag(const std::string& file, std::string_view text) {
    return TagReader(file, text, 0).readTemplate();
}
