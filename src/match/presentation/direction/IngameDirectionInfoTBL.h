#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(IngameDirectionInfo, DirectionMatchInfoTime = 1, DirectionStadiumInfoTime, DirectionCasterInfoTime,
     DirectionWeatherInfoTime, DirectionPreviousInfoTime, DirectionRankerInfoTime, DirectionTeamDeckTime,
     DirectionDefenseLineupInfoTime, DirectionPitcherAdmissionTime, DirectionAttackLineupInfoTime,
     DirectionBatterAdmissionTime, DirectionHomerunTime, DirectionScoreTime, DirectionChangeInningTime,
     DirectionChangePlayerTime, DirectionPauseTime, DirectionGameEndTime, DirectionGameExitTime,
     Direction_Winning_Defense, Direction_GoodBye_Hit, Direction_GoodBye_Homerun, Direction_GoodBye_BaseRunning,
     Direction_Draw, DirectionThrowEnd_Common, DirectionThrowEnd_StrikeOut, DirectionThrowEnd_BaseOnBall,
     DirectionThrowEnd_IntentionalBB, DirectionThrowEnd_HitByPitch, DirectionAirView, DirectionHomerunDugoutTime, Max)

struct IngameDirectionInfoData {
    int TID = 0;
    float playTime = 0, skipDelayTime = 0;

    COLUMNS(TID, Skip(1), playTime, skipDelayTime, Skip(1))
};

// How many seconds the states that only show something last, and after how many a click may end them.
class IngameDirectionInfoTBL
    : public KeyedTable<IngameDirectionInfoTBL, IngameDirectionInfoData, &IngameDirectionInfoData::TID> {
public:
    static float GetPlayTime(IngameDirectionInfo info) { return GetData(+info)->playTime; }
    static float GetSkipDelayTime(IngameDirectionInfo info) { return GetData(+info)->skipDelayTime; }
};
