#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// A tag of a template file, with its parameters filled in and its pieces put in place.
struct TemplateTag {
    struct Attribute {
        std::string name, value;
    };
    std::string name;
    std::vector<Attribute> attributes;
    std::vector<TemplateTag> children;
    std::string file;
    int line = 0;

    const std::string* find(std::string_view attribute) const;
    [[noreturn]] void fail(const std::string& what) const;
};

/// Reads the text of a template. A tag that is no component class is a piece: it stands for the one tag in
/// the file "Piece/<Tag>".
///
///     <piece title="" close="CloseWindowGUI">          parameters with what they are when not given
///         <Image sprite="Ui/Kit/window">
///             <Label key="$title"/>                     an attribute that comes out empty is none
///             <content/>                                what stood inside the tag
///         </Image>
///     </piece>
///
/// Attributes of the tag that are no parameters go to the piece's own tag. `repeat="5"` makes five of a tag,
/// in which $i is 0 to 4; `left="${i}20"`.
TemplateTag readTemplateTag(const std::string& file, std::string_view text);

/// A short word for a component with one value: `key="QUEST_TITLE"` is `with="LocalizationText"
/// LocalText="QUEST_TITLE"`. Stands in the class's .cpp.
struct ShortAttribute {
    ShortAttribute(const char* name, const char* component, const char* field);
};
