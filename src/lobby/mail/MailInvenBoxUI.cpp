#include "lobby/mail/MailInvenBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/mail/InvenTables.h"
#include "facts/mail/ItemExchange.h"
#include "facts/mail/MailBox.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "lobby/exchange/ItemExchangeBoxUI.h"
#include "lobby/inventory/InvenBoxUI.h"
#include "lobby/inventory/InvenItemUseBoxUI.h"
#include "lobby/mail/MailBoxUI.h"
#include "lobby/shop/ShopUtility.h"
#include "lobby/shop/screens/CardFilterBoxUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/mail/ItemExchange.h"
#include "protocol/mail/Mail.h"
#include "protocol/shop/Inventory.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/MailBox.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(MailInvenBoxUI)
POPUP(MailInvenBoxUI, 31, Popup::Page, 950, UIResc(1006))

namespace {
const bool mailInvenMoves =
    AppMove::AddPopup(UI::MailInvenBoxUI, [](int tab, int) { MailInvenBoxUI::Open(MailInvenBoxUI::Tab(tab)); });

void MarkNewItemsSeen() {
    auto& badges = *DataCenter::Inst::notificationMgr;
    badges.ForceExpire(Notification::Type::C_NewItem);
    badges.Refresh();
}

std::string UseQuestion(const ItemData& item, int count) {
    const int forOne = Shop::Utility::HasOdds(item.TID) ? Texts::askToOpenByChance : Texts::askToUse;
    const int forMore = Shop::Utility::HasOdds(item.TID) ? Texts::askToOpenSeveralByChance : Texts::askToUseSeveral;
    return Manage::Utility::GetStringFormat(count > 1 ? forMore : forOne, item.itemName(), count);
}
}  // namespace

void MailInvenBoxUI::Open(Tab tab) {
    auto box = MainUI::Open<MailInvenBoxUI>(UI::MailInvenBoxUI, tab != Tab::Mail);
    if (!box) return;
    box->invenBoxUI->Reset();
    box->tabFrameUI->SelectTab(+tab);
}

void MailInvenBoxUI::Active() { MainUI::ActiveUI(UI::MailInvenBoxUI); }

void MailInvenBoxUI::Close() {
    if (auto box = MainUI::GetUI<MailInvenBoxUI>(UI::MailInvenBoxUI)) box->ClosePopup();
}

void MailInvenBoxUI::Init() {
    Follow(this, &MailInvenBoxUI::Refresh, MailBox::changed, ItemManager::changed, MyClubManager::changed,
           ItemExchange::Manager::changed, UserInfo::moneyChanged);
    InitTabs();
    invenBoxUI->Init();
    invenBoxUI->onUseItem = Bind(this, &MailInvenBoxUI::OnOpenItemUseBox);
    invenBoxUI->onRefresh = Bind(tabFrameUI.get(), &TabFrameUI::Refresh);
}

void MailInvenBoxUI::InitTabs() {
    using Type = Notification::Type;
    const std::vector newItems{Type::C_NewItem, Type::C_NewItem_Tab2, Type::C_NewItem_Tab3, Type::C_NewItem_Tab4,
                               Type::C_NewItem_Tab5};
    auto setMainTab = [&](Tab index, int titleID, int contentsID, std::vector<Type> news) {
        TabFrameUI::SubTabUI tab;
        tab.titleStringTID = titleID;
        tab.index = +index;
        tab.contentsID = contentsID;
        tab.notiTypes = std::move(news);
        tab.onClickIndex = Bind(this, &MailInvenBoxUI::OnSelectMainTab);
        tabFrameUI->SetTab(+index, tab);
    };
    tabFrameUI->Init();
    setMainTab(Tab::Mail, Texts::tabMail, ContentsID::mail, {Type::MailBox});
    setMainTab(Tab::Inven, Texts::tabInventory, ContentsID::inventory, newItems);
    setMainTab(Tab::Exchange, Texts::exchange, ContentsID::exchange, {});

    const auto categories = InvenCategoryTBL::GetList();
    for (size_t i = 0; i < std::min(categories.size(), newItems.size()); ++i) {
        TabFrameUI::SubTabUI tab;
        tab.title = categories[i]->categoryName;
        tab.icon = Assets::Load<Sprite>(categories[i]->atlasName + '/' + categories[i]->rescName);
        tab.index = int(i);
        tab.notiTypes = {newItems[i]};
        tab.onClickIndex = Bind(invenBoxUI.get(), &InvenBoxUI::OnSelectSubTab);
        tabFrameUI->SetTab(+Tab::Inven, int(i), tab);
    }
    tabFrameUI->Apply();
}

void MailInvenBoxUI::Refresh() {
    switch (curTab) {
        case Tab::Mail:
            if (MailBox::Inst().isComplete) mailBoxUI->Apply();
            break;
        case Tab::Inven: invenBoxUI->Refresh(); break;
        case Tab::Exchange: itemExchangeBoxUI->Refresh(); break;
    }
    RefreshCustomNoti();
}

void MailInvenBoxUI::RefreshCustomNoti() {
    tabFrameUI->SetActiveNotiForce(+Tab::Exchange, DataCenter::Inst::itemExchangeMgr->ExistsExchangeable());
}

void MailInvenBoxUI::ShowPage() {
    UIUtil::SetActive(mailBoxUI, curTab == Tab::Mail);
    UIUtil::SetActive(invenBoxUI, curTab == Tab::Inven);
    UIUtil::SetActive(itemExchangeBoxUI, curTab == Tab::Exchange);
    frameUI->SetTitle(curTab == Tab::Exchange ? Texts::exchange : Texts::mailAndItems);
    tabFrameUI->Refresh();
    RefreshCustomNoti();
}

void MailInvenBoxUI::OnSelectMainTab(int mainTab) {
    curTab = Tab(mainTab);
    ShowPage();
    switch (curTab) {
        case Tab::Mail:
            invenBoxUI->Reset();
            MailBox::Inst().Reset();
            mailBoxUI->Apply();
            Net::GProtocol::OnSend_R_MAILITEM_LIST(1, Mail::Define::REQ_MAIL_COUNT);
            break;
        case Tab::Inven:
            invenBoxUI->Apply(tabFrameUI->currSubTab());
            MarkNewItemsSeen();
            break;
        case Tab::Exchange:
            itemExchangeBoxUI->Apply();
            Net::GProtocol::OnSend_R_ITEM_EXCHANGE_LIST();
            break;
    }
}

void MailInvenBoxUI::OnOpenItemUseBox(const Shared<ItemBase>& item) {
    if (!item) return;
    if (item->itemCount() > 1) return InvenItemUseBoxUI::Open(item, AskToUse);
    if (CardFilterBoxUI::HasChoices(item->itemTID()))
        CardFilterBoxUI::Open(item->itemUID, 1, false);
    else
        AskToUse(item, 1);
}

void MailInvenBoxUI::AskToUse(const Shared<ItemBase>& item, int count) {
    auto onAnswer = [item, count](MsgID answer) {
        if (answer == MsgID::Cancel) return;
        InvenItemUseBoxUI::Close();
        Net::GProtocol::OnSend_R_INVENTORY_ITEM_USE(item->itemData()->itemEffectType, item->itemUID, count, false);
    };
    MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                        .msg = UseQuestion(*item->itemData(), count),
                        .onMessage = onAnswer,
                        .itemUnits = {{item->itemTID(), count}}});
}

void MailInvenBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    ClosePopup();
}

void MailInvenBoxUI::ClosePopup() {
    using enum RefreshKey;
    for (auto key : {UserInfo, GetPlayerCard, GetMyClubPoint, ChallengePoint}) RefreshUI::Refresh(key);
    SetActive(false);
}
