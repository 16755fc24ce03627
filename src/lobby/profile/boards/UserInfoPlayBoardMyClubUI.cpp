#include "lobby/profile/boards/UserInfoPlayBoardMyClubUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/profile/boards/UserInfoPlayBoardSeasonUI.h"
#include "lobby/profile/boards/UserInfoPlayBoardVersusUI.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(UserInfoPlayBoardMyClubUI)

void UserInfoPlayBoardMyClubUI::Apply() {
    if (isValid) return Show();
    isValid = true;
    UIUtil::SetActive(goMyClubInfo, false);
    UIUtil::SetActive(goEmptyClub, false);
    Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(DataCenter::Inst::dashboardMgr->account.accountID);
}

void UserInfoPlayBoardMyClubUI::Show() {
    auto& board = *DataCenter::Inst::dashboardMgr;
    bool hasClub = board.myClubTeamTID != 0;
    UIUtil::SetActive(goMyClubInfo, hasClub);
    UIUtil::SetActive(goEmptyClub, !hasClub);
    UIUtil::SetText(txtEmptyClub, board.account.isMine() ? Texts::resultsNeedYourClub : Texts::playerHasNoClub);
    if (!hasClub) return;
    unitTeam->Apply(board.myClubTeamTID);
    UIUtil::SetText(txtTeamOverall, ToText(board.account.myClubOverall));
    actionUI->Apply(board.ladders.action);
    highlightUI->Apply(board.ladders.highlight);
    seasonUI->Apply(board.season);
}
