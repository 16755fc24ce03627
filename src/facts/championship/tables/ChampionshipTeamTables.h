#pragma once
#include "cards/PlayerPosition.h"
#include "facts/championship/data/ChampionshipTypes.h"
#include "foundation/tables/Table.h"

// What members can play with, and what a room demands of it.

struct ChampionshipSetUpTeamData {
    int groupTID = 0;
    int teamTID = 0, teamGroupTID = 0;
    int rosterTID = 0;  // its lineup, and the cards to make one of
    int orderNo = 0;
    bool isOfficial = false;

    COLUMNS(groupTID, Skip(1), teamTID, teamGroupTID, rosterTID, orderNo, isOfficial)
};
class ChampionshipSetUpTeamTBL
    : public GroupTable<ChampionshipSetUpTeamTBL, ChampionshipSetUpTeamData, &ChampionshipSetUpTeamData::groupTID> {
public:
    static std::vector<Row<Data>> GetTeamList(int groupTID);  // in the order in which they are offered
};

struct ChampionshipSetUpTeamLineupData {
    int rosterTID = 0, cardTID = 0;
    int slotIndex = 0;
    PlayerPosition position{};
    int conditionTID = 0;
    std::array<int, 3> skillTIDs{};

    COLUMNS(rosterTID, cardTID, slotIndex, position, conditionTID, skillTIDs)
};
class ChampionshipSetUpTeamLineupTBL
    : public GroupTable<ChampionshipSetUpTeamLineupTBL, ChampionshipSetUpTeamLineupData,
                        &ChampionshipSetUpTeamLineupData::rosterTID> {};

struct ChampionshipMakeUpPlayerListData {
    int rosterTID = 0, cardTID = 0;
    int conditionTID = 0;
    std::array<int, 3> skillTIDs{};

    COLUMNS(rosterTID, cardTID, conditionTID, skillTIDs)
};
class ChampionshipMakeUpPlayerListTBL
    : public GroupTable<ChampionshipMakeUpPlayerListTBL, ChampionshipMakeUpPlayerListData,
                        &ChampionshipMakeUpPlayerListData::rosterTID> {};

// A limit on a roster: which cards count, and how many of them there must be. The room's limit says what is measured.
struct ChampionshipLineupConditionData {
    int TID = 0;
    int nameID = 0, toolTipID = 0;
    int conditionType = 0;
    int minValue = 0, maxValue = 0;
    int minCount = 0, maxCount = 0;

    bool Counts(int value) const { return minValue <= value && value <= maxValue; }
    bool Allows(int count) const { return minCount <= count && count <= maxCount; }

    COLUMNS(TID, nameID, toolTipID, conditionType, minValue, maxValue, minCount, maxCount)
};
class ChampionshipLineupConditionTBL
    : public KeyedTable<ChampionshipLineupConditionTBL, ChampionshipLineupConditionData,
                        &ChampionshipLineupConditionData::TID, Repeats::Allowed> {};

// Who may join an official championship.
struct ChampionshipUserJoinConditionData {
    int TID = 0;
    int conditionType = 0;
    std::array<int, 5> values{};

    COLUMNS(TID, conditionType, values)
};
class ChampionshipUserJoinConditionTBL
    : public KeyedTable<ChampionshipUserJoinConditionTBL, ChampionshipUserJoinConditionData,
                        &ChampionshipUserJoinConditionData::TID, Repeats::Allowed> {};

// How a room's fees are divided among its best.
struct ChampionshipCustomResultRankData {
    Championship::ChampMode championshipType{};
    int costTID = 0;
    Championship::RankType rankType{};
    int resultRate = 0;  // percent

    COLUMNS(championshipType, costTID, rankType, resultRate)
};
class ChampionshipCustomResultRankTBL
    : public ListTable<ChampionshipCustomResultRankTBL, ChampionshipCustomResultRankData> {
public:
    static Row<Data> GetData(Championship::ChampMode type, int costTID, Championship::RankType rank);
};
