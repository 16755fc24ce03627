/*
 * Fills a two-tab page with the user's own standing in the week, the ranking rows handed in by the
 * caller, and the rewards by rank. Open fills these three parts first and then turns the wanted
 * tab on, and ShowTab merely switches which group is visible, so a change of tab rebuilds no list.
 * The user's points and rank come from the today manager, not from the rows, and both the standing
 * and the rows look their reward up by rank in one table.
 */
#include "modes/today/pick/week/Today1PickRankUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/today/OnePickTables.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/PickTexts.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "texts/OnePick.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/UserRankListItemUI.h"

COMPONENT(Today1PickRankRewardItemUI)
COMPONENT(Today1PickRankUI)
POPUP(Today1PickRank, 55, Popup::Page, 950, UIResc(14006))

void Today1PickRankRewardItemUI::Apply(int index, const TodayModePickRewardData& reward) {
    // Equal ends give a single place, a sectionMax below 1 leaves the range open downwards, and
    // the rest print both ends. So 4 to 10 takes the last branch and 101 to 0 the middle one.
    // Equality is tested first, or 1 to 1 would read as a range.
    if (reward.sectionMin == reward.sectionMax)
        UIUtil::SetText(txt_rank, Texts::placeOnLadder, reward.sectionMin);
    else if (reward.sectionMax < 1)
        UIUtil::SetText(txt_rank, Texts::placeAndBelow, reward.sectionMin);
    else
        UIUtil::SetText(txt_rank, Texts::placesFromTo, reward.sectionMin, reward.sectionMax);
    itemUI->Apply(reward.rewardItemTID, reward.rewardItemCount, UnitItemUI::NameType::NAMExCOUNT);
    // Odd indexes get the stripe, so neighbours alternate as long as the caller counts up by one.
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
}

void Today1PickRankUI::Open(int tab, Users users) {
    auto ranks = MainUI::Open<Today1PickRankUI>(UI::Today1PickRank);
    ranks->ApplyInfo();
    ranks->ApplyRanking(std::move(users));
    ranks->ApplyRewards();
    // at() throws for a tab outside the list instead of reading past its end.
    ranks->tabs.at(size_t(tab))->SetOn(true);
    // Called directly, so the groups match the tab whether or not SetOn reaches OnClickTab.
    ranks->ShowTab();
}

void Today1PickRankUI::ApplyInfo() {
    auto& own = DataCenter::Inst::todayMgr->pick;
    auto& user = UserInfo::Inst();
    UIUtil::SetText(txt_name, user.account.accountName);
    UIUtil::SetImage(img_emblem, Manage::Emblem::Utility::GetUserEmblem(user.emblemMgr.GetCurrentTID()));
    Today::Pick::SetPoints(txt_point, own.userPoint);
    Today::Pick::SetRank(txt_rank, own.userRank);
    // A rank that lies in no section yields an empty result: go_NoReward then takes the item's
    // place, and the reward is read after that check.
    auto reward = TodayModePickRewardTBL::GetDataSection(own.userRank);
    UIUtil::SetActive(itemUI, bool(reward));
    UIUtil::SetActive(go_NoReward, !reward);
    if (reward) itemUI->Apply(reward->rewardItemTID, reward->rewardItemCount, UnitItemUI::NameType::NAMExCOUNT);
}

void Today1PickRankUI::ApplyRanking(Users users) {
    // Stable, so users who share a rank keep the order they came in: ranks 2, 1, 2 become 1, first
    // 2, second 2. The list was taken by value, so sorting it here leaves the caller's own copy
    // alone.
    std::ranges::stable_sort(users, {}, &Users::value_type::userRank);
    scroll_Ranking->RemoveAll();
    for (auto& user : users) {
        auto reward = TodayModePickRewardTBL::GetDataSection(user.userRank);
        // The user's own row is told by account number, as names could coincide; its colour goes
        // on both name and points.
        const bool isOwn = user.userID == UserInfo::Inst().accountID();
        const auto color = isOwn ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0;
        UserRankListItemUI::SetInfo row{.emblemTID = user.userEmblem,
                                        .name = user.userName,
                                        .nameColorState = color,
                                        .value = Manage::Utility::GetStringFormat(
                                            Texts::pickPoints, Manage::Utility::GetNumberString(user.userPoint)),
                                        .valueColorState = color,
                                        .rank = user.userRank,
                                        .rewardNameType = UnitItemUI::NameType::NAMExCOUNT};
        if (reward) row.reward = {reward->rewardItemTID, reward->rewardItemCount};
        scroll_Ranking->AddItem<UserRankListItemUI>()->Apply(scroll_Ranking->count(), row);
    }
    scroll_Ranking->ResetPosition();
    UIUtil::SetActive(txt_Desc, users.empty());
}

void Today1PickRankUI::ApplyRewards() {
    scroll_Rewards->RemoveAll();
    for (auto& reward : TodayModePickRewardTBL::GetDatas())
        scroll_Rewards->AddItem<Today1PickRankRewardItemUI>()->Apply(scroll_Rewards->count(), reward);
    scroll_Rewards->ResetPosition();
}

void Today1PickRankUI::ShowTab() {
    const bool isRanking = tabs[0]->isOn();
    UIUtil::SetActive(listUI, isRanking);
    UIUtil::SetActive(rewardUI, !isRanking);
}

void Today1PickRankUI::OnClickTab(bool isOn) {
    // The tab that goes off is ignored, so the sound and the switch follow the one that goes on.
    if (!isOn) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    ShowTab();
}

void Today1PickRankUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
