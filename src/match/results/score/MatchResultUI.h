#pragma once
#include <optional>

#include "match/results/MatchOutcome.h"
#include "runtime/object/Record.h"
#include "ui/UIManager.h"

class BarGraph;
class Graphic;
class Image;
class MatchResult_RecordUI;
class Text;
class UnitTeamUI;

// How a match went: the score, its innings, the teams' numbers, the pitchers who decided it, and the box scores.
class MatchResultUI : public UIManager {
public:
    static constexpr int RESC_TID = 9004;

    // What the page shows of each team.
    class Side : public Record {
    public:
        void SetTeam(const Match::TeamInfo& team, bool isMine) const;
        void SetMine(bool isMine) const;
        void SetScore(const Match::GameScoreboard& score, FieldType side) const;
        void SetRecord(const Match::GameSituation& plays, FieldType side) const;

        std::vector<Ref<UnitTeamUI>> unit_Team;
        Ref<Text> text_UserName, text_BoxScore;
        Ref<Image> image_Emblem, image_MyTeam;
        Ref<SceneObject> go_MY;
        std::vector<Ref<Text>> text_Score, text_Runs;  // by inning; of all
        std::vector<Ref<BarGraph>> graphs;             // hits, home runs, steals, strikeouts, double plays, errors
        std::vector<Ref<Graphic>> bars;

        FIELDS(Record, unit_Team, text_UserName, text_BoxScore, image_Emblem, image_MyTeam, go_MY, text_Score,
               text_Runs, graphs, bars)
    };

    // The winning or the losing pitcher.
    class Decision : public Record {
    public:
        void Set(const TeamRecord* team, int pitcherTID, int saveTID) const;  // no team after a draw

        Ref<UnitTeamUI> unit_Team;
        Ref<Text> text_Pitcher, text_Outing, text_HoldSave;

        FIELDS(Record, unit_Team, text_Pitcher, text_Outing, text_HoldSave)
    };

    static Ref<MatchResultUI> Load(const Ref<SceneObject>& parent);
    static std::string GetTextHoldSave(int saveID, const std::vector<int>& holds);

    void Init() override { NewBases(1); }
    void Clear() override { RemoveAll(); }
    bool Shuts() override;

    // A match without a result changes nothing.
    void SetResult(const Match::DataManager& match);
    void SetResultChamp(const Match::DataManager& match);  // never a draw
    void SetUserTeamImages(FieldType side) const;

protected:
    // The box score lies over the whole screen, and not below this page.
    void OnHidden() override { Inactive(0); }
    void OnRemoved() override { RemoveAll(); }

private:
    const Side& SideOf(FieldType side) const { return side == FieldType::Away ? away : home; }
    void Show(const Match::GameResult& result, std::optional<Match::MatchResult> state);  // none: a game of others
    void TellApart(const Match::DataManager& match) const;
    void ShowInnings(int first);
    void ShowTieBreak(const Match::LevelMatch& level);
    void OpenRecordUI(FieldType side);
    void OnClickOpenAwayRecordUI() { OpenRecordUI(FieldType::Away); }
    void OnClickOpenHomeRecordUI() { OpenRecordUI(FieldType::Home); }

    Side away, home;
    Decision winner, loser;
    Ref<SceneObject> image_Win, image_Lose, image_Draw, go_Reason, go_Decided, go_Undecided;
    Ref<Text> text_Reason;
    std::vector<Ref<Text>> text_Innings;
    Match::GameResult gameResult;
    int firstInning = 1;

    FIELDS(UIManager, away, home, winner, loser, image_Win, image_Lose, image_Draw, go_Reason, go_Decided, go_Undecided,
           text_Reason, text_Innings)
    METHODS(OnClickOpenAwayRecordUI, OnClickOpenHomeRecordUI)
};
