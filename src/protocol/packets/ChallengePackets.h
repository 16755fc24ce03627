/*
 * Messages for challenging a ranker on his weekday: finding the rankers, looking at their rosters
 * and rankings, playing a match and being rewarded. Most of them name the ranker by rankerUID,
 * which ties the separate lists and answers together. A match begins with a start or continue
 * request, goes on with player and inning changes, and is closed by an end or clear request. The
 * requests that close it have no body, so the match they mean has to be known from the player's
 * state. Blocks declared with WIRE are shared between several answers, and a change to one changes
 * each message that holds it.
 */
#pragma once
#include "protocol/packets/LadderMatchPackets.h"

namespace Net {
struct R_MAINSCENE_RANKERBREAK {
    PACKET(20230)
};
// Names the ranker by type, value and account name only. Using RANKBREAKER_USER instead would add
// accountID and division to the message.
struct A_MAINSCENE_RANKERBREAK {
    int32_t seasonNo = 0, remainStartSecond = 0;
    uint8_t rankerType = 0;
    int32_t rankerValue = 0;
    std::string rankerAccountName;
    std::vector<int32_t> markUsers;
    PACKET(20231, seasonNo, remainStartSecond, rankerType, rankerValue, rankerAccountName, markUsers)
};

// Serves both the rewards announced in the ranker list and those handed out in
// E_RANKBREAKER_REWARD.
struct RANKBREAKER_ITEM {
    int32_t itemTID = 0, count = 0;
    WIRE(itemTID, count)
};

// Who a ranker is.
struct RANKBREAKER_USER {
    uint8_t rankType = 0;
    int32_t rankValue = 0;
    std::string accountName;
    int32_t accountID = 0;
    uint8_t division = 0;
    WIRE(rankType, rankValue, accountName, accountID, division)
};

// His day, and what all his challengers have reached together.
struct RANKBREAKER_DAY {
    int32_t weekDay = 0;  // a Challenge::WeekDay
    int32_t goalType = 0, remainSeconds = 0, clearPoint = 0, totalPoint = 0, totalCount = 0;
    WIRE(weekDay, goalType, remainSeconds, clearPoint, totalPoint, totalCount)
};

using R_RANKBREAKER_LIST = As<42500>;
struct A_RANKBREAKER_LIST {
    struct Ranker {
        int32_t rankerUID = 0, rosterUID = 0, teamGroupTID = 0;
        RANKBREAKER_USER user;
        RANKBREAKER_DAY day;
        // The rewards for a cleared and for a failed day are both sent, so the list alone does not
        // say which of them will apply.
        RANKBREAKER_ITEM clearReward, failedReward;
        int32_t breakerRewardTID = 0, rankerRewardTID = 0;
        WIRE(rankerUID, rosterUID, teamGroupTID, user, day, clearReward, failedReward, breakerRewardTID,
             rankerRewardTID)
    };
    struct Own {  // what the player has done on that day
        int32_t rankerUID = 0, point = 0, count = 0, rank = 0;
        // Keeps the last place of each entry. Without it the next entry would be read from the
        // wrong position.
        double unused = 0;
        WIRE(rankerUID, point, count, rank, unused)
    };

    int32_t seasonNo = 0;
    int32_t remainStartSecond = 0;  // negative while the season runs
    int32_t freeCount = 0, matchRankerUID = 0, todayWeekDay = 0;
    std::vector<Ranker> rankers;
    // Match an entry to its ranker by rankerUID and not by index: these are separate lists, and
    // nothing here ties their lengths or order.
    std::vector<Own> own;
    PACKET(42501, seasonNo, remainStartSecond, freeCount, matchRankerUID, todayWeekDay, rankers, own)
};

using R_RANKBREAKER_INVITE = As<42502>;
struct A_RANKBREAKER_INVITE {
    struct ThisWeek {
        int32_t rankerUID = 0, rosterUID = 0;
        RANKBREAKER_USER user;
        RANKBREAKER_DAY day;
        WIRE(rankerUID, rosterUID, user, day)
    };
    // Has neither rosterUID nor day, so R_RANKBREAKER_ROSTERINFO, which takes both UIDs, cannot be
    // filled from next week's list.
    struct NextWeek {
        int32_t rankerUID = 0;
        RANKBREAKER_USER user;
        WIRE(rankerUID, user)
    };

    uint8_t state = 0;
    int32_t thisSeasonNo = 0, nextSeasonNo = 0;
    // Holds two integers between the season numbers and the descriptions, and has to stay in the
    // list for the texts to be found.
    std::array<int32_t, 2> unused{};
    std::string thisDesc, nextDesc;
    std::vector<ThisWeek> thisWeek;
    std::vector<NextWeek> nextWeek;
    PACKET(42503, state, thisSeasonNo, nextSeasonNo, unused, thisDesc, nextDesc, thisWeek, nextWeek)
};

struct R_RANKBREAKER_HISTORY {
    int32_t page = 0;  // from 0, the newest
    PACKET(42504, page)
};
// Seasons and rankers are flat lists joined by seasonNo. A season with seven rankers gives one
// Season and seven Ranker entries, each repeating its number.
struct A_RANKBREAKER_HISTORY {
    struct Season {
        int32_t seasonNo = 0;
        DateTime start, end;
        std::string desc;
        WIRE(seasonNo, start, end, desc)
    };
    struct Ranker {
        int32_t seasonNo = 0, rankerUID = 0;
        RANKBREAKER_USER user;
        // A past day needs only its weekday, so the whole RANKBREAKER_DAY with its goal and
        // remaining time is not sent.
        int32_t weekDay = 0;
        WIRE(seasonNo, rankerUID, user, weekDay)
    };
    struct TopRanker {
        int32_t accountID = 0, inviteCount = 0, rankNo = 0, emblemTID = 0;
        std::string accountName;
        WIRE(accountID, inviteCount, rankNo, emblemTID, accountName)
    };

    int32_t page = 0;
    std::vector<Season> seasons;
    std::vector<Ranker> rankers;
    std::vector<TopRanker> topRankers;
    PACKET(42505, page, seasons, rankers, topRankers)
};

struct R_RANKBREAKER_RANKINGLIST {
    int32_t rankerUID = 0;
    bool isTopRank = false;
    PACKET(42520, rankerUID, isTopRank)
};
// The request chooses with a bool but the answer names its list by number. Compare list with top
// and do not test for nonzero: 0 and 2 both mean the list around the player.
struct A_RANKBREAKER_RANKINGLIST {
    static constexpr uint8_t top = 1;  // any other list is the one around the player
    struct Row {
        int32_t accountID = 0, point = 0, ranking = 0, emblemTID = 0;
        std::string accountName;
        WIRE(accountID, point, ranking, emblemTID, accountName)
    };

    int32_t rankerUID = 0;
    uint8_t list = 0;
    std::vector<Row> rows;
    PACKET(42521, rankerUID, list, rows)
};

struct R_RANKBREAKER_ROSTERINFO {
    int32_t rankerUID = 0, rosterUID = 0;
    PACKET(42522, rankerUID, rosterUID)
};
// No card UIDs are sent, so cardTID is the only link from a Place in the lineup to its Card. Two
// cards with the same TID could not be told apart by it.
struct A_RANKBREAKER_ROSTERINFO {
    struct Card {
        int32_t cardTID = 0;
        uint8_t enhanceCount = 0;
        int32_t conditionTID = 0;
        uint8_t trainingCount = 0;
        std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
        std::array<int32_t, 3> skillTIDs{};
        WIRE(cardTID, enhanceCount, conditionTID, trainingCount, trainingStats, skillTIDs)
    };
    struct Place {
        int32_t cardTID = 0;
        uint8_t position = 0, index = 0;
        WIRE(cardTID, position, index)
    };

    int32_t rankerUID = 0;
    std::string accountName;
    int32_t accountID = 0, teamGroupTID = 0;
    int32_t uniformTID = 0, uniformEffTID = 0, patchTID = 0, patchEffTID = 0, emblemTID = 0;
    std::vector<Card> cards;
    std::vector<Place> lineup;
    std::vector<MATCH_STAFF> staff;
    std::vector<MATCH_TEAMDECK> teamDecks;
    PACKET(42523, rankerUID, accountName, accountID, teamGroupTID, uniformTID, uniformEffTID, patchTID, patchEffTID,
           emblemTID, cards, lineup, staff, teamDecks)
};

// A match, from its start to its end. E_RANKBREAKER_MATCHINFO follows the answers that begin it or take it up again.
struct R_RANKBREAKER_START {
    int32_t rankerUID = 0;
    int32_t ticketUID = 0;  // 0 for none
    PACKET(42506, rankerUID, ticketUID)
};
// A ticketCount of 0 does not by itself mean a free challenge, since spending the last ticket
// leaves 0 too. Look at ticketUID: 0 is free, anything else is the ticket that was used.
struct A_RANKBREAKER_START {
    int32_t freeCount = 0;
    int32_t ticketUID = 0, ticketCount = 0;  // the one that was spent, and what is left of it; 0 for a free challenge
    PACKET(42507, freeCount, ticketUID, ticketCount)
};

// Names no ticket, as the match has already begun. The answer has no body either; the state of the
// match comes with E_RANKBREAKER_MATCHINFO.
struct R_RANKBREAKER_CONTINUE {
    int32_t rankerUID = 0;
    PACKET(42508, rankerUID)
};
using A_RANKBREAKER_CONTINUE = As<42509>;

// Writes out its id and Fields by hand where the other messages use PACKET, because values from
// KEPT_MATCH have to be mixed with those of each team, side by side.
struct E_RANKBREAKER_MATCHINFO : KEPT_MATCH {
    int32_t gameNo = 0;
    bool isContinue = false;
    uint8_t userSide = 0;  // a FieldType
    int32_t stadiumTID = 0, weatherTID = 0, timeTID = 0;
    uint8_t temperature = 0, playType = 0;
    BothSides<VERSUS_TEAM> teams;  // each with its group for its TID

    static constexpr uint16_t id = 42510;
    // The members are passed by reference from a method that is not const, so one list can serve
    // an archive that reads as well as one that writes. The order of the calls is the order of the
    // message.
    template <class Archive>
    void Fields(Archive& archive) {
        archive(gameNo, isContinue, userSide, stadiumTID, weatherTID, timeTID, temperature, playType, inningType,
                inning, count);
        // Side 0 is passed whole before side 1, so batterIndex[0] comes before the second team's
        // name. Passing batterIndex, pitchCount or holdCondition as whole arrays would give
        // another layout. The emblem belongs to the team but comes last, after these counters.
        for (size_t side : {0, 1}) {
            VERSUS_TEAM& team = teams[side];
            archive(team.teamName, team.userID, team.teamTID, team.wear, team.starter, batterIndex[side],
                    pitchCount[side], holdCondition[side], team.emblemTID);
        }
        // These members come from KEPT_MATCH and follow once both sides are done.
        archive(sides, scores, changes, records, runners, decisions, situations);
    }
};

using R_RANKBREAKER_MATCH_PLAYER_CHANGE = As<42511, INGAME_PLAYER_CHANGE>;
using A_RANKBREAKER_MATCH_PLAYER_CHANGE = As<42512, INGAME_PLAYER_CHANGE>;
using R_RANKBREAKER_MATCH_INNING_CHANGE = As<42514, INGAME_INNING_CHANGE>;
using A_RANKBREAKER_MATCH_INNING_CHANGE = As<42515, INGAME_INNING_CHANGE>;

using R_RANKBREAKER_END = As<42517>;
// The flags stand behind the factors they govern, so a factor can be judged only when the whole
// message has been read: with isFirst false, a firstBonusPer other than 0 means nothing. With
// basicSum 300 and bonusSum 150 the player gets 450, while money is his balance and not a third
// part of that sum.
struct A_RANKBREAKER_END {
    int32_t addPoint = 0;
    uint8_t moneyType = 0;
    int32_t moneySubType = 0;
    int32_t resultReward = 0, recordReward = 0;
    uint8_t firstBonusPer = 0, todayBonusPer = 0;  // factors, which count only with their flag
    int32_t basicSum = 0, bonusSum = 0;            // together they are what he gets
    bool isFirst = false, isToday = false;
    uint8_t unused = 0;
    int64_t money = 0;  // that he has now
    int32_t totalPoint = 0, rankerUID = 0;
    PACKET(42518, addPoint, moneyType, moneySubType, resultReward, recordReward, firstBonusPer, todayBonusPer, basicSum,
           bonusSum, isFirst, isToday, unused, money, totalPoint, rankerUID)
};

using R_RANKBREAKER_CLEAR = As<42524>;
using A_RANKBREAKER_CLEAR = As<42525>;

// How a day has ended, for somebody who took part in it.
struct E_RANKBREAKER_REWARD {
    struct Reward {
        uint8_t type = 0;  // a Challenge::DayReward::Type
        RANKBREAKER_ITEM item;
        WIRE(type, item)
    };

    bool isRanker = false;
    int32_t myRanking = 0, seasonNo = 0, rankerUID = 0;
    // The same four goal values as in RANKBREAKER_DAY, but without weekDay and remainSeconds, so
    // that block does not fit here.
    int32_t goalType = 0, clearPoint = 0, totalPoint = 0, totalCount = 0;
    // Each entry has its own type, so one player can get several kinds of reward for the same day.
    std::vector<Reward> rewards;
    PACKET(42519, isRanker, myRanking, seasonNo, rankerUID, goalType, clearPoint, totalPoint, totalCount, rewards)
};
}  // namespace Net
