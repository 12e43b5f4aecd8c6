/*
 * Finds templates by path and keeps them once read. Texts that were set at run time come before
 * the program's resources and have a cache of their own, so replacing one leaves the built-in
 * templates alone. Keys are lower case, so paths differing only in case meet.
 */
#include "platform/Template.h"

#include "core/base/Static.h"
#include "core/base/Text.h"
#include "platform/Bundle.h"
#include "platform/Model.h"
#include "platform/TemplateBuilder.h"

namespace {
using Templates = std::map<std::string, Shared<Template>>;

Static<std::map<std::string, Shared<std::string>>> givenTexts;
Static<Templates> givenTemplates;
}  // namespace

Shared<Template> Template::read(const std::string& file, std::string_view text) {
    return make<Template>(TemplateBuilder().build(readTemplateTag(file, text)));
}

Shared<Template> loadTemplate(const std::string& path) {
    // What came with the program can't change while it runs.
    static Templates& builtIn = *new Templates;
    const std::string key = toLower(path);
    Templates& all = givenTexts->count(key) ? *givenTemplates : builtIn;
    if (const auto found = all.find(key); found != all.end()) return found->second;
    const auto text = templateText(path);
    // A missing file is remembered as null and not looked for again. A text that throws leaves no
    // entry, since the right side runs first.
    return all[key] = text ? Template::read(path + ".xml", *text) : nullptr;
}

Shared<std::string> templateText(const std::string& path) {
    const auto given = givenTexts->find(toLower(path));
    return given == givenTexts->end() ? resource<std::string>(path) : given->second;
}
void setTemplateText(const std::string& path, std::string text) {
    (*givenTexts)[toLower(path)] = make<std::string>(std::move(text));
    // Drops what was read from the former text, so that the next loadTemplate() reads the new one.
    givenTemplates->erase(toLower(path));
}

template <>
Shared<Template> Bundle::load(std::string_view name) {
    const auto text = read(name);
    if (!text) return nullptr;
    // Text that does not start with a tag is taken as a model.
    if (text->starts_with('<')) return Template::read(std::string(name) + ".xml", *text);
    return make<Template>(Model::createTemplate(load<ModelFile>(name), std::string(name)));
}
