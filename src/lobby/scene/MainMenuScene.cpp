#include "lobby/scene/MainMenuScene.h"

#include "foundation/app/AppData.h"
#include "foundation/app/AppMaster.h"
#include "foundation/app/DataCenter.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/notification/Notification.h"
#include "lobby/scene/MainMenuFunction.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(MainMenuScene)

void MainMenuScene::OnStarted() {
    AppScene::Push(this);
    AppSound::PlayRandomBGM();
    if (!AppData::isValid()) AppData::Initialize();
    MainUI::SettingUI();
    Device::SetNeverSleep(true);
    Initialize();
}

bool MainMenuScene::Initialize() {
    DataCenter::Inst::contentsLockMgr->Initialize();
    sceneProtocol.Initialize(this);
    if (!sceneUI) sceneUI = MainUI::ActiveUI<MainMenuSceneUI>(UI::MainMenuScene, UIResc(8001), 1);
    MainMenuFunction::ActiveOthers();
    MainMenuFunction::RequestServerData();
    DataCenter::Inst::notificationMgr->Refresh();
    return true;
}

void MainMenuScene::OnRemoved() {
    sceneProtocol.Destroy();
    if (sceneUI) MainUI::CleanUIs();
}

bool MainMenuScene::OnBack() {
    AppMaster::ShowGameExit();
    return true;
}
