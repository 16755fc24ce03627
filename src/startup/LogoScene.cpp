#include "startup/LogoScene.h"

#include "foundation/config/AppConfig.h"
#include "foundation/settings/GameSetting.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/object/Reflect.h"
#include "startup/LogoSceneUI.h"
#include "ui/MainUI.h"
#include "ui/WaitingUI.h"

COMPONENT(LogoScene)
POPUP(LogoScene, 154, Popup::Page, 1, UIResc("Logo", "LogoSceneUI"))

void LogoScene::OnCreated() { AppConfig::Setting(); }

void LogoScene::OnStarted() {
    GameSetting::Initialize();  // its window is what the player chose, from the first picture on
    AppScene::Push(this);
    TPSDK::PushLog("[LogoScene] Initialize");
    sceneUI = MainUI::Open<LogoSceneUI>(UI::LogoScene);
    if (!sceneUI) return OnNextEndScene();
    sceneUI->onNextScene = Bind(this, &LogoScene::OnNextEndScene);
    sceneUI->EndReached();
}

void LogoScene::OnNextEndScene() {
    WaitingUI::Active(true);
    AppScene::Load(SceneType::LoginScene);
}

void LogoScene::OnRemoved() { MainUI::CleanUIs(); }
