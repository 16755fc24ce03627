#include "lobby/dashboard/DashBoardUserInfoGroupUI.h"

#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/dashboard/DashBoardGoalsUI.h"
#include "lobby/dashboard/DashBoardUserBaseInfoUI.h"
#include "lobby/panels/ChallengePanel.h"
#include "lobby/profile/records/UserSimpleRecordAchievementPageUI.h"
#include "lobby/profile/records/UserSimpleRecordChallengePageUI.h"
#include "lobby/profile/records/UserSimpleRecordChampionshipPageUI.h"
#include "lobby/profile/records/UserSimpleRecordMyClubPageUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(DashBoardUserInfoGroupUI)

void DashBoardUserInfoGroupUI::Init() {
    DashBoardContentUI::Init();
    userBaseUI->Init();
    overviewClubUI->Init();
    myClubUI->Init();
    challengeUI->Init();
    champUI->Init();
    achivementUI->Init();
}

void DashBoardUserInfoGroupUI::Apply() {
    auto& account = DataCenter::Inst::dashboardMgr->account;
    SetContents();
    userBaseUI->Apply(account, account.isMine());
    overviewClubUI->Apply();
    myClubUI->Apply();
    challengeUI->Apply();
    champUI->Apply();
    achivementUI->Apply();
    todayRankerUI->Apply();
    for (auto& goals : goalsUI) goals->Apply();
}
