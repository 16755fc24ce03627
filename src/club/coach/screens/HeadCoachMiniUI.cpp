#include "club/coach/screens/HeadCoachMiniUI.h"

#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachMiniAdjustUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachMiniUI)

namespace {
constexpr int textYouHaveNone = 930544, textNoCoach = 930123, textContractOver = 931263, textContractLeft = 930113;
}  // namespace

void HeadCoachMiniUI::Apply(const MyClub::TeamHeadCoach& coach, bool isMyTeam) {
    constexpr float faded = 0.298f;
    UIUtil::SetText(text_Empty, isMyTeam ? textYouHaveNone : textNoCoach);
    UIUtil::SetActive(text_Hint, isMyTeam);
    UIUtil::SetActive(go_Empty, !coach.isVaild());
    UIUtil::SetActive(go_coachBase, coach.isVaild());
    cg_Stat->SetAlpha(coach.isVaild() ? 1 : faded);
    uiStatAdjust->Apply(coach);
    uiCard->SetCoach(coach.TID());
    contract.Watch(coach.remainTime);
    // Of another club's coach the game may not know the contract.
    UIUtil::SetActive(text_RemainTime, coach.expireTime != MyClub::TeamHeadCoach::forever);
    if (coach.isExpire())
        UIUtil::SetText(text_RemainTime, textContractOver);
    else
        SetRemainTimer();
}

void HeadCoachMiniUI::SetRemainTimer() { UIUtil::SetText(text_RemainTime, textContractLeft, contract.text()); }

void HeadCoachMiniUI::OnFrame() {
    auto tick = contract.Update();
    if (tick == Countdown::Tick::Changed) SetRemainTimer();
    if (tick != Countdown::Tick::Over) return;
    UIUtil::SetText(text_RemainTime, textContractOver);
    onExpireCoach();
}
