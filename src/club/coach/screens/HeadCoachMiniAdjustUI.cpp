#include "club/coach/screens/HeadCoachMiniAdjustUI.h"

#include "cards/club/Bonus.h"
#include "cards/utility/TeamUtility.h"
#include "cardviews/teamdeck/BuffStatItemUI.h"
#include "club/coach/screens/HeadCoachTargetsUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"

COMPONENT(HeadCoachMiniAdjustUI)

void HeadCoachMiniAdjustUI::Apply(const MyClub::TeamHeadCoach& coach) {
    currCoachInfo = coach;
    ChangePage(true);
}

void HeadCoachMiniAdjustUI::ChangePage(bool isPrefer) {
    std::vector<Row<MyClubLineupDefineData>> targets;
    StatUnit bonus;
    if (auto effect = isPrefer ? currCoachInfo.preferEff : currCoachInfo.dispreferEff) {
        for (int targetTID : effect->targets) targets.push_back(MyClubLineupDefineTBL::GetData(targetTID));
        if (auto stat = MyClubHeadCoachStatTBL::GetData(effect->addStatID)) bonus = MyClub::ToStatUnit(stat->addStat);
    }
    uiAdjustPlayer->Apply(targets);
    uiStats->Apply(bonus);

    bool hasCoach = currCoachInfo.isValid();
    UIUtil::SetButtonEnabled(button_Left, hasCoach && !isPrefer);
    UIUtil::SetButtonEnabled(button_Right, hasCoach && isPrefer);
    UIUtil::SetActive(text_MiddleBarLeft, hasCoach && !isPrefer);
    UIUtil::SetActive(text_MiddleBarRight, hasCoach && isPrefer);
    UIUtil::SetActive(text_MiddleBarCenter, hasCoach);
    if (!hasCoach) return;
    auto club = Manage::Utility::GetTeamName(currCoachInfo.coachInfo->teamTID, false, true);
    UIUtil::SetText(text_MiddleBarCenter, isPrefer ? Texts::forPlayersOf : Texts::forAllOtherPlayers, club);
    UIUtil::SetText(text_MiddleBarLeft, Texts::backToHisClub, club);
}

void HeadCoachMiniAdjustUI::OnClickLeft() {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    ChangePage(true);
}

void HeadCoachMiniAdjustUI::OnClickRight() {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    ChangePage(false);
}
