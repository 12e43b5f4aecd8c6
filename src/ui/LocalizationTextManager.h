#pragma once
#include <optional>
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Ref.h"
#include "core/base/Static.h"
#include "platform/Language.h"

class Font;
class Label;
class Shape;
struct SpriteFont;

/// The style of a label's font; NoChange keeps the one that its font stands for.
NAMED_ENUM(FontType, NoChange = -1, Default = 0, Maple = 1, Arial = 2)
NAMED_ENUM(DamageFontType, normal, critical, damaged, heal, normal_friend, critical_friend)

/// A language that the game offers, and the devices' languages that lead to it.
struct LanguageData {
    std::string Language;
    List<std::string> DeviceLanguage = New;
    int NumberSplitCount = 4;
    bool HasVoice = false;
    void describe(Shape& shape);

    ::Language GetMainLanguage() const { return GetEnumSystemLanguage(Language); }
    List<::Language> GetDeviceLanguage() const;
    static ::Language GetEnumSystemLanguage(const std::string& name);
};

/// How a label got its text, so that it can be shown in another language.
struct LocalizationTextData {
    Ref<Label> Text;
    std::string ApplyString;
    List<std::string> Param;
    bool NoUseTable = true;
    bool UpdateOnLocal = false;
    FontType type = FontType::Default;
    Language Country = Language::Unknown;

    bool CheckTextAlive() const { return bool(Text); }
    void UpdateCountry_WithFont(Language country);
    void UpdateCountryText();
};

/// Finds the texts of the chosen language, puts them on labels, and renews the labels when it changes.
///
/// A text that begins with "[@R]" stands for another key's text. Parameters of the tables are keys too, or
/// literal texts behind "[@S]". A missing key shows as "@" and the key.
class LocalizationTextManager {
public:
    static inline Singleton<LocalizationTextManager> instance;

    Dictionary<int, Shared<LocalizationTextData>> ManagerDic = New;  // by the label's instance id
    int64_t GarbageMax = 1000;
    List<Language> CanApplyLanguage = New;
    Dictionary<Language, Language> DeviceLanguageTranslateDic = New;
    Dictionary<Language, Shared<LanguageData>> DeviceLanguageDataDic = New;
    Language SelectCountry = Language::Unknown;
    Language PastSelectCountry = Language::Unknown;
    Dictionary<FontType, Shared<Font>> FontDic = New;
    Dictionary<std::string, FontType> FontTypeDic = New;
    Dictionary<std::string, FontType> DefaultFontTypeDic = New;
    Dictionary<DamageFontType, Shared<SpriteFont>> DamageFontDic = New;

    void InitLocalLanguage();
    void InitLanguageTableData();
    Language GetLocalLanguage() const { return SelectCountry; }
    /// False when it is shown already. The caller follows with ReloadLocalText.
    bool ChangeLocalCountry(Language language);
    void ReloadLocalText();

    std::string GetStringWithLocalKey(const std::string& localKey) { return LocalKeyToString(localKey, 0); }
    std::string GetStringWithLocalKey(const std::string& localKey, const std::string& parameter);
    std::string GetStringWithLocalKey(const std::string& localKey, const List<std::string>& parameters);
    std::string LocalKeyToString(const std::string& localKey, int loop);
    static std::string FillTextParameter(const std::string& text, const std::string& parameter);
    static std::string FillTextParameter(const std::string& text, const List<std::string>& parameters);

    // Texts on labels. With noUseLocalTable the key is itself the text.
    void SetUpText(const Ref<Label>& label, const std::string& localKey, bool noUseLocalTable = false,
                   FontType style = FontType::NoChange, bool NoNeedUpdate = false);
    void SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                const std::string& parameter, bool noUseLocalTable = false,
                                FontType style = FontType::NoChange);
    void SetUpTextWithParameter(const Ref<Label>& label, const std::string& localKey,
                                const List<std::string>& parameters, bool noUseLocalTable = false,
                                FontType style = FontType::NoChange, bool NoNeedUpdate = false);
    // Fill the key that the label's LocalizationText holds.
    void SetUpParameterOnLocalKey(const Ref<Label>& label, const std::string& parameter,
                                  FontType style = FontType::NoChange);
    void SetUpParameterOnLocalKey(const Ref<Label>& label, const List<std::string>& parameters,
                                  FontType style = FontType::NoChange, bool NoNeedUpdate = false);
    void SetLabelText(const Ref<Label>& label, const std::string& text, FontType style);
    void ApplyToDic(const Ref<Label>& label, const std::string& localKey, const List<std::string>& parameters,
                    bool noUseLocalTable, bool updateOnLocal, FontType style);
    /// Forgets labels that are gone.
    void RemoveGarbage();

    Shared<Font> GetFont(FontType style);
    FontType GetFontTypeForDontChange(const Ref<Label>& label);
    void UpdateGlobalFont();
    void UpdateNumberCalculateFactor();
    void UpdateDamageFontAsset();
    Shared<SpriteFont> GetDamageFontAsset(DamageFontType type);
    /// The letter of a unit of damage numbers.
    static std::string GetEnumString(int unit);

private:
    std::string ApplyReplaceKeyToString(const std::string& data, int loop);
    List<std::string> GetParamOnTextAtLocalTable(const List<std::string>& data, int loop);
    void InitDefaultFontSet();
    std::string DamageFontPath(Language language, DamageFontType type) const;
};
