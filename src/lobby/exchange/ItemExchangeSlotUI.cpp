#include "lobby/exchange/ItemExchangeSlotUI.h"

#include "cards/items/ItemRules.h"
#include "cards/items/ItemUtility.h"
#include "cards/utility/TextUtility.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Answers.h"
#include "texts/MailBox.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/ShowItems.h"
#include "ui/controls/CountControllerUI.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ItemExchangeSlotUI)

using Manage::Utility::GetNumberString;

void ItemExchangeSlotUI::Apply(const ItemExchange::Slot& offer) {
    slot = offer;
    object().name = Format("Offer{0}", slot.SlotNum);
    sourItemUI->Apply(slot.sourTID, 1, UnitItemUI::NameType::NAME, true);
    destItemUI->Apply(slot.destTID, 1, UnitItemUI::NameType::NAME, true);
    UIUtil::SetText(text_Remaining, slot.RemainingExchangeCountDesc());
    UIUtil::SetActive(case_Event, slot.IsEvent);
    ApplyOwned();
    RefreshStateLight();
    RefreshEventTime();
    countControllerUI->maxCount = slot.AbleExchangeCount();
    countControllerUI->Apply(Bind(this, &ItemExchangeSlotUI::RefreshWhenAdjustCount));
}

void ItemExchangeSlotUI::ApplyOwned() {
    UIUtil::SetText(text_Own,
                    slot.sourTID == ItemTBL::GetMoneyTID(MoneyType::Gold) ? Texts::goldOwned : Texts::itemsOwned,
                    GetNumberString(ItemExchange::GetRemainingItemCount(slot.sourTID)));
}

void ItemExchangeSlotUI::RefreshWhenAdjustCount() {
    const int count = countControllerUI->Count;
    UIUtil::SetText(text_RemainingPerMax, Texts::timesOfItem, GetNumberString(slot.Price(count)));
    UIUtil::SetText(text_DestCount, Texts::timesOfItem, GetNumberString(count));
}

void ItemExchangeSlotUI::RefreshStateLight() {
    const auto state = slot.ExchangeState();
    for (int i = 0; auto& light : lights) UIUtil::SetActive(light, i++ == +state);
    countControllerUI->SetEnable(state == ItemExchange::Slot::State::Exchangeable);
    UIUtil::SetButtonEnabled(button_Exchange, state == ItemExchange::Slot::State::Exchangeable);
}

void ItemExchangeSlotUI::RefreshEventTime() {
    updateTime = 0;
    if (slot.IsEvent)
        UIUtil::SetText(label_EndDate, Texts::tradeTimeLeft, Manage::Utility::ToExpireTimerString(slot.eventEndDate));
}

void ItemExchangeSlotUI::OnFrame() {
    updateTime += Clock::UnscaledDelta();
    if (updateTime > 1) RefreshEventTime();
}

void ItemExchangeSlotUI::OnTouchExchange() {
    using Items::Utility::GetItemNameWithCount;
    const int count = countControllerUI->Count;
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxUI::Ask(
        Manage::Utility::GetStringFormat(Texts::askToTrade, GetItemNameWithCount(slot.sourTID, slot.Price(count)),
                                         GetItemNameWithCount(slot.destTID, count)),
        [offer = slot.SlotNum, count] {
            Net::Ask<Net::A_ITEM_EXCHANGE_DEAL>(Net::R_ITEM_EXCHANGE_DEAL{{offer, count}}, [](auto& deal) {
                ShowItems(Texts::tradedLookInMail, {{deal.tgtItemTID, deal.tgtItemCount}});
            });
        });
}
