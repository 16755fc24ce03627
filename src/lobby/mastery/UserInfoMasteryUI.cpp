#include "lobby/mastery/UserInfoMasteryUI.h"

#include "cards/utility/TextUtility.h"
#include "lobby/account/UserInfo.h"
#include "lobby/mastery/MasteryEffectBoxUI.h"
#include "lobby/mastery/UserInfoMasterySlotUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Mastery.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(UserInfoMasteryUI)

void UserInfoMasteryUI::Init() { ChangeTab(currMasteryType); }

void UserInfoMasteryUI::Apply() { SetPage(currPage); }

void UserInfoMasteryUI::ChangeTab(Mastery::Type type) {
    currMasteryType = type;
    steps.clear();
    for (auto& step : UserMasteryStepTBL::GetDatas())
        if (step.type == type) steps.push_back(&step);
    maxPage = steps.empty() ? 0 : int((steps.size() - 1) / masterySlotUIs.size());
    SetPage(0);
}

void UserInfoMasteryUI::SetPage(int page) {
    currPage = std::clamp(page, 0, maxPage);
    for (size_t i = 0; i < masterySlotUIs.size(); ++i) {
        size_t step = size_t(currPage) * masterySlotUIs.size() + i;
        masterySlotUIs[i]->SetActive(step < steps.size());
        if (step < steps.size()) masterySlotUIs[i]->Apply(*steps[step]);
    }
    HideDescription();
    RefreshDisplay();
}

void UserInfoMasteryUI::RefreshDisplay() {
    auto core = UserInfo::Inst().masteryMgr.GetCore(currMasteryType);
    UIUtil::SetText(text_LevelUpPoint, ToText(core.remainPoint));
    UIUtil::SetButtonEnabled(button_Reset, core.IsPossibleReset());
    UIUtil::SetActive(button_Prev, maxPage > 0);
    UIUtil::SetActive(button_Next, maxPage > 0);
    UIUtil::SetButtonEnabled(button_Prev, currPage > 0);
    UIUtil::SetButtonEnabled(button_Next, currPage < maxPage);
    UIUtil::SetActive(go_Empty, steps.empty());
}

void UserInfoMasteryUI::OnToggleMyClub(bool isOn) {
    if (isOn) ChangeTab(Mastery::Type::MyClub);
}
void UserInfoMasteryUI::OnToggleChallenge(bool isOn) {
    if (isOn) ChangeTab(Mastery::Type::Challenge);
}

void UserInfoMasteryUI::OnClickPointReset() {
    constexpr int reset = 929301;
    auto price = UserMasteryResetTBL::GetData(+currMasteryType);
    if (!price) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    auto question = Manage::Utility::GetStringFormat(
        reset, Manage::Utility::GetMonyValue(MoneyType(price->currencyType), price->currencyValue, true));
    MessageBoxUI::Open(MsgType::OkCancel, question, Bind(this, [this, price](MsgID answer) {
                           if (answer == MsgID::Ok) SendReset(*price);
                       }));
}

void UserInfoMasteryUI::SendReset(const UserMasteryResetTBLData& price) {
    constexpr int notEnough = 930919;
    auto money = MoneyType(price.currencyType);
    if (UserInfo::Inst().accountMoney.GetValue(money) < price.currencyValue)
        MessageBoxUI::Open(MsgType::Ok,
                           Manage::Utility::GetStringFormat(notEnough, Manage::Utility::GetMoneyString(money)));
    else
        Net::GProtocol::OnSend_R_ACCOUNT_MASTERY_PAGE_RESET(+currMasteryType);
}

void UserInfoMasteryUI::OnClickEffectPopup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MasteryEffectBoxUI::Open(currMasteryType == Mastery::Type::Challenge ? MasteryEffectBoxUI::Tab::Challenge
                                                                         : MasteryEffectBoxUI::Tab::MyClub);
}

// Above what it explains, so that no finger hides it, and always on the screen.
void UserInfoMasteryUI::ShowDescription(const Mastery::MasteryBase& mastery, const LayoutRect& beside) {
    UIUtil::SetText(text_TooltipTitle, mastery.tooltipTitle());
    UIUtil::SetText(text_TooltipDesc, mastery.tooltipDescription());
    UIUtil::SetActive(rc_tooltip, true);
    auto touched = beside.WorldBox(), page = rectTransform()->WorldBox();
    float width = rc_tooltip->WorldBox().size().x;
    rc_tooltip->SetWorldPosition({std::min(touched.min.x, page.max.x - width), touched.max.y, 0});
}

void UserInfoMasteryUI::HideDescription() { UIUtil::SetActive(rc_tooltip, false); }
