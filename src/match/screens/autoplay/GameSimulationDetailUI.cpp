#include "match/screens/autoplay/GameSimulationDetailUI.h"

#include "facts/match/GameSituation.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/MatchUp.h"
#include "match/screens/autoplay/SimulationDetailPlayerInfoUI.h"
#include "match/screens/autoplay/SimulationRecordItemUI.h"
#include "match/screens/autoplay/SimulationScoreBoardUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(GameSimulationDetailUI)

void GameSimulationDetailUI::OnSimulDetailInfo(bool isDetail) {
    SetActive(isDetail);
    if (!isDetail) return;
    scoreUI->Apply();
    ApplyPlayers();
    ApplyRecords();
}

bool GameSimulationDetailUI::IsShownIn(State) const { return Match::Instance::gameInfo().isShowSimulation; }

void GameSimulationDetailUI::Apply(State state) {
    if (Match::IsAnyOf(state, State::BatterAdmission, State::TurnEnd)) scoreUI->Apply();
    if (Match::IsAnyOf(state, State::BatterAdmission, State::ChangePlayer)) ApplyPlayers();
    if (state == State::ChangeInningEnd) ApplyRecords();
}

void GameSimulationDetailUI::OnExit(State state) {
    if (state == State::TurnEnd) ApplyRecords();
}

void GameSimulationDetailUI::ApplyPlayers() const {
    const Match::Team &attack = Match::Instance::attackTeam(), &defense = Match::Instance::defenseTeam();
    const Match::Player &batter = *attack.curBatter(), &pitcher = *defense.pitcher();
    pitcherUI->Apply(pitcher, defense, MatchUp::IsUp(batter, pitcher, true));
    batterUI->Apply(batter, attack, MatchUp::IsUp(batter, pitcher, false));
}

void GameSimulationDetailUI::ApplyRecords() const {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const auto plays = match.gameSituation->GetBatterListByInningType(
        match.gameInfo->inning(), match.gameInfo->inningType(), int(lstItem.size()));
    UIUtil::SetActive(go_Empty, plays.empty());
    for (size_t row = 0; row < lstItem.size(); ++row) {
        const Match::Player* batter = row < plays.size() ? match.attackTeam().FindBatter(plays[row].cardTID) : nullptr;
        lstItem[row]->SetActive(batter != nullptr);
        if (batter) lstItem[row]->Apply(*batter, plays[row]);
    }
}
