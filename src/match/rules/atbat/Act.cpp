#include "match/rules/atbat/Act.h"

#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/presentation/PlayerManager.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/tables/AISituationTables.h"

namespace Match {
GameInfo& Act::gameInfo() const { return *gameMgr.gameInfo; }
Player& Act::batter() const { return *gameMgr.attackTeam().curBatter(); }
Player& Act::pitcher() const { return *gameMgr.defenseTeam().pitcher(); }
PlayerAttribute& Act::batterAttribute() const { return *batter().playerAttribute; }
PlayerAttribute& Act::pitcherAttribute() const { return *pitcher().playerAttribute; }
Player* Act::PlayerAt(E_PLAYER_POSITION role) const { return gameMgr.playerMgr->GetPlayer(role); }
Engine::BallManager& Act::ball() { return Engine::Instance::BALL_MANAGER(); }

const GameForceSystem* Act::activeForce() const {
    return gameMgr.gameForce && gameMgr.gameForce->isActive ? gameMgr.gameForce.get() : nullptr;
}

AISituation Act::AttackSituation() const {
    const GameInfo& game = gameInfo();
    const int lead = -game.defenseLead();
    return {+AIFunc::GetBaseRunnerState(),
            game.outCount(),
            game.ballCount(),
            game.strikeCount(),
            AISituation::TypeOf(lead),
            lead};
}

float Act::BatterStat(PlayerDetailStat stat) const {
    return batterAttribute().GetStat(stat, gameMgr.attackTeam().isAI());
}
float Act::BatterStat(PlayerStat stat) const { return batterAttribute().GetStat(stat, gameMgr.attackTeam().isAI()); }
float Act::PitcherStat(PlayerDetailStat stat) const {
    return pitcherAttribute().GetStat(stat, gameMgr.defenseTeam().isAI());
}
float Act::PitcherStat(PlayerStat stat) const { return pitcherAttribute().GetStat(stat, gameMgr.defenseTeam().isAI()); }
float Act::OwnStat(const Player& player, PlayerDetailStat stat) { return player.playerAttribute->GetStat(stat, false); }
}  // namespace Match
