#include "facts/today/TodayModeManager.h"

#include <numeric>

#include "cards/tables/TeamListTBL.h"
#include "facts/match/DataManager.h"
#include "foundation/app/DataCenter.h"

using DataCenter::TodayModeManager;
static const bool todayModeFilled = DataCenter::Inst::Fill<TodayModeManager, &DataCenter::Inst::todayMgr>("todayMgr");

namespace Today {
int MatchInfo::stadiumTID() const {
    constexpr int anyGround = 200001;
    auto team = TeamListTBL::GetData(home.teamTID);
    return team ? team->teamGround : anyGround;
}

int NearestRecord::GetWDLType(int teamGroupTID) const {
    constexpr int win = 1, loss = 2, draw = 3;
    if (teamGroupTID != homeTeamGroupTID && teamGroupTID != awayTeamGroupTID) return 0;
    if (homeTeamScore == awayTeamScore) return draw;
    return (homeTeamScore > awayTeamScore) == (teamGroupTID == homeTeamGroupTID) ? win : loss;
}

int TeamDetailInfo::liveTotalScore() const {
    return std::accumulate(liveScore.begin(), liveScore.end(), 0,
                           [](int sum, auto& inning) { return sum + inning.second; });
}
}  // namespace Today
