#pragma once
#include <functional>
#include <optional>

#include "core/base/Dictionary.h"

enum class Language : int32_t;
class Shape;

/// One text in all languages, as tables and the server write it.
struct LocalData {
    std::string Key;
    std::optional<std::string> Korean, en, th, vn, cn, tw, ja;
    /// Keys whose texts fill {0}, {1} and so on. Absent where the caller gives the parameters.
    std::optional<List<std::string>> Param;
    void describe(Shape& shape);

    const std::optional<std::string>* TextIn(Language language) const;
};

/// One text in the language that is shown.
struct LocalizationData {
    std::optional<std::string> Text;
    List<std::string> Param;
};

/// The texts of all languages.
class LocalizationDataContainer {
public:
    using Texts = Dictionary<std::string, Shared<LocalizationData>>;

    /// The last rows that the server sent.
    List<Shared<LocalData>> ServerLocal = New;

    void InitManager() {}
    /// Before patching only the texts that came with the program.
    Texts SetUpLocalData(Language language, bool isBasicLocal);
    Texts GetServerLocalData(Language language);
    void GetServerLocalTable();
    void GetServerLocalCallBack(const std::string& data);

    /// "[#FF0000]" becomes a colour tag.
    static std::string ReplaceColorCode(std::string text);

private:
    static void AddDictionary(const std::string& table, Language language, const Texts& result, bool isBasic);
    static void AddRows(const List<Shared<LocalData>>& rows, Language language, const Texts& result);

    std::function<void(const std::string&)> _getServerLocalCallback;
};
