#pragma once
#include "match/results/earned/IMatchResultPageUI.h"

class Text;

// Where the player stands in the tryouts of a championship.
class MatchResultChampPreliminaryUI : public IMatchResultPageUI {
public:
    static constexpr int RESC_TID = 9011;

    void Apply(const Match::DataManager& match) override;

private:
    Ref<Text> label_Record, label_Point, label_AddPoint;

    FIELDS(IMatchResultPageUI, label_Record, label_Point, label_AddPoint)
};
