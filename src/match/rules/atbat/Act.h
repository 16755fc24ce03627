#pragma once
#include "cards/PlayerStat.h"
#include "match/data/TurnRecords.h"

struct AISituation;

namespace Tavo::Mechanism {
class BallManager;
}

namespace Match {
class GameForceSystem;
class GameInfo;
class GameManager;
class Player;
class PlayerAttribute;

// What every piece of GameAct sees of the match.
class Act {
public:
    explicit Act(GameManager& gameMgr) : gameMgr(gameMgr) {}

protected:
    GameInfo& gameInfo() const;
    Player& batter() const;
    Player& pitcher() const;
    PlayerAttribute& batterAttribute() const;
    PlayerAttribute& pitcherAttribute() const;
    Player* PlayerAt(E_PLAYER_POSITION role) const;
    static Engine::BallManager& ball();
    const GameForceSystem* activeForce() const;  // none while nothing is dictated
    AISituation AttackSituation() const;

    // With the help that a side of the computer gets.
    float BatterStat(PlayerDetailStat stat) const;
    float BatterStat(PlayerStat stat) const;
    float PitcherStat(PlayerDetailStat stat) const;
    float PitcherStat(PlayerStat stat) const;
    // Without it.
    static float OwnStat(const Player& player, PlayerDetailStat stat);

    GameManager& gameMgr;
};
}  // namespace Match
