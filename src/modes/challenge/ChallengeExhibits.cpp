// The rank challenge on a Friday, for the gallery.
#include "account/UserInfo.h"
#include "facts/challenge/ChallengeManager.h"
#include "modes/challenge/SampleWeek.h"
#include "modes/challenge/progress/RankBreakerProgressSceneUI.h"
#include "modes/challenge/rewards/RankBreakerBreakerRewardBoxUI.h"
#include "modes/challenge/rewards/RankBreakerDayRewardBoxUI.h"
#include "modes/challenge/rewards/RankBreakerRankerRewardBoxUI.h"
#include "modes/challenge/weeks/RankBreakerInvitingSceneUI.h"
#include "ui/gallery/ClubGallery.h"

namespace Challenge {
namespace {
constexpr int progress = 13001, inviting = 13002, history = 13003, rankerPrizes = 13006, rankings = 13007,
              dayPrizes = 13024;

Weeks& OnAFriday() {
    UserInfo::Inst().account.accountID = 1;
    return MakeUpWeek(WeekDay::Fri);
}

template <bool isOver>
void ShowProgress(const Ref<SceneObject>& stage) {
    auto& challenge = OnAFriday();
    if (isOver) challenge.season.SetStartTime(3600);
    auto screen = UIBase::MakeUI<RankBreakerProgressSceneUI>(stage, UIResc(progress));
    screen->onChangeMission = [ui = screen](int index) {
        auto& shown = ChallengeManager::Inst().weeks;
        ui->RefreshMission(shown, *shown.season.lstRanker[size_t(index)]);
    };
    screen->Apply(challenge);
}

template <InviteState state>
void ShowInvited(const Ref<SceneObject>& stage) {
    const bool isPlaying = state == InviteState::Playing;
    auto invited = MakeUpInvitations(state, isPlaying ? WeekDay::Fri : WeekDay::Wed);
    if (!isPlaying) invited.nextWeek.clear();
    UIBase::MakeUI<RankBreakerInvitingSceneUI>(stage, UIResc(inviting))->Apply(invited);
}

template <int seasonNo>
void ShowHistory(const Ref<SceneObject>& stage) {
    auto screen = UIBase::MakeUI<RankBreakerHistorySceneUI>(stage, UIResc(history));
    const auto past = MakeUpPastWeek(seasonNo);
    screen->Apply(MakeUpBestRankers());
    screen->Apply(seasonNo ? &past : nullptr, seasonNo, seasonNo);
}

template <bool isRanker>
void ShowDayPrizes(const Ref<SceneObject>& stage) {
    using enum DayReward::Type;
    constexpr int gold = 1, gems = 2;
    DayReward day{.isRanker = isRanker, .myRanking = 7, .seasonNo = 5, .goalType = 1, .clearPoint = 250};
    day.totalPoint = 264;
    day.totalCount = 38;
    day.lstReward = {{isRanker ? Ranker : Challenger, {gold, 3000}}};
    if (!isRanker) day.lstReward.push_back({Clear, {gems, 20}});
    UIBase::MakeUI<RankBreakerDayRewardBoxUI>(stage, UIResc(dayPrizes))->Apply(day);
}

const bool showsChallenge[] = {ClubGallery::Add("ChallengeWeek", ShowProgress<false>),
                               ClubGallery::Add("ChallengeRests", ShowProgress<true>),
                               ClubGallery::Add("ChallengeInvited", ShowInvited<InviteState::Playing>),
                               ClubGallery::Add("ChallengeInvitedOver", ShowInvited<InviteState::Empty>),
                               ClubGallery::Add("ChallengeInvitedReady", ShowInvited<InviteState::Ready>),
                               ClubGallery::Add("ChallengeHistory", ShowHistory<4>),
                               ClubGallery::Add("ChallengeHistoryNone", ShowHistory<0>),
                               ClubGallery::Add("ChallengeDayWon", ShowDayPrizes<false>),
                               ClubGallery::Add("ChallengeDayOfRanker", ShowDayPrizes<true>),
                               ClubGallery::Add("ChallengeRankerPrizes",
                                                [](const Ref<SceneObject>& stage) {
                                                    UIBase::MakeUI<RankBreakerRankerRewardBoxUI>(stage,
                                                                                                 UIResc(rankerPrizes))
                                                        ->Apply(*OnAFriday().season.lstMission[1]);
                                                }),
                               ClubGallery::Add("ChallengeRankings", [](const Ref<SceneObject>& stage) {
                                   auto box = UIBase::MakeUI<RankBreakerBreakerRewardBoxUI>(stage, UIResc(rankings));
                                   box->onClickRanking = [box](int, bool) { box->Refresh(); };
                                   box->Apply(OnAFriday().season.lstMission[1]);
                               })};
}  // namespace
}  // namespace Challenge
