#pragma once
#include "foundation/tables/Table.h"

struct PlayerDefineTendencyData {
    int tendencyTID = 0;
    std::string name, iconName;
    int descTID = 0;
    int offDefType = 0;
    // Empty places are 0.
    std::array<int, 4> conditionTID{};  // rows of DefineConditionTBL
    int processProb = 0;
    std::array<int, 3> statEffectTID{};    // rows of DefineAbilityTBL
    std::array<int, 3> actionEffectTID{};  // rows of the action table for the player's part in the game

    COLUMNS(tendencyTID, name, iconName, descTID, offDefType, conditionTID, processProb, statEffectTID, actionEffectTID)
};

// What some players do better, or otherwise, in some situations.
class PlayerDefineTendencyTBL
    : public KeyedTable<PlayerDefineTendencyTBL, PlayerDefineTendencyData, &PlayerDefineTendencyData::tendencyTID> {
public:
    static bool IsValid(std::span<const int> tendencies) {  // one of them is a tendency
        return std::ranges::any_of(tendencies, [](int TID) { return TID > 0 && GetData(TID); });
    }
};
