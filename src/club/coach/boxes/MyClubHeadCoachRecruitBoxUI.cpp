/*
 * Lets the player choose how to pay for drawing a candidate: the regular price, tickets, or a
 * price that keeps the waiting candidate's class. Open stores the callback and fills the options
 * from the present coach's step counts. The click then passes the price row and the ticket number,
 * 0 for money, to that callback.
 */
#include "club/coach/boxes/MyClubHeadCoachRecruitBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "club/coach/boxes/HeadCoachController.h"
#include "club/coach/boxes/HeadCoachPriceUI.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(MyClubHeadCoachRecruitBoxUI)
POPUP(MyClubHeadCoachRecruitBoxUI, 119, Popup::Page, 950, UIResc(10065))

void MyClubHeadCoachRecruitBoxUI::Open(Action<int, int> onClickRecruit, bool useGradeHolding) {
    auto box = MainUI::Open<MyClubHeadCoachRecruitBoxUI>(UI::MyClubHeadCoachRecruitBoxUI);
    box->onClickRecruit = std::move(onClickRecruit);
    // Holding the class takes both the caller's wish and a setting of 1; otherwise the box behaves
    // as for a plain draw.
    box->Apply(useGradeHolding &&
               MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::HEADCOACH_GRADE_FIX_GACHA_ON_OFF) == 1);
}

void MyClubHeadCoachRecruitBoxUI::ClosePopup() { MainUI::InactiveUI(UI::MyClubHeadCoachRecruitBoxUI); }

void MyClubHeadCoachRecruitBoxUI::Apply(bool useGradeHolding) {
    using enum MyClub::RecruitType;
    auto& coach = MyClub::HeadCoachController::headCoach();
    // May be missing, when no candidate waits; the uses below check for that.
    auto candidate = MyClub::HeadCoachController::keptHeadCoach().coachInfo;
    // Looks up the step count by the same type as the price, so progress in one kind of draw
    // doesn't move the price of another.
    auto next = [&](MyClub::RecruitType type, int grade = MyClubHeadCoachCostTBL::anyGrade) {
        return MyClubHeadCoachCostTBL::GetNextStepData(type, coach.GetRecruitStep(type), grade);
    };
    bool isChange = coach.isUnderContract();
    popupFrameUI->SetTitle(isChange ? Texts::changeCoach : Texts::findHeadCoach);
    // Drawing again comes first, because it can happen with or without a coach under contract.
    UIUtil::SetText(text_Desc, useGradeHolding ? Texts::drawAnotherCandidate
                               : isChange      ? Texts::drawAndCompare
                                               : Texts::drawACandidate);
    ShowOdds();

    payCostUI->Apply(MyClub::HeadCoachController::NextDraw());
    ticketCostUI->Apply(next(RecruitTicket));
    UIUtil::SetText(ticketCostUI->text_Desc, Texts::coachTicketsOwned,
                    MyClub::HeadCoachController::TicketCount(ItemEffectType::RecruitTicket));
    // An empty row hides this option, so it appears just when holding is allowed, a candidate
    // waits and a price exists for his grade.
    holdCostUI->Apply(useGradeHolding && candidate ? next(GradeHolding, candidate->grade)
                                                   : Row<MyClubHeadCoachCostData>());
    if (candidate)
        UIUtil::SetText(holdCostUI->text_Desc, Texts::sameClassForSure,
                        MyClubHeadCoachGradeTBL::GetGradeName(candidate->grade));
    // Preselects the regular price. If it has no row, it doesn't count as chosen despite the
    // toggle.
    payCostUI->toggle->SetOn(true);
}

void MyClubHeadCoachRecruitBoxUI::ShowOdds() {
    std::string odds;
    // The gap is added before all grades but the first, so the line neither starts nor ends with
    // spaces.
    for (auto& grade : MyClubHeadCoachGradeTBL::GetDatas())
        odds += Format("{0}<color=#{1}>{2}</color> {3}%", odds.empty() ? "" : "     ", grade.mainColor, grade.gradeName,
                       grade.getPercent);
    UIUtil::SetText(text_Odds, odds);
}

void MyClubHeadCoachRecruitBoxUI::OnClickRecruit() {
    // The order decides if more than one toggle is on: regular price, held class, then tickets.
    // Without a choice nothing is sent.
    for (auto& method : {payCostUI, holdCostUI, ticketCostUI})
        if (method->isChosen()) return onClickRecruit(method->cost->TID, method->ticketUID());
}
