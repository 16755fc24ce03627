#include "modes/challenge/scene/ChallengeScene.h"

#include "foundation/app/AppData.h"
#include "net/PacketChecker.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChallengeScene)

void ChallengeScene::OnStarted() {
    constexpr int screens = 13000;
    AppScene::Push(this);
    if (!AppData::isValid()) AppData::Initialize();
    MainUI::SettingUI();
    PacketChecker::UnlockAll();
    for (int type = 0; type < +SubScene::Max; ++type)
        if (auto subScene = ChallengeSubScene::Make(*this, SubScene(type))) sceneMgr.Add(SubScene(type), subScene);
    sceneUI = MainUI::ActiveUI<ChallengeSceneUI>(UI::ChallengeScene, UIResc(screens), 1);
    sceneUI->onChangeScene = Bind(this, [this](SubScene type) { ChangeScene(type); });
    LoadSubScene(SubScene(AppScene::subSceneType()));
}

void ChallengeScene::OnRemoved() {
    sceneMgr.Destroy();
    if (sceneUI) MainUI::CleanUIs();
}

std::shared_ptr<ChallengeSubScene> ChallengeScene::current() const {
    return std::static_pointer_cast<ChallengeSubScene>(sceneMgr.currentObject());
}

void ChallengeScene::Refresh(Challenge::RefreshID eID) {
    auto scene = AppScene::scene<ChallengeScene>();
    if (auto current = scene ? scene->current() : nullptr) current->Refresh(eID);
}

void ChallengeScene::GoTo(SubScene type) {
    if (auto scene = AppScene::scene<ChallengeScene>()) scene->LoadSubScene(type);
}

void ChallengeScene::LoadSubScene(SubScene type) {
    if (ChangeScene(type, true)) sceneUI->SelectTab(type);
}

bool ChallengeScene::ChangeScene(SubScene subScene, bool forced) {
    if (!forced && current() && isAt(subScene)) return false;
    sceneUI->SetActiveAll(false);
    return sceneMgr.Change(subScene, true);
}

bool ChallengeScene::OnBack() {
    if (AppScene::sceneType() == SceneType::GamePlayScene || sceneUI->Shuts()) return true;
    if (auto place = current(); !place || !place->Back()) AppScene::Load(SceneType::MainMenuScene);
    return true;
}
