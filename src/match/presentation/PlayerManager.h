#pragma once
#include <functional>
#include <vector>

#include "engine/core/EngineTypes.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace Tavo::Mechanism {
class Actor;
}

namespace Match {
class GameManager;
class Player;
class Team;

// Puts the players on the field, and knows who stands where. A card keeps one body for the whole match.
class PlayerManager {
public:
    explicit PlayerManager(GameManager& gameMgr) : gameMgr(gameMgr) {}

    void Initialize(bool simulator);  // a played match gets a loading step for the bodies and the ball
    void Destroy();

    // None where nobody is.
    Player* GetPlayer(E_PLAYER_POSITION position) const;
    Player* GetRunner(E_PLAYER_POSITION position) const;
    Player* pitcher() const { return GetPlayer(ePP_P); }
    Player* batter() const { return GetPlayer(ePP_BATTER); }

    void CreateBatter();
    void CreateRunner(E_PLAYER_POSITION role, int cardTID);
    void SetRunner(E_PLAYER_POSITION role, int battingOrder);
    void CreatePitcher();
    void CreateDefender();  // all but the pitcher
    // For a cut that shows somebody who isn't playing.
    Engine::Actor* CreateDirectingPlayer(Player& player, bool isPitcher);

    void ResetTendency();    // between two batters nobody's habits show
    void ExecuteTendency();  // those that show at this pitch

private:
    struct PlayerHash {
        int nCardTID = 0;
        Ref<SceneObject> go;
    };
    struct Pool {
        Ref<SceneObject> parent;
        std::vector<PlayerHash> players;
    };

    void Load();
    void EachOnField(const std::function<void(Player&)>& act);
    SceneObject& GetPlayerObject(const Player& player);
    Engine::Actor* CreateActor(Player& player, E_PLAYER_POSITION role, bool isLeft);
    bool CreatePlayer(Player& player, E_PLAYER_POSITION role, bool isLeft);

    GameManager& gameMgr;
    Pool home, away;
    Engine::Actor* lastBatter = nullptr;
};
}  // namespace Match
