#include "lobby/vip/VIPViewBoxUI.h"

#include "facts/lobby/VIP.h"
#include "foundation/app/DataCenter.h"
#include "lobby/shop/ShopUtility.h"
#include "lobby/vip/VIPViewListItemUI.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/packets/VipPackets.h"
#include "protocol/shop/Shop.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "texts/Offers.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(VIPViewBoxUI)
POPUP(VIPViewBoxUI, 69, Popup::Page, 950, UIResc(1023))

namespace {
constexpr int daysAWeek = 7;

const bool movesToPass = AppMove::AddPopup(UI::VIPViewBoxUI, [](int, int) {
    auto& vip = *DataCenter::Inst::vip;
    int vipTID = vip.isVIP() ? vip.vipData->tID : UserVIPTBL::buyTID();
    if (vipTID > 0) VIPViewBoxUI::Open(vipTID, vip.isVIP());
});

VIPViewListItemUI::State StateOf(const VIPViewBoxUI::SetInfo& pass, int day) {
    using enum VIPViewListItemUI::State;
    if (!pass.isVIP || day > pass.todayStep) return None;
    return std::ranges::count(pass.lstRewardDays, day) ? Check : Pass;
}
}  // namespace

void VIPViewBoxUI::Open(int vipTID, bool isVIP) {
    if (!isVIP) return void(Active({.tID = vipTID}));
    Net::Ask<Net::A_VIP_INFO>(Net::R_VIP_INFO{vipTID}, [](auto& pass) {
        auto& vip = *DataCenter::Inst::vip;
        const bool isNew = vip.Stamp();
        Active({pass.tID, pass.currStep, vip.isVIP(), isNew, pass.checkDays});
    });
}

Ref<VIPViewBoxUI> VIPViewBoxUI::Active(const SetInfo& setInfo) {
    auto box = MainUI::Open<VIPViewBoxUI>(UI::VIPViewBoxUI);
    if (box) box->Apply(setInfo);
    return box;
}

void VIPViewBoxUI::Init() {
    for (int number = 0; auto& tab : toggle_Tabs) UIUtil::SetButtonName(tab, Texts::weekOfTicket, ++number);
}

void VIPViewBoxUI::Apply(const SetInfo& setInfo) {
    mSetInfo = setInfo;
    tblData = UserVIPTBL::GetData(setInfo.tID);
    if (tblData) {
        UIUtil::SetText(label_PackName, tblData->nameStringID);
        UIUtil::SetText(label_PackDesc, tblData->descStringID);
        UIUtil::SetText(label_Progress, Texts::seasonTicketDay, setInfo.todayStep, tblData->retentionDay);
    }
    UIUtil::SetActive(go_ShopGroup, !setInfo.isVIP);
    UIUtil::SetActive(go_ViewGroup, setInfo.isVIP);
    ApplyTabs();
    ApplyCalendar();
    ApplyProbButton();
    mSetInfo.isAnimation = false;
}

void VIPViewBoxUI::ApplyTabs() {
    int weeks = std::clamp(tblData ? tblData->retentionDay / daysAWeek : 1, 1, int(toggle_Tabs.size()));
    selTabIDx = std::clamp((mSetInfo.todayStep - 1) / daysAWeek, 0, weeks - 1);
    for (int week = 0; auto& tab : toggle_Tabs) UIUtil::SetActive(tab, week++ < weeks);
    toggle_Tabs[size_t(selTabIDx)]->SetOn(true);
}

void VIPViewBoxUI::ApplyCalendar() {
    using Item = VIPViewListItemUI;
    auto isNew = [this](int day) { return mSetInfo.isAnimation && mSetInfo.todayStep == day; };
    unit_Days->ClearItem();
    if (selTabIDx == 0 && tblData)
        unit_Days->AddItem<Item>()->Apply(0, {tblData->rewardItemTID, tblData->rewardItemCount}, Item::Type::BaseItem,
                                          mSetInfo.isVIP ? Item::State::Check : Item::State::None, false, isNew(1));
    int first = selTabIDx * daysAWeek + 1, last = first + daysAWeek - 1;
    for (int day = first; day <= last; ++day)
        if (auto gift = UserVIPEffectTBL::GetData(mSetInfo.tID, day))
            unit_Days->AddItem<Item>()->Apply(day, {gift->itemTID, gift->itemCount}, Item::Type::DayItem,
                                              StateOf(mSetInfo, day), day == last, isNew(day));
}

void VIPViewBoxUI::ApplyProbButton() {
    const UserVIPEffectData* first = nullptr;
    for (auto& gift : UserVIPEffectTBL::GetDatas(mSetInfo.tID))
        if ((!first || gift.day < first->day) && Shop::Utility::HasOdds(gift.itemTID)) first = &gift;
    probItemTID = first ? first->itemTID : 0;
    UIUtil::SetActive(go_CardProbButton, first != nullptr);
}

void VIPViewBoxUI::OnTabValueChange(bool on) {
    auto tab = std::ranges::find_if(toggle_Tabs, [](auto& each) { return each->isOn(); });
    int week = tab == toggle_Tabs.end() ? 0 : int(tab - toggle_Tabs.begin());
    if (!on || selTabIDx == week) return;
    selTabIDx = week;
    AppSound::PlayUISound(UIEffectSound::Select);
    ApplyCalendar();
}

void VIPViewBoxUI::OnClickProb() { Shop::Utility::ShowOdds(probItemTID); }

void VIPViewBoxUI::OnClickGoods() {
    if (tblData) Net::GProtocol::OnSend_R_SHOP_ELEMENT(tblData->chargeTID);
}

void VIPViewBoxUI::OnClickClose() {
    SetActive(false);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}
