#include "lobby/profile/boards/UserInfoPlayBoardLeagueUI.h"

#include "lobby/profile/boards/UserInfoPlayBoardLeagueInfoUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(UserInfoPlayBoardLeagueUI)

void UserInfoPlayBoardLeagueUI::Apply() {
    auto info = UserInfoBoxUI::GetSetInfo();
    bool hasTeam = info->league.leagueSeries > 0;
    UIUtil::SetActive(goLeagueInfo, hasTeam);
    UIUtil::SetActive(goEmptyLeague, !hasTeam);
    UIUtil::SetText(txtEmptyClub, info->isMine() ? Texts::noTeamInLeague : Texts::playerHasNoTeam);
    if (!hasTeam) return;
    unitTeam->Apply(info->league.teamTID);
    UIUtil::SetText(txtTeamOverall, ToText(info->league.overall));
    leagueUI->Apply(info->league);
}
