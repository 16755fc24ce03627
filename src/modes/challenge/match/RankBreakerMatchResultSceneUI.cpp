#include "modes/challenge/match/RankBreakerMatchResultSceneUI.h"

#include "match/results/score/MatchResultUI.h"
#include "modes/challenge/match/RankBreakerMatchRewardPageUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/ChallengeMatch.h"
#include "ui/UIUtil.h"

COMPONENT(RankBreakerMatchResultSceneUI)

void RankBreakerMatchResultSceneUI::Init() {
    constexpr int resultPage = 13020, rewardPage = 13021;
    NewBases(+Page::Max);
    uiResult = Active<MatchResultUI>(+Page::ResultView, UIResc(resultPage), go_UIRoot, false);
    uiReward = Active<RankBreakerMatchRewardPageUI>(+Page::RewardView, UIResc(rewardPage), go_UIRoot, false);
    uiReward->onViewReward = Bind(this, [this] { onViewReward(); });
    ShowPage(Page::None);
}

// A box score lies over the page.
bool RankBreakerMatchResultSceneUI::Shuts() { return uiResult && uiResult->isActive() && uiResult->Shuts(); }

void RankBreakerMatchResultSceneUI::Apply(const Match::DataManager& dataMgr) {
    uiResult->SetResult(dataMgr);
    uiReward->Apply(dataMgr);
}

void RankBreakerMatchResultSceneUI::ShowPage(Page page) {
    SetActiveAll(false);
    if (page != Page::None) SetActive(true, +page);
    UIUtil::SetActive(prevButton, page == Page::RewardView);
    UIUtil::SetActive(nextButton, page != Page::None);
    UIUtil::SetButtonName(prevButton, Texts::back);
    UIUtil::SetButtonName(nextButton, page == Page::RewardView ? Texts::done : Texts::next);
}

void RankBreakerMatchResultSceneUI::OnOkSound() { AppSound::PlayUISound(UIEffectSound::Ok); }
