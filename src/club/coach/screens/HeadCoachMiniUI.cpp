#include "club/coach/screens/HeadCoachMiniUI.h"

#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachMiniAdjustUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachMiniUI)

void HeadCoachMiniUI::Apply(const MyClub::TeamHeadCoach& coach, bool isMyTeam) {
    constexpr float faded = 0.298f;
    UIUtil::SetText(text_Empty, isMyTeam ? Texts::noHeadCoachYet : Texts::noHeadCoach);
    UIUtil::SetActive(text_Hint, isMyTeam);
    UIUtil::SetActive(go_Empty, !coach.isValid());
    UIUtil::SetActive(go_coachBase, coach.isValid());
    cg_Stat->SetAlpha(coach.isValid() ? 1 : faded);
    uiStatAdjust->Apply(coach);
    uiCard->SetCoach(coach.TID());
    contract.Watch(coach.remainTime);
    // Of another club's coach the game may not know the contract.
    UIUtil::SetActive(text_RemainTime, coach.expireTime != MyClub::TeamHeadCoach::forever);
    if (coach.isExpire())
        UIUtil::SetText(text_RemainTime, Texts::contractOver);
    else
        SetRemainTimer();
}

void HeadCoachMiniUI::SetRemainTimer() { UIUtil::SetText(text_RemainTime, Texts::contractTimeLeft, contract.text()); }

void HeadCoachMiniUI::OnFrame() {
    auto tick = contract.Update();
    if (tick == Countdown::Tick::Changed) SetRemainTimer();
    if (tick != Countdown::Tick::Over) return;
    UIUtil::SetText(text_RemainTime, Texts::contractOver);
    onExpireCoach();
}
