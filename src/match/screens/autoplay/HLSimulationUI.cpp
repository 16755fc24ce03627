#include "match/screens/autoplay/HLSimulationUI.h"

#include "facts/match/DataManager.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/autoplay/SimulationPlayLogUI.h"
#include "match/screens/autoplay/SimulationPlayerInfoUI.h"
#include "match/screens/autoplay/SimulationScoreBoardUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/UIUtil.h"

COMPONENT(HLSimulationUI)

// Not before the game, nor while its best plays are shown.
bool HLSimulationUI::IsShownIn(State state) const {
    const bool isOpening =
        state <= State::AirView || (state >= State::NetPlayWait && state <= State::HighlightHomePitcher);
    return !isOpening && (state < State::ReplayIntro || state > State::ReplaySkipEnd);
}

void HLSimulationUI::OnEnter(State state) {
    StatePanel::OnEnter(state);
    if (logUI) logUI->OnEnter(state);
}

void HLSimulationUI::OnExit(State state) {
    if (logUI) logUI->OnExit(state);
}

void HLSimulationUI::Apply(State state) {
    if (IsAnyOf(state, State::BatterAdmission, State::ChangePlayer)) ApplyPlayerInfo();
    if (IsAnyOf(state, State::BatterAdmission, State::ChangePlayer, State::TurnEnd, State::SimulatingIntro))
        scoreUI->Apply();
}

void HLSimulationUI::ApplyPlayerInfo() const {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    UIUtil::SetText(label_Desc, Match::Instance::dataMgr->gameContents.isMyClubSkipHighlight ? Texts::resultFollows
                                                                                             : Texts::bestPlaysFollow);
    for (const Match::Team* team : {match.awayTeam.get(), match.homeTeam.get()}) {
        const auto& side = team == match.awayTeam.get() ? awayUI : homeUI;
        const bool isAtBat = team == &match.attackTeam();
        side->Apply(*team, isAtBat ? *team->curBatter() : *team->pitcher());
    }
}
