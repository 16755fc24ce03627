#pragma once
#include "runtime/base/Math.h"
#include "ui/UIBase.h"

// Puts a sign beside something else on the screen, which it finds by names: the first anywhere, each further one right
// below it. Until then, and when there is no such thing, the sign is out of sight.
class GuideAttachUI : public UIBase {
public:
    static void AttachUI(const Ref<SceneObject>& ui, const Ref<SceneObject>& attachTarget, Vec2 offset);

protected:
    void OnCreated() override;
    void OnStarted() override { CallLater(&GuideAttachUI::Attach, attachIntervalTime); }

private:
    void Attach();

    Ref<SceneObject> ui;
    Vec2 offset{0};  // from the middle of its target
    float attachIntervalTime = 0.4f;
    std::vector<std::string> path;

    FIELDS(UIBase, ui, offset, attachIntervalTime, path)
};
