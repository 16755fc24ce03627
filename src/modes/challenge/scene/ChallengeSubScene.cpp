#include "modes/challenge/scene/ChallengeSubScene.h"

#include "facts/challenge/ChallengeManager.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "ui/MainUI.h"

void ChallengeSubScene::Exit() { MainUI::ShutsUIs(); }

ChallengeSceneUI& ChallengeSubScene::sceneUI() const { return *scene.sceneUI; }
Challenge::Weeks& ChallengeSubScene::weeks() { return ChallengeManager::Inst().weeks; }
