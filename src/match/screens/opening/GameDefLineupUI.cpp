#include "match/screens/opening/GameDefLineupUI.h"

#include "cardviews/card/CardPlace.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/screens/opening/KeyPlayerUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(GameDefLineupUI::GameDefLineupItem)
COMPONENT(GameDefLineupUI)

void GameDefLineupUI::Apply(State) {
    using enum PlayerPosition;
    constexpr std::array positions{P, C, FB, SB, SS, TB, LF, CF, RF};
    const Match::Team& team = Match::Instance::defenseTeam();
    const Match::Player* key = *std::ranges::max_element(
        team.defender, {}, [](const Match::Player* player) { return player ? player->gameOverall() : 0; });
    for (size_t item = 0; item < positions.size(); ++item) {
        const Match::Player* fielder = team.GetDefender(positions[item]);
        defLineupCards.at(item).uiCard->SetPlayer(fielder->playerBase);
        UIUtil::SetActive(defLineupCards[item].goKeyGroup, fielder == key);
    }
    uiKeyPlayer->Apply(key->playerBase);
    unitTeam->Apply(team.teamInfo->teamTID);
}
