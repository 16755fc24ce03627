#pragma once
#include <map>

#include "cards/items/ItemUnit.h"
#include "facts/championship/data/ChampionshipUser.h"
#include "facts/championship/tables/ChampionshipOptionTables.h"

namespace Championship {
// When the rounds begin.
struct RoomTimeTable {
    struct Time {
        int roundNo = 0;
        DateTime date;
    };

    int Count() const { return int(lstTimeTables.size()); }
    void Add(int roundNo, DateTime date) { lstTimeTables.push_back({roundNo, date}); }
    void Begin(int roundNo, DateTime date);  // sooner than planned, so all after it are too
    DateTime Get(int roundNo) const;         // the first date there is when none is known
    void Sort();
    void Clear() { lstTimeTables.clear(); }

    std::vector<Time> lstTimeTables;
};

// What a room demands of its members' teams: a row of ChampionshipLineupConditionTBL for each kind.
struct Limit {
    NESTED_ENUM(Type, Roster_AvgOvr, Roster_CardOvr, Roster_CardKind, OfficialJoin, Max)

    void Add(Type type, int conditionTID) { datas[type] = conditionTID; }
    int Get(Type type) const;  // 0 when it isn't limited
    void Clear() { datas.clear(); }

    std::map<Type, int> datas;
};

// What each rank is paid.
struct Reward {
    void Add(RankType rank, ItemUnit item) { rewards.emplace(rank, item); }  // the first one stays
    ItemUnit Get(RankType rank) const;
    void Clear() { rewards.clear(); }

    std::map<RankType, ItemUnit> rewards;
};

// What comes before an official tournament.
struct Tryout {
    int UID = 0;  // the official championship
    int memberCount = 0, maxMemberCount = 0;
    bool isMatchPlaying = false, isReward = false;
    int totalPlayUserCount = 0;
};

struct RoomInfo {
    int remainSec() const { return int(remainTimer.totalSeconds()); }  // negative once it is over
    void SetRemainSec(int seconds) { remainTimer.Active(seconds); }
    bool isWaiting() const { return roomState == RoomState::Recruit || roomState == RoomState::StartWait; }
    bool isPlaying() const;
    bool isDivision() const;  // a large bracket begins in eight groups
    bool IsManager(int accountID) const { return manager.accountID == accountID; }

    void SetInning(int optionTID);
    void SetEntry(int optionTID);
    void SetCost(int optionTID);
    void SetPlayerType(int optionTID);
    bool EntryOptionDownGrade(int entryTID);  // the tournament is played with a smaller size than the room had
    bool UpdateRoomState();                   // by its state and what is left of the time; whether it has changed
    void Clear();

    int roomID = 0;
    std::string roomName;
    int password = 0;
    bool isSecret = false;
    ChampMode champType{};
    ChampState champState{};
    RoomState roomState{};
    int roundNo = 0, roundOf = 0;
    int memberCount = 0, minMemberCount = 0, maxMemberCount = 0;
    bool isJoinRoom = false;
    int totalRoundNo = 0, totalRoundOf = 0;
    int inning = 0;
    Match::PlayType versusKind{};
    int startReadyTerm = 0, roundTime = 0, playSingleTerm = 0, playBlockTerm = 0;  // seconds
    int64_t joinFee = 0;
    MoneyType joinFeeType = MoneyType::Max;
    RosterType useRoster{};
    int rosterGroupTID = 0;
    RoomTimeTable timeTables;
    std::string joinLimitName;
    Limit limits;
    Reward rewards;
    Tryout tryout;
    User manager;
    Row<ChampionshipInningOptionData> inningData;
    Row<ChampionshipEntryOptionData> entryData;
    Row<ChampionshipCostOptionData> costData;
    Row<ChampionshipPlayerTypeOptionData> rosterData;
    ExpireTimer remainTimer;  // the end of its state
};

struct RoomList {
    int Count() const { return int(roomList.size()); }
    Shared<RoomInfo> Get(int index) const;
    Shared<RoomInfo> Find(int roomID) const;
    Shared<RoomInfo> FindOfficial(int officialID) const;
    void Add(Shared<RoomInfo> room) { roomList.push_back(std::move(room)); }
    void Clear() { *this = {}; }

    std::vector<Shared<RoomInfo>> roomList;
    int startIndex = 0, maxCount = 0;  // where this page begins, and of how many rooms
};

// What the player has joined. The room has a number here that only he knows, and another in the lists.
struct RoomJoinInfo {
    int officialID = 0, roomID = 0;
    bool isRoomEnter = false;
};

struct RoomSetInfo {
    std::string roomName;
    int password = 0;
    int playerTypeTID = 0, inningOptionTID = 0, entryOptionTID = 0, costOptionTID = 0;
};
}  // namespace Championship
