#include "lobby/topbar/MainTopUI.h"
#include "modes/challenge/scene/ChallengeScene.h"

namespace {
// The place of a second challenge, which is still to come.
class ChallengeNonScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void Enter() override {
        constexpr int later = 960005;
        MainTopUI::Active(later);
        sceneUI().ActiveUI<UIBase>(ChallengeSceneUI::UIType::NonScene);
    }
};

SUB_SCENE(NonScene, ChallengeNonScene)
}  // namespace
