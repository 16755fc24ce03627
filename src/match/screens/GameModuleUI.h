#pragma once
#include <functional>
#include <memory>

#include "facts/match/PlayModuleType.h"
#include "match/data/GameStateType.h"

namespace Match {
// The screens of one way of playing. They follow the match's states and never steer them.
class ModuleUI {
public:
    virtual ~ModuleUI() = default;
    virtual PlayModuleType GetModuleType() const = 0;
    virtual void Initialize() = 0;
    virtual void Destroy() = 0;
    virtual void OnEnter(GameStateType state) = 0;
    virtual void OnUpdate(GameStateType state) = 0;
    virtual void OnExit(GameStateType state) = 0;
};
using dgOnGetModuleUI = std::function<std::unique_ptr<ModuleUI>(PlayModuleType)>;

// Holds the screens of the present play module. A match without a window has none.
class GameModuleUI {
public:
    // Screens that are there give way only to force, and never to their own kind. Force also enters the state.
    bool Change(PlayModuleType type, bool force, GameStateType state);
    void Enter(GameStateType state);
    void Update(GameStateType state);
    void Exit(GameStateType state);

    dgOnGetModuleUI onGetModuleUI;

private:
    std::unique_ptr<ModuleUI> curModuleUI;
};
}  // namespace Match
