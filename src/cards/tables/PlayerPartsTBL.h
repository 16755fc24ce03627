#pragma once
#include "cards/tables/PartsTypes.h"
#include "engine/core/EngineTypes.h"
#include "foundation/tables/Table.h"

// All numbers below are items of PartsItemTBL; below 1 there is none.
struct PlayerPartsCommon {
    int face = 0, goggle = 0, underShirtHalfL = 0, underShirtHalfR = 0, beard = 0, hair = 0, neckless = 0, spike = 0;

    COLUMNS(face, goggle, underShirtHalfL, underShirtHalfR, beard, hair, neckless, spike)
};

struct PlayerPartsBatter {
    int batL = 0, batR = 0, armGuardL = 0, armGuardR = 0, elbowGuardL = 0, elbowGuardR = 0;
    int footGuardL = 0, footGuardR = 0, batGloveL = 0, batGloveR = 0;

    COLUMNS(batL, batR, armGuardL, armGuardR, elbowGuardL, elbowGuardR, footGuardL, footGuardR, batGloveL, batGloveR)
};

struct PlayerPartsRunner {
    int runnerGloveL = 0, runnerGloveR = 0;

    COLUMNS(runnerGloveL, runnerGloveR)
};

struct PlayerPartsDefense {
    int pitcherGloveL = 0, pitcherGloveR = 0, fbGloveL = 0, fbGloveR = 0;
    int infieldGloveL = 0, infieldGloveR = 0, outfieldGloveL = 0, outfieldGloveR = 0;

    COLUMNS(pitcherGloveL, pitcherGloveR, fbGloveL, fbGloveR, infieldGloveL, infieldGloveR, outfieldGloveL,
            outfieldGloveR)
};

struct PlayerPartsCatcher {
    int catcherHelmet = 0, catcherBody = 0, catcherGuard = 0, catcherGlove = 0;

    COLUMNS(catcherHelmet, catcherBody, catcherGuard, catcherGlove)
};

struct PlayerPartsData {
    int TID = 0;  // the card
    int scaleTID = 0;
    // Motions of his own, batting from the left and from the right, and pitching
    std::string specialMotionPath_BL, specialMotion_BL;
    std::string specialMotionPath_BR, specialMotion_BR;
    std::string specialMotionPath_P, specialMotion_P;
    armType type_arm = armType::total;
    pantsType type_pants = pantsType::total;
    helmetType type_helmet = helmetType::total;
    capType type_cap = capType::total;
    PlayerPartsCommon common;
    PlayerPartsBatter batter;
    PlayerPartsRunner runner;
    PlayerPartsDefense defense;
    PlayerPartsCatcher catcher;

    bool hasSpecialMotion() const {
        return !specialMotion_BL.empty() || !specialMotion_BR.empty() || !specialMotion_P.empty();
    }

    COLUMNS(TID, scaleTID, specialMotionPath_BL, specialMotion_BL, specialMotionPath_BR, specialMotion_BR,
            specialMotionPath_P, specialMotion_P, type_arm, type_pants, type_helmet, type_cap, common, batter, runner,
            defense, catcher)
};

// What a player's model is made of. The rows 1 to 4 are the umpires'.
class PlayerPartsTBL : public KeyedTable<PlayerPartsTBL, PlayerPartsData, &PlayerPartsData::TID> {
public:
    // Empty when he has none, or when it lies among the motions of the other trade.
    static std::string_view GetSpecialMotionName(int cardTID, Engine::E_PLAYER_POSITION role, bool isLeftHand);
};
