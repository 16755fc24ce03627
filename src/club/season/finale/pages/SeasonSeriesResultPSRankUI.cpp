/*
 * Joins a tournament bracket to a detail panel for one series. A tap in the bracket comes back
 * through OnItemSelect, which changes selectSeries; ShowSelected then brings the bracket's mark,
 * the panel and the hint into line with it. The choice outlives a call of Apply, so reopening the
 * page shows the series picked last.
 */
#include "club/season/finale/pages/SeasonSeriesResultPSRankUI.h"

#include "club/season/boards/schedule/LeagueSeasonTournamentUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonSeriesPSResultDetailUI)
COMPONENT(SeasonSeriesResultPSRankUI)

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

namespace {
// Colours a score only if it is the higher one: 5 against 3 is coloured, 3 against 5 is not, and
// in a 4 to 4 draw neither is.
std::string ScoreAgainst(int own, int other) { return Format(own > other ? "<colorid=#11>{0}</colorid>" : "{0}", own); }
}  // namespace

void SeasonSeriesPSResultDetailUI::Apply(const PostSeasonSchedule& series) {
    UIUtil::SetText(text_Series, MyClub::Utility::GetSeriesName(+series.seriesType));
    unit_Second->Apply(series.secondTeam.teamID);
    unit_First->Apply(series.firstTeam.teamID);
    const MatchInfos games = series.GatherDisplayMatches();
    // Runs over the rows, not the games, so that rows left over are hidden: with 7 rows and 4
    // games, rows 4 to 6 go. Games beyond the last row are not shown.
    for (size_t game = 0; game < text_Results.size(); ++game) {
        text_Results[game]->object().parent()->SetActive(game < games.size());
        if (game >= games.size()) continue;
        // Scores are asked for by team, so each stays under its own side, second team on the left.
        const int second = games[game]->GetTeamScoreByTeamTID(series.secondTeam.teamID);
        const int first = games[game]->GetTeamScoreByTeamTID(series.firstTeam.teamID);
        UIUtil::SetText(text_Results[game],
                        Format("{0} : {1}", ScoreAgainst(second, first), ScoreAgainst(first, second)));
    }
}

void SeasonSeriesResultPSRankUI::Init() {
    uiTournament->onItemSelect = Bind(this, &SeasonSeriesResultPSRankUI::OnItemSelect);
}

void SeasonSeriesResultPSRankUI::Apply() {
    uiTournament->Apply(scheduleMgr());
    ShowSelected();
}

void SeasonSeriesResultPSRankUI::OnItemSelect(SeriesType series) {
    // A second tap on the same series clears the choice.
    selectSeries = series == selectSeries ? SeriesType::None : series;
    ShowSelected();
}

void SeasonSeriesResultPSRankUI::ShowSelected() {
    uiTournament->SetSelectItem(selectSeries);
    // Any series is looked up by its first match. If none is found, the hint takes the panel's
    // place.
    const PostSeasonSchedule* series = scheduleMgr().postSeason.FindScheduleByMatchNo(selectSeries, 1);
    UIUtil::SetActive(uiDetail, series);
    UIUtil::SetActive(go_Hint, !series);
    if (series) uiDetail->Apply(*series);
}
