#include "club/coach/screens/TeamManageHeadCoachUI.h"

#include "club/coach/boxes/HeadCoachController.h"
#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachStatusUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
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
        auto count = Coaches::TicketCount(ticket);
        UIUtil::SetText(text, count > 0 ? Texts::staffPresent : Texts::staffMissing, count);
    };
    show(text_Recruit_Ticket_Value, ItemEffectType::RecruitTicket);
    show(text_Recontract_Ticket_Value, ItemEffectType::RecontractTicket);
}

// A contract can be renewed only once it is over.
void TeamManageHeadCoachUI::RefreshButton() {
    auto& coach = Coaches::headCoach();
    UIUtil::SetActive(button_Detail, coach.isValid());
    UIUtil::SetActive(go_Renewal, coach.isExpire());
    UIUtil::SetActive(button_Recruit_Large, !coach.isExpire());
    UIUtil::SetButtonName(button_Recruit_Large, coach.isValid() ? Texts::changeCoach : Texts::findHeadCoach);
}

void TeamManageHeadCoachUI::OnApplyCoachInfoUI() {
    auto& coach = Coaches::headCoach();
    UIUtil::SetActive(go_Empty, !coach.isValid());
    UIUtil::SetActive(case_Empty, !coach.isValid());
    UIUtil::SetActive(uiCard, coach.isValid());
    UIUtil::SetActive(statusUI, coach.isValid());
    UIUtil::SetActive(group_Expire, coach.isExpire());
    uiCard->SetCoach(coach.TID());
    statusUI->Apply(coach);
    contract.Watch(coach.remainTime);
    SetNameXRemainTime();
}

void TeamManageHeadCoachUI::SetNameXRemainTime() {
    auto& coach = Coaches::headCoach();
    if (coach.isValid())
        UIUtil::SetText(text_NameXRemainTime, coach.isExpire() ? Texts::coachOutOfContract : Texts::coachUnderContract,
                        coach.coachInfo->name, contract.text());
    else
        UIUtil::SetText(text_NameXRemainTime, Texts::noHeadCoach);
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
    UIUtil::SetText(text_NameXRemainTime, "");  // who is there comes with the card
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
