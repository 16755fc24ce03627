#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

// The arm a player throws with, then the side he bats from: right, left or both.
ENUM(PlayerHand, RTRH, RTLH, LTRH, LTLH, RTBH, LTBH, TOTAL)
// The arm a pitcher throws with, and from where.
ENUM(PlayerPitcherHand, None = -1, R_Over, R_Side, R_Under, L_Over, L_Side, L_Under, TOTAL)

struct PlayerData {
    int cardTID = 0;
    int cardGroupTID = 0, cardClassTID = 0, cardKindTID = 0;
    int playerTID = 0;  // the person
    int year = 0;
    int teamGroupTID = 0, teamTID = 0;  // his club, and its team of that season
    std::string name;
    int backNO = 0;
    PlayerPosition mainposition{};
    PlayerHand hithand{};
    PlayerPitcherHand throwhand{};
    int race = 0, skin = 0;
    std::array<int, 3> tendency{};  // 0 or less is none
    std::string photo, photoPath, emblem;
    int partsTID = 0;      // of his model in the match
    int conditionTID = 0;  // his good and bad days of a week
    std::string backName, titleName;

    mutable int nameOrder = 0;  // his place among all names, from 1: sorting cards by name compares these

    bool IsHaveTendency() const {
        return std::ranges::any_of(tendency, [](int TID) { return TID > 0; });
    }

    COLUMNS(cardTID, cardGroupTID, cardClassTID, cardKindTID, playerTID, year, teamGroupTID, teamTID, name, backNO,
            mainposition, hithand, throwhand, race, skin, tendency, photo, photoPath, emblem, partsTID, conditionTID,
            backName, titleName)
};

// Every card there is. Its ratings, pitches and positions stand in tables of their own.
class PlayerTBL : public KeyedTable<PlayerTBL, PlayerData, &PlayerData::cardTID> {
public:
    static int GetCount() { return int(GetDatas().size()); }
    static RowList<Data> FindPlayerTID(int playerTID) { return Inst().dicUnique.Find(playerTID); }
    static std::vector<Row<Data>> FindPlayerTIDAndYear(int playerTID, int year);
    static bool IsHasPlayerTID(int playerTID) { return !FindPlayerTID(playerTID).empty(); }

    bool Load(TableReader& reader) override;
    void Destroy() override;

protected:
    void AddData(const Data& row) override;

private:
    RowLists<Data> dicUnique;
};
