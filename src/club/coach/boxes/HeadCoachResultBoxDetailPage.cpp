/*
 * Fills the page that weighs the waiting candidate against the present coach and passes the
 * player's decision to the controller. Apply loads both views at once, so the compare toggle just
 * switches between them.
 */
#include "club/coach/boxes/HeadCoachResultBoxDetailPage.h"

#include "cards/utility/TextUtility.h"
#include "club/coach/boxes/HeadCoachController.h"
#include "club/coach/screens/CoachCard.h"
#include "club/coach/screens/HeadCoachStatCompareUI.h"
#include "club/coach/screens/HeadCoachStatusUI.h"
#include "club/staff/screens/StaffUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachResultBoxDetailPage)

void HeadCoachResultBoxDetailPage::Apply() {
    auto& coach = MyClub::HeadCoachController::headCoach();
    auto& candidate = MyClub::HeadCoachController::keptHeadCoach();
    // The page starts with the candidate alone, whatever was shown the last time. Without a valid
    // present coach there is nothing to compare, so the toggle is disabled.
    toggle_Compare->SetOn(false);
    UIUtil::SetButtonEnabled(toggle_Compare, coach.isValid());
    UIUtil::SetText(text_Notice, candidate.recruitDesc());
    coachCard->SetCoach(candidate.TID());
    headCoachStatusUI->Apply(candidate);
    headCoachCompareUI->Apply(coach.coachInfo, candidate.coachInfo);
    // The price is named when the next draw costs something. A missing row or a cost of 0 gives
    // the plain label.
    if (auto next = MyClub::HeadCoachController::NextDraw(); next && next->costValue > 0)
        UIUtil::SetButtonName(
            button_DrawAgain, Texts::drawAgainFor,
            Manage::Utility::GetMoneyValue(MoneyType(next->costType), MyClub::Utility::GetSalary(next->costValue)));
    else
        UIUtil::SetButtonName(button_DrawAgain, Texts::drawAgain);
}

void HeadCoachResultBoxDetailPage::OnToggleCompare(bool on) {
    AppSound::PlayUISound(UIEffectSound::Select);
    // The two views exclude each other. Both are reset, so neither keeps its earlier state when it
    // comes back.
    UIUtil::SetActive(case_Detail, !on);
    UIUtil::SetActive(headCoachCompareUI, on);
    headCoachStatusUI->Reset();
    headCoachCompareUI->Reset();
}

void HeadCoachResultBoxDetailPage::OnClickGiveup() { MyClub::HeadCoachController::OnGiveup(); }
void HeadCoachResultBoxDetailPage::OnClickContract() { MyClub::HeadCoachController::OnContract(); }
void HeadCoachResultBoxDetailPage::OnClickRerecruit() { MyClub::HeadCoachController::OnRecruitIncludeHoldGrade(); }
