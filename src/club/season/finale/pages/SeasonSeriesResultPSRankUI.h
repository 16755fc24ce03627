#pragma once
#include "facts/season/SeriesType.h"
#include "ui/UIBase.h"

class LeagueSeasonTournamentUI;
class Text;
class UnitTeamUI;
namespace MyClub::Season {
class PostSeasonSchedule;
}

// The scores of one series. The side that has climbed to it stands left.
class SeasonSeriesPSResultDetailUI : public UIBase {
public:
    void Apply(const MyClub::Season::PostSeasonSchedule& series);

private:
    Ref<Text> text_Series;
    Ref<UnitTeamUI> unit_Second, unit_First;
    std::vector<Ref<Text>> text_Results;  // each in a row of its own

    FIELDS(UIBase, text_Series, unit_Second, unit_First, text_Results)
};

// The whole bracket, and the games of the series that was tapped.
class SeasonSeriesResultPSRankUI : public UIBase {
public:
    void Init() override;
    void Apply();

private:
    void OnItemSelect(MyClub::Season::SeriesType series);
    void ShowSelected();

    Ref<LeagueSeasonTournamentUI> uiTournament;
    Ref<SeasonSeriesPSResultDetailUI> uiDetail;
    Ref<SceneObject> go_Hint;
    MyClub::Season::SeriesType selectSeries = MyClub::Season::SeriesType::PostSeason_S;

    FIELDS(UIBase, uiTournament, uiDetail, go_Hint)
};
