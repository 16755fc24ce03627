#pragma once
#include "match/screens/GameModuleUI.h"
#include "runtime/object/Ref.h"

class GamePlaySceneUI;

namespace Match {
// Opens the screens that a way of playing has, and passes the states on to them. A duel has those of its twin.
class SceneModuleUI : public ModuleUI {
public:
    SceneModuleUI(PlayModuleType type, Ref<GamePlaySceneUI> sceneUI) : type(type), sceneUI(sceneUI) {}

    PlayModuleType GetModuleType() const override { return type; }
    void Initialize() override;
    void Destroy() override;
    void OnEnter(GameStateType state) override;
    void OnUpdate(GameStateType state) override;
    void OnExit(GameStateType state) override;

private:
    PlayModuleType type;
    Ref<GamePlaySceneUI> sceneUI;
};
}  // namespace Match
