/*
 * Sets the completed count of the dashboard's account against the size of the achievement table,
 * as two texts and a gauge.
 */
#include "lobby/profile/records/UserSimpleRecordAchievementPageUI.h"

#include "facts/lobby/DashBoardManager.h"
#include "facts/missions/AchievementTables.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/records/DiamondGaugeUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserSimpleRecordAchievementPageUI)

void UserSimpleRecordAchievementPageUI::Apply() {
    int done = DataCenter::Inst::dashboardMgr->account.achievementCompleteCount,
        all = int(AchievementTBL::GetDatas().size());
    UIUtil::SetText(text_TotalValue, Texts::ofAchievementsCompleted, all);
    UIUtil::SetText(text_CurrValue, Texts::achievementsCompleted, done);
    // An empty table gives 0 instead of a division by zero. 30 of 120 gives 0.25, which the gauge
    // shows as 25% with its first base on.
    gaugeUI->Apply(all ? float(done) / float(all) : 0, true);
}
