#pragma once
#include "cards/records/IRecord.h"
#include "cards/records/PlayerRecord.h"
#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class LeagueSeasonTournamentUI;
class PageSnap;
class Text;
class Toggle;
class UILabel;
class UnitTeamUI;
namespace MyClub::Season {
struct MatchInfo;
class ScheduleManager;
}  // namespace MyClub::Season

// A club or one of its players, in a ranking.
class SeasonSummaryRowUI : public UIBase {
public:
    void Apply(int teamTID, int rank, std::string_view name, std::string_view value);

private:
    Ref<UnitTeamUI> uiTeam;
    Ref<UILabel> label_Rank;
    Ref<Text> label_Name, label_Value;
    Ref<SceneObject> sprite_MyTeam;

    FIELDS(UIBase, uiTeam, label_Rank, label_Name, label_Value, sprite_MyTeam)
};

// A game that is to come.
class SeasonMatchUI : public UIBase {
public:
    void Apply(const MyClub::Season::MatchInfo* game, int userTeamTID);  // hidden for none

private:
    Ref<UnitTeamUI> uiTeam;
    Ref<Text> label_Index;
    Ref<UILabel> label_Field;

    FIELDS(UIBase, uiTeam, label_Index, label_Field)
};

// The season at a glance, on four pages: standings, next games, most wins, most home runs. A league that is all
// post-season has its bracket there.
class MyClubSeasonMatchStartSummaryUI : public UIBase {
public:
    class RecordListUI : public Record {
    public:
        void Apply(RecordType recType, UnitEnum::PlayerRecord item, int valueText) const;

        std::vector<Ref<SeasonSummaryRowUI>> uiRecords;
        Ref<SceneObject> go_Empty;

        FIELDS(Record, uiRecords, go_Empty)
    };

    void Apply(MyClub::Season::ScheduleManager& league);

    Action<MyClubSubScene::Type> onClickSubScene;

private:
    void ApplyStandings(const MyClub::Season::ScheduleManager& league);
    void ApplyNextGames(MyClub::Season::ScheduleManager& league);
    void OnTab(bool isOn);
    void OnPageChanging(int page);
    void OnClickMove();

    Ref<PageSnap> scrollSnap;
    std::vector<Ref<Toggle>> tabs;
    Ref<SceneObject> uiButtonMove, go_Empty, go_scroll, go_NoGames;
    Ref<Text> label_Empty, label_NoGames;
    Ref<LeagueSeasonTournamentUI> uiBracket;
    std::vector<Ref<SeasonSummaryRowUI>> uiRanks;
    std::vector<Ref<SeasonMatchUI>> uiGames;
    RecordListUI uiRecordWin, uiRecordHomerun;
    int currentPage = 0;

    FIELDS(UIBase, scrollSnap, tabs, uiButtonMove, go_Empty, go_scroll, go_NoGames, label_Empty, label_NoGames,
           uiBracket, uiRanks, uiGames, uiRecordWin, uiRecordHomerun)
    METHODS(OnTab, OnPageChanging, OnClickMove)
};
