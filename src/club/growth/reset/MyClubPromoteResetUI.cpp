#include "club/growth/reset/MyClubPromoteResetUI.h"

#include "cards/club/MyClubInfo.h"
#include "cards/growth/GrowthRules.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/StatUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "runtime/object/Reflect.h"
#include "texts/TrainingReset.h"
#include "ui/UIUtil.h"
#include "ui/style/UIColorGroup.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(MyClubPromoteResetUI)
COMPONENT(MyClubPromoteResetItemUI)

void MyClubPromoteResetItemUI::Apply(PlayerBase& card, PlayerStat stat) {
    using enum ColorUnit::State;
    bool isPitcherStat = stat >= PlayerStat::P_Control && stat <= PlayerStat::P_Mental;
    UIUtil::SetText(label_MainStat, Manage::Utility::GetStatName(stat));
    label_MainStat->SetColorOption(isPitcherStat ? Custom0 : Normal);
    auto* training = card.myClubTrainingStatus();
    for (size_t i = 0; i < label_SubStatNames.size(); ++i) {
        auto detail = Manage::Utility::GetDetailStatByStat(stat, int(i));
        int bonus = training ? training->Get(detail) : 0;
        UIUtil::SetText(label_SubStatNames[i], Manage::Utility::GetStatName(detail));
        UIUtil::SetText(label_SubStatValues[i], Texts::addedByTraining, bonus);
        label_SubStatValues[i]->SetColorOption(bonus > 0 ? Custom0 : Normal);
    }
}

void MyClubPromoteResetUI::Apply(const Shared<PlayerBase>& card) {
    selPlayer = card;
    UIUtil::SetActive(go_EmptyGroup, !card);
    UIUtil::SetActive(go_SelectGroup, bool(card));
    UIUtil::SetButtonEnabled(button_Reset, bool(card));
    ApplyItem();
    if (!card) return;
    cardUI->SetPlayer(card);
    ApplyTraining();
    for (size_t i = 0; auto stat : MyClub::Growth::MainStats(card->isPitcher())) ui_Stats.at(i++)->Apply(*card, stat);
}

void MyClubPromoteResetUI::ApplyTraining() {
    using enum ColorUnit::State;
    auto& training = selPlayer->myClubInfo->training;
    unit_Pool->ClearItem();
    for (int i = 0; i < training.maxCount(); ++i)
        ColorUnitUtility::SetColorUnit(unit_Pool->AddItem(), i < training.count ? Custom1 : Custom0);
    UIUtil::SetText(label_TrainingCount, Texts::trainedSoOften, training.count, training.maxCount());
}

void MyClubPromoteResetUI::ApplyItem() {
    auto item = ItemTBL::GetData(ItemEffectType::TrainingReset);
    UIUtil::SetActive(go_Item, bool(item));
    if (!item) return;
    auto own = ItemManager::Inst().GetItemByEffectType(ItemEffectType::TrainingReset);
    UIUtil::SetText(label_ItemName, Texts::takesOneItem, item->itemName());
    UIUtil::SetText(label_ItemCount, Texts::resetItemsOwned, own ? own->itemCount() : 0);
}

void MyClubPromoteResetUI::OnClickReset() {
    if (selPlayer) onReset(selPlayer);
}
