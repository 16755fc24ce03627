#include "match/flow/modules/NetViewModule.h"

#include "match/flow/GameModule.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/modules/MatchParts.h"

namespace Match {
PLAY_MODULE(NetView)

namespace {
// Anybody else waits in these for what the server begins next.
bool IsLedByMainClient(GameStateType state) {
    using enum GameStateType;
    switch (state) {
        case AttackLineupInfo:
        case Ready2Hit:
        case ThrowEnd:
        case ThrowWildPitch:
        case TurnEnd:
        case Control:
        case HomeRun:
        case HomeRunDugout:
        case Score:
        case ChangeInningEnd:
        case ChangePlayer: return true;
        default: return false;
    }
}
}  // namespace

void NetViewModule::Initialize(GameManager& gm) {
    const bool isBeginning = gm.gameInfo->matchStatus == MatchStatus::Max;
    NetPlayModule::Initialize(gm);
    matchProtocol().OnSend_N_PLAYER_STATUS(isBeginning ? MatchPlayerStatus::Loading : MatchPlayerStatus::View);
    if (!isBeginning) gm.awayTeam->controlType = gm.homeTeam->controlType = ControlType::AI;
}

void NetViewModule::OnUpdate(GameStateType state) {
    if (gameInfo().mainClient || !IsLedByMainClient(state)) BasePlayModule::OnUpdate(state);
}

void NetViewModule::OnUpdateReady2Hit() {
    CallPitch();
    MoveOn(GameStateType::ThrowWait);
}

// Whoever holds it.
void NetViewModule::OnUpdatePause() {
    if (!HasPauseRunOut() || !gameInfo().mainClient) return;
    timer.SetActive(false);
    matchProtocol().OnSend_N_MATCH_PAUSE(false, gameMgr->awayTeam->isMyTeam(), false);
}
}  // namespace Match
