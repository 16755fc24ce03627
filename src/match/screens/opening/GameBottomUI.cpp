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
#include "ui/UIUtil.h"

COMPONENT(GameBottomUI)

namespace {
constexpr int clickToSkip = 910012, pleaseWait = 910013, otherSideChanges = 910203;

int CaptionOf(Match::GameStateType state) {
    using enum Match::GameStateType;
    switch (state) {
        case MatchInfo: return 910015;
        case StadiumInfo: return 910016;
        case CasterInfo: return 910017;
        case WeatherInfo: return 910018;
        case PreviousInfo: return 910019;
        case TeamDeck: return 910358;
        case DefenseLineupInfo: return 910020;
        case PitcherAdmission: return 910021;
        case AttackLineupInfo: return 910022;
        case MissionGamePlayInfo: return 910250;
        case RankerInfo: return 960015;
        case Pause: return 910202;
        default: return 910014;
    }
}

// From the end of our loading to the first batter.
bool IsWaitingForRival(Match::GameStateType state) {
    using enum Match::GameStateType;
    return Match::Instance::gameMgr->isNetworkGame() && Match::IsAnyOf(state, None, StartWait, Wait, NetPlayWait);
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
        UIUtil::SetText(txtSkip, otherSideChanges);
    else if (IsWaitingForRival(state))
        UIUtil::SetText(txtSkip, pleaseWait);
    else if (match.isTutorialGame() || (match.isRankBreaker() && IsAnyOf(state, RankerInfo, DefenseLineupInfo)))
        UIUtil::SetText(txtSkip, "");
    else
        UIUtil::SetText(txtSkip, clickToSkip);
}

void GameBottomUI::ApplyCaption(State state) const {
    constexpr int nowBatting = 910023, middleOfInning = 910024, endOfInning = 910025;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    if (state == State::BatterAdmission)
        UIUtil::SetText(txtMain, nowBatting, Match::Instance::attackTeam().curBattingOrder + 1);
    else if (state == State::ChangeInning)
        UIUtil::SetText(txtMain, game.inningType() == Match::InningType::Top ? middleOfInning : endOfInning,
                        game.inning());
    else
        UIUtil::SetText(txtMain, CaptionOf(state));
}

void GameBottomUI::OnUpdate(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    if (IsAnyOf(state, State::BatterAdmission, State::AttackLineupInfo) && match.isNetworkGame() &&
        match.gameJumper->isSkip)
        UIUtil::SetText(txtSkip, pleaseWait);
}

void GameBottomUI::SetSkipWait() {
    auto screen = GamePlaySceneUI::Screen<MatchGamePlayUI>(GamePlaySceneUI::Slot::GamePlay);
    if (auto bar = screen ? screen->At<GameBottomUI>(+MatchGamePlayUI::MatchUI::Bottom) : nullptr)
        UIUtil::SetText(bar->txtSkip, pleaseWait);
}
