#include "club/coach/screens/HeadCoachStatusUI.h"

#include "cards/utility/TeamUtility.h"
#include "cardviews/teamdeck/BuffStatTableUI.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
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
    bool isPrefer = toggle_Preffer->isOn();
    UIUtil::SetText(text_Current_Page, isPrefer ? Texts::forPlayersOf : Texts::forAllOtherPlayers,
                    Manage::Utility::GetTeamName(currCoachInfo->coachInfo->teamTID, false, true));
    batterStatUI->Apply(currCoachInfo, isPrefer);
    pitcherStatUI->Apply(currCoachInfo, isPrefer);
}
