/*
 * Turns rows that hold a key with its text in several languages into a dictionary from key to the
 * text of one language. Rows come from table files or from the server, and both kinds pass through
 * AddRows, which picks the column, rewrites colour marks and copies the parameters. The server's
 * rows stay in ServerLocal with their languages, so GetServerLocalData can build the dictionary
 * for another language without asking again. GetServerLocalTable has to run before a reply reaches
 * GetServerLocalCallBack, since it sets the handler.
 */
#include "ui/LocalizationDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/base/Text.h"
#include "net/EClientAction.h"
#include "net/Server_Https.h"
#include "platform/Language.h"

void LocalData::describe(Shape& shape) {
    shape.FIELDS(Key, Korean, en, th, vn, cn, tw, ja, Param);
    shape.key(Key);
}
static const Table<LocalData> tables[] = {
    Table<LocalData>("Localization_Basic"), Table<LocalData>("Localization_UI"),
    Table<LocalData>("Localization_Skill"), Table<LocalData>("Localization_Skill1"),
    Table<LocalData>("Localization_Item"),  Table<LocalData>("Localization_Guide"),
    Table<LocalData>("Localization_Story"), Table<LocalData>("Localization_Shop")};

// Null means that the rows have no column for this language. An unset optional means that the
// column exists but this row leaves it out.
const std::optional<std::string>* LocalData::TextIn(Language language) const {
    switch (language) {
        case Language::Korean:
            return &Korean;
        case Language::English:
            return &en;
        case Language::Thai:
            return &th;
        case Language::Vietnamese:
            return &vn;
        case Language::ChineseSimplified:
            return &cn;
        case Language::ChineseTraditional:
            return &tw;
        case Language::Japanese:
            return &ja;
        default:
            return nullptr;
    }
}

LocalizationDataContainer::Texts LocalizationDataContainer::SetUpLocalData(Language language,
                                                                           bool isBasicLocal) {
    Texts all = New;
    AddDictionary("Localization_Basic", language, all, isBasicLocal);
    if (isBasicLocal) return all;
    for (const char* table :
         {"Localization_UI", "Localization_Skill", "Localization_Skill1", "Localization_Item",
          "Localization_Guide", "Localization_Story", "Localization_Shop"}) {
        AddDictionary(table, language, all, false);
    }
    return all;
}

void LocalizationDataContainer::AddDictionary(const std::string& table, Language language,
                                              const Texts& result, bool isBasic) {
    const std::string text = Json_Extension_Method::ReadJsonFile(
        table, isBasic ? jsonReadType::BasicTableJson : jsonReadType::PatchTableJson, "");
    // A table that reads as empty adds nothing, and the texts gathered so far stay.
    if (!text.empty()) AddRows(Json_Extension_Method::getJsonArray<LocalData>(text), language, result);
}

void LocalizationDataContainer::AddRows(const List<Shared<LocalData>>& rows, Language language,
                                        const Texts& result) {
    for (const Shared<LocalData>& row : rows) {
        const std::optional<std::string>* column = row->TextIn(language);
        // Without a column no row yields an entry, and the result stays as it was. A row whose
        // text is unset still gets one, so its key shows as empty and not as missing.
        if (!column) continue;
        Shared<LocalizationData> entry = New;
        entry->Text = *column;
        // Texts without a bracket skip the replacements. "[Ally]Kim[-]" becomes
        // "<color=lime>Kim</color>", while a leading "[@R]" matches none of the marks and stays
        // for LocalizationTextManager to resolve.
        if (entry->Text && entry->Text->find('[') != std::string::npos) {
            std::string text = replaceAll(*entry->Text, "[Ally]", "<color=lime>");
            text = replaceAll(std::move(text), "[Enemy]", "<color=Red>");
            text = replaceAll(std::move(text), "[-]", "</color>");
            entry->Text = ReplaceColorCode(std::move(text));
        }
        // A copy, because the server's rows are kept and read again for other languages.
        if (row->Param) entry->Param = row->Param->copy();
        result.set(row->Key, entry);
    }
}

std::string LocalizationDataContainer::ReplaceColorCode(std::string text) {
    static constexpr size_t TagLength = 9;  // [#FF0000]
    for (size_t at = text.find("[#"); at != std::string::npos; at = text.find("[#", at + 1)) {
        // Fewer than nine characters are left, so no later match could hold a whole tag either.
        if (at + TagLength > text.size()) break;
        // "[#FF0000]" becomes "<color=#FF0000ff>": the seven characters after the bracket, then
        // full opacity.
        text.replace(at, TagLength, "<color=" + text.substr(at + 1, 7) + "ff>");
    }
    return text;
}

LocalizationDataContainer::Texts LocalizationDataContainer::GetServerLocalData(Language language) {
    Texts all = New;
    AddRows(ServerLocal, language, all);
    return all;
}

void LocalizationDataContainer::GetServerLocalTable() {
    // Set before sending, so that the handler is there whenever the reply comes. An empty reply
    // keeps the earlier rows but still has the dictionary updated. The handler then clears itself,
    // and a further reply is ignored until the next request. It holds this container by pointer,
    // so the container must outlive the request.
    _getServerLocalCallback = [this](const std::string& data) {
        if (!data.empty()) ServerLocal = Json_Extension_Method::getJsonArray<LocalData>(data);
        GameRoot::instance->UpdateServerLocalDic();
        _getServerLocalCallback = nullptr;
    };
    Server_Https::instance->Send(EClientAction::GET_SERVER_LOCAL_DATA, nullptr, true);
}

void LocalizationDataContainer::GetServerLocalCallBack(const std::string& data) {
    // Called through a copy, because the handler clears the member while it runs and would
    // otherwise destroy itself.
    if (const auto handler = _getServerLocalCallback) handler(data);
}
