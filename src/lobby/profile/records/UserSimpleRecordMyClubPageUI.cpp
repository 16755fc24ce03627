#include "lobby/profile/records/UserSimpleRecordMyClubPageUI.h"

#include "club/lineup/LineupView.h"
#include "foundation/app/DataCenter.h"
#include "lobby/profile/records/UnrankedTexts.h"
#include "lobby/profile/records/UserInfoSimpleRecordListItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"

COMPONENT(UserSimpleRecordMyClubPageUI)

namespace {
void ShowLadder(UserInfoSimpleRecordListItemUI& row, const MyClub::LadderInfo& ladder, int whyUnranked, int unranked) {
    using namespace MyClub::Utility;
    if (ladder.curRank.rank > 0) {
        row.ApplyBottom(ladder.curRank.rank, GetLadderGradeName(ladder));
        row.ApplyRight_Image(GetMyClubAtlas(), GetLadderGradeIcon(ladder));
    } else {
        row.ApplyBottom(whyUnranked);
        row.ApplyRight_State(unranked);
    }
}
}  // namespace

void UserSimpleRecordMyClubPageUI::Apply() {
    auto& account = DataCenter::Inst::dashboardMgr->account;
    auto& ladders = DataCenter::Inst::dashboardMgr->ladders;
    bool isMine = account.isMine();
    ShowClub(account);
    ShowLadder(*actionUI, ladders.action, unrankedInAction.For(account),
               isMine ? Texts::unrankedInAction : Texts::hisUnrankedInAction);
    ShowLadder(*highlight, ladders.highlight, unrankedInHighlight.For(account),
               isMine ? Texts::unrankedInHighlight : Texts::hisUnrankedInHighlight);
}

void UserSimpleRecordMyClubPageUI::ShowClub(const DashBoardManager::Account& account) {
    accountID = account.accountID;
    UIUtil::SetActive(button_Lineup, account.isMyClubCreate && !account.isMine());
    myClubUI->ApplyBottom(account.isMyClubCreate ? Texts::teamOverallInProfile : Texts::noClubYet);
    if (account.isMyClubCreate)
        myClubUI->ApplyRight_Overall(account.myClubOverall);
    else
        myClubUI->ApplyRight_State(account.isMine() ? Texts::noClubOfMine : Texts::noClubOfHis);
}

void UserSimpleRecordMyClubPageUI::OnClickLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MyClub::ViewLineup(accountID);
}
