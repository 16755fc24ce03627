#include "match/flow/GameModule.h"

#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/modules/Module.h"
#include "match/rules/atbat/GameForceSystem.h"

namespace Match {
namespace {
std::map<PlayModuleType, GameModule::Maker>& ModuleMakers() {
    static std::map<PlayModuleType, GameModule::Maker> known;
    return known;
}
}  // namespace

bool GameModule::Register(PlayModuleType type, Maker maker) { return ModuleMakers().emplace(type, maker).second; }

void GameModule::Change(PlayModuleType type, bool force, GameStateType state) {
    nextModuleType = nextInningModuleType = type;
    if (!force) return;
    OnChange();
    Enter(state);
}

void GameModule::OnChange() {
    auto maker = ModuleMakers().find(nextModuleType);
    if (nextModuleType == curModuleType || maker == ModuleMakers().end()) return;
    Destroy();
    curModule = maker->second();
    curModuleType = nextModuleType;
    curModule->Initialize(gameMgr);
    gameMgr.gameForce->isActive = false;
    Instance::OnLinkProtocol();
}

void GameModule::OnChangeInning() {
    if (nextInningModuleType != PlayModuleType::None && nextInningModuleType != curModuleType)
        nextModuleType = nextInningModuleType;
}

bool GameModule::isDecided() const { return curModule && curModule->isDecided(); }

void GameModule::Destroy() {
    if (curModule) curModule->Destroy();
}

// A handler may force a state that exchanges its own module, which lives until the handler has returned.
void GameModule::Enter(GameStateType state) {
    if (auto module = curModule) module->OnEnter(state);
}

void GameModule::Update(GameStateType state) {
    if (auto module = curModule) module->OnUpdate(state);
}

void GameModule::Exit(GameStateType state) {
    if (auto module = curModule) module->OnExit(state);
}
}  // namespace Match
