#pragma once
#include "cards/MoneyType.h"
#include "facts/championship/data/ChampionshipTypes.h"
#include "facts/match/PlayModuleType.h"
#include "foundation/tables/AlignedTable.h"

// What a championship can be like. Minutes here are seconds in the rooms.

struct ChampionshipDefaultOptionData {
    Championship::ChampMode championshipType{};
    int inningOptionTID = 0, entryOptionTID = 0, costOptionTID = 0, playerOptionTID = 0;

    COLUMNS(championshipType, inningOptionTID, entryOptionTID, costOptionTID, playerOptionTID)
};
class ChampionshipDefaultOptionTBL
    : public KeyedTable<ChampionshipDefaultOptionTBL, ChampionshipDefaultOptionData,
                        &ChampionshipDefaultOptionData::championshipType, Repeats::Allowed> {};

// A round counts down. First both must be ready, then one may start alone, at last nobody begins any more.
struct ChampionshipInningOptionData {
    int TID = 0;
    Match::PlayType versusKind{};
    int inning = 0;                            // 0 is the tie-break
    int intervalTime = 0;                      // minutes of a round
    int singlePlayTime = 0, shutdownTime = 0;  // minutes that are left
    int inningStringID = 0, align = 0;

    COLUMNS(TID, versusKind, inning, intervalTime, singlePlayTime, shutdownTime, inningStringID, align)
};
class ChampionshipInningOptionTBL : public AlignedTable<ChampionshipInningOptionTBL, ChampionshipInningOptionData,
                                                        &ChampionshipInningOptionData::TID, Repeats::Allowed> {
public:
    static Row<Data> GetDataByInning(int inning);
    static std::vector<Row<Data>> GetInningList();  // one for each length
};

struct ChampionshipEntryOptionData {
    int TID = 0;
    int entryMin = 0, entryMax = 0;
    int maxRound = 0;
    int align = 0;
    bool isOnlyOfficial = false;

    COLUMNS(TID, entryMin, entryMax, maxRound, align, isOnlyOfficial)
};
class ChampionshipEntryOptionTBL : public AlignedTable<ChampionshipEntryOptionTBL, ChampionshipEntryOptionData,
                                                       &ChampionshipEntryOptionData::TID, Repeats::Allowed> {};

struct ChampionshipCostOptionData {
    int TID = 0;
    MoneyType guestCostType{};
    int guestCost = 0;
    int align = 0;

    COLUMNS(TID, guestCostType, guestCost, align)
};
class ChampionshipCostOptionTBL : public AlignedTable<ChampionshipCostOptionTBL, ChampionshipCostOptionData,
                                                      &ChampionshipCostOptionData::TID, Repeats::Allowed> {};

struct ChampionshipPlayerTypeOptionData {
    int TID = 0;
    Championship::RosterType rosterType{};
    int rosterTID = 0;  // a group of ChampionshipSetUpTeamTBL
    int nameStringID = 0, align = 0;
    bool isOfficial = false;

    COLUMNS(TID, rosterType, rosterTID, nameStringID, align, isOfficial)
};
class ChampionshipPlayerTypeOptionTBL
    : public AlignedTable<ChampionshipPlayerTypeOptionTBL, ChampionshipPlayerTypeOptionData,
                          &ChampionshipPlayerTypeOptionData::TID, Repeats::Allowed> {};
