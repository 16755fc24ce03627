#pragma once
#include "cards/tables/PlayerPartsTBL.h"

struct TeamPartsUndershirts {
    int undershirtL = 0, undershirtR = 0, undershirtHalfL = 0, undershirtHalfR = 0;

    COLUMNS(undershirtL, undershirtR, undershirtHalfL, undershirtHalfR)
};

struct TeamPartsBatter {
    int helmetNormalL = 0, helmetNormalR = 0, helmetBoth = 0, helmetGuardL = 0, helmetGuardR = 0, batL = 0, batR = 0;

    COLUMNS(helmetNormalL, helmetNormalR, helmetBoth, helmetGuardL, helmetGuardR, batL, batR)
};

struct TeamPartsUniform {
    int upperBody = 0, lowerNormal = 0, lowerSocks = 0, lowerGuardL = 0, lowerGuardR = 0;

    COLUMNS(upperBody, lowerNormal, lowerSocks, lowerGuardL, lowerGuardR)
};

struct TeamPartsData {
    int TID = 0;
    std::string name;
    int year = 0, groupTID = 0;
    std::string res_dugout;
    std::array<TeamPartsUndershirts, size_t(bodyType::total)> undershirts;
    int spike = 0;
    TeamPartsBatter batter;
    int capNormal = 0, capSnapback = 0;
    PlayerPartsDefense defense;
    PlayerPartsCatcher catcher;
    std::array<TeamPartsUniform, size_t(bodyType::total)> uniform;
    std::string nameFont, numberFont;  // a row may end before either

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(TID, name, year, groupTID, res_dugout, undershirts, spike, batter, capNormal, capSnapback, defense,
                   catcher, uniform);
        for (std::string* font : {&nameFont, &numberFont})
            if (!cells.isEnd()) cells.Read(*font);
    }
};

// What a side wears, at home or away.
class TeamPartsTBL : public KeyedTable<TeamPartsTBL, TeamPartsData, &TeamPartsData::TID> {
public:
    static constexpr int umpires = 1;
};
