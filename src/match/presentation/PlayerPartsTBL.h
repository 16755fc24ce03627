#pragma once
#include "engine/core/EngineTypes.h"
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
class PlayerPartsTBL : public KeyedTable<PlayerPartsTBL, PlayerPartsData, &PlayerPartsData::TID> {
public:
    // Empty when he has none of his own for that role, or one from the other role's folder.
    static std::string GetSpecialMotionName(int cardTID, Engine::E_PLAYER_POSITION role, bool isLeftHand) {
        auto parts = GetData(cardTID);
        if (!parts) return {};
        auto unless = [](char folder, const std::string& path, const std::string& motion) {
            return path.find(folder) == std::string::npos ? motion : std::string();
        };
        if (role != Engine::ePP_BATTER) return unless('B', parts->specialMotionPath_P, parts->specialMotion_P);
        return isLeftHand ? unless('P', parts->specialMotionPath_BL, parts->specialMotion_BL)
                          : unless('P', parts->specialMotionPath_BR, parts->specialMotion_BR);
    }
};
