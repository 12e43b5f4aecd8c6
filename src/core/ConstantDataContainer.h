#pragma once
#include "core/base/Dictionary.h"

class Shape;

/// One constant of the game's tables: a text that its readers take as a number, a truth or a list
/// ("[1,2,3]" or "[1:2:3]"). What cannot be read is -1 or false.
struct ConstantData {
    std::string Key;
    std::string Value;
    void describe(Shape& shape);

    bool isArray() const { return Value.starts_with('['); }
    int32_t IntValue() const;
    bool BoolValue() const;
    // Made once; nobody may change them.
    const List<std::string>& StringListValue() const;
    const List<int32_t>& IntListValue() const;
    const List<float>& FloatListValue() const;
    const List<bool>& BoolListValue() const;
    /// The items as a list of its own; empty when the value is no list.
    List<std::string> GetSplitValue() const;

private:
    mutable List<std::string> _stringListValue;
    mutable List<int32_t> _intListValue;
    mutable List<float> _floatListValue;
    mutable List<bool> _boolListValue;
};

/// Reads the constants and hands out their lists.
class ConstantDataContainer {
public:
    Dictionary<std::string, Shared<ConstantData>> SetUpConstantData();

    /// The items of a list as a list of its own; empty when there is no such constant or it is no list.
    static List<std::string> ReturnConstantArrayValue(const std::string& Key);
    static List<std::string> ReturnConstantStringArrayValue(const std::string& Key) {
        return ReturnConstantArrayValue(Key);
    }
};
