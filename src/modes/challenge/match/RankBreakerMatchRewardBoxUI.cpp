#include "modes/challenge/match/RankBreakerMatchRewardBoxUI.h"

#include "cards/records/TeamRecord.h"
#include "cards/utility/TextUtility.h"
#include "facts/challenge/Rewards.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(RankBreakerMatchRewardBoxUI)

void RankBreakerMatchRewardBoxUI::Apply(const Match::DataManager& dataMgr) {
    const Match::GameResult& result = dataMgr.gameResult;
    SetTeam(result.awayTeamRecord->teamTID, result.homeTeamRecord->teamTID);
    SetScore(Match::UserResult(result), result.awayScore(), result.homeScore());

    auto reward = std::any_cast<Challenge::MatchReward>(&dataMgr.gameReward.reward);
    UIUtil::SetActive(goRootReward, reward != nullptr);
    if (!reward) return;
    auto show = [](const Ref<Text>& text, int gold) { UIUtil::SetText(text, Manage::Utility::GetMoneyText(gold)); };
    show(txtResultReward, reward->resultReward);
    show(txtRecordReward, reward->recordReward);
    show(txtFirstBonus, reward->firstReward());
    show(txtTodayBonus, reward->todayReward());
    unitReward->ApplyMoney(reward->moneyType, reward->totalReward);
}
