#pragma once
#include "foundation/tables/Table.h"

// Kits and items in their former layouts. They are loaded where a package has them; nobody is dressed from them.

struct TeamUniformData {
    int teamTID = 0;
    std::string szTeamName;
    int nYear = 0, teamGroupTID = 0;
    std::string szDugOut;
    int nUnderShirtLongL = 0, nUnderShirtLongR = 0, nUnderShirtHalf = 0, nCap1 = 0, nCap2 = 0;
    int nHelmetR = 0, nHelmetL = 0, gladiatorHelmetL = 0, gladiatorHelmetR = 0;
    int nBody = 0, nBodyFat = 0, nPants = 0, nPantsFat = 0, nPantsShort = 0, nPantsShortFat = 0, nShoes = 0;
    int nCBody = 0, nCFoot = 0, nCHelmet = 0, nCGlove = 0;
    std::string fontType;
    bool useFrontFont = false, useNameTexture = false;
    int nStrokeColorBack = 0, nStroke2ColorBack = 0, nNumColorBack = 0;
    int nStrokeColorFront = 0, nStroke2ColorFront = 0, nNumColorFront = 0;
    int nNameColor = 0, nameStrokeColor = 0;
    std::string szPreview;

    COLUMNS(teamTID, szTeamName, nYear, teamGroupTID, szDugOut, nUnderShirtLongL, nUnderShirtLongR, nUnderShirtHalf,
            nCap1, nCap2, nHelmetR, nHelmetL, gladiatorHelmetL, gladiatorHelmetR, nBody, nBodyFat, nPants, nPantsFat,
            nPantsShort, nPantsShortFat, nShoes, nCBody, nCFoot, nCHelmet, nCGlove, fontType, IfOne{useFrontFont},
            nStrokeColorBack, nStroke2ColorBack, nNumColorBack, nStrokeColorFront, nStroke2ColorFront, nNumColorFront,
            IfOne{useNameTexture}, nNameColor, nameStrokeColor, szPreview)
};

class TeamUniformTBL : public KeyedTable<TeamUniformTBL, TeamUniformData, &TeamUniformData::teamTID> {};

struct PartsItemOption {
    struct Surface {
        std::string szMaterial, szNormal, szCube, szTexturePath, szTexture;
        int nColor = 0;

        COLUMNS(szMaterial, szNormal, szCube, szTexturePath, szTexture, nColor)
    };

    int number = 0, nMaterialCount = 0;
    std::array<Surface, 2> surfaces;

    COLUMNS(number, nMaterialCount, surfaces)
};

struct PartsItemData_old {
    int nPartsTID = 0;
    std::string szName;
    int eType = 0, nSex = 0;
    std::string szMesh;
    std::array<PartsItemOption, 3> option;

    COLUMNS(nPartsTID, szName, eType, nSex, szMesh, option)
};

class PlayerDefinePartsItemTBL
    : public KeyedTable<PlayerDefinePartsItemTBL, PartsItemData_old, &PartsItemData_old::nPartsTID> {};
