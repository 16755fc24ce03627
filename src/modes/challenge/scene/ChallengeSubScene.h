#pragma once
#include "ui/scenes/ModeSubScene.h"

class ChallengeScene;
class ChallengeSceneUI;
namespace Challenge {
struct Weeks;

// What an answer opens, or leads to.
ENUM(RefreshID, None, RankBreaker_SubScene, RankBreaker_MatchStart, RankBreaker_MatchContinue, RankBreaker_MatchResult,
     RankBreaker_DayReward)
}  // namespace Challenge

ENUM(ChallengeSubSceneType, NonScene, RankBreakerProgress, RankBreakerInviting, RankBreakerHistory,
     RankBreakerMatchStart, RankBreakerMatchResult, Max)

// One place within the challenges. What it shows it follows; only the one that the player sees hears of answers.
class ChallengeSubScene : public ModeSubScene<ChallengeScene, ChallengeSubSceneType> {
public:
    using RefreshID = Challenge::RefreshID;
    using ModeSubScene::ModeSubScene;

    void Exit() override;                                  // closes every box
    virtual bool Refresh(RefreshID eID) { return false; }  // true when it has to do with this one

protected:
    ChallengeSceneUI& sceneUI() const;
    static Challenge::Weeks& weeks();
};
