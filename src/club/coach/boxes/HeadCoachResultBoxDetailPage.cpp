#include "club/coach/boxes/HeadCoachResultBoxDetailPage.h"

#include "club/coach/boxes/HeadCoachController.h"
#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachStatCompareUI.h"
#include "club/coach/screens/HeadCoachStatusUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachResultBoxDetailPage)

void HeadCoachResultBoxDetailPage::Apply() {
    auto& coach = MyClub::HeadCoachController::headCoach();
    auto& candidate = MyClub::HeadCoachController::keptHeadCoach();
    toggle_Compare->SetOn(false);
    UIUtil::SetButtonEnabled(toggle_Compare, coach.isValid());
    UIUtil::SetText(text_Notice, candidate.recruitDesc());
    coachCard->SetCoach(candidate.TID());
    headCoachStatusUI->Apply(candidate);
    headCoachCompareUI->Apply(coach.coachInfo, candidate.coachInfo);
}

void HeadCoachResultBoxDetailPage::OnToggleCompare(bool on) {
    AppSound::PlayUISound(UIEffectSound::Select);
    UIUtil::SetActive(case_Detail, !on);
    UIUtil::SetActive(headCoachCompareUI, on);
    headCoachStatusUI->Reset();
    headCoachCompareUI->Reset();
}

void HeadCoachResultBoxDetailPage::OnClickGiveup() { MyClub::HeadCoachController::OnGiveup(); }
void HeadCoachResultBoxDetailPage::OnClickContract() { MyClub::HeadCoachController::OnContract(); }
void HeadCoachResultBoxDetailPage::OnClickRerecruit() { MyClub::HeadCoachController::OnRecruitIncludeHoldGrade(); }
