#pragma once
#include "facts/quickmatch/QuickMatchStores.h"
#include "ui/UIBase.h"

class Text;
class UnitTeamUI;

// The team that is best at something.
class QuickMatchStatisticsItemUI : public UIBase {
public:
    void Apply(QuickMatch::StatisticType type, const QuickMatch::Statistic& statistic);

private:
    Ref<Text> text_Title, text_Value;
    Ref<UnitTeamUI> unit_Team;

    FIELDS(UIBase, text_Title, text_Value, unit_Team)
};
