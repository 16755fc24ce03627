#pragma once
#include "match/data/GameStateType.h"

namespace Match {
class GameManager;

// The present state of the match and the one that was asked for. What a state does is its play module's business.
class GameState {
public:
    explicit GameState(GameManager& gameMgr) : gameMgr(gameMgr) {}

    void SetState(GameStateType requested, bool force);  // a later request replaces one that still waits
    void Update();
    void FixedUpdate();

    GameStateType state = GameStateType::None, nextState = GameStateType::None;

private:
    void OnNextState();
    void Leave();

    GameManager& gameMgr;
};
}  // namespace Match
