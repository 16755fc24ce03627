#include "lobby/dashboard/DashBoardUserInfoGroupUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardUserBaseInfoUI.h"
#include "lobby/profile/UserSimpleRecordAchievementPageUI.h"
#include "lobby/profile/UserSimpleRecordChallengePageUI.h"
#include "lobby/profile/UserSimpleRecordChampionshipPageUI.h"
#include "lobby/profile/UserSimpleRecordMyClubPageUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardUserInfoGroupUI)

void DashBoardUserInfoGroupUI::Apply() {
    DashBoardContentUI::Apply();
    userBaseUI->Apply();
    myClubUI->Apply();
    if (challengeUI) challengeUI->Apply();
    champUI->Apply();
    achivementUI->Apply(DataCenter::Inst::dashboardMgr->account);
}
