#include "club/season/boards/records/LeagueSeasonTeamRecordUI.h"

#include "facts/season/league/SeasonTeam.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitRecordUI.h"

COMPONENT(LeagueSeasonTeamRecPageUI)
COMPONENT(LeagueSeasonTeamRecordUI)

void LeagueSeasonTeamRecPageUI::Apply(const MyClub::Season::OtherRecord& results, const TeamTotalRecord* totals) {
    UIUtil::SetText(text_Tally, Texts::wonDrawnLostShort, results.winCount, results.drawCount, results.loseCount);
    UIUtil::SetText(text_GameCount, "{0:N0}", results.gameCount());
    for (auto& row : unit_PitcherRecs) row->Apply(totals ? &totals->pitcherRecords : nullptr);
    for (auto& row : unit_BatterRecs) row->Apply(totals ? &totals->batterRecords : nullptr);
}

void LeagueSeasonTeamRecordUI::Apply(const MyClub::Season::Team& userTeam) {
    auto& standing = *userTeam.rankInfo;
    regularRec->Apply({standing.winCount, standing.loseCount, standing.drawCount}, &userTeam.recordInfo.totalRecord);
    totalRec->Apply(userTeam.totalResult.value_or(MyClub::Season::OtherRecord()),
                    userTeam.totalRecord ? &*userTeam.totalRecord : nullptr);
}
