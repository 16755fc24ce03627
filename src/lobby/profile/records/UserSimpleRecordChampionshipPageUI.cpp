#include "lobby/profile/records/UserSimpleRecordChampionshipPageUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardChampionshipRecordUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(UserSimpleRecordChampionshipPageUI)

void UserSimpleRecordChampionshipPageUI::Apply(const UserInfoBoxUI::SetInfo&) { Show({}); }
void UserSimpleRecordChampionshipPageUI::Apply() { Show(DataCenter::Inst::dashboardMgr->championShipInfo); }

void UserSimpleRecordChampionshipPageUI::Show(const DashBoardManager::ChampionShipInfo& championship) {
    bool isOfficial = championship.officialIndex >= 1;
    UIUtil::SetActive(recordUI, isOfficial);
    UIUtil::SetActive(emptyUI, !isOfficial);
    if (isOfficial) recordUI->Apply(championship);
}
