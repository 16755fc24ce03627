#include "match/results/earned/MatchResultMyClubSeasonUI.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/items/ItemRules.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/match/DataManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "texts/MatchResults.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

RECORD(MatchResultMyClubSeasonUI::PlayerGroup)
COMPONENT(MatchResultMyClubSeasonUI)

// Where even the best has learned nothing, all were full before.
static int WordsFor(const Match::GameReward::EXP& exp) {
    const auto& club = exp.pBase->myClubInfo;
    if (exp.addExp > 0 || !club) return Texts::bonusWithDecimals;
    if (club->training.isTrainingMax()) return Texts::fullyTrained;
    return club->isAbleTraining() ? Texts::canTrain : Texts::bonusWithDecimals;
}

void MatchResultMyClubSeasonUI::PlayerGroup::Apply(const Match::GameReward::EXP* exp) const {
    if (!exp) return;
    unit_Card->Apply(exp->pBase);
    unit_Player->Apply(exp->pBase);
    UIUtil::SetText(label_AddExp, WordsFor(*exp), exp->addExpPer());
}

void MatchResultMyClubSeasonUI::Apply(const Match::DataManager& match) {
    ui_Pitcher.Apply(match.gameReward.FindBestPitcherAddEXP());
    ui_Batter.Apply(match.gameReward.FindBestBatterAddEXP());

    bool isPaid = DataCenter::Inst::myClubSeasonMgr->scheduleMgr.isGameReward();
    UIUtil::SetActive(go_NoGameReward, !isPaid);
    UIUtil::SetActive(unit_ItemUI, isPaid);
    int goldTID = Manage::Utility::GetMoneyItemTID(MoneyType::Gold);
    int64_t gold = match.gameReward.GetReward(Match::GameReward::Type::MyClubReward_Result);
    unit_ItemUI->Apply(goldTID, gold, UnitItemUI::NameType::NAME);
    UIUtil::SetText(label_item, Items::Utility::GetItemNameWithCount(goldTID, gold));
}
