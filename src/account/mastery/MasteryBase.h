#pragma once
#include "account/mastery/MasteryTables.h"

namespace Mastery {
// One thing that the account can learn, and how far it has come with it.
class MasteryBase {
public:
    NESTED_ENUM(State, Zero, Learning, Master)

    explicit MasteryBase(Row<UserMasteryListData> listData) : listData(listData) {}

    State state() const;
    Type masteryType() const { return listData->type; }
    bool isMaxLevel() const { return level == listData->maxLevel; }
    int nextLevelRequiredPoint() const;           // -1 when there is no next one
    Row<UserMasterySkillData> skillData() const;  // none before it is learned
    void LevelUp(int newLevel);                   // to one that its table has

    std::string title() const;
    std::string GetLevelString(int ofLevel) const;
    std::string levelString() const { return GetLevelString(level); }
    std::string nextLevelString() const { return GetLevelString(level + 1); }
    std::string effectText() const;  // of its level; before it is learned, of the first
    std::string tooltipTitle() const;
    std::string tooltipDescription() const;  // a line for each level, its own one lit up

    Row<UserMasteryListData> listData;
    int level = 0;
    int usedLevelupPoint = 0;  // since the game was started
};

// The tooltip of a long touch, in seconds.
namespace Define {
constexpr float MASTERY_DESCRIPTION_TOOLTIP_POP_TIME = 0.3f, MASTERY_DESCRIPTION_TOOLTIP_POP_DELAY = 0.1f;
}
}  // namespace Mastery
