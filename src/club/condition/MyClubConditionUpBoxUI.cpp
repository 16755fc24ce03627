#include "club/condition/MyClubConditionUpBoxUI.h"

#include "cards/items/ItemManager.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/ConditionLook.h"
#include "cardviews/card/PlayerCard.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/packets/CardPackets.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Tween.h"
#include "texts/CardPicks.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(ConditionSlotUI)
COMPONENT(MyClubConditionUpBoxUI)
POPUP(MyClubConditionUpBoxUI, 115, Popup::Page, 920, UIResc(10047))

namespace {
Roster& ClubRoster() { return *DataCenter::Inst::myClubMgr->roster; }
void PlayChoice(bool isChosen) { AppSound::PlayUISound(isChosen ? UIEffectSound::Select : UIEffectSound::UnSelect); }
}  // namespace

void ConditionSlotUI::Apply(ConditionState condition, Action<> onClick) {
    Card::Utility::SetConditionIcon(image_Condition, condition);
    UIUtil::SetText(text_Name, Card::Utility::GetConditionName(condition));
    UIUtil::SetButtonAction(button_Action, {std::move(onClick)});
}

void ConditionSlotUI::SetChosen(bool isChosen) { UIUtil::SetActive(go_Chosen, isChosen); }
void ConditionSlotUI::SetCount(int count) { UIUtil::SetText(text_Count, count > 0 ? ToText(count) : "-"); }

Ref<MyClubConditionUpBoxUI> MyClubConditionUpBoxUI::Open() {
    auto box = MainUI::Open<MyClubConditionUpBoxUI>(UI::MyClubConditionUpBoxUI);
    if (box) box->Apply();
    return box;
}

void MyClubConditionUpBoxUI::Close() {
    if (auto box = MainUI::GetUI<MyClubConditionUpBoxUI>(UI::MyClubConditionUpBoxUI)) box->Closed();
}

void MyClubConditionUpBoxUI::Init() {
    for (size_t i = 0; i < slots; ++i) {
        auto group = ConditionState(i), target = ConditionState(i + 1);
        uiTargets[i]->Apply(group, Bind(this, [this, group] { OnClickTarget(group); }));
        uiSlots[i]->Apply(target, Bind(this, [this, target] { OnClickCondition(target); }));
    }
    Follow(this, &MyClubConditionUpBoxUI::Apply, MyClubManager::cardsGrown);
}

void MyClubConditionUpBoxUI::Closed() {
    order = {};
    SetActive(false);
}

void MyClubConditionUpBoxUI::Apply() {
    auto item = ItemManager::Inst().GetItemByEffectType(ItemEffectType::Condition);
    itemUID = item ? item->itemUID : 0;
    order = {.haveItemCount = item ? item->itemCount() : 0};
    isGroupChosen = {};
    uiItem->Apply(ItemTBL::GetItemTID(ItemEffectType::Condition), order.haveItemCount, UnitItemUI::NameType::NAME);
    cards.clear();
    SetList(*uiPitcherList, ClubRoster().GetMainRosterPitchers());
    SetList(*uiBatterList, ClubRoster().GetMainRosterBatters());
    ShowOrder();
}

void MyClubConditionUpBoxUI::SetList(UnitPoolUI& list, PlayerList players) {
    std::ranges::stable_sort(players, {}, [](auto& player) { return player->slotIndex(); });
    list.ClearItem();
    for (auto& player : players) {
        auto cell = list.AddItem();
        cell->name = Format("{0}{1}", player->isPitcher() ? "Pitcher" : "Batter", player->slotIndex());
        auto card = cards.emplace_back(cell->GetBelow<PlayerCard_Normal>());
        card->SetPlayer(player);
        card->SetDimmed(player->condition.isMax());
        card->onClickCard.Set(Bind(this, &MyClubConditionUpBoxUI::OnClickCard));
    }
}

// Those who were helped jump up, and settle again.
void MyClubConditionUpBoxUI::ShowLifted(const std::vector<int>& cardUIDs) {
    constexpr float jump = 1.2f, seconds = 0.5f;
    AppSound::PlayUISound(UIEffectSound::SkillGaugeUp);
    for (auto& card : cards) {
        if (std::ranges::count(cardUIDs, card->player()->cardUID) == 0) continue;
        SceneObject& cell = *card->object().parent();
        const Vec3 size = cell.Scale();
        cell.SetScale(size * jump);
        Tween::Scale(cell.rect(), size, seconds);
    }
}

void MyClubConditionUpBoxUI::ShowOrder() {
    constexpr int enough = 1, tooMany = 21;  // colours of the skin
    for (auto& card : cards) card->SetSelected(order.Has(card->player()));
    for (size_t i = 0; i < slots; ++i) {
        int chosen = order.GetConditionCount(ConditionState(i));
        // A group whose cards were all put back is off again: the next tap takes them.
        isGroupChosen[i] = isGroupChosen[i] && chosen > 0;
        uiTargets[i]->SetCount(chosen);
        uiTargets[i]->SetChosen(isGroupChosen[i]);
        uiSlots[i]->SetChosen(order.selCondition == ConditionState(i + 1));
    }
    UIUtil::SetText(text_UseItemCount, Manage::Utility::GetMoneyText(order.GetUseCount()));
    UIUtil::SetColor(text_UseItemCount, order.GetUseCount() > order.haveItemCount ? tooMany : enough);
    UIUtil::SetText(text_HaveItemCount, Manage::Utility::GetMoneyText(order.haveItemCount));
    UIUtil::SetText(text_Hint, Hint());
    UIUtil::SetButtonEnabled(button_Up, order.isAbleUp());
}

int MyClubConditionUpBoxUI::Hint() const {
    if (order.lstSel.empty()) return Texts::pickWhoToLift;
    if (order.selCondition == ConditionState::Max) return Texts::nowChooseHowFar;
    return order.isAbleUp() ? Texts::eachStepTakesOne : Texts::tooFewToLift;
}

void MyClubConditionUpBoxUI::OnClickCard(const Shared<PlayerBase>& card) {
    if (card->condition.isMax()) return;
    PlayChoice(order.Toggle(card));
    ShowOrder();
}

void MyClubConditionUpBoxUI::OnClickTarget(ConditionState group) {
    AppSound::PlayUISound(UIEffectSound::Select);
    bool& isChosen = isGroupChosen[size_t(group)];
    isChosen = !isChosen;
    order.SetGroup(ClubRoster().GetMainRosterPlayers(), group, isChosen);
    ShowOrder();
}

void MyClubConditionUpBoxUI::OnClickCondition(ConditionState target) {
    order.ToggleTarget(target);
    PlayChoice(order.selCondition == target);
    ShowOrder();
}

std::string MyClubConditionUpBoxUI::Question() const {
    const PlayerBase& first = *order.lstSel.front();
    std::string target = Card::Utility::GetConditionName(order.selCondition);
    size_t others = order.lstSel.size() - 1;
    using Manage::Utility::GetStringFormat;
    if (others == 0)
        return GetStringFormat(Texts::askToLift, first.ToYearString(), first.name(), target, order.GetUseCount());
    return GetStringFormat(Texts::askToLiftSeveral, first.ToYearString(), first.name(), others, target,
                           order.GetUseCount());
}

void MyClubConditionUpBoxUI::OnClickConditionUp() {
    if (!order.isAbleUp()) return;
    auto send = [this] {
        if (!order.isAbleUp()) return;
        std::vector<int> cardUIDs;
        for (auto& card : order.lstSel) cardUIDs.push_back(card->cardUID);
        const Net::R_MYCLUB_CARD_CONDITION_RECOVERY asked{itemUID, order.GetUseCount(), uint8_t(order.selCondition),
                                                          cardUIDs};
        Net::Ask<Net::A_MYCLUB_CARD_CONDITION_RECOVERY>(this, asked, [this, cardUIDs](auto&) {
            Signal::TellAll();  // the cards that jump are those drawn now
            ShowLifted(cardUIDs);
        });
    };
    MessageBoxUI::Ask(Question(), Bind(this, send), AppString::GetString(Texts::titleCondition));
}
