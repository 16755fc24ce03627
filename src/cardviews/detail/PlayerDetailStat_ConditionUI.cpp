/*
 * Draws a card's week of conditions as seven day columns and two lines, and offers the item that
 * improves today's. The panel's Apply first asks whether the card has a week at all; if so, the
 * graph works out a planned and an actual state for each day and hands the actual one to the day's
 * column. ShowItem then decides from need and stock whether the item can be used, and a click
 * reports the stored card with the item's UID.
 */
#include "cardviews/detail/PlayerDetailStat_ConditionUI.h"

#include "cards/PlayerBase.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/ConditionLook.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"
#include "ui/controls/LineGraph.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(PlayerDetailStat_ConditionDayUI)
COMPONENT(PlayerDetailStat_ConditionGraphUI)
COMPONENT(PlayerDetailStat_ConditionUI)

namespace {
// Best gives 1, the top of the graph. Icons and lines share this scale, so a day's icon stands at
// the height of its value.
float HeightOf(ConditionState state) { return float(state) / float(ConditionState::Best); }

int ConditionItemTID() { return ItemTBL::GetItemTID(ItemEffectType::Condition); }
Shared<ItemBase> ConditionItem() { return ItemManager::Inst().GetItemByTID(ConditionItemTID()); }
}  // namespace

void PlayerDetailStat_ConditionDayUI::Apply(int day, ConditionState state, bool isToday) {
    constexpr int good = 58, normal = 26, bad = 59, chalk = 1, mist = 2;  // colours of the skin
    // The seven short names must follow one another in the texts, starting at Sunday: day 0 is
    // Sunday and day 3 Wednesday.
    UIUtil::SetText(text_Day, Texts::sundayShort + day);
    UIUtil::SetColor(text_Day, isToday ? chalk : mist);
    UIUtil::SetActive(go_Today, isToday);

    UIUtil::SetColor(image_Bg, state > ConditionState::Normal ? good : state < ConditionState::Normal ? bad : normal);
    // The skin's colour is read back to change its alpha alone, so it has to be set first. Today
    // stands out with 0.7, the other days stay faint with 0.18.
    Color tint = image_Bg->GetColor();
    tint.a = isToday ? 0.7f : 0.18f;
    image_Bg->SetColor(tint);

    Card::Utility::SetConditionIcon(image_Point, state);
    Vec2 point(0.5f, HeightOf(state));
    image_Point->rect().SetAnchors(point, point);
}

void PlayerDetailStat_ConditionGraphUI::Apply(const Condition& condition) {
    std::array<float, 7> planned{}, actual{};
    for (size_t day = 0; day < uiDays.size(); ++day) {
        bool isToday = condition.IsToday(int(day));
        ConditionState plan = condition.GetDayCondition(int(day)).value_or(ConditionState::Normal);
        // Today takes the state the card has now, the other days their plan, so the two lines can
        // part only at today. A day without a plan counts as Normal.
        ConditionState state = isToday ? condition.State() : plan;
        planned[day] = HeightOf(plan);
        actual[day] = HeightOf(state);
        uiDays[day]->Apply(int(day), state, isToday);
    }
    prevSeries->SetValues(planned);
    currSeries->SetValues(actual);
}

void PlayerDetailStat_ConditionUI::Apply(const Shared<PlayerBase>& card, bool isMyCard) {
    pBase = card;
    bool hasWeek = card->condition.isValid();
    UIUtil::SetActive(go_AbleGraph, hasWeek);
    UIUtil::SetActive(go_UnableGraph, !hasWeek);
    if (!hasWeek) return;
    uiConditionGraph->Apply(card->condition);
    Card::Utility::SetConditionIcon(image_State, card->conditionState());
    UIUtil::SetText(text_State, Card::Utility::GetConditionName(card->conditionState()));
    ShowItem(isMyCard);
}

void PlayerDetailStat_ConditionUI::ShowItem(bool isMyCard) {
    UIUtil::SetActive(go_ItemRecovery, isMyCard);
    UIUtil::SetActive(go_UnalbeItemDesc, !isMyCard);

    auto item = ConditionItem();
    int64_t owned = item ? item->itemCount() : 0;
    bool isNeeded = pBase->condition.isNeedUp();
    item_Recovery->Apply(ConditionItemTID(), owned, UnitItemUI::NameType::NAME);
    UIUtil::SetText(text_ItemCount, Manage::Utility::GetMoneyText(owned));
    // Need is asked before stock: with 3 items and no need the hint says that no help is needed,
    // and the button is off all the same.
    UIUtil::SetText(text_Hint, !isNeeded   ? Texts::needsNoHelpToday
                               : owned > 0 ? Texts::liftsCondition
                                           : Texts::noneLeft);
    UIUtil::SetButtonEnabled(button_Recovery, isNeeded && owned > 0);
}

void PlayerDetailStat_ConditionUI::OnClickRecovery() {
    // Looked up again at the click, because the stock may have changed since ShowItem; without the
    // item nothing is reported.
    if (auto item = ConditionItem()) onClickRecovery(pBase, item->itemUID);
}
