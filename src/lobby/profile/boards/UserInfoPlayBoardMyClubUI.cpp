#include "lobby/profile/boards/UserInfoPlayBoardMyClubUI.h"

#include "lobby/profile/UserInfoBoxUI.h"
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
    auto info = UserInfoBoxUI::GetSetInfo();
    if (isValid) return Apply(info->myClubTeamTID, info->account, info->ladders, info->season);
    isValid = true;
    UIUtil::SetActive(goMyClubInfo, false);
    UIUtil::SetActive(goEmptyClub, false);
    Net::GProtocol::OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(info->account.accountID);
}

void UserInfoPlayBoardMyClubUI::Apply(int teamTID, const DashBoardManager::Account& account,
                                      const MyClub::Ladders& ladders, const DashBoardManager::Season& season) {
    bool hasClub = teamTID != 0;
    UIUtil::SetActive(goMyClubInfo, hasClub);
    UIUtil::SetActive(goEmptyClub, !hasClub);
    UIUtil::SetText(txtEmptyClub, account.isMine() ? Texts::resultsNeedYourClub : Texts::playerHasNoClub);
    if (!hasClub) return;
    unitTeam->Apply(teamTID);
    UIUtil::SetText(txtTeamOverall, ToText(account.myClubOverall));
    actionUI->Apply(ladders.action);
    highlightUI->Apply(ladders.highlight);
    seasonUI->Apply(season);
}
