#include "club/scene/MyClubScene.h"

#include "club/scene/MyClubSubTabUI.h"
#include "club/season/flow/MyClubSeasonLoadScene.h"
#include "foundation/app/AppData.h"
#include "net/PacketChecker.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(MyClubScene)

void MyClubScene::OnStarted() {
    constexpr int screens = 10000;
    AppScene::Push(this);
    if (!AppData::isValid()) AppData::Initialize();
    MainUI::SettingUI();
    PacketChecker::UnlockAll();
    for (int type = 0; type < +SubScene::Max; ++type)
        if (auto subScene = MyClubSubScene::Make(*this, SubScene(type))) sceneMgr.Add(SubScene(type), subScene);
    sceneDataBase = std::make_unique<MyClubSceneDataBase>();
    sceneUI = MainUI::ActiveUI<MyClubSceneUI>(UI::MyClubScene, UIResc(screens), 1);
    sceneUI->subTabUI->onClickTab = Bind(this, [this](SubScene type) { ChangeSubScene(type); });
    ChangeSubScene(SubScene::Load);
}

void MyClubScene::OnRemoved() {
    sceneMgr.Destroy();
    sceneDataBase.reset();
    if (sceneUI) MainUI::CleanUIs();
}

void MyClubScene::RefreshSubScene(SubScene type) {
    if (auto current = Current(); current && current->sceneType == type) current->Refresh();
}

// Standings and records need the season loaded, and lead back to its hub.
void MyClubScene::ChangeSubScene(int subSceneType) {
    const auto type = SubScene(subSceneType);
    if (type != SubScene::SeasonInfo && type != SubScene::SeasonRecord) return ChangeSubScene(type, true);
    if (currentType() == SubScene::SeasonLoad) return;
    std::static_pointer_cast<MyClubSeasonLoadScene>(sceneMgr.Find(SubScene::SeasonLoad))->pageAsked = type;
    ChangeSubScene(SubScene::SeasonLoad);
}

void MyClubScene::ChangeSubScene(SubScene type, bool force) {
    constexpr int closed = 992030;
    if (!force && type == currentType()) return;
    if (!Has(type)) {
        MessageBoxUI::Open(MsgType::Ok, closed);
        return;
    }
    sceneUI->SetActiveAll(false);
    sceneMgr.Change(type, true);
    sceneUI->subTabUI->Apply(currentType());  // it may have led on to another
}

bool MyClubScene::OnBack() {
    if (AppScene::sceneType() == SceneType::GamePlayScene) return true;
    if (auto current = Current(); current && current->Back()) return true;
    if (sceneMgr.stackCount() == 0) {
        AppScene::Load(SceneType::MainMenuScene);
        return true;
    }
    sceneUI->SetActiveAll(false);
    sceneMgr.Return();
    sceneUI->subTabUI->Apply(currentType());
    return true;
}
