#include "facts/missions/play/PlayMissionTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(MissionPlayTBL)
TABLE(MissionPlayRewardTBL)
TABLE(MissionEffectDefineTBL)

size_t MissionEffectDefineTBL::dailySubCount() {
    return GetDatas().empty() ? 0 : size_t(GetDatas()[0].DailyMissionSubCount);
}

size_t MissionEffectDefineTBL::GetSlotCount(Mission::Play::MissionType type) {
    using enum Mission::Play::MissionType;
    if (GetDatas().empty()) return 0;
    auto& define = GetDatas()[0];
    switch (type) {
        case Player: return size_t(define.PlayerPlayMissionCount);
        case Record: return size_t(define.RecordPlayMissionCount);
        case Team: return size_t(define.TeamPlayMissionCount);
        default: return 0;
    }
}
