#include "match/screens/GameStateUI.h"

#include "runtime/asset/Assets.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"

COMPONENT(StatePanel)
COMPONENT(StateScreen)

namespace Match {
void GameStateUI::Add(const Ref<UIBase>& ui) {
    if (auto* follower = dynamic_cast<IGameStateUI*>(ui.get())) gsUIs.push_back({ui, follower});
}

void GameStateUI::Del(const Ref<UIBase>& ui) {
    if (auto entry = std::ranges::find(gsUIs, ui, &Entry::ui); entry != gsUIs.end()) gsUIs.erase(entry);
}

// By index: a panel may ask for another module, whose screens fill the list anew.
void GameStateUI::OnEnter(GameStateType state) const {
    for (size_t index = 0; index < gsUIs.size(); ++index)
        if (gsUIs[index].ui) gsUIs[index].follower->OnEnter(state);
}

void GameStateUI::OnUpdate(GameStateType state) const { TellShown(&IGameStateUI::OnUpdate, state); }
void GameStateUI::OnExit(GameStateType state) const { TellShown(&IGameStateUI::OnExit, state); }

void GameStateUI::TellShown(void (IGameStateUI::*call)(GameStateType), GameStateType state) const {
    for (size_t index = 0; index < gsUIs.size(); ++index)
        if (const Entry entry = gsUIs[index]; entry.ui && entry.ui->isActive()) (entry.follower->*call)(state);
}
}  // namespace Match

void StatePanel::OnEnter(State state) {
    SetActive(IsShownIn(state));
    if (isActive()) Apply(state);
}

void StateScreen::Clear() {
    stateUIs.Clear();
    UIManager::Clear();
}

void StateScreen::OnEnter(State state) {
    SetActive(IsShownIn(state));
    stateUIs.OnEnter(state);
}

bool StateScreen::HasTemplate(std::string_view name) {
    return Assets::Find(Format("templates/GamePlay/{0}.xml", name)).has_value();
}
