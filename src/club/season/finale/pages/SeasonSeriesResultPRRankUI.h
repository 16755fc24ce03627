#pragma once
#include "texts/SeasonFinale.h"
#include "ui/UIBase.h"

class SeasonOutcomeUI;
class UnitScrollRectUI;
class UnitTeamUI;

// The final standings of the pennant race, and what the club's place is worth.
class SeasonSeriesResultPRRankUI : public UIBase {
public:
    static constexpr int OutcomeText(bool goesOn) {
        return goesOn ? Texts::onToThePostSeason : Texts::missedThePostSeason;
    }

    void Apply();

private:
    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<UnitTeamUI> unit_Own;
    Ref<SeasonOutcomeUI> outcomeUI;

    FIELDS(UIBase, unit_Scroll, unit_Own, outcomeUI)
};
