#include "modes/challenge/rewards/RankBreakerRankerRewardBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(RankBreakerRankerRewardListItemUI)
COMPONENT(RankBreakerRankerRewardBoxUI)

void RankBreakerRankerRewardListItemUI::Apply(int index, const ChallengeRewardData::Section& section) {
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    if (section.isLast)
        UIUtil::SetText(text_UserCount, Texts::orMore, section.from);
    else if (section.from == section.to)
        UIUtil::SetText(text_UserCount, ToText(section.from));
    else
        UIUtil::SetText(text_UserCount, Texts::daysFromTo, section.from, section.to);
    UIUtil::SetText(text_Reward, Texts::rankersGold, Manage::Utility::GetNumberString(section.reward.itemCount));
}

void RankBreakerRankerRewardBoxUI::Apply(const Challenge::Mission& mission) {
    unit_scrollRect->RemoveAll();
    if (auto rewards = RankBreakerParticipationRewardTBL::GetData(mission.rankerRewardTID))
        for (int index = 0; auto& section : rewards->lstReward)
            unit_scrollRect->AddItem<RankBreakerRankerRewardListItemUI>()->Apply(index++, section);
    unit_scrollRect->ResetPosition();
    UIUtil::SetActive(unit_Item, mission.goalFailedReward.isValid());
    unit_Item->Apply(mission.goalFailedReward.itemTID, mission.goalFailedReward.itemCount, UnitItemUI::NameType::MONEY);
}

void RankBreakerRankerRewardBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
