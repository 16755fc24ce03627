#include "facts/challenge/ChallengeManager.h"
#include "facts/match/GameData.h"
#include "match/scene/GamePlayScene.h"
#include "match/screens/GameLoadingPageUI.h"
#include "modes/challenge/match/RankBreakerMatchStartSceneUI.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "texts/QuickMatch.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace {
void ComeBackFromChallenge(Match::GameSubMode, bool isEnded) {
    using enum ChallengeSubSceneType;
    AppScene::Load(SceneType::ChallengeScene, +(isEnded ? RankBreakerMatchResult : RankBreakerProgress), true);
}
const bool hasWayBackFromChallenge = GamePlayScene::AddWayBack(Match::GameMode::Challenge, ComeBackFromChallenge);

// Waits for the match's description. One that is taken up again goes on at once.
class RankBreakerMatchStartScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;

    void Enter() override {
        MainTopUI::Hide();
        sceneUI().ActiveTab(false);
    }

    bool Back() override {
        MessageBoxUI::Open(MsgType::Ok, Texts::matchBeginsNoWayBack);
        return true;
    }

    bool Refresh(RefreshID eID) override {
        if (eID == RefreshID::RankBreaker_MatchContinue) {
            OnMatchStart();
            return true;
        }
        if (eID != RefreshID::RankBreaker_MatchStart) return false;
        auto screen = sceneUI().ActiveUI<RankBreakerMatchStartSceneUI>(ChallengeSceneUI::UIType::RankBreakerMatchStart);
        screen->onMatchStart = [] { OnMatchStart(); };
        screen->Apply(*ChallengeManager::Inst().matchDataMgr);
        return true;
    }

private:
    static void OnMatchStart() {
        GameLoadingPageUI::Open();
        GameData::OnMatchMode(ChallengeManager::Inst().matchDataMgr, Match::GameMode::Challenge,
                              Match::GameSubMode::Challenge_Ranker);
        AppScene::Load(SceneType::GamePlayScene);
    }
};

SUB_SCENE(RankBreakerMatchStart, RankBreakerMatchStartScene)
}  // namespace
