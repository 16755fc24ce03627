#pragma once
#include "lobby/scene/MainMenuFunction.h"
#include "runtime/base/Dates.h"
#include "runtime/object/Component.h"
#include "ui/app/AppScene.h"

class MainMenuSceneUI;

// The lobby: where a player arrives, and where every mode leads back to.
class MainMenuScene : public Component, public IScene {
public:
    bool Initialize();
    bool OnBack() override;  // asks whether to leave the game

protected:
    void OnStarted() override;
    void OnFrame() override;
    void OnRemoved() override;

private:
    void ShowEvents();
    void OpenPlatformBanner();
    void StopWaiting() { MainMenuFunction::GiveUpServerData(); }

    static inline bool isShowMainBanner = false;  // in this run
    Ref<MainMenuSceneUI> sceneUI;
    DateTime tomorrow;
    DateTime askedForLeague;  // the hour of which its games were asked for last

    FIELDS(Component)
};
