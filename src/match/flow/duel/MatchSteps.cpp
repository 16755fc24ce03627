// Who plays, what the match server begins next, and the whole match for who comes in.
#include "foundation/AppString.h"
#include "match/data/Team.h"
#include "match/flow/GameModule.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/rulings/Cues.h"
#include "match/missions/GameMission.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/GameRecorder.h"
#include "match/rules/GameAct.h"
#include "net/Request.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/sdk/TPSDK.h"
#include "protocol/packets/MatchStepPackets.h"
#include "texts/MatchRules.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Match {
namespace {
using ActState::Game, ActState::Info, ActState::Tell;
using Status = MatchPlayerStatus;

// He plays on, and this machine decides for the other side too.
void TakeTheLead() {
    Info().mainClient = true;
    Game().OnSynchMatchState();
}

// Who comes back doesn't see the opening again.
bool isBeforeFirstPitch() {
    const GameStateType state = Game().GetGameState();
    return state <= GameStateType::AirView && state != GameStateType::Wait;
}

// What it means for this machine that the person of that side does what he does.
void Settle(const Team& side, const Team& other) {
    const Status others = other.matchPlayerState;
    switch (side.matchPlayerState) {
        case Status::Play: return;
        case Status::View: return other.isControl() ? TakeTheLead() : void();
        case Status::Disconnect:
            if (others == Status::View || other.isControl()) return TakeTheLead();
            if (others != Status::Init && others != Status::Ready)
                Instance::matchProtocol->OnSend_N_PLAYER_STATUS(  // it is us, and we are here
                    Game().isViewGame() ? Status::View : Status::Play);
            return;
        default: break;
    }
    if (other.isMyTeam()) Info().mainClient = true;
    const bool isWaiting = side.matchPlayerState == Status::Wait && side.isMyTeam();
    if (isWaiting && isBeforeFirstPitch()) Game().SetGameState(GameStateType::Wait, true);
}

// After the last play there is nothing left to play for.
void Say(int text) {
    if (!Game().gameModule->isDecided()) TPSDK::ShowToastMessage(AppString::GetString(text));
}

// In a cup the score decides, whoever is there.
int WhatHisLeavingMeans(const Team& rival) {
    if (rival.hasForfeited) return Texts::opponentHasGivenUp;
    return Game().gameMode() == GameMode::Championship ? Texts::opponentIsAway : Texts::finishToWin;
}

// The computer still plays this pitch for who has come back, unless nobody plays: then the match waits for the other.
void TellOfReturn(Status before, Status state) {
    if (before == state) return;
    if (state == Status::Wait && Game().opTeam().isUserThere()) Say(Texts::yoursInAMoment);
    if (before == Status::Wait && state == Status::Play) Say(Texts::teamIsYoursAgain);
}

void TakeState(Team& side, Status state, bool hasForfeited) {
    const Status before = std::exchange(side.matchPlayerState, state);
    const bool hadForfeited = std::exchange(side.hasForfeited, hasForfeited);
    auto isThere = [](Status status) { return status == Status::Play || status == Status::View; };
    if (side.isMyTeam()) return TellOfReturn(before, state);
    // That he has given up may be known a moment after his line has ended.
    const bool hasGivenUp = hasForfeited && !hadForfeited && !Game().myTeam().hasForfeited;
    if (hasGivenUp || (isThere(before) && state == Status::Disconnect)) Say(WhatHisLeavingMeans(side));
    if (before == Status::Wait && isThere(state)) Say(Texts::opponentIsBack);
}

// The computer plays for everybody who doesn't.
void OnPlayerStatus(const Net::E_PLAYER_STATUS& told) {
    Team &home = *Game().homeTeam, &away = *Game().awayTeam;
    Game().myTeam().hasForfeited = home.isMyTeam() ? told.hasHomeForfeited : told.hasAwayForfeited;
    // Ours last: whether the match has gone on without us depends on the other.
    for (Team* team : {&Game().opTeam(), &Game().myTeam()})
        team == &home ? TakeState(home, Status(told.home), told.hasHomeForfeited)
                      : TakeState(away, Status(told.away), told.hasAwayForfeited);
    for (Team* team : {&home, &away}) {
        const bool isPlaying = team->matchPlayerState == Status::Play;
        if (!isPlaying) Info().mainClient = false;
        team->controlType = isPlaying ? ControlType::Player : ControlType::AI;
    }
    Settle(home, away);
    Settle(away, home);
    if (home.matchPlayerState == Status::View && away.matchPlayerState == Status::View) {
        Info().mainClient = home.isMyTeam();
        Game().OnSynchMatchState();
    }
    Game().TellWhoDecides();
}

void OnMatchStatus(MatchStatus status) {
    using enum GameStateType;
    if (Info().matchStatus == MatchStatus::Max) return;  // it doesn't know us yet
    Info().matchStatus = status;
    switch (status) {
        case MatchStatus::Start: return Instance::matchProtocol->OnSend_N_MATCH_STATUS(MatchStatus::Start);
        case MatchStatus::Intro: return Game().SetGameState(AirView, true);
        case MatchStatus::Prepare2Throw: return Game().SetGameState(Ready2Hit, true);
        case MatchStatus::TurnEnd:  // it would be booked twice
            return Game().GetGameState() != TurnEnd ? Game().SetGameState(TurnEnd, true) : void();
        case MatchStatus::End:
            // What it asks is settled. To who has signed out, or in as somebody else, it is his way to the login.
            if (TPSDK::getUser() && !BridgeSDK::isChanged) MessageBoxUI::Close(true);
            return Game().SetGameState(GameEnd, true);
        case MatchStatus::Exit: return Game().SetGameState(GameExit, true);
        default: return;
    }
}

void CatchUpPitches(Team& team, int pitchCount) {
    Player& pitcher = *team.pitcher();
    const int missed = pitchCount - pitcher.pitchCount;
    pitcher.IncPitchCount(missed);
    pitcher.CalcStamina(missed);
}

void CatchUpRecords(const Team& team, const Net::MATCH_RECORDS& records) {
    const auto side = size_t(team.fieldType());
    for (auto& [cardTID, type, value] : records.pitchers[side])
        if (const Player* pitcher = team.FindPitcher(cardTID); pitcher && pitcher->recorder)
            pitcher->recorder->SetRecord(PitcherRecordType(type), value, false);
    for (auto& [cardTID, type, value] : records.batters[side])
        if (const Player* batter = team.FindBatter(cardTID); batter && batter->recorder)
            batter->recorder->SetRecord(BatterRecordType(type), value);
}

// The substitutes first: the count is that of the pitcher who is in now.
void CatchUpTeam(Team& team, const Net::E_MATCH_INFO& told) {
    const bool isHome = team.fieldType() == FieldType::Home;
    for (auto& [sequence, change] : told.changes[size_t(team.fieldType())])
        team.ChangePlayer(change.outCardTID, change.inCardTID);
    CatchUpPitches(team, isHome ? told.homePitchCount : told.awayPitchCount);
    team.SetBattingOrder(isHome ? told.homeBattingIndex : told.awayBattingIndex);
    CatchUpRecords(team, told.records);
    team.pauseCount = isHome ? told.homePauses : told.awayPauses;
}

void CatchUpGame(const Net::E_MATCH_INFO& told) {
    GameInfo& game = Info();
    game.SetInning(told.inning);
    game.SetInningType(InningType(told.inningType));
    Game().ChangeInning(game.inningType(), false, true);
    game.SetOutCount(told.count.outs);
    game.SetStrikeCount(told.count.strikes);
    game.SetBallCount(told.count.balls);
    for (auto& box : told.scores) game.gameScore.SetInningScore(box.inning, InningType(box.inningType), box.runs);
    game.AddScore(0);  // the ball game must know the sum too
}

// He enters the match, or comes back to it.
void OnMatchInfo(const Net::E_MATCH_INFO& told) {
    MatchProtocol& protocol = *Instance::matchProtocol;
    protocol.OnSend_N_PLAYER_STATUS(told.viewer == told.asViewer ? Status::View : Status::Play);
    Info().matchStatus = MatchStatus(told.status);
    if (Info().matchStatus == MatchStatus::Ready) {
        protocol.OnSend_N_MATCH_STATUS(MatchStatus::Ready);
        Game().SetGameState(GameStateType::StartWait, true);
    }
    CatchUpGame(told);
    GameRecorder::OnGameStart();  // with those who began it: who was taken out since can't come in again
    CatchUpTeam(*Game().homeTeam, told);
    CatchUpTeam(*Game().awayTeam, told);
    Game().gameAct->change.Clear();  // those were shown when they were made
    const auto& [win, lose, save] = told.decisions;
    GameRecorder& recorder = *Game().gameRecorder;
    recorder.ApplyPitchers(win, lose, save, 0, 0);
    recorder.awayTeam.RefreshRecords();
    recorder.homeTeam.RefreshRecords();
    Game().gameMission->Update(Game(), false);

    PlayerManager& players = *Game().playerMgr;
    players.CreatePitcher();
    players.CreateBatter();
    players.CreateDefender();
    Tell(DEFENSE_EVENT_TYPE::Setup);
}

// Who walks one batter after the other watches for the rest of the half inning. The other side hears why.
void OnUserOut(const Net::E_BM_USER_OUT& told) {
    Info().straightBBCount = told.walksInARow;
    const HitResult result = Info().hitResult();
    const bool isWalk = Game().GetGameState() == GameStateType::ThrowEnd || result == HitResult::Balls ||
                        result == HitResult::HitByPitch;
    if (Instance::defenseTeam().isMyTeam() || !isWalk) {
        GameInterface& user = Instance::gameInterface();
        const bool wasPenalty = std::exchange(user.isPenalty, told.isPenalty);
        if (told.isPenalty == wasPenalty) return;
        told.isPenalty ? user.OnViewMode() : user.OnManualMode();
        Say(told.isPenalty ? Texts::computerPitchesForYou : Texts::teamIsYoursAgain);
    } else if (told.isPenalty && Instance::attackTeam().isMyTeam()) {
        MessageBoxUI::Open(MsgType::Ok, Texts::computerPitchesForOpponent);
    }
}
}  // namespace

void MatchProtocol::OnSend_N_PLAYER_STATUS(MatchPlayerStatus status) {
    Net::Send(Net::N_PLAYER_STATUS{uint8_t(status)});
}

void MatchProtocol::OnSend_N_MATCH_STATUS(MatchStatus status) {
    gameMgr.gameInfo->matchStatus = status;
    Net::Send(Net::N_MATCH_STATUS{uint8_t(status)});
}

bool MatchProtocol::OnRecvStep(uint16_t id, PacketRead& packet) {
    using namespace Net;
    switch (id) {
        case E_PLAYER_STATUS::id: OnPlayerStatus(ReadFields<Net::E_PLAYER_STATUS>(packet)); return true;
        case E_MATCH_STATUS::id:
            OnMatchStatus(MatchStatus(ReadFields<Net::E_MATCH_STATUS>(packet).status));
            return true;
        case E_MATCH_INFO::id: OnMatchInfo(ReadFields<Net::E_MATCH_INFO>(packet)); return true;
        case E_BM_USER_OUT::id: OnUserOut(ReadFields<Net::E_BM_USER_OUT>(packet)); return true;
        default: return false;
    }
}
}  // namespace Match
