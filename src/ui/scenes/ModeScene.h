#pragma once
#include "foundation/app/AppData.h"
#include "net/PacketChecker.h"
#include "runtime/object/Component.h"
#include "texts/UIString.h"
#include "ui/MainUI.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"

// The scene of a mode of the game. Everything that the player sees there is one of its sub-scenes, of the kind Place;
// SceneUI holds their screens. Self is the scene's own class.
template <class Self, class Place, class SceneUI>
class ModeScene : public Component, public IScene {
public:
    using SubScene = typename Place::Type;

    // For answers, which come wherever the player is: the sub-scene that he sees, when it is a T.
    template <class T = Place>
    static std::shared_ptr<T> Current() {
        auto scene = AppScene::scene<Self>();
        return scene ? std::dynamic_pointer_cast<T>(scene->sceneMgr.currentObject()) : nullptr;
    }

    // The back key: first for the sub-scene, then one place back, at last to the lobby, which has a sound of its own.
    bool OnBack() override {
        if (AppScene::sceneType() == SceneType::GamePlayScene) return true;
        if (auto current = Current(); current && current->Back()) return true;
        if (!hasWayBack()) {
            AppScene::Load(SceneType::MainMenuScene);
            return false;
        }
        sceneUI->SetActiveAll(false);
        sceneMgr.Return();
        ShowTabs(currentType());
        return true;
    }

    bool MayClose() override {
        auto current = Current();
        return !current || current->MayClose();
    }

    void ChangeSubScene(int subSceneType) override { ChangeSubScene(SubScene(subSceneType), true); }
    void ChangeSubScene(SubScene type, bool force = false) {
        if (!force && type == currentType()) return;
        if (!Has(type)) return void(MessageBoxUI::Open(MsgType::Ok, Texts::opensLaterPlayOn));
        sceneUI->SetActiveAll(false);
        sceneMgr.Change(type, true);
        ShowTabs(currentType());  // it may have led on to another
    }

    bool Has(SubScene type) const { return bool(sceneMgr.Find(type)); }
    SubScene currentType() const { return sceneMgr.currentScene(); }
    SubScene previousType() const { return sceneMgr.previousScene(); }
    bool hasWayBack() const { return sceneMgr.stackCount() > 0; }

    Ref<SceneUI> sceneUI;

protected:
    void Open(const Popup& screens) {
        AppScene::Push(this);
        if (!AppData::isValid()) AppData::Initialize();
        MainUI::SettingUI();
        PacketChecker::UnlockAll();
        Place::AddAll(static_cast<Self&>(*this), sceneMgr);
        sceneUI = MainUI::Open<SceneUI>(screens);
    }
    void OnFrame() override { sceneMgr.Update(); }
    void OnRemoved() override {
        sceneMgr.Destroy();
        if (sceneUI) MainUI::CleanUIs();
    }
    virtual void ShowTabs(SubScene current) {}

    TSceneManager<SubScene> sceneMgr;
};
