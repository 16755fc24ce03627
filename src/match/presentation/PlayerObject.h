#pragma once
#include "match/data/TurnRecords.h"

// What is shown on a player who has a body.
class PlayerObject {
public:
    int uniformTID = 0;
    Match::CarelessPitchType errorMark = Match::CarelessPitchType::Max;  // Max for none
    bool isPitchPowerEffect = false, isHitPowerEffect = false;
};
