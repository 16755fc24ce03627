#include "match/flow/modules/NetPlayModule.h"

#include "engine/core/Chance.h"
#include "facts/match/FlowTables.h"
#include "foundation/AppString.h"
#include "foundation/settings/GameSetting.h"
#include "match/flow/GameModule.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/modules/MatchParts.h"
#include "match/missions/GameMission.h"
#include "match/presentation/direction/GameDirection.h"
#include "runtime/ui/Touches.h"
#include "texts/MatchRules.h"
#include "texts/Practice.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Match {
PLAY_MODULE(NetPlay)

// He finds it when he is back at his machine.
static void TellWhoPlaysForHim() {
    MessageBoxUI::Open({.msgType = MsgType::Ok,
                        .msg = AppString::GetString(Texts::computerTookOver),
                        .onMessage =
                            [](MsgID) {
                                if (Instance::isValid()) Instance::gameInterface().OnManualMode();
                            },
                        .title = AppString::GetString(Texts::youWereAway),
                        .ok = AppString::GetString(Texts::playOn)});
}

// At the start he tells that everything is loaded. Who comes back from watching takes his team over again.
void NetPlayModule::Initialize(GameManager& gm) {
    BasePlayModule::Initialize(gm);
    if (gameInfo().matchStatus == MatchStatus::Max) {
        matchProtocol().OnSend_N_PLAYER_STATUS(MatchPlayerStatus::Loading);
        gameCamera().ActiveCamera(CameraType::GameStart_Wait_01);
    } else {
        matchProtocol().OnSend_N_PLAYER_STATUS(MatchPlayerStatus::Play);
        // Who was away gets it with the next batter.
        if (gm.myTeam().matchPlayerState != MatchPlayerStatus::Wait) gm.myTeam().controlType = ControlType::Player;
    }
}

float NetPlayModule::CalcTimeScale(GameStateType state) const { return SpeedOf(GameSpeedType::Versus_Speed, state); }

void NetPlayModule::OnUpdate(GameStateType state) {
    BasePlayModule::OnUpdate(state);
    WatchHands();
}

// Nobody waits for a player who has gone away from his machine: the computer takes over, and he may take it back.
void NetPlayModule::WatchHands() {
    using enum GameStateType;
    const GameStateType state = gameMgr->GetGameState();
    const bool isOpening = state < RankerInfo || (state >= HighlightAwayLineup && state <= HighlightHomePitcher);
    if (isOpening || IsDecided(state) || isDecided()) return;
    const int presses = Touches::pressCount();
    const Vec2 pointer = Touches::pointer().position;
    const bool hasPressed = std::exchange(seenPresses, presses) != presses || Touches::count() > 0;
    const bool isHere = std::exchange(seenPointer, pointer) != pointer || hasPressed;
    touchTime = isHere ? 0 : touchTime + Clock::step / Clock::TimeScale();
    if (touchTime <= float(IngameCommonTBL::GetData(IngameCommonData::VsUser_WatchGame_ConversionTime))) return;
    touchTime = 0;
    TellWhoPlaysForHim();
    gameMgr->ChangeModule(PlayModuleType::NetView, state == Ready2Hit);  // elsewhere the play would count twice
}

MatchProtocol& NetPlayModule::matchProtocol() const { return *Instance::matchProtocol; }

void NetPlayModule::Report(MatchStatus done) {
    timer.SetActive(false);
    matchProtocol().OnSend_N_MATCH_STATUS(done);
}

void NetPlayModule::ReportWhenTimeIsUp(GameStateType state, MatchStatus done) {
    if (IsTimeUp(state)) Report(done);
}

// Before the first pitch

void NetPlayModule::OnUpdateOpening(GameStateType state) {
    if (state == GameStateType::NetPlayWait)
        PlayWaitingCamera();
    else if (state == GameStateType::MissionGamePlayInfo)
        ReportWhenTimeIsUp(state, MatchStatus::IntroComplete);
    else
        BasePlayModule::OnUpdateOpening(state);
}

void NetPlayModule::OnEnterNetPlayWait() {
    matchProtocol().OnSend_N_MATCH_STATUS(MatchStatus::IntroComplete);
    PlayWaitingCamera();
}

void NetPlayModule::PlayWaitingCamera() {
    using enum IngameDirectionType;
    constexpr std::array cameras{AirView, Wait_01, Wait_02, Wait_03};
    const GameDirection& cut = *gameMgr->gameDirection;
    if (cut.directionTime <= cut.directionPlayTime) Direct(cameras[size_t(Chance::look().Int(0, int(cameras.size())))]);
}

void NetPlayModule::OnEnterMissionGamePlayInfo() {
    if (!Instance::gameMgr->gameMission->isShown()) Report(MatchStatus::IntroComplete);
}

// The pitch

void NetPlayModule::OnUpdateBatterAdmission() {
    ReportWhenTimeIsUp(GameStateType::BatterAdmission, MatchStatus::BatterAdmissionComplete);
}

float NetPlayModule::ActionTime() { return float(IngameCommonTBL::GetData(IngameCommonData::VsUser_ActionLimitTime)); }

// Who has come back in the middle of a pitch, or begins anew, hasn't seen the last turn end, and nothing of it may
// stay: a pitch that seems to be hit already never reaches the plate.
void NetPlayModule::OnEnterReady2Hit() {
    gameAct().Reset();
    gameInfo().ResetResult();
    gameMgr->TellWhoDecides();  // also for the runners' leads
    BasePlayModule::OnEnterReady2Hit();
    if (GameSetting::isTimingContact())
        GameSetting::UpdateSetting(SettingType::PlayBatterContact, GameSetting::BATTER_CONTACT::Auto);
    gameInfo().pitchAndStealTime = ActionTime();
    matchProtocol().OnSend_N_MATCH_SWITCH_DEFFORM();
}

void NetPlayModule::OnUpdateReady2Hit() { CountDownToPitch(); }

void NetPlayModule::OnEnterThrowRelease() {
    BasePlayModule::OnEnterThrowRelease();
    gameInfo().pitchAndStealTime = ActionTime();
}

void NetPlayModule::OnUpdateThrowRelease() {
    defenseTeam().isControl() ? CountDownToPitch() : MoveOn(GameStateType::ThrowWait);
}

// Whoever hasn't chosen by then has it done for him. A pause that was asked for stops the clock.
void NetPlayModule::CountDownToPitch() {
    if (Instance::isPaused) return;
    gameInfo().pitchAndStealTime = ActionTime() - timer.time;
    if (gameInfo().isPitchStart || timer.time <= ActionTime()) return;
    if (!defenseTeam().isControl()) return MoveOn(GameStateType::ThrowWait);
    timer.SetActive(false);
    const GameStateType state = gameMgr->GetGameState();
    gameAct().pitching.CatcherLead();
    gameInterface().OnPitchTimeUp();
    if (gameMgr->GetGameState() != state) return;
    gameAct().pitching.OnPitchInfo();
    gameMgr->SetGameState(GameStateType::ThrowWait);
}

void NetPlayModule::CallPitch() {
    gameAct().pitching.CatcherLead();
    gameAct().pitching.OnPitchInfo();
}

// Each half goes out, and the server starts the pitch once it has both.
void NetPlayModule::OnUpdateThrowWait() {
    timer.SetActive(false);
    if (defenseTeam().isAI()) CallPitch();
    matchProtocol().OnSend_N_MATCH_PREPARE2THROW_PITCHER_COMPLETE();
    matchProtocol().OnSend_N_MATCH_PREPARE2THROW_BATTER_COMPLETE();
}

void NetPlayModule::OnEnterThrowEnd() {
    BasePlayModule::OnEnterThrowEnd();
    if (matchProtocol().isAttackControl()) gameInfo().isAttackThrowEnd = true;
    matchProtocol().OnSend_N_MATCH_THROWEND();
}

void NetPlayModule::OnUpdateThrowEnd() {
    const bool isStealOn = gameInfo().isSteal() && gameInfo().outCount() < 3;
    if (!isStealOn && timer.time >= GetPlayTime(GameStateType::ThrowEnd)) Report(MatchStatus::InPlayEnd);
}

// The play

void NetPlayModule::OnEnterHit() {
    BasePlayModule::OnEnterHit();
    if (attackTeam().isControl()) matchProtocol().OnSend_N_MATCH_HIT();
}

// A late plan of the other side takes the match back from ControlEnd. Until then nobody runs, as if all were over.
void NetPlayModule::OnUpdateControl() {
    constexpr float untilPlansAreHere = 0.6f;
    ActState::TellEarlyArrivals();
    if (!IsEnabledTurnEnd()) {
        WatchThePlate();
        timer.time = 0;
        return;
    }
    const bool isOver = IsTimeUp(GameStateType::Control);
    if (isOver || timer.time > untilPlansAreHere) CallPlay();
    if (isOver) {
        Report(MatchStatus::InPlayEnd);
        gameMgr->SetGameState(GameStateType::ControlEnd);
    }
}

void NetPlayModule::OnUpdateHomeRun() { ReportWhenTimeIsUp(GameStateType::HomeRun, MatchStatus::InPlayEnd); }

void NetPlayModule::OnUpdateCeremony(GameStateType state) {
    if (state == GameStateType::GoodBye_HomeRun)
        ReportWhenTimeIsUp(state, MatchStatus::InPlayEnd);
    else
        BasePlayModule::OnUpdateCeremony(state);
}

void NetPlayModule::OnUpdateScore() {
    if (!isWalkOff() && !IsTimeUp(GameStateType::Score)) return;
    hrDugoutDirection ? MoveOn(GameStateType::HomeRunDugout) : Report(MatchStatus::ScoreComplete);
}

void NetPlayModule::OnUpdateHomeRunDugout() {
    ReportWhenTimeIsUp(GameStateType::HomeRunDugout, MatchStatus::ScoreComplete);
}

void NetPlayModule::OnEnterTurnEnd() {
    matchProtocol().TakeBackUncalledRuns();
    BasePlayModule::OnEnterTurnEnd();
    matchProtocol().OnSend_N_MATCH_SITUATION();
}

void NetPlayModule::OnUpdateTurnEnd() {
    if (!isWalkOff() && !IsTimeUp(GameStateType::TurnEnd)) return;
    matchProtocol().OnSend_N_MATCH_PLAYPATTERN();
    Report(MatchStatus::TurnEndComplete);
}

// Who has come back gets his team from the computer.
void NetPlayModule::OnExitTurnEnd() {
    BasePlayModule::OnExitTurnEnd();
    for (Team* team : {&defenseTeam(), &attackTeam()}) {
        if (!team->isAI() || team->matchPlayerState != MatchPlayerStatus::Play) continue;
        gameInfo().mainClient = false;
        team->controlType = ControlType::Player;
    }
}

// Between batters

void NetPlayModule::OnEnterChangeInningEnd() { gameInfo().holdCount = 0; }
void NetPlayModule::OnUpdateChangeInningEnd() { Report(MatchStatus::ChangeInningComplete); }

void NetPlayModule::OnEnterChangePlayer() {
    BasePlayModule::OnEnterChangePlayer();
    matchProtocol().OnSend_N_MATCH_SITUATION();
}

void NetPlayModule::OnUpdateChangePlayer() {
    ReportWhenTimeIsUp(GameStateType::ChangePlayer, MatchStatus::ChangePlayerComplete);
}

bool NetPlayModule::HasPauseRunOut() {
    const auto limit = float(IngameCommonTBL::GetData(IngameCommonData::VsUser_SubstituteTime));
    gameInfo().changePlayerTime = limit - timer.time;
    return timer.time > limit;
}

void NetPlayModule::OnUpdatePause() {
    if (!HasPauseRunOut()) return;
    timer.SetActive(false);
    if (gameInfo().isMyPause) matchProtocol().OnSend_N_MATCH_PAUSE(false, gameMgr->awayTeam->isMyTeam(), false);
}
}  // namespace Match
