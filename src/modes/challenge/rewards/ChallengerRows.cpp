#include "modes/challenge/rewards/ChallengerRows.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"

COMPONENT(RankBreakerBreakerRankListItemUI)
COMPONENT(RankBreakerBreakerRewardListItemUI)

void RankBreakerBreakerRankListItemUI::Apply(int index, const MainMenu::Ranker& ranker,
                                             const Challenge::Mission& mission) {
    auto goal = RankBreakerAchieveGoalTBL::GetData(mission.goalType);
    auto rewards = RankBreakerContributeRewardTBL::GetData(mission.breakerRewardTID);
    auto reward = rewards ? rewards->TryGetReward(ranker.ranking) : nullptr;
    SetInfo info{.gameIndex = ranker.accountID,
                 .emblemTID = ranker.emblemTID,
                 .name = ranker.accountName,
                 .rank = ranker.ranking,
                 .rewardNameType = UnitItemUI::NameType::MONEY};
    if (goal) info.value = Manage::Utility::GetStringFormat(goal->rewardStringTID, ranker.point);
    if (reward) info.reward = ItemUnitEx(reward->itemTID, reward->itemCount);
    UserRankListItemUI::Apply(index, info);
    UIUtil::SetActive(group_My, ranker.accountID == UserInfo::Inst().accountID());
}

void RankBreakerBreakerRewardListItemUI::Apply(int index, const ChallengeRewardData::Section& section) {
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    if (section.from == section.to)
        UIUtil::SetText(text_Rank, Texts::placeOfReward, section.from);
    else if (section.isLast)
        UIUtil::SetText(text_Rank, Texts::placesFrom, section.from);
    else
        UIUtil::SetText(text_Rank, Texts::placesOfReward, section.from, section.to);
    unitReward->Apply(section.reward.itemTID, section.reward.itemCount, UnitItemUI::NameType::MONEY);
}
