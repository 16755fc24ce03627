#pragma once
#include "facts/match/PlayModuleType.h"
#include "match/data/GameStateType.h"

namespace Match {
class GameManager;

// One way of playing a match: who controls the teams, what each state does, how long it lasts and where it leads.
class Module {
public:
    virtual ~Module() = default;

    virtual void Initialize(GameManager& gm) { gameMgr = &gm; }
    virtual void Destroy() {}
    virtual PlayModuleType GetModuleType() const = 0;
    virtual float CalcTimeScale(GameStateType state) const { return 1; }
    virtual bool isDecided() const = 0;  // nothing that is still to come changes who has won

    virtual void OnEnter(GameStateType state) = 0;
    virtual void OnUpdate(GameStateType state) = 0;  // once a fixed step
    virtual void OnExit(GameStateType state) = 0;

protected:
    GameManager* gameMgr = nullptr;
};
}  // namespace Match
