#pragma once
#include "facts/club/coach/CoachTables.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class BuffStatItemUI;
class CoachCard;
class HeadCoachTargetsUI;
class Toggle;

// Two coaches side by side: whom each helps, and how much.
class HeadCoachStatCompareUI : public UIBase {
public:
    struct Column : Record {
        Ref<CoachCard> card;
        Ref<HeadCoachTargetsUI> targetListUI;
        Ref<BuffStatItemUI> buffStatItemUI;
        Row<MyClubHeadCoachKindData> coach;

        FIELDS(Record, card, targetListUI, buffStatItemUI)
    };

    void Apply(Row<MyClubHeadCoachKindData> current, Row<MyClubHeadCoachKindData> other);
    void Reset();  // back to the pitchers of their clubs

private:
    void Refresh();
    void SetStat(Column& column);

    std::array<Column, 2> columns;
    std::vector<PlayerStat> batterStats, pitcherStats;
    Ref<Toggle> toggle_Preffer, toggle_Pitcher;

    FIELDS(UIBase, columns, batterStats, pitcherStats, toggle_Preffer, toggle_Pitcher)
    METHODS(Refresh)
};
