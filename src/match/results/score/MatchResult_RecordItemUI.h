#pragma once
#include "match/results/score/BoxScore.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Text;
class UISprite;

// A line of a box score: a pitcher, a batter, or the titles above them. Its template chooses the columns.
class MatchResult_RecordItemUI : public UIBase {
public:
    class Cell : public Record {
    public:
        bool Read(std::string_view name);

        BoxScore::RecordType column{};
        Ref<Text> label;
        Ref<UISprite> mark;  // behind a hit

        FIELDS(Record, column, label, mark)
    };

    // Columns of innings that weren't played stay empty.
    void SetTitles(int titleID, const BoxScore::Innings& innings);
    void SetPitcherRecord(const PitcherRecord& record);
    void SetBatterRecord(const BatterRecord& record, const Match::GameSituation::List& hisPlays,
                         const BoxScore::Innings& innings);
    void SetStripe(int index);
    void SetPage(int index);

private:
    Ref<UISprite> sprite_BG;
    Ref<Text> text_PlayerName;
    std::vector<Cell> cells;
    Ref<SceneObject> go_Page1, go_Page2;

    FIELDS(UIBase, sprite_BG, text_PlayerName, cells, go_Page1, go_Page2)
};
