/*
 * Announces a change of fielder or runner on the user's team. One helper picks the change to show
 * from the defence's or the offence's list, and both the display test and the filling call it, so
 * they agree as long as those lists stay the same between the two calls.
 */
#include "match/screens/change/GameRunnerChangeUI.h"

#include "cardviews/card/UnitCardUI.h"
#include "facts/match/TeamInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GameRunnerChangeUI)

namespace {
// The user's change that is being shown. None for a pitcher or a batter, who have panels of their own.
struct ShownChange {
    // Points into the game's own change list, so it is fetched anew for each use and not kept.
    const Match::ChangeInfo* info = nullptr;
    Match::E_PLAYER_POSITION role = Match::ePP_NONE;
};

ShownChange UsersChange() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::Change& desk = match.gameAct->change;
    const bool isFielding = match.defenseTeam().isMyTeam();
    const auto& list = isFielding ? desk.defenseTeamChangeList : desk.offenseTeamChangeList;
    const auto role = isFielding ? desk.defenseTeamChangeRole : desk.offenseTeamChangeRole;
    // The range leaves out the pitcher at its lower end, and the batter is excluded by name.
    const bool isShown = role > Match::ePP_P && role <= Match::ePP_RUNNER_3B && role != Match::ePP_BATTER;
    if (!isShown || list.empty() || !match.myTeam().isMyTeam()) return {};
    // Only the first change of the list is announced.
    return {&list.front(), role};
}
}  // namespace

bool GameRunnerChangeUI::IsShownIn(State state) const { return state == State::ChangePlayer && UsersChange().info; }

void GameRunnerChangeUI::Apply(State) {
    // Title and role names share one base number: if it were 1000, role 2 would read text 1002.
    constexpr int title = Texts::newFielderInRole,
                  roleNames = Texts::newFielderInRole;  // by the number of the role, from 2
    const ShownChange change = UsersChange();
    UIUtil::SetText(txtTitle, title, AppString::GetString(roleNames + int(change.role)));
    unitTeam->Apply(Match::Instance::gameMgr->myTeam().teamInfo->teamTID);
    for (auto [card, player] :
         {std::pair(uiInCard, change.info->inPlayer), std::pair(uiOutCard, change.info->outPlayer)}) {
        // Either player may be missing; his card is then hidden and not filled.
        card->SetActive(player != nullptr);
        if (player) card->Apply(player->playerBase);
        card->SetRaycastTarget(false);
    }
}
