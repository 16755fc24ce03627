/*
 * Declares a team's box score as two tables of the same kind, each with a fixed head and scrolling
 * rows that turn their pages together. Apply fills both from a match result, and the two click
 * handlers then turn one table without moving the other.
 */
#pragma once
#include "match/results/MatchOutcome.h"
#include "match/results/boxes/ResultBoxUI.h"
#include "match/results/score/BoxScore.h"
#include "runtime/object/Record.h"

class MatchResult_RecordItemUI;
class PopupFrameUI;
class ScrollRect;
class Text;
class UnitScrollRectUI;

// The box score of one team.
class MatchResult_RecordUI : public ResultBoxUI {
public:
    // The pitchers or the batters, with their columns on two pages.
    class Table : public Record {
    public:
        // Empties the table, so rows must be added after it.
        void Begin(int titleID, const BoxScore::Innings& innings) const;
        Ref<MatchResult_RecordItemUI> AddRow() const;
        // Takes 0 or 1, and must be called again after rows are added.
        void SetPage(int index);
        void TurnPage();

        Ref<MatchResult_RecordItemUI> head;
        Ref<UnitScrollRectUI> rows;
        // Left out of FIELDS, unlike the head and the rows: SetPage keeps it in step with what
        // they show.
        int page = 0;

        FIELDS(Record, head, rows)
    };

    void Init() override;
    void Apply(const Match::GameResult& result, FieldType side);

private:
    void ApplyPitchers(const TeamRecord& team);
    void ApplyBatters(const TeamRecord& team, const Match::GameSituation& plays, FieldType side);
    void OnClickPitcherRecordNextPage() { pitchers.TurnPage(); }
    void OnClickBatterRecordNextPage() { batters.TurnPage(); }

    Ref<PopupFrameUI> uiFrame;
    Ref<Text> text_MainRecord;
    Ref<ScrollRect> scroll_MainRecord;
    Table pitchers, batters;
    Ref<SceneObject> go_ExtraInnings;  // the button that leads to them

    FIELDS(ResultBoxUI, uiFrame, text_MainRecord, scroll_MainRecord, pitchers, batters, go_ExtraInnings)
    METHODS(OnClickPitcherRecordNextPage, OnClickBatterRecordNextPage)
};
