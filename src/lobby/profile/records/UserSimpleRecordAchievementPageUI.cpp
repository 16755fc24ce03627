#include "lobby/profile/records/UserSimpleRecordAchievementPageUI.h"

#include "facts/missions/AchievementTables.h"
#include "lobby/profile/records/DiamondGaugeUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(UserSimpleRecordAchievementPageUI)

void UserSimpleRecordAchievementPageUI::Apply(const DashBoardManager::Account& account) {
    constexpr int ofAll = 929238, completed = 929239;
    int done = account.achievementCompleteCount, all = int(AchievementTBL::GetDatas().size());
    UIUtil::SetText(text_TotalValue, ofAll, all);
    UIUtil::SetText(text_CurrValue, completed, done);
    gaugeUI->Apply(all ? float(done) / float(all) : 0, true);
}
