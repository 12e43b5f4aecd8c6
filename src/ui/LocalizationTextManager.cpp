/*
 * Resolves keys to texts of the chosen language, writes them to labels and keeps fonts and number
 * grouping in step with that language. InitLocalLanguage picks SelectCountry from the saved choice
 * or the device, and the fonts follow from it. Texts set on labels are recorded in ManagerDic
 * unless the caller declines, with key, parameters and font style kept apart from the finished
 * string. After ChangeLocalCountry, ReloadLocalText rebuilds the fonts first and then replays
 * those records in the new language.
 */
#include "ui/LocalizationTextManager.h"

#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/Json_Extension_Method.h"
#include "core/NumberCalculator.h"
#include "core/ResourcesManager.h"
#include "platform/Device.h"
#include "platform/Label.h"
#include "platform/Log.h"
#include "platform/SpriteLabel.h"
#include "player/ClientUserDataContainer.h"
#include "ui/LocalizationDataContainer.h"
#include "ui/LocalizationText.h"

namespace {
constexpr std::string_view ReplaceKey = "[@R]";
constexpr std::string_view ParamKey = "[@S]";
// Keys can lead to further keys through "[@R]" and through parameters, and both share one depth
// count. The first key has depth 0 and the deepest one resolved has depth 10.
constexpr int DeepestLoop = 10;

// Stops keys that lead back to themselves. At the limit it logs, and the callers put an empty
// string in place of the deeper text.
bool goesDeeper(int loop) {
    if (loop < DeepestLoop) return true;
    DebugLog::LogError("LocalKeyHasInfinityLoop!!");
    return false;
}

// The choice is saved as the number of the Language value, so renumbering that enum would change
// what stored choices mean.
struct LocalLanguageJson {
    int SelectLanguage = 0;
    void describe(Shape& shape) { shape.FIELDS(SelectLanguage); }
};
}  // namespace

void LanguageData::describe(Shape& shape) {
    shape.FIELDS(Language, DeviceLanguage, NumberSplitCount, HasVoice);
    shape.key(Language);
}
List<Language> LanguageData::GetDeviceLanguage() const {
    List<::Language> all = New;
    for (const std::string& name : DeviceLanguage) {
        // A name that matches no Language is skipped, and the rest of the row still counts.
        if (const auto language = enumNamed<::Language>(name)) all.add(*language);
    }
    return all;
}
Language LanguageData::GetEnumSystemLanguage(const std::string& name) {
    return enumNamed<::Language>(name).value_or(::Language::Unknown);
}

// ---- The language

void LocalizationTextManager::InitLocalLanguage() {
    InitLanguageTableData();
    // The device's language is the starting point, and a saved choice replaces it. If the saved
    // text can't be read, the assignment isn't reached and the device's language stands.
    Language wanted = Device::language();
    const std::string saved = ClientUserDataContainer::LoadUserData("LocalLanguage", "DefaultUser");
    if (!saved.empty()) {
        guarded("the saved language",
                [&] { wanted = static_cast<Language>(fromJson<LocalLanguageJson>(saved).SelectLanguage); });
    }
    // A saved choice goes through the same translation as a device language. A language therefore
    // has to appear among its own row's device languages to be found again at the next start; one
    // that no row lists becomes English.
    SelectCountry = DeviceLanguageTranslateDic.get(wanted, Language::English);
    UpdateGlobalFont();
}

void LocalizationTextManager::InitLanguageTableData() {
    // Emptied first, so that reading the table again doesn't list a language twice.
    CanApplyLanguage.clear();
    DeviceLanguageTranslateDic.clear();
    const std::string text =
        Json_Extension_Method::ReadJsonFile("LanguageTable", jsonReadType::BasicTableJson, "");
    for (const Shared<LanguageData>& row : Json_Extension_Method::getJsonArray<LanguageData>(text)) {
        const Language language = row->GetMainLanguage();
        DeviceLanguageDataDic.obtain(language, row);
        for (const Language device : row->GetDeviceLanguage())
            DeviceLanguageTranslateDic.obtain(device, language);
        CanApplyLanguage.add(language);
    }
}

bool LocalizationTextManager::ChangeLocalCountry(Language language) {
    if (language == SelectCountry) return false;
    // Kept so that UpdateDamageFontAsset can unload the old language's damage fonts once the new
    // ones are loaded.
    PastSelectCountry = SelectCountry;
    SelectCountry = language;
    GameRoot::instance->ReadLocalData(!GameManager::Instance);  // on the title few texts are there
    // InitLocalLanguage reads this back under the same two names at the next start.
    ClientUserDataContainer::SaveUserData("LocalLanguage", toJson(LocalLanguageJson{numberOf(language)}),
                                          false, "DefaultUser");
    return true;
}

void LocalizationTextManager::ReloadLocalText() {
    // Fonts come before labels, because the entries below take theirs from FontDic.
    UpdateGlobalFont();
    UpdateDamageFontAsset();
    // Ids of vanished labels are gathered first and removed after the loop, since removing them
    // inside it would change the dictionary being walked.
    List<int> gone = New;
    for (const auto& [id, entry] : ManagerDic) {
        if (!entry->CheckTextAlive()) {
            gone.add(id);
        } else if (entry->Country != SelectCountry) {
            entry->UpdateCountry_WithFont(SelectCountry);
        }
    }
    for (const int id : gone) ManagerDic.remove(id);
}

// ---- Texts

std::string LocalizationTextManager::GetStringWithLocalKey(const std::string& localKey,
                                                           const std::string& parameter) {
    // Parameters from the table are filled in first, inside LocalKeyToString; the caller's then go
    // into what is left.
    return FillTextParameter(LocalKeyToString(localKey, 0), parameter);
}
std::string LocalizationTextManager::GetStringWithLocalKey(const std::string& localKey,
                                                           const List<std::string>& parameters) {
    return FillTextParameter(LocalKeyToString(localKey, 0), parameters);
}

// Follows "[@R]" first and fills this row's parameters afterwards, so they land in the borrowed
// text. If A is "[@R]B" with the parameter C, B is "Get {0}" and C is "gold", then A gives "Get
// gold". An entry without a text counts as empty, while an absent entry gives "@" and the key.
std::string LocalizationTextManager::LocalKeyToString(const std::string& localKey, int loop) {
    const auto& texts = GameRoot::instance->LocalDataDic;
    const Shared<LocalizationData>* entry = texts ? texts.find(localKey) : nullptr;
    if (!entry) return "@" + localKey;
    const std::string text = ApplyReplaceKeyToString((*entry)->Text.value_or(""), loop);
    const List<std::string>& parameters = (*entry)->Param;
    return parameters ? FillTextParameter(text, GetParamOnTextAtLocalTable(parameters, loop)) : text;
}

std::string LocalizationTextManager::ApplyReplaceKeyToString(const std::string& data, int loop) {
    if (data.find(ReplaceKey) == std::string::npos) return data;
    // Cuts the first four characters, so the marker has to stand at the very start: "[@R]SHOP_OK"
    // leads to the key "SHOP_OK".
    return goesDeeper(loop) ? LocalKeyToString(data.substr(ReplaceKey.size()), loop + 1) : "";
}

// Keeps the order of the list, because a parameter's place decides which placeholder it fills.
// "[@S]10" gives the literal "10", and an entry without the marker is looked up as a key. One that
// lies too deep becomes an empty string and isn't dropped, so those after it don't move up.
List<std::string> LocalizationTextManager::GetParamOnTextAtLocalTable(const List<std::string>& data,
                                                                      int loop) {
    List<std::string> all = New;
    for (const std::string& each : data) {
        if (each.find(ParamKey) != std::string::npos) {
            all.add(each.substr(ParamKey.size()));
        } else {
            all.add(goesDeeper(loop) ? LocalKeyToString(each, loop + 1) : "");
        }
    }
    return all;
}

std::string LocalizationTextManager::FillTextParameter(const std::string& text,
                                                       const std::string& parameter) {
    return fillText(text, {parameter});
}
std::string LocalizationTextManager::FillTextParameter(const std::string& text,
                                                       const List<std::string>& parameters) {
    std::vector<std::string> all;
    for (const std::string& parameter : parameters) all.push_back(parameter);
    return fillText(text, all);
}

// ---- Labels

void LocalizationTextManager::SetUpText(const Ref<Label>& label, const std::string& localKey,
                                        bool noUseLocalTable, FontType style, bool NoNeedUpdate) {
    if (!label) return DebugLog::Log("Text NULL");
    const std::string text = noUseLocalTable ? localKey : GetStringWithLocalKey(localKey);
    // Recorded before the label is written, because SetLabelText may change the font from which
    // the style is read. A Maple label shown in Thai gets the default font, as Thai has no Maple;
    // read afterwards, its style would be taken for Default.
    if (!NoNeedUpdate) ApplyToDic(label, localKey, New, noUseLocalTable, false, style);
    SetLabelText(label, text, style);
}

void LocalizationTextManager::SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                                     const std::string& parameter, bool noUseLocalTable,
                                                     FontType style) {
    const std::string text = noUseLocalTable ? localKey : GetStringWithLocalKey(localKey);
    // The record holds the key and the parameter, not the filled string, so another language can
    // resolve the key and fill it again.
    ApplyToDic(label, localKey, {parameter}, noUseLocalTable, false, FontType::NoChange);
    SetLabelText(label, FillTextParameter(text, parameter), style);
}

void LocalizationTextManager::SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                                     const List<std::string>& parameters,
                                                     bool noUseLocalTable, FontType style,
                                                     bool NoNeedUpdate) {
    std::string text = noUseLocalTable ? localKey : GetStringWithLocalKey(localKey);
    if (parameters && !parameters.isEmpty()) text = FillTextParameter(text, parameters);
    if (!NoNeedUpdate) {
        // An unset list is recorded as an empty one.
        ApplyToDic(label, localKey, parameters ? parameters : New, noUseLocalTable, false,
                   FontType::NoChange);
    }
    SetLabelText(label, text, style);
}

void LocalizationTextManager::SetUpParameterOnLocalKey(const Ref<Label>& label, const std::string& parameter,
                                                       FontType style) {
    SetUpParameterOnLocalKey(label, List<std::string>{parameter}, style);
}

void LocalizationTextManager::SetUpParameterOnLocalKey(const Ref<Label>& label,
                                                       const List<std::string>& parameters, FontType style,
                                                       bool NoNeedUpdate) {
    // The key comes from the component on the label's object, so a label without that component
    // can't be filled this way.
    LocalizationText* component = label->object().get<LocalizationText>();
    if (!component) return DebugLog::Log("Localization Component Null");
    const std::string text = GetStringWithLocalKey(component->LocalText, parameters);
    // Keeps a later onCreated from putting the unfilled text back.
    component->ChangeAlreadyApply(true);
    // The key is left empty and updateOnLocal is true: on a change of language, UpdateCountryText
    // comes back here and reads the key from the component again.
    if (!NoNeedUpdate) ApplyToDic(label, "", parameters, false, true, FontType::NoChange);
    SetLabelText(label, text, style);
}

void LocalizationTextManager::SetLabelText(const Ref<Label>& label, const std::string& text, FontType style) {
    // Logged, but the label is still filled and takes the default font if there is one.
    if (!label->font) DebugLog::LogError("a label without a font: " + text);
    label->text = replaceAll(text, "\\n", "\n");
    // Before a language is chosen there are no fonts of its own.
    const Shared<Font> font = GetFont(style == FontType::NoChange ? GetFontTypeForDontChange(label) : style);
    if (font) label->font = font;
}

// Keeps one entry for a label, found by the instance id of its object; filling the label again
// overwrites how it was filled before. Country is set just when the entry is made, so an entry
// older than a change of language still counts as outdated in ReloadLocalText.
void LocalizationTextManager::ApplyToDic(const Ref<Label>& label, const std::string& localKey,
                                         const List<std::string>& parameters, bool noUseLocalTable,
                                         bool updateOnLocal, FontType style) {
    const int id = label->object().instanceId();
    Shared<LocalizationTextData>* known = ManagerDic.find(id);
    if (!known) {
        known = &ManagerDic.add(id, New);
        (*known)->Text = label;
        (*known)->Country = SelectCountry;
    }
    LocalizationTextData& entry = **known;
    entry.ApplyString = localKey;
    entry.Param = parameters;
    entry.NoUseTable = noUseLocalTable;
    entry.UpdateOnLocal = updateOnLocal;
    entry.type = style == FontType::NoChange ? GetFontTypeForDontChange(label) : style;
    // Comes last, after the entry is complete. The sweep costs a pass over the whole dictionary,
    // so it waits until the limit is passed.
    if (ManagerDic.count() > GarbageMax) RemoveGarbage();
}

void LocalizationTextManager::RemoveGarbage() {
    List<int> gone = New;
    for (const auto& [id, entry] : ManagerDic) {
        if (!entry->CheckTextAlive()) gone.add(id);
    }
    for (const int id : gone) ManagerDic.remove(id);
    // If the living labels alone exceed the limit, it grows, or each further label would start
    // another sweep. With 1001 entries all alive it goes from 1000 to 2000; with 300 of them gone,
    // 701 remain and it stays at 1000.
    if (ManagerDic.count() > GarbageMax) GarbageMax += 1000;
}

void LocalizationTextData::UpdateCountry_WithFont(Language country) {
    Country = country;
    // Uses the recorded style and not the label's present font. A Maple label that had to show the
    // default font in Thai thus gets Maple back in Korean.
    Text->font = LocalizationTextManager::instance->GetFont(type);
    UpdateCountryText();
}

// Replays the call that filled the label, in the language now chosen. The last argument keeps it
// from being recorded again: the entry is already right, and recording could sweep ManagerDic
// while ReloadLocalText is walking it.
void LocalizationTextData::UpdateCountryText() {
    LocalizationTextManager& texts = *LocalizationTextManager::instance;
    if (UpdateOnLocal) {
        texts.SetUpParameterOnLocalKey(Text, Param, type, true);
    } else {
        texts.SetUpTextWithParameter(Text, ApplyString, Param, NoUseTable, type, true);
    }
}

// ---- Fonts and numbers

void LocalizationTextManager::InitDefaultFontSet() {
    // Maps the names of the fonts that labels may carry from the start to styles, for those that
    // the chosen language doesn't use itself.
    DefaultFontTypeDic.set(Font::find("Font/NanumGothic")->name, FontType::Default);
    DefaultFontTypeDic.set(Font::find("Font/Maple Bold")->name, FontType::Maple);
    DefaultFontTypeDic.set(Font::find("Arial.ttf")->name, FontType::Arial);
}

// Rebuilds both directions for SelectCountry: style to font for writing labels, and font name to
// style for recognising what a label has. Korean alone has a Maple font of its own; elsewhere
// GetFont answers that style with the default font.
void LocalizationTextManager::UpdateGlobalFont() {
    FontDic = New;
    FontTypeDic = New;
    if (DefaultFontTypeDic.isEmpty()) InitDefaultFontSet();
    UpdateNumberCalculateFactor();
    const auto add = [&](FontType type, const char* path) {
        const Shared<Font> font = Font::find(path);
        FontDic.set(type, font);
        FontTypeDic.set(font->name, type);
    };
    if (SelectCountry == Language::Korean) {
        add(FontType::Default, "Font/NanumGothic");
        add(FontType::Maple, "Font/Maple Bold");
    } else if (SelectCountry == Language::Thai) {
        add(FontType::Default, "Font/Noto Sans Thai UI Regular");
    } else {
        add(FontType::Default, "Arial.ttf");
    }
    // Japanese and the two forms of Chinese share many characters that are drawn differently, so
    // they get tags of their own. Other languages, English and Thai among them, pass "ko".
    static const std::map<Language, const char*> scripts = {{Language::Japanese, "ja"},
                                                            {Language::ChineseSimplified, "zh-Hans"},
                                                            {Language::ChineseTraditional, "zh-Hant"}};
    const auto script = scripts.find(SelectCountry);
    Font::setLanguage(script == scripts.end() ? "ko" : script->second);
}

Shared<Font> LocalizationTextManager::GetFont(FontType style) {
    const Shared<Font>* font = FontDic.find(style);
    // A style that this language lacks falls back to its default font. Before UpdateGlobalFont has
    // run there is none, and SetLabelText then keeps the label's font.
    return font ? *font : FontDic.get(FontType::Default);
}

FontType LocalizationTextManager::GetFontTypeForDontChange(const Ref<Label>& label) {
    if (!label->font) return FontType::Default;
    // The chosen language's fonts are asked first, and the order matters. In English, Arial is the
    // default font and so means Default; the second list alone would call it Arial. A font in
    // neither list, such as the Thai one after a change to Korean, also counts as Default.
    for (const auto& names : {FontTypeDic, DefaultFontTypeDic}) {
        if (const FontType* type = names.find(label->font->name)) return *type;
    }
    return FontType::Default;
}

// Sets how many digits make up one unit of large numbers. A count of 4 gives a factor of 10 * 10 *
// 10 * 10 = 10000, and 3 gives 1000; a language without a row uses 4. The factor is an int, so the
// count can be 9 at most.
void LocalizationTextManager::UpdateNumberCalculateFactor() {
    const Shared<LanguageData>* row = DeviceLanguageDataDic.find(SelectCountry);
    const int count = row ? (*row)->NumberSplitCount : 4;
    int factor = 1;
    for (int i = 0; i < count; ++i) factor *= 10;
    GameManager::NumberCalculateFactor = factor;
    GameManager::NumberCalculateSplitCount = count;
}

std::string LocalizationTextManager::DamageFontPath(Language language, DamageFontType type) const {
    // Builds paths such as "DamageFont/Korean/critical", so the folders and assets must be named
    // like the enum members.
    return "DamageFont/" + nameOf(language) + "/" + nameOf(type);
}

void LocalizationTextManager::UpdateDamageFontAsset() {
    DamageFontDic = New;
    const auto types = enumMembersOf<DamageFontType>();
    for (const EnumMember& each : types) {
        const auto type = static_cast<DamageFontType>(each.number);
        DamageFontDic.add(type,
                          ResourcesManager::instance->LoadDamageFont(DamageFontPath(SelectCountry, type)));
    }
    // Unknown means that there was no change of language since the last run, as on the first load,
    // and nothing has to be unloaded.
    if (PastSelectCountry == Language::Unknown) return;
    for (const EnumMember& each : types) {
        ResourcesManager::instance->UnLoadDamageFont(
            DamageFontPath(PastSelectCountry, static_cast<DamageFontType>(each.number)));
    }
    // Reset so that the next run doesn't unload the same fonts a second time.
    PastSelectCountry = Language::Unknown;
}

Shared<SpriteFont> LocalizationTextManager::GetDamageFontAsset(DamageFontType type) {
    const Shared<SpriteFont>* font = DamageFontDic.find(type);
    // A type that isn't loaded gives a new, empty font instead of null.
    return font ? *font : Shared<SpriteFont>(New);
}

std::string LocalizationTextManager::GetEnumString(int unit) {
    // A negative unit counts as 0, the first one.
    return nameOf(NumberUnitEnum(std::max(unit, 0)));
}
