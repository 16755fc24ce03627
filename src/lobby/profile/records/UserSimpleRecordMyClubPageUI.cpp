#include "lobby/profile/records/UserSimpleRecordMyClubPageUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/profile/records/UnrankedTexts.h"
#include "lobby/profile/records/UserInfoSimpleRecordListItemUI.h"
#include "runtime/object/Reflect.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(UserSimpleRecordMyClubPageUI)

namespace {
void ShowLadder(UserInfoSimpleRecordListItemUI& row, const MyClub::VersusInfo& ladder, int whyUnranked, int unranked) {
    using namespace MyClub::Utility;
    if (ladder.curRank.rank > 0) {
        row.ApplyBottom(ladder.curRank.rank, GetVersusGradeName(ladder));
        row.ApplyRight_Image(GetMyClubAtlas(), GetVersusGradeIcon(ladder));
    } else {
        row.ApplyBottom(whyUnranked);
        row.ApplyRight_State(unranked);
    }
}
}  // namespace

void UserSimpleRecordMyClubPageUI::Apply() {
    auto& board = *DataCenter::Inst::dashboardMgr;
    Show(board.account, board.versus);
}

void UserSimpleRecordMyClubPageUI::Show(const DashBoardManager::Account& account, const MyClub::Versus& versus) {
    constexpr int myAction = 929213, hisAction = 929242, myHighlight = 929235, hisHighlight = 929243;
    bool isMine = account.isMine();
    ShowClub(account);
    ShowLadder(*actionUI, versus.action, unrankedInAction.For(account), isMine ? myAction : hisAction);
    ShowLadder(*highlight, versus.highlight, unrankedInHighlight.For(account), isMine ? myHighlight : hisHighlight);
}

void UserSimpleRecordMyClubPageUI::ShowClub(const DashBoardManager::Account& account) {
    constexpr int overall = 929209, noClub = 929187, mine = 929212, his = 929244;
    myClubUI->ApplyBottom(account.isMyClubCreate ? overall : noClub);
    if (account.isMyClubCreate)
        myClubUI->ApplyRight_Overall(account.myClubOverall);
    else
        myClubUI->ApplyRight_State(account.isMine() ? mine : his);
}
