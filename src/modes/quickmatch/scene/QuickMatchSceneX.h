#pragma once
#include "foundation/scenes/AppScene.h"
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "modes/quickmatch/scene/QuickMatchSceneUIX.h"
#include "protocol/DataGlobalProtocol.h"
#include "runtime/object/Component.h"

// One game, right now: the set-up, who meets whom, and the result. The match between them has a scene of its own.
class QuickMatchSceneX : public Component, public IScene {
public:
    using SubScene = QuickMatchSubSceneX::Type;

    bool OnBack() override;
    void ChangeSubScene(int subSceneType) override { ChangeSubScene(SubScene(subSceneType)); }
    void ChangeSubScene(SubScene subScene, bool force = false);

    bool isAt(SubScene subScene) const { return sceneMgr.IsState(subScene); }

    Ref<QuickMatchSceneUIX> sceneUI;

protected:
    void OnStarted() override;
    void OnFrame() override { sceneMgr.Update(); }
    void OnRemoved() override;

private:
    std::shared_ptr<QuickMatchSubSceneX> current() const;

    TStateManager<SubScene> sceneMgr;
    DataGlobalProtocol::Listeners rewards;

    FIELDS(Component)
};
