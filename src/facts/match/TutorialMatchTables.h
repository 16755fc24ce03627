/*
 * Describes the rows of two tutorial tables: lineups, grouped so that one teamTID leads to several
 * cards, and conditions, looked up by a single cardTID.
 */
#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

struct TutorialMatchTeamLineupData {
    int teamTID = 0;
    int cardTID = 0;
    int lineupIndex = 0;
    PlayerPosition position{};

    COLUMNS(teamTID, cardTID, lineupIndex, position)
};

class TutorialMatchTeamLineupTBL : public GroupTable<TutorialMatchTeamLineupTBL, TutorialMatchTeamLineupData,
                                                     &TutorialMatchTeamLineupData::teamTID> {};

struct TutorialMatchPlayerInfoData {
    int cardTID = 0;
    int conditionTID = 0;

    COLUMNS(cardTID, conditionTID)
};

class TutorialMatchPlayerInfoTBL : public KeyedTable<TutorialMatchPlayerInfoTBL, TutorialMatchPlayerInfoData,
                                                     &TutorialMatchPlayerInfoData::cardTID> {
public:
    /* A card without a row gives 0, which a caller can't tell from a row whose conditionTID is 0. */
    static int GetConditionTID(int cardTID) {
        auto row = GetData(cardTID);
        return row ? row->conditionTID : 0;
    }
};
