#include "lobby/mastery/UserInfoMasteryUI.h"

#include "account/UserInfo.h"
#include "account/mastery/MasteryBase.h"
#include "cards/utility/TextUtility.h"
#include "lobby/mastery/MasteryEffectBoxUI.h"
#include "lobby/mastery/UserInfoMasterySlotUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Mastery.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(UserInfoMasteryUI)
RECORD(UserInfoMasteryUI::DescTooltipUI)

using Manage::Utility::GetMoneyString;
using Manage::Utility::GetStringFormat;

// Above what it explains, where no finger hides it; below, when there is no room.
void UserInfoMasteryUI::DescTooltipUI::Active(const Box& pivot, const Box& room, std::string_view title,
                                              std::string_view text) {
    if (text.ends_with('\n')) text.remove_suffix(1);
    UIUtil::SetText(text_TooltipTitle, title);
    UIUtil::SetText(text_TooltipDesc, text);
    UIUtil::SetActive(rc_tooltip, true);
    Layout::UpdateNow(*rc_tooltip);
    Vec2 size = rc_tooltip->WorldBox().size();
    float bottom = pivot.max.y + size.y <= room.max.y ? pivot.max.y : pivot.min.y - size.y;
    rc_tooltip->SetWorldPosition({std::min(pivot.min.x, room.max.x - size.x), bottom, 0});
}

void UserInfoMasteryUI::DescTooltipUI::Off() { UIUtil::SetActive(rc_tooltip, false); }

void UserInfoMasteryUI::Init() {
    for (auto& slot : masterySlotUIs) slot->SetDescription(Bind(this, &UserInfoMasteryUI::OnActiveDescription));
    ChangeTab(currMasteryType);
}

void UserInfoMasteryUI::Apply() {
    if (!toggles.empty()) toggles.front()->SetOn(true);
    SetPage(0);
}

void UserInfoMasteryUI::Refresh() {
    descTooltipUI.Off();
    RefreshSlots();
    RefreshDisplay();
}

void UserInfoMasteryUI::ChangeTab(Mastery::Type type) {
    currMasteryType = type;
    lstSlotInfo.clear();
    for (auto& step : UserMasteryStepTBL::GetDatas())
        if (step.type == type) lstSlotInfo.push_back(&step);
    maxPage = std::max(int(lstSlotInfo.size()) - 1, 0) / displayCount();
    SetPage(0);
}

void UserInfoMasteryUI::SetPage(int page) {
    currPage = std::clamp(page, 0, maxPage);
    Refresh();
}

void UserInfoMasteryUI::RefreshSlots() {
    for (auto step = size_t(currPage * displayCount()); auto& slot : masterySlotUIs) {
        slot->SetActive(step < lstSlotInfo.size());
        if (slot->isActive()) slot->Apply(*lstSlotInfo[step++]);
    }
}

void UserInfoMasteryUI::RefreshDisplay() {
    auto core = UserInfo::Inst().masteryMgr.GetCore(currMasteryType);
    UIUtil::SetText(text_LevelUpPoint, ToText(core.remainPoint));
    UIUtil::SetButtonEnabled(button_Reset, core.IsPossibleReset());
    UIUtil::SetActive(button_Prev, maxPage > 0);
    UIUtil::SetActive(button_Next, maxPage > 0);
    UIUtil::SetButtonEnabled(button_Prev, currPage > 0);
    UIUtil::SetButtonEnabled(button_Next, currPage < maxPage);
    UIUtil::SetActive(go_Empty, lstSlotInfo.empty());
}

void UserInfoMasteryUI::OnActiveDescription(bool isShown, const Mastery::MasteryBase& mastery,
                                            const LayoutRect& pivot) {
    if (!isShown) return descTooltipUI.Off();
    descTooltipUI.Active(pivot.WorldBox(), rectTransform()->WorldBox(), mastery.tooltipTitle(),
                         mastery.tooltipDescription());
}

void UserInfoMasteryUI::OnToggleMyClub(bool isOn) {
    if (isOn) ChangeTab(Mastery::Type::MyClub);
}
void UserInfoMasteryUI::OnToggleChallenge(bool isOn) {
    if (isOn) ChangeTab(Mastery::Type::Challenge);
}

void UserInfoMasteryUI::OnClickPointReset() {
    auto price = UserMasteryResetTBL::GetData(+currMasteryType);
    if (!price) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxUI::Ask(
        GetStringFormat(Texts::askToForgetMastery,
                        Manage::Utility::GetMoneyValue(MoneyType(price->currencyType), price->currencyValue)),
        Bind(this, [this, price] { SendReset(*price); }));
}

void UserInfoMasteryUI::SendReset(const UserMasteryResetTBLData& price) {
    auto money = MoneyType(price.currencyType);
    if (UserInfo::Inst().accountMoney.GetValue(money) < price.currencyValue)
        MessageBoxUI::Open(MsgType::Ok, GetStringFormat(Texts::notEnoughOf, GetMoneyString(money)));
    else
        Net::GProtocol::OnSend_R_ACCOUNT_MASTERY_PAGE_RESET(+price.type);
}

void UserInfoMasteryUI::OnClickEffectPopup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MasteryEffectBoxUI::Open(currMasteryType == Mastery::Type::Challenge ? MasteryEffectBoxUI::Tab::Challenge
                                                                         : MasteryEffectBoxUI::Tab::MyClub);
}
