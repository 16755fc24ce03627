#pragma once
#include "facts/championship/data/ChampionshipData.h"
#include "ui/UIBase.h"

class ChampionshipScheduleMatchUI;
class Text;

// The matches of a round, one below the other.
class ChampionshipScheduleRoundUI : public UIBase {
public:
    void Apply(const Championship::ChampionshipData& data, int roundNo, int divisionNo);

private:
    Ref<Text> label_Title;
    std::vector<Ref<ChampionshipScheduleMatchUI>> ui_Matches;

    FIELDS(UIBase, label_Title, ui_Matches)
};

// The last match of a board, and who has won it.
class ChampionshipScheduleFinalUI : public UIBase {
public:
    void Apply(const Championship::ChampionshipData& data, int roundNo, int divisionNo);

private:
    Ref<Text> label_Title, label_Winner, label_Draw;  // what decided when the score didn't
    Ref<ChampionshipScheduleMatchUI> ui_FinalMatch;
    Ref<SceneObject> go_Winner;

    FIELDS(UIBase, label_Title, label_Winner, label_Draw, ui_FinalMatch, go_Winner)
};

// A board of one size: a column for each round, and the final.
class ChampionshipScheduleListUI : public UIBase {
public:
    void Apply(const Championship::ChampionshipData& data, int divisionNo);

private:
    std::vector<Ref<ChampionshipScheduleRoundUI>> ui_Rounds;
    Ref<ChampionshipScheduleFinalUI> ui_Final;

    FIELDS(UIBase, ui_Rounds, ui_Final)
};
