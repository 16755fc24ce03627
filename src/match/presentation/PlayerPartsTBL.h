#pragma once
#include "foundation/tables/Table.h"

struct PlayerPartsData {
    int TID = 0;  // the card
    int scaleTID = 0;
    // Motions of his own, batting from the left and from the right, and pitching
    std::string specialMotionPath_BL, specialMotion_BL;
    std::string specialMotionPath_BR, specialMotion_BR;
    std::string specialMotionPath_P, specialMotion_P;

    bool hasSpecialMotion() const {
        return !specialMotion_BL.empty() || !specialMotion_BR.empty() || !specialMotion_P.empty();
    }

    COLUMNS(TID, scaleTID, specialMotionPath_BL, specialMotion_BL, specialMotionPath_BR, specialMotion_BR,
            specialMotionPath_P, specialMotion_P)
};

// What a player's model is made of.
class PlayerPartsTBL : public KeyedTable<PlayerPartsTBL, PlayerPartsData, &PlayerPartsData::TID> {};
