#include "lobby/profile/records/UserSimpleRecordChallengePageUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/profile/records/UserInfoSimpleRecordListItemUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(UserSimpleRecordChallengePageUI)

void UserSimpleRecordChallengePageUI::Apply() { Show(DataCenter::Inst::dashboardMgr->account.isMine()); }

void UserSimpleRecordChallengePageUI::Show(bool isMine) {
    constexpr int allScores = 929214, noScore = 929218, bestScore = 929215, noBest = 929219;
    constexpr int standing = 929217, myRank = 929220, hisRank = 929241;
    totalUI->ApplyBottom(allScores);
    totalUI->ApplyRight_State(noScore);
    myUI->ApplyBottom(bestScore);
    myUI->ApplyRight_State(noBest);
    rankUI->ApplyBottom(standing);
    rankUI->ApplyRight_State(isMine ? myRank : hisRank);
}
