#include "match/flow/duel/MatchProtocol.h"

#include "match/data/Team.h"
#include "match/flow/GameManager.h"

namespace Match {
namespace {
bool IsDecidedHere(const Team& team) { return team.isControl() || team.isAI(); }
}  // namespace

bool MatchProtocol::OnRecvMessageAx(uint16_t id, PacketRead& packet) {
    return OnRecvStep(id, packet) || OnRecvAtBat(id, packet) || OnRecvPlan(id, packet) ||
           OnRecvBetweenTurns(id, packet);
}

bool MatchProtocol::isAttackControl() const { return gameMgr.isNetworkGame() && IsDecidedHere(gameMgr.attackTeam()); }
bool MatchProtocol::isDefenseControl() const { return gameMgr.isNetworkGame() && IsDecidedHere(gameMgr.defenseTeam()); }
}  // namespace Match
