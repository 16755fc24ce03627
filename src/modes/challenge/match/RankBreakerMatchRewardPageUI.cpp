#include "modes/challenge/match/RankBreakerMatchRewardPageUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeTables.h"
#include "facts/challenge/Rewards.h"
#include "facts/match/DataManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChallengeMatch.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(RankBreakerMatchRewardPageUI)

void RankBreakerMatchRewardPageUI::Apply(const Match::DataManager& dataMgr) {
    auto reward = std::any_cast<Challenge::MatchReward>(&dataMgr.gameReward.reward);
    if (!reward) return;
    if (auto goal = RankBreakerAchieveGoalTBL::GetData(reward->goalType)) {
        UIUtil::SetText(myAddPoint, goal->obtainStringTID, reward->myAddPoint);
        UIUtil::SetText(clearPoint, goal->targetStringTID, reward->targetPoint);
    } else {
        UIUtil::SetText(myAddPoint, Manage::Utility::GetMoneyText(reward->myAddPoint));
        UIUtil::SetText(clearPoint, Manage::Utility::GetMoneyText(reward->targetPoint));
    }
    unitReward->ApplyMoney(reward->moneyType, reward->totalReward);
    UIUtil::SetText(txtFirstBonusRatio, Texts::firstGameBonus, reward->firstBonus100Per());
    UIUtil::SetText(txtTodayBonusRatio, Texts::todaysRankerBonus, reward->todayBonus100Per());
}

void RankBreakerMatchRewardPageUI::OnClickReward() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onViewReward();
}
