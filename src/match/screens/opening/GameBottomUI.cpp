#include "match/screens/opening/GameBottomUI.h"

#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameJumper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/GamePlaySceneUI.h"
#include "match/screens/MatchGamePlayUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "ui/UIUtil.h"

COMPONENT(GameBottomUI)

namespace {
int CaptionOf(Match::GameStateType state) {
    using enum Match::GameStateType;
    switch (state) {
        case MatchInfo: return Texts::todaysMatch;
        case StadiumInfo: return Texts::ballpark;
        case CasterInfo: return Texts::inBooth;
        case WeatherInfo: return Texts::weather;
        case PreviousInfo: return Texts::recentGames;
        case TeamDeck: return Texts::introTeamDecks;
        case DefenseLineupInfo: return Texts::inTheField;
        case PitcherAdmission: return Texts::onMound;
        case AttackLineupInfo: return Texts::theBattingOrder;
        case MissionGamePlayInfo: return Texts::todaysGoals;
        case RankerInfo: return Texts::introTodaysRanker;
        case Pause: return Texts::timeOut;
        default: return Texts::matchAboutToBegin;
    }
}

// From the end of our loading to the first batter.
bool IsWaitingForRival(Match::GameStateType state) {
    using enum Match::GameStateType;
    return Match::Instance::gameMgr->isNetworkGame() && Match::IsAnyOf(state, None, StartWait, Wait, NetPlayWait);
}

// The match has gone on without him. Or else it waits for both, also while the other one is loading.
bool IsBackInMatch(Match::GameStateType state) {
    return state == Match::GameStateType::Wait && Match::Instance::gameMgr->opTeam().isUserThere();
}
}  // namespace

bool GameBottomUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    if (state == Pause) return !Match::Instance::gameInfo().isMyPause;
    if (IsWaitingForRival(state)) return true;
    return !Match::Instance::gameMgr->isHighlightGame() &&
           ((state >= MatchInfo && state <= MissionGamePlayInfo) ||
            IsAnyOf(state, RankerInfo, BatterAdmission, ChangeInning, ChangeInningEnd));
}

void GameBottomUI::Apply(State state) {
    using enum Match::GameStateType;
    if (state == ChangeInningEnd) return;
    ApplyCaption(state);
    const Match::GameManager& match = *Match::Instance::gameMgr;
    if (state == Pause)
        UIUtil::SetText(txtSkip, Texts::opponentMakesChange);
    else if (IsBackInMatch(state))
        UIUtil::SetText(txtSkip, Texts::yoursWithNextPitch);
    else if (IsWaitingForRival(state))
        UIUtil::SetText(txtSkip, Texts::waitingForOpponent);
    else if (match.isTutorialGame() || (match.isRankChallenge() && IsAnyOf(state, RankerInfo, DefenseLineupInfo)))
        UIUtil::SetText(txtSkip, "");
    else
        UIUtil::SetText(txtSkip, Texts::clickToSkip);
}

void GameBottomUI::ApplyCaption(State state) const {
    const Match::GameInfo& game = Match::Instance::gameInfo();
    if (state == State::BatterAdmission)
        UIUtil::SetText(txtMain, Texts::nowBatting, Match::Instance::attackTeam().curBattingOrder + 1);
    else if (state == State::Wait)  // he has come back in the middle of it
        UIUtil::SetText(txtMain, Texts::goesOnInInning, game.inning(), game.awayScore(), game.homeScore());
    else if (state == State::ChangeInning)
        UIUtil::SetText(txtMain,
                        game.inningType() == Match::InningType::Top ? Texts::middleOfInning : Texts::endOfInning,
                        game.inning());
    else
        UIUtil::SetText(txtMain, CaptionOf(state));
}

void GameBottomUI::OnUpdate(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    if (IsAnyOf(state, State::BatterAdmission, State::AttackLineupInfo) && match.isNetworkGame() &&
        match.gameJumper->isSkip)
        UIUtil::SetText(txtSkip, Texts::waitingForOpponent);
}

void GameBottomUI::SetSkipWait() {
    auto screen = GamePlaySceneUI::Screen<MatchGamePlayUI>(GamePlaySceneUI::Slot::GamePlay);
    if (auto bar = screen ? screen->At<GameBottomUI>(+MatchGamePlayUI::MatchUI::Bottom) : nullptr)
        UIUtil::SetText(bar->txtSkip, Texts::waitingForOpponent);
}
