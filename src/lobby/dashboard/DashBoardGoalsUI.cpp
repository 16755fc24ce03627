#include "lobby/dashboard/DashBoardGoalsUI.h"

#include "facts/lobby/DashBoardManager.h"
#include "facts/missions/MissionManager.h"
#include "foundation/app/DataCenter.h"
#include "missions/achievements/AchievementItemUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardGoalsUI)

void DashBoardGoalsUI::Apply() {
    std::vector<Achievement::Item*> goals;
    if (DataCenter::Inst::dashboardMgr->account.isMine())
        goals = MissionManager::Inst().achievement.Nearest(rows.size(), kinds);
    SetActive(!goals.empty());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->SetActive(i < goals.size());
        if (i < goals.size()) rows[i]->Apply(*goals[i], {});
    }
}
