/*
 * Names the pictures that stand for a team on cards, menus and backgrounds, such as its emblem in
 * several sizes. Rows are keyed by the team, and GetDataFromGroupTID serves callers who know only
 * the club.
 */
#pragma once
#include "foundation/tables/Table.h"

struct TeamResourceData {
    int teamTID = 0;
    int teamGroupTID = 0;
    // The names of its pictures
    std::string emblem_64, emblem_430, emblem_340, emblem_410, emblem_700;
    std::string mainPitcherImage, mainBatterImage;
    std::string createBG, createEffect;
    std::string emblem3D_A, emblem3D_H;
    std::string userInfoBG, userInfoClubBG;
    std::string emblemBG_410, emblemBG_Scroe;
    std::string mainMenuPlayer_B, mainMenuPlayer_F;
    std::string mainMenu_Line_B, mainMenu_Line_M, mainMenu_Line_F;
    std::string mainMenu_Overall;

    // The order of the columns, which the fields above follow; a name listed out of place would
    // take its neighbour's picture, and nothing would fail, since all of these are strings.
    COLUMNS(teamTID, teamGroupTID, emblem_64, emblem_430, emblem_340, emblem_410, emblem_700, mainPitcherImage,
            mainBatterImage, createBG, createEffect, emblem3D_A, emblem3D_H, userInfoBG, userInfoClubBG, emblemBG_410,
            emblemBG_Scroe, mainMenuPlayer_B, mainMenuPlayer_F, mainMenu_Line_B, mainMenu_Line_M, mainMenu_Line_F,
            mainMenu_Overall)
};

class TeamResourceTBL : public KeyedTable<TeamResourceTBL, TeamResourceData, &TeamResourceData::teamTID> {
public:
    static int Count() { return int(GetDatas().size()); }
    static Row<Data> GetDataFromGroupTID(int teamGroupTID);  // the club's first row
};
