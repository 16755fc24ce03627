#include "modes/today/TodayModeManager.h"

#include "cards/tables/TeamListTBL.h"
#include "foundation/app/DataCenter.h"

using DataCenter::TodayModeManager;
static const bool filled = DataCenter::Inst::Fill<TodayModeManager, &DataCenter::Inst::todayMgr>("todayMgr");

int Today::MatchInfo::stadiumTID() const {
    constexpr int anyGround = 200001;
    auto team = TeamListTBL::GetData(home.teamTID);
    return team ? team->teamGround : anyGround;
}
