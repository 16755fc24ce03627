/*
 * Shows either the championship record or the empty sign, never both.
 */
#include "lobby/profile/records/UserSimpleRecordChampionshipPageUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardChampionshipRecordUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(UserSimpleRecordChampionshipPageUI)

void UserSimpleRecordChampionshipPageUI::Apply() {
    auto& championship = DataCenter::Inst::dashboardMgr->championShipInfo;
    // An officialIndex below 1 means no record, and a page without recordUI shows emptyUI even if
    // there is one.
    bool isShown = recordUI && championship.officialIndex >= 1;
    UIUtil::SetActive(recordUI, isShown);
    UIUtil::SetActive(emptyUI, !isShown);
    if (isShown) recordUI->Apply(championship);
}
