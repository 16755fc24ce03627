#pragma once
#include "runtime/object/Component.h"
#include "ui/app/AppScene.h"

class LogoSceneUI;

// The first scene: fixes what the whole run starts from, and shows the logos.
class LogoScene : public Component, public IScene {
public:
    bool OnBack() override { return true; }

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnRemoved() override;

private:
    void OnNextEndScene();

    Ref<LogoSceneUI> sceneUI;

    FIELDS(Component)
};
