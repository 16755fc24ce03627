#pragma once
#include "cards/ConditionState.h"
#include "foundation/tables/Table.h"

struct PlayerConditionData {
    int tID = 0;
    int type = 0, pattern = 0, percent = 0;
    std::array<ConditionState, 7> weekly{};  // from Sunday

    COLUMNS(tID, type, pattern, percent, weekly)
};

// The good and bad days that players can have in a week.
class PlayerConditionTBL : public KeyedTable<PlayerConditionTBL, PlayerConditionData, &PlayerConditionData::tID> {};

// NeedUp is the best condition that still asks for help.
ENUM(ConditionCommonDefineData, NeedUp, Max)

class ConditionCommonDefineTBL : public DefineTable<ConditionCommonDefineTBL, ConditionCommonDefineData> {};

// What a condition adds to ratings in the match, each from best to worst.
ENUM(ConditionBuffData, Pitcher_Condition_Best_Control, Pitcher_Condition_Good_Control,
     Pitcher_Condition_Normal_Control, Pitcher_Condition_Bad_Control, Pitcher_Condition_Worst_Control,
     Pitcher_Condition_Best_Breaking, Pitcher_Condition_Good_Breaking, Pitcher_Condition_Normal_Breaking,
     Pitcher_Condition_Bad_Breaking, Pitcher_Condition_Worst_Breaking, Batter_Condition_Best_BattingEye,
     Batter_Condition_Good_BattingEye, Batter_Condition_Normal_BattingEye, Batter_Condition_Bad_BattingEye,
     Batter_Condition_Worst_BattingEye, Batter_Condition_Best_Contact, Batter_Condition_Good_Contact,
     Batter_Condition_Normal_Contact, Batter_Condition_Bad_Contact, Batter_Condition_Worst_Contact, Max)

class ConditionBuffTBL : public DefineTable<ConditionBuffTBL, ConditionBuffData, float> {};
