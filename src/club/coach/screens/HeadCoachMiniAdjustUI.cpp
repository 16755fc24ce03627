/*
 * Shows in two pages whom a head coach helps and by how much: first the preferred group, then the
 * other. Apply stores the coach and opens the first page; the arrows turn pages by calling
 * ChangePage again, which rebuilds both lists.
 */
#include "club/coach/screens/HeadCoachMiniAdjustUI.h"

#include "cards/club/Bonus.h"
#include "cards/utility/TeamUtility.h"
#include "cardviews/teamdeck/BuffStatItemUI.h"
#include "club/coach/screens/HeadCoachTargetsUI.h"
#include "facts/club/coach/CoachUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachMiniAdjustUI)

void HeadCoachMiniAdjustUI::Apply(const MyClub::TeamHeadCoach& coach) {
    // Kept because the arrows turn the page without passing a coach.
    currCoachInfo = coach;
    ChangePage(true);
}

void HeadCoachMiniAdjustUI::ChangePage(bool isPrefer) {
    std::vector<Row<MyClubLineupDefineData>> targets;
    StatUnit bonus;
    // Without an effect, the empty list and bonus are still applied, which clears what the page
    // showed before. Targets missing from the table are left out.
    if (auto effect = isPrefer ? currCoachInfo.preferEff : currCoachInfo.dispreferEff) {
        for (int targetTID : effect->targets)
            if (auto target = MyClubLineupDefineTBL::GetData(targetTID)) targets.push_back(target);
        if (auto stat = MyClubHeadCoachStatTBL::GetData(effect->addStatID)) bonus = MyClub::ToStatUnit(stat->addStat);
    }
    uiAdjustPlayer->Apply(targets);
    uiStats->Apply(bonus);

    const bool hasCoach = currCoachInfo.isValid();
    // A coach whose bonus applies to all teams has no second page, so both arrows are disabled.
    const bool hasOtherPage = hasCoach && !currCoachInfo.coachInfo->allTeamApplied();
    // For a coach with two pages, the first enables the right arrow and the second the left one.
    UIUtil::SetButtonEnabled(button_Left, hasOtherPage && !isPrefer);
    UIUtil::SetButtonEnabled(button_Right, hasOtherPage && isPrefer);
    UIUtil::SetActive(text_MiddleBarLeft, hasOtherPage && !isPrefer);
    UIUtil::SetActive(text_MiddleBarRight, hasOtherPage && isPrefer);
    UIUtil::SetActive(text_MiddleBarCenter, hasCoach);
    // The titles below read the coach's row, so an empty post ends here with the labels already
    // hidden.
    if (!hasCoach) return;
    auto& coach = *currCoachInfo.coachInfo;
    UIUtil::SetText(text_MiddleBarCenter, MyClub::Utility::TitleOfHelped(coach, isPrefer));
    UIUtil::SetText(text_MiddleBarLeft, Texts::backToHisClub, Manage::Utility::GetTeamName(coach.teamTID, false, true));
}

void HeadCoachMiniAdjustUI::OnClickLeft() {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    ChangePage(true);
}

void HeadCoachMiniAdjustUI::OnClickRight() {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    ChangePage(false);
}
