/*
 * Turns the texts of the constants' table into numbers, truths and lists when they are asked for.
 * GetSplitValue cuts a list's text into items, and the list readers convert these through
 * readOnce, which keeps the result in the row. SetUpConstantData makes a dictionary by key, while
 * ReturnConstantArrayValue looks in GameRoot's dictionary, so that one has to be filled first.
 */
#include "core/ConstantDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "core/base/Text.h"

static const Table<ConstantData> table("ConstantTable");
void ConstantData::describe(Shape& shape) {
    shape.FIELDS(Key, Value);
    shape.key(Key);
}

int32_t ConstantData::IntValue() const {
    // A stored -1 and an unreadable text look the same to the caller.
    return parseInt(Value).value_or(-1);
}
bool ConstantData::BoolValue() const {
    return parseBool(Value).value_or(false);
}

List<std::string> ConstantData::GetSplitValue() const {
    if (!isArray()) return New;
    // The bracket must be the very first character for isArray, so the trim matters at the end: it
    // makes the closing bracket the last character, which is then dropped. "[1:2:3] " becomes
    // 1:2:3.
    std::string_view items = trim(Value).substr(1);
    if (!items.empty()) items.remove_suffix(1);
    // One comma anywhere rules out the colon: "[a:b,c]" gives "a:b" and "c".
    const std::vector<std::string> all = split(items, items.find(',') == std::string_view::npos ? ":" : ",");
    return List<std::string>(all.begin(), all.end());
}

namespace {
// A const List still takes add, so the const of the list handed out does not keep a caller from
// changing the kept items.
template <class T, class Read>
const List<T>& readOnce(List<T>& kept, const ConstantData& constant, Read read) {
    if (kept) return kept;
    const List<T> all = New;
    for (const std::string& item : constant.GetSplitValue()) all.add(read(item));
    return kept = all;
}
}  // namespace

const List<std::string>& ConstantData::StringListValue() const {
    return readOnce(_stringListValue, *this, [](const std::string& item) { return item; });
}
const List<int32_t>& ConstantData::IntListValue() const {
    return readOnce(_intListValue, *this,
                    [](const std::string& item) { return parseInt(item).value_or(-1); });
}
const List<float>& ConstantData::FloatListValue() const {
    return readOnce(_floatListValue, *this,
                    [](const std::string& item) { return parseFloat(item).value_or(-1); });
}
const List<bool>& ConstantData::BoolListValue() const {
    return readOnce(_boolListValue, *this,
                    [](const std::string& item) { return parseBool(item).value_or(false); });
}

Dictionary<std::string, Shared<ConstantData>> ConstantDataContainer::SetUpConstantData() {
    const auto rows = GameRoot::instance->GetTableData<ConstantData>("ConstantTable");
    for (const Shared<ConstantData>& row : rows) {
        if (row->Value.empty()) fail("the constant " + row->Key + " has no value");
    }
    return uniqueByKey(rows, &ConstantData::Key);
}

List<std::string> ConstantDataContainer::ReturnConstantArrayValue(const std::string& Key) {
    const Shared<ConstantData>* constant = GameRoot::instance->ConstantDataDic.find(Key);
    return constant ? (*constant)->GetSplitValue() : New;
}
