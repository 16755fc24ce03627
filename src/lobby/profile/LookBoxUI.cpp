#include "lobby/profile/LookBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "foundation/scenes/AppMove.h"
#include "lobby/account/EquipManager.h"
#include "lobby/notification/Notification.h"
#include "lobby/profile/LookItemUI.h"
#include "lobby/shop/ShopManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Notices.h"
#include "protocol/shop/Shop.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "runtime/ui/Dropdown.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/NotificationMsgUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(LookBoxUI)

namespace {
// Offers what the player asked the shop for.
void OfferLinked(const Net::Result& result) {
    constexpr int buyIt = 929195;
    auto& goods = ShopManager::Inst().linked;
    bool isWanted = MainUI::IsActiveUI(UI::UserInfoEmblemBoxUI) || MainUI::IsActiveUI(UI::UserInfoSkinBoxUI);
    if (!isWanted || !result.isOK() || goods.buyOptions.empty()) return;
    auto price = Manage::Utility::GetMonyValue(goods.moneyType, goods.buyOptions[0].priceDiscount, true);
    MessageBoxUI::Open(MsgType::OkCancel, Manage::Utility::GetStringFormat(buyIt, price), [](MsgID answer) {
        auto& wanted = ShopManager::Inst().linked;
        if (answer == MsgID::Ok)
            Net::GProtocol::OnSend_R_SHOP_BUY(wanted.shopUID, 0, wanted.GetActiveTag(ShopTag::SALE),
                                              wanted.GetActiveTag(ShopTag::BONUSE));
    });
}
const int listens = DataGlobalProtocol::Received(Net::PROTOCOL_TYPE::A_SHOP_ELEMENT).Add(OfferLinked);
}  // namespace

void LookBoxUI::Init() { scroll->Init(); }

bool LookBoxUI::Shuts() {
    if (!isActive()) return false;
    SetActive(false);
    return true;
}

// What is new is told once, as the box opens.
void LookBoxUI::ShowNews(int newsType) {
    auto type = Notification::Type(newsType);
    auto& news = *DataCenter::Inst::notificationMgr;
    if (!news.IsValid(type)) return;
    NotificationMsgUI::Open(type);
    news.ForceExpire(type);
    news.Refresh();
    Net::GProtocol::OnSend_N_GAMENOTI_UPDATE(type);
}

void LookBoxUI::Apply() {
    TellNews();
    ApplyFilter();
    OnClickModifyKindFiltter(dropdown_Kind->Value());
}

void LookBoxUI::ApplyFilter() {
    std::vector<std::string> names;
    for (int kind : Kinds()) names.push_back(KindName(kind));
    dropdown_Kind->SetOptions(names);
}

void LookBoxUI::OnClickModifyKindFiltter(int index) {
    auto kinds = Kinds();
    looks = List(size_t(index) < kinds.size() ? kinds[size_t(index)] : 0);
    scroll->RemoveAll();
    for (int i = 0; auto& look : looks) {
        auto item = scroll->AddItem<LookItemUI>();
        item->Apply(look.icon, look.owned, look.TID == Worn(), Bind(this, [this, i] { Select(i); }));
        ++i;
    }
    scroll->ResetPosition();
    if (!looks.empty()) Select(0);
}

void LookBoxUI::Select(int index) {
    selected = index;
    auto& look = looks[size_t(index)];
    for (int i = 0; i < scroll->count(); ++i) scroll->FindItem<LookItemUI>(i)->ShowChosen(i == index);
    UIUtil::SetImage(imgSelect, look.picture);
    UIUtil::SetText(txtName, look.name);
    UIUtil::SetText(txtDescription, look.description);
    UIUtil::SetActive(equippedMark, look.TID == Worn());
    UIUtil::SetActive(txtExpireTime, !look.isLocked);
    ShowButton(look);
    ShowTime();
}

void LookBoxUI::ShowTime() {
    constexpr int notOwned = 929185, forGood = 900822;
    if (size_t(selected) >= looks.size()) return;
    auto* owned = looks[size_t(selected)].owned;
    if (!owned)
        UIUtil::SetText(txtExpireTime, notOwned);
    else if (!owned->isPeriod)
        UIUtil::SetText(txtExpireTime, forGood);
    else
        UIUtil::SetText(txtExpireTime, owned->isUsed ? Manage::Utility::ToExpireTimerString(owned->expireTimer)
                                                     : Manage::Utility::ToTimeString(owned->expireHour));
}

void LookBoxUI::ShowButton(const Look& look) {
    constexpr int takeOff = 929175, wear = 929138, toShop = 929173, toReward = 929174;
    int text = look.shopLink > 0 ? toShop : toReward;
    if (look.owned) text = look.TID == Worn() ? takeOff : wear;
    UIUtil::SetButtonName(btnEquip, text);
    UIUtil::SetButtonEnabled(btnEquip, look.owned || !look.isLocked);
}

void LookBoxUI::OnClickActionButton() {
    if (size_t(selected) >= looks.size()) return;
    auto look = looks[size_t(selected)];
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (look.owned)
        Wear(look.TID == Worn() ? 0 : look.TID);
    else if (look.shopLink > 0)
        Net::GProtocol::OnSend_R_SHOP_ELEMENT(look.shopLink);
    else
        AppMove::Action(look.appMove);
}
