#pragma once
#include "match/presentation/players/TeamPartsTBL.h"

// All that decides what one player wears, and the items that follow from it. Below 1 there is none.
struct PartsSource {
    Row<PlayerPartsData> player;
    Row<TeamPartsData> team;
    bodyType body = bodyType::normal;
    raceType race = raceType::asia;
    int skin = -1;
    std::string backNo, backName;

    PartsSource(int playerTID, int playerCardTID, int teamPartsTID);
    static PartsSource Umpire(Engine::E_PLAYER_POSITION role);
    static PartsSource Coach(Engine::E_PLAYER_POSITION role, int teamPartsTID);
    static std::vector<int> GatherSkinParts();  // all bare arms and hands that there are

    bool isValid() const { return player && team; }

    // Of trousers and helmets only those that are the same whatever he does; the others have variants.
    int GetPartsID(partsType type) const;
    int GetPantsPartsID(pantsVar var) const;
    int GetHelmetPartsID(helmetVar var) const;

private:
    static PartsSource Official(int face, int teamPartsTID);
    int FindSkinParts(partsType type) const;
};
