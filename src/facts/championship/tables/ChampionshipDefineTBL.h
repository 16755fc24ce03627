#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(ChampionshipDefineData, RoomNameCountMin, RoomNameCountMax, RoomPinCountMax, RoomPinLimit, RoomStartEnterWaitTime,
     ChampionshipIntervalTimeSkip, ChampionshipInviteAcceptTime, ChampionshipInviteDelayTime, ChampionshipRecruitTime,
     OfficialPreDefinePoint, OfficialPreMatchWaitTime, OfficialHostMax, IntervalTimeSkipOfficial, ResultTime_Official,
     ResultTime_Custom, OfficialPreListMax, OfficialGenerationListMax, RoomOutPossibleTime, ChampionshipDefineSeach,
     Max)

class ChampionshipDefineTBL : public DefineTable<ChampionshipDefineTBL, ChampionshipDefineData> {};
