#pragma once
#include "match/screens/GameStateUI.h"

// What frames a match: the panels before its first pitch, the bars above and below a cut, and the page at its end.
class MatchGamePlayUI : public StateScreen {
public:
    NESTED_ENUM(MatchUI, MatchStart, StadiumInfo, CasterInfo, WeatherInfo, RankerInfo, PreviousInfo, TeamDeckInfo,
                DefenceLineup, OffenceLineup, GameResult, Top, Bottom, Max)

    void Init() override;

    FIELDS(StateScreen)
};
