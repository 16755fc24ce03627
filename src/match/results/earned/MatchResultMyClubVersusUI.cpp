#include "match/results/earned/MatchResultMyClubVersusUI.h"

#include "cards/items/ItemUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/AdvertisingTables.h"
#include "facts/lobby/BusinessEvent.h"
#include "facts/match/DataManager.h"
#include "foundation/app/DataCenter.h"
#include "match/results/MatchOutcome.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "texts/MatchResults.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"
#include "ui/style/UILabel.h"
#include "ui/tags/BusinessEventTagUI.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(MatchResultMyClubVersusUI)

using namespace Manage::Utility;

void MatchResultMyClubVersusUI::Init() {
    Follow(this, &MatchResultMyClubVersusUI::ShowFilm, AdvertisingManager::changed);
}

void MatchResultMyClubVersusUI::Apply(const Match::DataManager& match) {
    ladder = Match::LadderOf(match);
    ShowFilm();
    bool isPlacement = match.gameContents.isMyClubPreMatch;
    UIUtil::SetActive(go_PlacementPoint, isPlacement);
    UIUtil::SetActive(go_PlacementReward, isPlacement);
    UIUtil::SetActive(go_RankMatchPoint, !isPlacement);
    if (!isPlacement) return ApplyRanked(match.gameReward);

    UIUtil::SetActive(go_RankMatchReward, false);
    UIUtil::SetActive(go_RankEmptyReward, false);
    auto& placement = DataCenter::Inst::myClubMgr->placementMatchRec;
    UIUtil::SetText(label_Placement, Texts::winsOfSeries, placement.GetCurrRound(ladder), placement.maxCount());
}

void MatchResultMyClubVersusUI::ApplyRanked(const Match::GameReward& reward) {
    using Reward = Match::GameReward::Type;
    using enum ColorUnit::State;
    UIUtil::SetText(label_Point, Texts::pointsAfterMatch, reward.GetReward(Reward::MyClubRankPoint_Remain));
    // The sum of the reward has only what was won.
    const int64_t change =
        reward.GetReward(Reward::MyClubRankPoint_Result) + reward.GetReward(Reward::MyClubRankPoint_WinStreak);
    UIUtil::SetText(label_AddPoint, change < 0 ? Texts::pointsLost : Texts::pointsWon, std::abs(change));
    label_AddPoint->SetColorOption(change < 0 ? Custom1 : change > 0 ? Custom0 : Normal);

    bool isPaid = reward.GetReward(Reward::MyClubReward_Add) > 0 || !reward.items.empty();
    UIUtil::SetActive(go_RankMatchReward, isPaid);
    UIUtil::SetActive(go_RankEmptyReward, !isPaid);
    ApplyGold(reward);
    ApplyItems(reward);

    using enum BusinessEvent::Type;
    ui_EventTag->ClearType();
    ui_EventTag->AddType(ladder == MyClub::LadderType::Highlight ? HotTime_VersusHighlight_Gold
                                                                 : HotTime_VersusAction_Gold);
    ui_EventTag->Refresh();
}

void MatchResultMyClubVersusUI::ApplyGold(const Match::GameReward& reward) {
    using enum Match::GameReward::Type;
    int goldTID = GetMoneyItemTID(MoneyType::Gold);
    int64_t gold = reward.GetReward(MyClubReward_Add);
    std::string text = Manage::Utility::GetMoneyValue(MoneyType::Gold, gold);
    if (reward.GetRewardPer(MyClubReward_Mastery) >= 1)
        text = GetStringFormat(Texts::pointsByMastery, text, reward.GetReward(MyClubReward_Mastery));
    unit_Reward->Apply(goldTID, gold, UnitItemUI::NameType::NAME);
    UIUtil::SetText(label_Reward, text);
}

void MatchResultMyClubVersusUI::ApplyItems(const Match::GameReward& reward) {
    auto& items = reward.items;
    for (size_t i = 0; i < unit_Simulation_Reward.size(); ++i) {
        auto& slot = unit_Simulation_Reward[i];
        slot->SetActive(i < items.size());
        if (i < items.size())
            slot->Apply(items[i].itemTID, Items::Utility::GetItemNameWithCount(items[i].itemTID, items[i].itemCount),
                        "");
    }
}

// What the film after the match has brought.
void MatchResultMyClubVersusUI::ShowFilm() {
    using enum Advertising::AdvertisingType;
    auto place = ladder == MyClub::LadderType::Highlight ? HighlightPlay : ActionPlay;
    auto offer = DataCenter::Inst::advertisingMgr->Find(place);
    auto reward = offer ? AdvertisingEffectRewardTBL::GetData(+place, offer->effectTID) : nullptr;
    const bool isPaid = DataCenter::Inst::myClubMgr->ladders.matchDataMgr->gameReward.hasFilmPaid;
    UIUtil::SetActive(unit_Ad_Reward, isPaid && reward && GetItemData(reward->rewardID));
    if (!unit_Ad_Reward->isActive()) return;
    UIUtil::SetText(label_Ad_Reward, Items::Utility::GetItemNameWithCount(reward->rewardID, reward->rewardValue));
    unit_Ad_Reward->Apply(reward->rewardID, reward->rewardValue, UnitItemUI::NameType::NAME);
}
