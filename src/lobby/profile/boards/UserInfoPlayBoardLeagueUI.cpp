#include "lobby/profile/boards/UserInfoPlayBoardLeagueUI.h"

#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(UserInfoPlayBoardLeagueUI)

void UserInfoPlayBoardLeagueUI::Show(const UserInfoPlayBoardLeagueInfoUI::League& league) {
    bool hasTeam = league.leagueSeries > 0, isMine = DataCenter::Inst::dashboardMgr->account.isMine();
    UIUtil::SetActive(goLeagueInfo, hasTeam);
    UIUtil::SetActive(goEmptyLeague, !hasTeam);
    UIUtil::SetText(txtEmptyClub, isMine ? Texts::noTeamInLeague : Texts::playerHasNoTeam);
    if (!hasTeam) return;
    unitTeam->Apply(league.teamTID);
    UIUtil::SetText(txtTeamOverall, ToText(league.overall));
    leagueUI->Apply(league);
}
