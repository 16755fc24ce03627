/*
 * Holds the reward rows for games, final ranks, first titles and player awards, and finds them by
 * key. Where several columns make up the key, they are packed into one integer, and GetData()
 * packs its arguments with the same MakeKey() as the row's key(), so a change of layout reaches
 * both. The first titles are keyed by level alone.
 */
#pragma once
#include "cards/items/ItemUnit.h"
#include "facts/season/awards/PlayerAwardType.h"
#include "foundation/tables/Table.h"

// What a season pays. The service pays by these tables; the screens show from them what can be won, and what was.

struct SeasonResultGameData {
    // These are matched against the winLose and gameType columns, so a changed number finds other
    // rows.
    static constexpr int win = 0, lose = 1, draw = 2;
    static constexpr int byHand = 0, simulated = 1;
    // Level has the low 8 bits, winLose the next 8, gameType the rest: level 3, a draw, simulated
    // is 3 + 512 + 65536 = 66051. A level above 255 would run into winLose.
    static int MakeKey(int level, int gameType, int winLose) { return level | winLose << 8 | gameType << 16; }
    int key() const { return MakeKey(seasonLV, gameType, winLose); }

    int seasonLV = 0;
    int gameType = 0;  // by hand, simulated, quick
    int winLose = 0;
    int expValue = 0, goldValue = 0;

    COLUMNS(seasonLV, gameType, winLose, expValue, goldValue)
};

class SeasonResultGameTBL : public KeyedTable<SeasonResultGameTBL, SeasonResultGameData, &SeasonResultGameData::key> {
public:
    static Row<Data> GetData(int level, int gameType, int winLose) {
        return KeyedTable::GetData(Data::MakeKey(level, gameType, winLose));
    }

    // Of a game by hand, for the balls in play off his bat and his pitches: what he leaves to the computer pays no more
    // than if he had watched it all.
    static int GoldByHand(int level, int winLose, int ballsInPlay);
};

struct SeasonGameRewardData {
    // The play type comes first here and fills the low 16 bits: play type 2 at level 3 is 196610.
    // Both are plain ints, so swapped arguments compile and look up another row.
    static int MakeKey(int playType, int level) { return playType | level << 16; }
    int key() const { return MakeKey(playType, level); }

    int playType = 0, level = 0;
    ItemUnit winReward, drawReward, loseReward;

    COLUMNS(playType, level, winReward.itemTID, winReward.itemCount, drawReward.itemTID, drawReward.itemCount,
            loseReward.itemTID, loseReward.itemCount)
};

class SeasonGameRewardTBL : public KeyedTable<SeasonGameRewardTBL, SeasonGameRewardData, &SeasonGameRewardData::key> {
public:
    static Row<Data> GetData(int playType, int level) { return KeyedTable::GetData(Data::MakeKey(playType, level)); }
};

struct SeasonPennantRaceRewardData {
    // Level 3, rank 1 is 3 * 65536 + 1 = 196609; the rank must stay below 65536.
    static int MakeKey(int level, int rank) { return rank | level << 16; }
    int key() const { return MakeKey(seasonLV, teamRank); }

    int seasonLV = 0, teamRank = 0;
    ItemUnit rewardItem;

    COLUMNS(seasonLV, teamRank, rewardItem.itemTID, rewardItem.itemCount)
};

class SeasonPennantRaceRewardTBL
    : public KeyedTable<SeasonPennantRaceRewardTBL, SeasonPennantRaceRewardData, &SeasonPennantRaceRewardData::key> {
public:
    static Row<Data> GetData(int level, int rank) { return KeyedTable::GetData(Data::MakeKey(level, rank)); }
};

struct SeasonPostSeasonRewardData {
    // Equal keys in the pennant race table do no harm, since each table is searched by itself.
    static int MakeKey(int level, int rank) { return rank | level << 16; }
    int key() const { return MakeKey(seasonLV, teamRank); }

    int teamRank = 0;  // 1 is the champion, 2 has lost the final
    int seasonLV = 0;
    ItemUnit rewardItem;

    // Rank is read before level, the other way round from the pennant race rows.
    COLUMNS(teamRank, seasonLV, rewardItem.itemTID, rewardItem.itemCount)
};

class SeasonPostSeasonRewardTBL
    : public KeyedTable<SeasonPostSeasonRewardTBL, SeasonPostSeasonRewardData, &SeasonPostSeasonRewardData::key> {
public:
    static Row<Data> GetData(int level, int rank) { return KeyedTable::GetData(Data::MakeKey(level, rank)); }
};

struct SeasonWinFirstRewardData {
    int seasonLV = 0;
    // Not part of the key, which tells rows apart by level only.
    bool isFirst = false;
    ItemUnit rewardItem;

    COLUMNS(seasonLV, isFirst, rewardItem.itemTID, rewardItem.itemCount)
};

// For the first title of each level.
class SeasonWinFirstRewardTBL
    : public KeyedTable<SeasonWinFirstRewardTBL, SeasonWinFirstRewardData, &SeasonWinFirstRewardData::seasonLV> {
public:
    // Any rank but 1 gets an empty row without a lookup.
    static Row<Data> GetData(int level, int rank) { return rank == 1 ? KeyedTable::GetData(level) : Row<Data>(); }
};

struct SeasonPlayerRewardData {
    // Level 2, ranking 1 and an award type of value 4 make 2 + 256 + 262144 = 262402. Level and
    // ranking must each stay below 256, or two awards could share a key.
    static int MakeKey(int level, PlayerAwardType type, int ranking) { return level | ranking << 8 | +type << 16; }
    int key() const { return MakeKey(seasonLevel, awardType, ranking); }

    int seasonLevel = 0;
    PlayerAwardType awardType{};
    int ranking = 0;
    ItemUnit rewardItem;

    COLUMNS(seasonLevel, awardType, ranking, rewardItem.itemTID, rewardItem.itemCount)
};

class SeasonPlayerRewardTBL
    : public KeyedTable<SeasonPlayerRewardTBL, SeasonPlayerRewardData, &SeasonPlayerRewardData::key> {
public:
    static Row<Data> GetData(int level, PlayerAwardType type, int ranking) {
        return KeyedTable::GetData(Data::MakeKey(level, type, ranking));
    }
};
