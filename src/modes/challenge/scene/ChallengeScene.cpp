#include "modes/challenge/scene/ChallengeScene.h"

#include "runtime/object/Reflect.h"

COMPONENT(ChallengeScene)
POPUP(ChallengeScene, 163, Popup::Page, 1, UIResc(13000))

void ChallengeScene::OnStarted() {
    Open(UI::ChallengeScene);
    sceneUI->onChangeScene = Bind(this, [this](SubScene type) { ChangeScene(type); });
    LoadSubScene(SubScene(AppScene::subSceneType()));
}

void ChallengeScene::Refresh(Challenge::RefreshID eID) {
    if (auto current = Current()) current->Refresh(eID);
}

void ChallengeScene::GoTo(SubScene type) {
    if (auto scene = AppScene::scene<ChallengeScene>()) scene->LoadSubScene(type);
}

void ChallengeScene::LoadSubScene(SubScene type) {
    if (ChangeScene(type, true)) sceneUI->SelectTab(type);
}

bool ChallengeScene::ChangeScene(SubScene subScene, bool forced) {
    if (!forced && Current() && subScene == currentType()) return false;
    sceneUI->SetActiveAll(false);
    return sceneMgr.Change(subScene, true);
}
