#pragma once
#include "foundation/scenes/AppScene.h"
#include "match/flow/Instance.h"

// What others may do to the match that is being played.
namespace Match::GameInterface {
inline void OnPause(bool isPause) { Instance::isPaused = isPause; }
inline void OnGameExitToMainMenu() { AppScene::Load(SceneType::MainMenuScene, true); }
}  // namespace Match::GameInterface
