// What comes before and after a match against a ranker, for the gallery.
#include "facts/challenge/Rewards.h"
#include "modes/GalleryResults.h"
#include "modes/challenge/match/RankBreakerMatchResultSceneUI.h"
#include "modes/challenge/match/RankBreakerMatchRewardBoxUI.h"
#include "modes/challenge/match/RankBreakerMatchStartSceneUI.h"
#include "ui/gallery/ClubGallery.h"

namespace Challenge {
namespace {
constexpr int startScreen = 13004, resultScreen = 13005, rewardParts = 13022, laterScreen = 13025;

Shared<Match::DataManager> PlayedMatch() {
    auto match = GalleryResults::PlayOut(3, Match::GameSubMode::Challenge_Ranker);
    match->gameReward.reward = MatchReward{.goalType = 1,
                                           .myAddPoint = 6,
                                           .totalPoint = 264,
                                           .targetPoint = 250,
                                           .moneyType = MoneyType::Gold,
                                           .totalReward = 2520,
                                           .resultReward = 600,
                                           .recordReward = 240,
                                           .firstBonusPer = 1,
                                           .todayBonusPer = 1};
    return match;
}

void ShowPages(const Ref<SceneObject>& stage) {
    using Page = RankBreakerMatchResultSceneUI::Page;
    auto screen = UIBase::MakeUI<RankBreakerMatchResultSceneUI>(stage, UIResc(resultScreen));
    screen->onPrevPage = [screen] { screen->ShowPage(Page::ResultView); };
    screen->onNextPage = [screen] { screen->ShowPage(Page::RewardView); };
    screen->Apply(*PlayedMatch());
    screen->ShowPage(Page::ResultView);
}

const bool showsMatches[] = {
    ClubGallery::Add(
        "ChallengeCard",
        [](const Ref<SceneObject>& stage) {
            UIBase::MakeUI<RankBreakerMatchStartSceneUI>(stage, UIResc(startScreen))->Apply(*PlayedMatch());
        }),
    ClubGallery::Add("ChallengeResult", ShowPages),
    ClubGallery::Add("ChallengeRewardParts",
                     [](const Ref<SceneObject>& stage) {
                         UIBase::MakeUI<RankBreakerMatchRewardBoxUI>(stage, UIResc(rewardParts))->Apply(*PlayedMatch());
                     }),
    ClubGallery::Add("ChallengeLater",
                     [](const Ref<SceneObject>& stage) { UIBase::MakeUI<UIBase>(stage, UIResc(laterScreen)); })};
}  // namespace
}  // namespace Challenge
