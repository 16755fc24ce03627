#pragma once
#include <functional>

#include "facts/match/PlayModuleType.h"
#include "match/data/GameStateType.h"
#include "runtime/object/Shared.h"

namespace Match {
class GameManager;
class Module;

// Holds the play module, and exchanges it: at once when forced, else between two turns or at the next inning.
class GameModule {
public:
    explicit GameModule(GameManager& gameMgr) : gameMgr(gameMgr) {}

    // Each kind of module makes itself known in its own file, with PLAY_MODULE.
    using Maker = Shared<Module> (*)();
    static bool Register(PlayModuleType type, Maker maker);

    void Change(PlayModuleType type, bool force, GameStateType state);
    void OnChange();
    void OnChangeInning();
    void Destroy();

    void Enter(GameStateType state);
    void Update(GameStateType state);
    void Exit(GameStateType state);

    PlayModuleType moduleType() const { return curModuleType; }  // Max before the first
    bool isDecided() const;                                      // the last out is made, or the winning run is home

    PlayModuleType nextModuleType = PlayModuleType::None;
    PlayModuleType nextInningModuleType = PlayModuleType::None;
    PlayModuleType previousModuleType = PlayModuleType::SinglePlay;  // to come back to

private:
    GameManager& gameMgr;
    Shared<Module> curModule;
    PlayModuleType curModuleType = PlayModuleType::Max;
};
}  // namespace Match

#define PLAY_MODULE(Type)                            \
    [[maybe_unused]] static const bool knows##Type = \
        GameModule::Register(PlayModuleType::Type, [] { return Shared<Module>(std::make_shared<Type##Module>()); });
