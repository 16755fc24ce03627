#include "club/coach/screens/TeamManageHeadCoachUI.h"

#include "club/coach/boxes/HeadCoachController.h"
#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachStatusUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(TeamManageHeadCoachUI)

namespace Coaches = MyClub::HeadCoachController;

void TeamManageHeadCoachUI::Refresh() {
    RefreshTickets();
    RefreshButton();
    if (!isChanging) OnApplyCoachInfoUI();
}

void TeamManageHeadCoachUI::RefreshTickets() {
    auto show = [](const Ref<Text>& text, ItemEffectType ticket) {
        constexpr int some = 931250, none = 931251;
        auto count = Coaches::TicketCount(ticket);
        UIUtil::SetText(text, count > 0 ? some : none, count);
    };
    show(text_Recruit_Ticket_Value, ItemEffectType::RecruitTicket);
    show(text_Recontract_Ticket_Value, ItemEffectType::RecontractTicket);
}

// A contract can be renewed only once it is over.
void TeamManageHeadCoachUI::RefreshButton() {
    constexpr int recruit = 930128, replace = 930345;
    auto& coach = Coaches::headCoach();
    UIUtil::SetActive(button_Detail, coach.isVaild());
    UIUtil::SetActive(go_Renewal, coach.isExpire());
    UIUtil::SetActive(button_Recruit_Large, !coach.isExpire());
    UIUtil::SetButtonName(button_Recruit_Large, coach.isVaild() ? replace : recruit);
}

void TeamManageHeadCoachUI::OnApplyCoachInfoUI() {
    auto& coach = Coaches::headCoach();
    UIUtil::SetActive(go_Empty, !coach.isVaild());
    UIUtil::SetActive(case_Empty, !coach.isVaild());
    UIUtil::SetActive(uiCard, coach.isVaild());
    UIUtil::SetActive(statusUI, coach.isVaild());
    UIUtil::SetActive(group_Expire, coach.isExpire());
    uiCard->SetCoach(coach.TID());
    statusUI->Apply(coach);
    contract.Watch(coach.remainTime);
    SetNameXRemainTime();
}

void TeamManageHeadCoachUI::SetNameXRemainTime() {
    constexpr int nobody = 930123, underContract = 931252, over = 931253;
    auto& coach = Coaches::headCoach();
    if (coach.isVaild())
        UIUtil::SetText(text_NameXRemainTime, coach.isExpire() ? over : underContract, coach.coachInfo->name,
                        contract.text());
    else
        UIUtil::SetText(text_NameXRemainTime, nobody);
}

void TeamManageHeadCoachUI::OnFrame() {
    auto tick = contract.Update();
    if (tick == Countdown::Tick::Changed) SetNameXRemainTime();
    if (tick == Countdown::Tick::Over) Refresh();
}

void TeamManageHeadCoachUI::PlayEffectContractHeadCoach() {
    OnChangeEffEnd();
    isChanging = true;
    contract.Stop();
    Refresh();
    auto change = object().Get<ClipAnimation>();
    change->Rewind();
    change->Play();
    AppSound::PlayUISound(UIEffectSound::CoachOpen);
}

void TeamManageHeadCoachUI::OnChangeCoach() {
    bool isSpecial = Coaches::headCoach().isSpecial();
    isChanging = false;
    OnApplyCoachInfoUI();
    UIUtil::SetActive(go_ChangeCoach, true);
    UIUtil::SetActive(isSpecial ? go_ChangeCoach_S_BG : go_ChangeCoach_BG, true);
    AppSound::PlayUISound(isSpecial ? UIEffectSound::HeadCoachRecruit_S : UIEffectSound::HeadCoachRecruit_G);
}

void TeamManageHeadCoachUI::OnChangeEffEnd() {
    isChanging = false;
    for (auto& light : {go_ChangeCoach, go_ChangeCoach_BG, go_ChangeCoach_S_BG}) UIUtil::SetActive(light, false);
}

// Who leaves in the middle of it finds the card as it lies at rest.
void TeamManageHeadCoachUI::OnHidden() {
    OnChangeEffEnd();
    auto change = object().Get<ClipAnimation>();
    change->Rewind();
    change->Sample();
}

void TeamManageHeadCoachUI::OnClickContract() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Coaches::OnRecruit();
}

void TeamManageHeadCoachUI::OnClickReContract() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Coaches::OnReContract();
}

void TeamManageHeadCoachUI::OnClickDetails() { Coaches::OnDetailBox(); }
