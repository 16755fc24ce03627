#include "match/screens/GameModuleUI.h"

namespace Match {
bool GameModuleUI::Change(PlayModuleType type, bool force, GameStateType state) {
    if (curModuleUI) {
        if (curModuleUI->GetModuleType() == type || !force) return false;
        std::exchange(curModuleUI, nullptr)->Destroy();
    }
    if (onGetModuleUI) curModuleUI = onGetModuleUI(type);
    if (!curModuleUI) return false;
    curModuleUI->Initialize();
    if (force) curModuleUI->OnEnter(state);
    return true;
}

void GameModuleUI::Enter(GameStateType state) {
    if (curModuleUI) curModuleUI->OnEnter(state);
}

void GameModuleUI::Update(GameStateType state) {
    if (curModuleUI) curModuleUI->OnUpdate(state);
}

void GameModuleUI::Exit(GameStateType state) {
    if (curModuleUI) curModuleUI->OnExit(state);
}
}  // namespace Match
