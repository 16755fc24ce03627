#include "facts/challenge/ChallengeManager.h"
#include "modes/challenge/match/RankBreakerMatchResultSceneUI.h"
#include "modes/challenge/match/RankBreakerMatchRewardBoxUI.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "protocol/challenge/Challenge.h"
#include "texts/LobbyPanels.h"
#include "ui/topbar/MainTopUI.h"

namespace {
// Asks what the match has brought, and shows both.
class RankBreakerMatchResultScene : public ChallengeSubScene {
public:
    using ChallengeSubScene::ChallengeSubScene;
    using Page = RankBreakerMatchResultSceneUI::Page;

    void Enter() override {
        MainTopUI::Active(Texts::todaysRanker);
        MainTopUI::HideBackButton();
        MainTopUI::DisableUserInfo();
        MainTopUI::DisableHome();
        sceneUI().ActiveTab(false);
        subSceneUI =
            sceneUI().ActiveUI<RankBreakerMatchResultSceneUI>(ChallengeSceneUI::UIType::RankBreakerMatchResult);
        subSceneUI->onPrevPage = [this] { Back(); };
        subSceneUI->onNextPage = [this] { OnNextPage(); };
        subSceneUI->onViewReward = [this] { OnViewReward(); };
        Turn(Page::None);
        Net::GProtocol::OnSend_R_RANKBREAKER_END();
    }

    bool Refresh(RefreshID eID) override {
        if (eID != RefreshID::RankBreaker_MatchResult) return false;
        subSceneUI->Apply(*ChallengeManager::Inst().matchDataMgr);
        Turn(Page::ResultView);
        return true;
    }

    bool Back() override {
        if (currPage == Page::RewardView) Turn(Page::ResultView);
        return true;
    }

private:
    void Turn(Page page) {
        currPage = page;
        subSceneUI->ShowPage(page);
    }

    void OnNextPage() {
        if (currPage == Page::ResultView) return Turn(Page::RewardView);
        ChallengeScene::GoTo(Type::RankBreakerProgress);
    }

    void OnViewReward() {
        sceneUI()
            .ActiveUI<RankBreakerMatchRewardBoxUI>(ChallengeSceneUI::UIType::RankBreakerMatchReward)
            ->Apply(*ChallengeManager::Inst().matchDataMgr);
    }

    Ref<RankBreakerMatchResultSceneUI> subSceneUI;
    Page currPage = Page::None;
};

SUB_SCENE(RankBreakerMatchResult, RankBreakerMatchResultScene)
}  // namespace
