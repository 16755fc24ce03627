#include "modes/challenge/scene/ChallengeScene.h"
#include "texts/ChallengeScene.h"
#include "ui/topbar/MainTopUI.h"

namespace {
// The place of other challenges. There is none.
class ChallengeNonScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void Enter() override {
        MainTopUI::Active(Texts::otherChallenges);
        sceneUI().ActiveUI<UIBase>(ChallengeSceneUI::UIType::NonScene);
    }
};

SUB_SCENE(NonScene, ChallengeNonScene)
}  // namespace
