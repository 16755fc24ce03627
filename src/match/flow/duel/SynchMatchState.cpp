#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/rules/GameAct.h"

namespace Match {
namespace {
// What this side says when it is through with a state.
std::optional<MatchStatus> StatusAtEndOf(GameStateType state) {
    using enum GameStateType;
    switch (state) {
        case DefenseLineupInfo: return MatchStatus::IntroComplete;
        case BatterAdmission: return MatchStatus::BatterAdmissionComplete;
        case ThrowEnd:
        case ThrowWildPitch:
        case ControlEnd:
        case HomeRun:
        case HomeRunDugout:
        case GoodBye_Hit:
        case GoodBye_HomeRun:
        case GoodBye_BaseRunning: return MatchStatus::InPlayEnd;
        case TurnEnd: return MatchStatus::TurnEndComplete;
        case Score: return MatchStatus::ScoreComplete;
        case ChangePlayer: return MatchStatus::ChangePlayerComplete;
        default: return {};
    }
}

bool IsDisconnected(const Team& team) { return team.matchPlayerState == MatchPlayerStatus::Disconnect; }
}  // namespace

void GameManager::OnSynchMatchState() {
    MatchProtocol& line = *Instance::matchProtocol;
    switch (GetGameState()) {
        case GameStateType::None:
            if (IsDisconnected(*awayTeam) || IsDisconnected(*homeTeam))
                line.OnSend_N_MATCH_STATUS(MatchStatus::InPlayEnd);
            return SetGameState(GameStateType::Wait, true);
        case GameStateType::Wait: return line.OnSend_N_MATCH_STATUS(MatchStatus::InPlayEnd);
        case GameStateType::ChangeInningEnd: return line.OnSend_N_MATCH_STATUS(MatchStatus::ChangeInningComplete);
        case GameStateType::ThrowWait:
            if (defenseTeam().isAI()) {  // a pitch that the user has chosen stays
                gameAct->pitching.CatcherLead();
                gameAct->pitching.OnPitchInfo();
            }
            line.OnSend_N_MATCH_PREPARE2THROW_PITCHER_COMPLETE();
            return line.OnSend_N_MATCH_PREPARE2THROW_BATTER_COMPLETE();
        case GameStateType::Throw: gameInfo->isAttackThrowEnd = true; return;
        case GameStateType::Pause:
            if (!gameInfo->isMyPause) line.OnSend_N_MATCH_PAUSE(false, awayTeam->isMyTeam(), false);
            return;
        default:
            if (StatusAtEndOf(GetGameState()) == gameInfo->matchStatus)
                line.OnSend_N_MATCH_STATUS(gameInfo->matchStatus);
    }
}
}  // namespace Match
