#pragma once
#include "engine/core/EngineTypes.h"
#include "runtime/object/Component.h"
#include "runtime/world/Camera.h"

class RawImage;
class Text;

namespace Tavo::Mechanism {
class RunnerAI;
}

// A picture of the runner who is furthest on and of the base that he runs to, once the match's own camera has lost him.
class RunnerView : public Component {
protected:
    void OnHidden() override { Show(nullptr); }
    void OnFrame() override;

private:
    void Show(const Engine::RunnerAI* runner);
    bool HasComeBack();
    void Follow(const Engine::RunnerAI& runner);

    Ref<SceneObject> go_View;
    Ref<Camera> camera;
    Ref<RawImage> rawImage_View;
    Ref<Text> txt_Base;

    const Engine::RunnerAI* shown = nullptr;  // only to tell him from another
    Match::MBaseType goal{};
    float sinceArrival = 0, sinceSeen = 0;

    FIELDS(Component, go_View, camera, rawImage_View, txt_Base)
};
