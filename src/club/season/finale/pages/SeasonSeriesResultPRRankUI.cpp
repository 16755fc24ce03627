/*
 * Lists the pennant race's teams in ranking order, marks those that go on and the user's own, and
 * sums up the user's place below. The list and the summary both measure places against lastToGoOn.
 */
#include "club/season/finale/pages/SeasonSeriesResultPRRankUI.h"

#include "club/season/boards/standings/LeagueSeasonTeamRankUI.h"
#include "club/season/finale/pages/SeasonOutcomeUI.h"
#include "facts/season/SeasonPrizes.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/league/RankingRules.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonSeriesResultPRRankUI)

using MyClub::Season::lastToGoOn, MyClub::Utility::scheduleMgr;

void SeasonSeriesResultPRRankUI::Apply() {
    unit_Scroll->Init();
    // Apply runs each time the page is opened, so the old rows must go or the teams would be
    // listed twice.
    unit_Scroll->RemoveAll();
    // The place is counted from the order of teamRanks, which must therefore run from best to
    // worst. It is raised before the comparison, so the first team is at 1.
    for (int place = 0; auto& team : scheduleMgr().teamRanking.teamRanks)
        unit_Scroll->AddItem<LeagueSeasonTeamRankItemUI>()->Apply(*team, ++place <= lastToGoOn,
                                                                  team->teamID == scheduleMgr().userTeamTID());
    unit_Scroll->ResetPosition();
    auto own = scheduleMgr().userTeam();
    if (!own) return;
    unit_Own->Apply(own->teamTID);
    const bool goesOn = own->ranking() <= lastToGoOn;
    // The prize depends on the place alone, so it is worded as a reward even for a club that does
    // not go on.
    outcomeUI->Apply(goesOn, OutcomeText(goesOn), Texts::rewardIs,
                     MyClub::Season::Prizes::ForPennantRank(own->ranking()));
}
