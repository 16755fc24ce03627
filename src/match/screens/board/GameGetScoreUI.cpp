#include "match/screens/board/GameGetScoreUI.h"

#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/PlayerManager.h"
#include "match/replay/ReplayManager.h"
#include "match/screens/InGameUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchBoard.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GameGetScoreUI)
RECORD(GameGetScoreUI::Side)

void GameGetScoreUI::Side::Apply(const Match::Team& team, int score) {
    const Match::TeamInfo& info = *team.teamInfo;
    const Shared<Sprite> emblem = Manage::Emblem::Utility::GetUserEmblem(info.userEmblemTID);
    unitTeam->Apply(info.teamTID);
    UIUtil::SetText(txtUserName, InGameUI::Utility::GetTeamName(info));
    UIUtil::SetText(txtScore, "{0}", score);
    UIUtil::SetActive(img_UserEmblem, bool(emblem));
    UIUtil::SetImage(img_UserEmblem, emblem);
}

namespace {
// What the batter did for it; None where it wasn't his doing.
ClipType ScoringPlay(const Match::GameInfo& game, int runs) {
    switch (game.hitResult()) {
        case Match::HitResult::Homerun: return ClipType(+ClipType::hr + runs - 1);
        case Match::HitResult::FlyOut: return ClipType::sac_fly;
        case Match::HitResult::Balls: return ClipType::bb;
        case Match::HitResult::HitByPitch: return ClipType::hbp;
        default: return game.isHit() ? ClipType(Match::ActState::HitBases()) : ClipType::None;
    }
}

std::string WhatTheBatterDid(const Match::GameInfo& game) {
    const Match::Player* batter = Match::Instance::attackTeam().curBatter();
    const ClipType play = ScoringPlay(game, Engine::AIFunc::GetRunnerCount(Engine::RunnerCountType::score));
    if (!batter || play == ClipType::None) return {};
    return Format("{0}: {1}", batter->name(), DataCenter::ReplayManager::Clip2String(play));
}

// The runners who came home, the first of them first.
std::string WhoScored() {
    std::string names;
    int count = 0;
    for (auto role : {Engine::ePP_RUNNER_3B, Engine::ePP_RUNNER_2B, Engine::ePP_RUNNER_1B}) {
        const Engine::RunnerAI* runner = Engine::Instance::GetRunner(role);
        const Match::Player* player = Match::Instance::gameMgr->playerMgr->GetPlayer(role);
        if (!runner || !player || !runner->isScore || runner->isOut) continue;
        names += (count++ ? ", " : "") + player->name();
    }
    if (!count) return {};
    return Format(AppString::GetString(count == 1 ? Texts::scores : Texts::score), names);
}

// After a home run everybody is home.
std::string HowItCame(const Match::GameInfo& game) {
    const std::string play = WhatTheBatterDid(game);
    const std::string scorers = game.hitResult() == Match::HitResult::Homerun ? "" : WhoScored();
    const std::string how = play.empty() || scorers.empty()
                                ? play + scorers
                                : Format(AppString::GetString(Texts::playAndContact), play, scorers);
    if (how.empty() || !Match::ActState::HasTurnedGame()) return how;
    const int turn = game.IsGameEnd()          ? Texts::toWinTheGame
                     : game.defenseLead() == 0 ? Texts::toTieTheGame
                                               : Texts::toTakeTheLead;
    return Format(AppString::GetString(turn), how);
}
}  // namespace

// After a hit that wins the game the party begins at once, and auto play doesn't stop for runs.
bool GameGetScoreUI::IsShownIn(State state) const {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    if (Match::Instance::gameMgr->isSimulationGame()) return false;
    if (game.IsGameEnd() && game.hitResult() != Match::HitResult::Homerun) return false;
    return IsAnyOf(state, State::HomeRunDugout, State::Score) && !Match::Instance::gameMgr->isTutorialGame();
}

void GameGetScoreUI::Apply(State) {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    away.Apply(*Match::Instance::gameMgr->awayTeam, game.awayScore());
    home.Apply(*Match::Instance::gameMgr->homeTeam, game.homeScore());
    UIUtil::SetText(txtInning, game.inningType() == Match::InningType::Top ? Texts::topOfInning : Texts::bottomOfInning,
                    game.inning());
    UIUtil::SetText(txtHow, "{0}", HowItCame(game));
}
