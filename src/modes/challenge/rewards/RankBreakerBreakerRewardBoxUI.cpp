#include "modes/challenge/rewards/RankBreakerBreakerRewardBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeTables.h"
#include "modes/challenge/rewards/ChallengerRows.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(RankBreakerBreakerRewardBoxUI)

void RankBreakerBreakerRewardBoxUI::Apply(const Shared<Challenge::Mission>& shown) {
    mission = shown;
    scroll_Rank->RemoveAll();
    ShowOwn();
    ShowRewards();
    ShowRanks(Page::Near);
}

void RankBreakerBreakerRewardBoxUI::ShowPage(Page shown) {
    page = shown;
    tab_Reward->SetOn(page == Page::Rewards);
    tab_Rank->SetOn(page != Page::Rewards);
    button_Top->SetOn(page == Page::Top);
    button_My->SetOn(page == Page::Near);
    UIUtil::SetActive(uiReward, page == Page::Rewards);
    UIUtil::SetActive(uiRank, page != Page::Rewards);
}

void RankBreakerBreakerRewardBoxUI::ShowRanks(Page shown) {
    ShowPage(shown);
    onClickRanking(mission->uID, page == Page::Top);
}

void RankBreakerBreakerRewardBoxUI::ShowOwn() {
    auto goal = RankBreakerAchieveGoalTBL::GetData(mission->goalType);
    auto rewards = RankBreakerContributeRewardTBL::GetData(mission->breakerRewardTID);
    auto reward = rewards ? rewards->TryGetReward(mission->myRank) : nullptr;
    if (mission->myRank > 0)
        UIUtil::SetText(label_Rank, Texts::placeOfChallenger, mission->myRank);
    else
        UIUtil::SetText(label_Rank, Texts::notRanked);
    UIUtil::SetActive(label_Point, mission->goalType != 0);
    UIUtil::SetText(label_Point, Texts::pointsOfChallenger, Manage::Utility::GetNumberString(mission->myPlayPoint));
    UIUtil::SetText(label_Title_Score, goal ? AppString::GetString(goal->rewardTitleStringTID) : "");
    UIUtil::SetActive(unit_Item, reward);
    UIUtil::SetActive(go_RewardEmpty, !reward);
    if (reward) unit_Item->Apply(reward->itemTID, reward->itemCount, UnitItemUI::NameType::MONEY);
}

void RankBreakerBreakerRewardBoxUI::ShowRewards() {
    scroll_Reward->RemoveAll();
    if (auto rewards = RankBreakerContributeRewardTBL::GetData(mission->breakerRewardTID))
        for (int index = 0; auto& section : rewards->lstReward)
            scroll_Reward->AddItem<RankBreakerBreakerRewardListItemUI>()->Apply(index++, section);
    scroll_Reward->ResetPosition();
}

void RankBreakerBreakerRewardBoxUI::Refresh() {
    if (!mission || page == Page::Rewards) return;
    const auto& rankers = mission->GetRankers(page == Page::Top);
    int ownIndex = 0;
    scroll_Rank->RemoveAll();
    for (int index = 0; auto& ranker : rankers) {
        auto row = scroll_Rank->AddItem<RankBreakerBreakerRankListItemUI>();
        row->onClickLineup = onClickLineup;
        if (ranker.accountID == UserInfo::Inst().accountID()) ownIndex = index;
        row->Apply(index++, ranker, *mission);
    }
    UIUtil::SetActive(label_Empty, rankers.empty());
    Layout::UpdateNow(*scroll_Rank->content());
    scroll_Rank->ResetPosition();
    // Two are seen above him, where the list allows.
    const float hidden = 1 - scroll_Rank->scrollRect()->SeenPart(1);
    const float above = float(ownIndex - 2) / float(rankers.size());
    if (page == Page::Near && hidden > 0)
        scroll_Rank->scrollRect()->SetNormalizedPosition({0, 1 - std::clamp(above / hidden, 0.0f, 1.0f)});
}

// A touch on the tab that is open counts, too. What the box has turned itself asks for nothing.
void RankBreakerBreakerRewardBoxUI::OnTabRank(bool on) {
    if (on == (page == Page::Rewards)) ShowRanks(Page::Top);
}
void RankBreakerBreakerRewardBoxUI::OnTabReward(bool on) {
    if (on == (page != Page::Rewards)) ShowPage(Page::Rewards);
}
void RankBreakerBreakerRewardBoxUI::OnTabTop(bool on) {
    if (on && page == Page::Near) ShowRanks(Page::Top);
}
void RankBreakerBreakerRewardBoxUI::OnTabMy(bool on) {
    if (on && page == Page::Top) ShowRanks(Page::Near);
}

void RankBreakerBreakerRewardBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
