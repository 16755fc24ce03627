#include "club/season/boards/schedule/LeagueSeasonScheduleTeamUI.h"

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cardviews/card/UnitCardUI.h"
#include "club/season/boards/ClubLineups.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonScheduleTeamUI)

// In the pennant race all do, after it those two whose series it is.
static bool PlaysOn(const MyClub::Season::ScheduleManager& league, int teamTID) {
    if (league.seriesType() == MyClub::Season::SeriesType::PennantRace) return true;
    return std::ranges::any_of(league.postSeason.schedules, [&](auto& series) {
        return series.seriesType == league.seriesType() && !series.isSeriesEnding() &&
               (series.firstTeam.teamID == teamTID || series.secondTeam.teamID == teamTID);
    });
}

void LeagueSeasonScheduleTeamUI::Apply(const MyClub::Season::ScheduleManager& league, int teamTID) {
    constexpr int tintedBySubColor[] = {1, 3, 7, 9, 10};
    constexpr float tint = 0.235f;
    scheduleMgr = &league;
    shownTeamTID = teamTID;
    const auto team = league.teamMgr.FindTeam(teamTID);
    const auto pitcher = team->teamRoster->FindCardByLineupIndex(team->starter, true);

    unit_Team->Apply(teamTID);
    const bool isSubColor = std::ranges::count(tintedBySubColor, team->teamGroupTID) > 0;
    unit_Team->SetTeamColorByTeamTID(teamTID, isSubColor ? 0 : tint);
    unit_Team->SetTeamSubColorByTeamTID(teamTID, isSubColor ? tint : 0);
    go_UserTeam->SetActive(team->isUserTeam);
    button_Lineup->SetActive(team->isUserTeam);
    button_Scout->SetActive(!team->isUserTeam);

    const auto& standing = *team->rankInfo;
    UIUtil::SetText(text_WLD, Texts::wonDrawnLostShort, standing.winCount, standing.drawCount, standing.loseCount);
    UIUtil::SetText(text_Rank, Texts::placeOfClub, standing.ranking < 0 ? "-" : std::to_string(standing.ranking));

    UIUtil::SetText(text_Starter, PlaysOn(league, teamTID) ? Texts::nextStarter : Texts::starterOfClub);
    unit_Card->Apply(pitcher);
    unit_Pitcher->Apply(pitcher);
    if (pitcher)
        unit_Record->Apply(team->seasonRecords().FindPitcherRecord(pitcher->cardUID, pitcher->cardTID()).get());
}

void LeagueSeasonScheduleTeamUI::OnClickLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MyClub::Season::ShowLineup(*scheduleMgr->teamMgr.FindTeam(shownTeamTID));
}
