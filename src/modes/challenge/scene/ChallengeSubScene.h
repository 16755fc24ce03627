#pragma once
#include "foundation/scenes/TSceneManager.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Bind.h"

class ChallengeScene;
class ChallengeSceneUI;
namespace Challenge {
struct RankBreaker;

// What an answer has changed.
ENUM(RefreshID, None, RankBreaker_SubScene, RankBreaker_MatchStart, RankBreaker_MatchContinue, RankBreaker_MatchResult,
     RankBreaker_RankList, RankBreaker_DayReward, RankBreaker_ContinueClear)
}  // namespace Challenge

ENUM(ChallengeSubSceneType, NonScene, RankBreakerProgress, RankBreakerInviting, RankBreakerHistory,
     RankBreakerMatchStart, RankBreakerMatchResult, Max)

// One place within the challenges. It lives as long as their scene, and its own file makes it known:
//
//     CHALLENGE_SCENE(RankBreakerInviting, RankBreakerInvitingScene)
//
//     void RankBreakerInvitingScene::Enter() {
//         MainTopUI::Active(title);
//         subSceneUI = sceneUI().ActiveUI<RankBreakerInvitingSceneUI>(ChallengeSceneUI::UIType::RankBreakerInviting);
//         OnSend_R_RANKBREAKER_INVITE();
//     }
//
// The scene hides the screens and boxes when the player goes on. Only the place that he sees hears of answers.
class ChallengeSubScene : public TSceneManager<ChallengeSubSceneType>::IScene, public Lives {
public:
    using Type = ChallengeSubSceneType;
    using RefreshID = Challenge::RefreshID;
    using Maker = std::shared_ptr<ChallengeSubScene> (*)(ChallengeScene& scene);

    explicit ChallengeSubScene(ChallengeScene& scene) : scene(scene) {}

    static bool Register(Type type, Maker make);
    static std::shared_ptr<ChallengeSubScene> Make(ChallengeScene& scene, Type type);  // none when it isn't known

    bool isRootScene() const override { return false; }
    bool isBackScene() const override { return false; }
    void Exit() override;                                  // closes every box
    virtual bool Back() { return false; }                  // the back key: true when it was for this one
    virtual bool Refresh(RefreshID eID) { return false; }  // true when it has to do with this one

protected:
    ChallengeSceneUI& sceneUI() const;
    static Challenge::RankBreaker& rankBreaker();

    ChallengeScene& scene;
};

#define CHALLENGE_SCENE(Name, Class)                                           \
    static const bool knownChallengeScene##Name = ChallengeSubScene::Register( \
        ChallengeSubScene::Type::Name,                                         \
        [](ChallengeScene& scene) { return std::shared_ptr<ChallengeSubScene>(std::make_shared<Class>(scene)); });
