#pragma once

#include <optional>
#include "match/data/TurnRecords.h"

// What is shown on a player who has a body.
class PlayerObject {
public:
    // For a ceremony: with empty hands, and in the dugout with a cap like a pitcher's.
    void DressForCut(bool isBatter, bool wearsCap) { cutDress = {isBatter, wearsCap}; }
    void BatActive(bool isLeft) { isBatLeft = isLeft; }
    struct CutDress {
        bool isBatter, wearsCap;
    };

    int uniformTID = 0;
    Match::CarelessPitchType errorMark = Match::CarelessPitchType::Max;  // Max for none
    bool isPitchPowerEffect = false, isHitPowerEffect = false, isBatLeft = false;
    std::optional<CutDress> cutDress;
};
