#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(IngameCommonData, VsUser_ActionLimitTime, VsUser_SubstituteCount, VsUser_SubstituteTime, Team_LimitScore,
     VsUser_WatchGame_ConversionTime, NetworkLaytencyTime_WarningPing, NetworkLaytencyTime_ForceMovePing,
     NetworkLaytency_CheckTime, Longhit_Checker, Inn3_SaveCondition, AIPiching_DelayTime, AIPiching_DelayTime_Runner,
     Limint_MaxInning, PlayTimeOver, PitchInfoTime, Latency_Check_Server_Ask_Time,
     Latency_Check_Server_Wait_Response_Time, Max)

// Time limits, limits of the line's delay, and rules of the records.
class IngameCommonTBL : public DefineTable<IngameCommonTBL, IngameCommonData> {};

ENUM(GameSpeedType, Versus_Speed, Versus_Throw_Speed, Versus_Defense_Speed, AutoPlay_Speed, AutoPlay_Throw_Speed,
     AutoPlay_Defense_Speed, ManualPlay_Speed, ManualPlay_Throw_Speed, ManualPlay_Defense_Speed, Max)

struct GameSpeedData {
    std::vector<float> speeds;

    COLUMNS(speeds)
};

// How fast the match runs, for each way of playing: while it waits for the pitch, during it, and otherwise.
class GameSpeedTBL : public ListTable<GameSpeedTBL, GameSpeedData> {
public:
    // 0 where the first line has none.
    static float GetData(GameSpeedType type) {
        auto lines = GetDatas();
        return !lines.empty() && size_t(type) < lines[0].speeds.size() ? lines[0].speeds[+type] : 0;
    }
};
