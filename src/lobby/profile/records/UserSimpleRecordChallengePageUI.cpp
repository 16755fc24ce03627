/*
 * Fills three lines with fixed texts, each with a bottom and a state at the right. No figures are
 * read; the account only decides the wording of the last line.
 */
#include "lobby/profile/records/UserSimpleRecordChallengePageUI.h"

#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/records/UserInfoSimpleRecordListItemUI.h"
#include "runtime/object/Reflect.h"
#include "texts/Profile.h"

COMPONENT(UserSimpleRecordChallengePageUI)

void UserSimpleRecordChallengePageUI::Apply() {
    bool isMine = DataCenter::Inst::dashboardMgr->account.isMine();
    totalUI->ApplyBottom(Texts::newTeamThursdayToTuesday);
    totalUI->ApplyRight_State(Texts::everyWeek);
    myUI->ApplyBottom(Texts::goalReachedTogether);
    myUI->ApplyRight_State(Texts::challengeEveryDay);
    rankUI->ApplyBottom(Texts::daysBestInChallenge);
    // Only the player's own page invites him to take part.
    rankUI->ApplyRight_State(isMine ? Texts::takePart : Texts::hisChallengeEveryDay);
}
