#pragma once
#include <string>

#include "core/base/List.h"

enum class CostumePart : int32_t;
class Shape;
enum class StatType : int32_t;

/// One costume.
struct CostumeData {
    int CostumeIndex = 0;
    std::string ItemCode;  // owning it is owning the costume
    std::string Part;
    std::string Target;     // who can wear it
    std::string ModelCode;  // a skin of a body, a picture of a weapon or of wings
    int LinkItemIndex = 0;  // the weapon that puts it on; 0: none
    int RequireAchieve = 0;
    bool AutoBuy = false;  // that achievement brings it
    List<std::string> StatType;
    List<int> StatValue;
    bool IsHideBeforeGet = false;
    std::string MannequinPath;
    bool isRelease = false;  // no costume: takes off what is worn there
    void describe(Shape& shape);

    CostumePart EPart() const;
    // Pairs by position.
    List<::StatType> StatTypeList() const;
    List<int64_t> StatValueList() const;
    /// The player owns it.
    bool HasCostume() const;
    bool IsEquiped() const;
};

/// Wings in several pictures: which of them each renderer shows, from 1 on.
struct CostumeCustomData {
    std::string SpriteBundleName;  // the model of the costume
    List<int> SpriteOrder = New;
    void describe(Shape& shape);
};
