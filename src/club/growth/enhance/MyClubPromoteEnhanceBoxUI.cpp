#include "club/growth/enhance/MyClubPromoteEnhanceBoxUI.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/items/ItemManager.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/EnhanceUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Enhance.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteEnhanceBoxUI)
COMPONENT(ToggleEnhance)
POPUP(MyClubPromoteEnhanceBoxUI, 121, Popup::Page, 950, UIResc(10072))

void MyClubPromoteEnhanceBoxUI::Open(const Shared<PlayerBase>& card, bool isCertain, OnOK onClick) {
    auto box = MainUI::Open<MyClubPromoteEnhanceBoxUI>(UI::MyClubPromoteEnhanceBoxUI);
    if (!box) return;
    box->Initialize(*card, isCertain);
    box->onClickOK = std::move(onClick);
}

void MyClubPromoteEnhanceBoxUI::ClosePopup() { MainUI::InactiveUI(UI::MyClubPromoteEnhanceBoxUI); }

void MyClubPromoteEnhanceBoxUI::Init() {
    for (int i = 0; auto& choice : toggles)
        choice->toggle->onChange.Add(Bind(this, [this, type = ItemType(i++)](bool isOn) {
            if (!isOn) return;
            AppSound::PlayUISound(UIEffectSound::Select);
            Refresh(type);
        }));
}

void MyClubPromoteEnhanceBoxUI::Initialize(const PlayerBase& card, bool isCertain) {
    using Manage::Utility::GetStringFormat;
    const int level = MyClub::Utility::GetEnhanceLevel(card);
    const bool canLoseLevel = level > 0 && !isCertain;
    int64_t tickets = MyClub::Utility::GetProtectionCount();
    auto price = MyClubEnhanceShieldCostTBL::GetData(card.cardKindTID(), level);
    ChoiceOf(ItemType::UnUse).Apply(true, GetStringFormat(Texts::protectionFree, 0));
    ChoiceOf(ItemType::Ticket)
        .Apply(canLoseLevel && tickets > 0, GetStringFormat(Texts::protectionTicketsOwned, tickets));
    ChoiceOf(ItemType::Cash)
        .Apply(canLoseLevel && price && UserInfo::Inst().cash() >= price->cost,
               price ? GetStringFormat(Texts::priceInGems, price->cost) : "-");
    const int risk = isCertain   ? Texts::attemptCannotFail
                     : level > 0 ? Texts::failureCostsALevel
                                 : Texts::noLevelToLose;
    UIUtil::SetText(txt_Level, risk, level, level - 1);

    auto chosen = ChoiceOf(itemType).toggle->Interactable() ? itemType : ItemType::UnUse;
    ChoiceOf(chosen).toggle->SetOn(true);
    Refresh(chosen);
}

void ToggleEnhance::Apply(bool isOffered, std::string_view cost) {
    toggle->SetInteractable(isOffered);
    UIUtil::SetActive(objEmpty, !isOffered);
    UIUtil::SetText(txtCost, cost);
}

void MyClubPromoteEnhanceBoxUI::Refresh(ItemType type) {
    constexpr int descriptions[] = {Texts::payOnlyForAttempt, Texts::oneProtectionIsUsed, Texts::gemsArePaidEitherWay};
    itemType = type;
    UIUtil::SetText(txt_Desc, descriptions[+type]);
}

void MyClubPromoteEnhanceBoxUI::OnClickOK() {
    auto ticket = ItemManager::Inst().GetItemByEffectType(ItemEffectType::EnhanceProtect);
    onClickOK(itemType, itemType == ItemType::Ticket && ticket ? ticket->itemUID : 0);
    OnClickClose();
}
