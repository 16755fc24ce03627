#include "club/coach/screens/HeadCoachStatusUI.h"

#include "cardviews/teamdeck/BuffStatTableUI.h"
#include "facts/club/coach/CoachUtility.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachStatusUI)

void HeadCoachStatusUI::Apply(const MyClub::TeamHeadCoach& coach) {
    currCoachInfo = &coach;
    Reset();
}

void HeadCoachStatusUI::Reset() {
    toggle_Preffer->SetOn(true);
    SetStat();
}

void HeadCoachStatusUI::SetStat() {
    if (!currCoachInfo || !currCoachInfo->isValid()) return;
    auto& coach = *currCoachInfo->coachInfo;
    const bool isPrefer = toggle_Preffer->isOn();
    toggle_Preffer->object().parent()->SetActive(!coach.allTeamApplied());
    UIUtil::SetText(text_Current_Page, MyClub::Utility::TitleOfHelped(coach, isPrefer));
    batterStatUI->Apply(currCoachInfo, isPrefer);
    pitcherStatUI->Apply(currCoachInfo, isPrefer);
}
