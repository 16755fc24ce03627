#include "modes/challenge/scene/ChallengeScene.h"
#include "ui/topbar/MainTopUI.h"

namespace {
// The place of other challenges. There is none.
class ChallengeNonScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void Enter() override {
        constexpr int others = 960005;
        MainTopUI::Active(others);
        sceneUI().ActiveUI<UIBase>(ChallengeSceneUI::UIType::NonScene);
    }
};

SUB_SCENE(NonScene, ChallengeNonScene)
}  // namespace
