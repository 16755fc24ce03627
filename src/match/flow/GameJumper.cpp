#include "match/flow/GameJumper.h"

#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/StateTiming.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/missions/GameMission.h"
#include "runtime/ui/Touches.h"

namespace Match {
namespace {
bool IsIntroPanel(GameStateType state) { return state >= GameStateType::MatchInfo && state <= GameStateType::TeamDeck; }
bool HasMissions() { return Instance::gameMgr->gameMission->isShown(); }

GameStateType SkipHighlight(GameStateType state) {
    using enum GameStateType;
    if (IsIntroPanel(state)) return HighlightAwayLineup;
    return state >= HighlightAwayLineup && state <= HighlightHomePitcher ? GameStateType(+state + 1) : Max;
}

GameStateType SkipDerby(GameStateType state) {
    using enum GameStateType;
    if (state == AirView) return BatterAdmission;
    if (state == BatterAdmission) return Ready2Hit;
    return state == HomeRun ? TurnEnd : Max;
}

// The match server says when both have seen enough.
GameStateType ReportSeen(MatchStatus status) {
    Instance::matchProtocol->OnSend_N_MATCH_STATUS(status);
    return GameStateType::Max;
}
}  // namespace

void GameJumper::SetSkipDelayTime() {
    if (const auto timing = TimingOf(gameMgr.GetGameState()))
        delayTime = IngameDirectionInfoTBL::GetSkipDelayTime(*timing);
}

void GameJumper::Update() {
    if (delayTime > 0)
        delayTime -= Clock::Delta();
    else if (Touches::wasPressed() && Touches::pointer().button == 0 && !Touches::pointer().pressed)  // not on a button
        OnSkip();
}

void GameJumper::OnSkip() {
    isSkip = true;
    if (gameMgr.GetNextGameState() != GameStateType::None) return;  // it is over anyway
    const GameStateType state = gameMgr.GetGameState();
    GameStateType target = GameStateType::Max;
    switch (gameMgr.curModuleType()) {
        case PlayModuleType::HomerunDerby: target = SkipDerby(state); break;
        case PlayModuleType::SingleView:
        case PlayModuleType::SinglePlay: target = SkipSingle(state); break;
        case PlayModuleType::SingleHighlight:
        case PlayModuleType::NetHighlight: target = SkipHighlight(state); break;
        case PlayModuleType::NetPlay:
        case PlayModuleType::NetView: target = SkipVersus(state); break;
        default: break;
    }
    if (target != GameStateType::Max) gameMgr.SetGameState(target, false, target == GameStateType::GameEnd);
}

GameStateType GameJumper::SkipSingle(GameStateType state) const {
    using enum GameStateType;
    const bool isChallenge = gameMgr.isRankChallenge();  // its ranker is always introduced
    if (IsIntroPanel(state)) return isChallenge ? RankerInfo : DefenseLineupInfo;
    switch (state) {
        case DefenseLineupInfo: return isChallenge ? Max : PitcherAdmission;
        case PitcherAdmission: return AttackLineupInfo;
        case AttackLineupInfo:
            if (HasMissions()) return MissionGamePlayInfo;
            return gameMgr.gameInfo->playStyle == PlayStyle::All ? BatterAdmission : ChangeModule;
        case BatterAdmission:
        case ChangePlayer: return Ready2Hit;
        case HomeRun:
        case GoodBye_HomeRun: return Score;
        case ChangeInning: return ChangeInningEnd;
        case WinningDefense:
        case GoodBye_Hit:
        case GoodBye_BaseRunning:
        case Draw: return GameEnd;
        default: return Max;
    }
}

GameStateType GameJumper::SkipVersus(GameStateType state) const {
    using enum GameStateType;
    if (IsIntroPanel(state)) return DefenseLineupInfo;
    switch (state) {
        case DefenseLineupInfo: return PitcherAdmission;
        case PitcherAdmission: return AttackLineupInfo;
        case AttackLineupInfo: return HasMissions() ? MissionGamePlayInfo : NetPlayWait;
        case ChangeInning: return ChangeInningEnd;
        case MissionGamePlayInfo: return ReportSeen(MatchStatus::IntroComplete);
        case BatterAdmission: return ReportSeen(MatchStatus::BatterAdmissionComplete);
        case HomeRun: return ReportSeen(MatchStatus::InPlayEnd);
        case ChangePlayer: return ReportSeen(MatchStatus::ChangePlayerComplete);
        default: return Max;
    }
}
}  // namespace Match
