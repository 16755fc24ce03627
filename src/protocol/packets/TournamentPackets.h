#pragma once
#include "protocol/packets/LoginPackets.h"
#include "protocol/packets/MatchReportPackets.h"
#include "protocol/packets/OfficialPackets.h"

// The championship server: a room with its members and their tournament.
namespace Net {
namespace Champ {  // the match server has packets of the same names
struct R_USER_JOIN {
    LoginAuth auth;
    int32_t roomID = 0;
    PACKET(12001, auth, roomID)
};
struct A_USER_JOIN {
    int32_t roomID = 0;
    PACKET(12002, roomID)
};
}  // namespace Champ
using R_USER_JOIN_CHAMP = Champ::R_USER_JOIN;
using A_USER_JOIN_CHAMP = Champ::A_USER_JOIN;

struct CHAMP_MATCH {
    int32_t roundNo = 0, matchNo = 0;
    uint8_t matchState = 0, drawType = 0;  // Championship::MatchState, DrawRecType
    int32_t topSeedNo = 0, botSeedNo = 0;
    int16_t topScore = 0, botScore = 0, topRecord = 0, botRecord = 0;
    int32_t winSeedNo = 0;
    WIRE(roundNo, matchNo, matchState, drawType, topSeedNo, botSeedNo, topScore, botScore, topRecord, botRecord,
         winSeedNo)
};

using R_CHAMP_INFO = As<12003>;
struct A_CHAMP_INFO {
    struct Member {
        CHAMP_MEMBER member;
        int32_t seedNo = 0, roundNo = 0, tryoutPoint = 0, tryoutRank = 0;
        uint8_t isReady = 0, unused = 0;
        WIRE(member, seedNo, roundNo, tryoutPoint, tryoutRank, isReady, unused)
    };
    struct Card : CHAMP_CARD {  // its slot comes first here
        WIRE(cardTID, conditionTID, conditionSteps, enhanceCount, slotIndex, position, trainingStats, skillTIDs)
    };

    uint8_t unused = 0;
    int32_t officialID = 0;
    CHAMP_ROOM room;
    std::vector<Member> members;
    std::vector<CHAMP_MATCH> matches;
    std::vector<CHAMP_ROUND_DATE> rounds;
    std::vector<CHAMP_RANK_ITEM> rewards;
    int32_t teamTID = 0;  // the player's own team
    std::vector<Card> cards;
    CHAMP_EQUIPMENT uniform, patch;
    std::vector<MYCLUB_INFO::Staff> staff;
    std::vector<A_TEAM_DECK> teamDecks;
    int32_t tryoutMemberCount = 0, tryoutMaxMemberCount = 0;
    CHAMP_LIMITS limits;
    PACKET(12004, unused, officialID, room, members, matches, rounds, rewards, teamTID, cards, uniform, patch, staff,
           teamDecks, tryoutMemberCount, tryoutMaxMemberCount, limits)
};

struct E_CHAMP_JOIN {
    CHAMP_MEMBER member;
    PACKET(12005, member)
};
struct E_CHAMP_CANCEL {
    uint8_t reason = 0;
    PACKET(12006, reason)
};

using R_CHAMP_STARTTIME_REDUCTION = As<12007>;
using A_CHAMP_STARTTIME_REDUCTION = As<12008>;
struct E_CHAMP_STARTTIME_REDUCTION {
    int32_t remainSec = 0;
    PACKET(12009, remainSec)
};

// Where a member stands in the bracket.
struct CHAMP_SEED {
    int32_t accountID = 0, roundNo = 0, seedNo = 0;
    WIRE(accountID, roundNo, seedNo)
};
struct E_CHAMP_TOURNAMENT_START {
    int32_t roundNo = 0, remainSec = 0;
    uint8_t champState = 0;
    int32_t entryTID = 0;  // the smaller size that the tournament is played with; 0 is the room's
    std::vector<CHAMP_SEED> seeds;
    std::vector<CHAMP_MATCH> matches;
    DateTime startDate;
    PACKET(12010, roundNo, remainSec, champState, entryTID, seeds, matches, startDate)
};
struct E_CHAMP_TOURNAMENT_UPDATE {
    int32_t roundNo = 0, remainSec = 0;
    std::vector<CHAMP_SEED> seeds;
    std::vector<CHAMP_MATCH> matches;  // those that have changed
    DateTime startDate;
    PACKET(12011, roundNo, remainSec, seeds, matches, startDate)
};
struct E_CHAMP_TOURNAMENT_END {
    uint8_t unused = 0;
    PACKET(12012, unused)
};
using R_CHAMP_TOURNAMENT_REWARD = As<12013>;
using A_CHAMP_TOURNAMENT_REWARD = As<12014, CHAMP_TOURNAMENT_REWARD>;

// Matches

struct R_CHAMP_MATCH_START {
    uint8_t isReady = 0;
    PACKET(12015, isReady)
};
struct A_CHAMP_MATCH_START {
    uint8_t isReady = 0, isContinue = 0;
    uint32_t matchID = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(12016, isReady, isContinue, matchID, host, port)
};
struct E_CHAMP_CHANGE_READY_STATE {
    int32_t accountID = 0;
    uint8_t isReady = 0;
    PACKET(12017, accountID, isReady)
};
using N_CHAMP_SCENE_OUT = As<12018>;

using R_CHAMP_MATCH_CONTINUE = As<12019>;
struct A_CHAMP_MATCH_CONTINUE {
    uint32_t matchID = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(12020, matchID, host, port)
};
struct E_MATCH_MATCHING_CHAMP {
    uint32_t matchID = 0;
    int32_t seedNo = 0, roundNo = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(12021, matchID, seedNo, roundNo, host, port)
};
struct E_CHAMP_MATCH_RESULT {
    int32_t roundNo = 0, matchNo = 0, winSeedNo = 0, otherSeedNo = 0;
    uint8_t drawType = 0;
    int16_t topScore = 0, botScore = 0, topRecord = 0, botRecord = 0;
    int32_t nextRoundNo = 0, nextMatchNo = 0;
    uint8_t isNextBottom = 0;
    PACKET(12022, roundNo, matchNo, winSeedNo, otherSeedNo, drawType, topScore, botScore, topRecord, botRecord,
           nextRoundNo, nextMatchNo, isNextBottom)
};

// From the game's own server, once the match has been left.
struct E_NETWORKMATCH_MATCH_END_CHAMP {
    std::vector<MATCH_REWARD> rewards;
    int64_t accountExp = 0;
    PACKET(41315, rewards, accountExp)
};
struct E_NETWORKMATCH_MATCH_END_CHAMP_PRELIMINARY {
    std::vector<MATCH_REWARD> rewards;
    int64_t accountExp = 0;
    int32_t tryoutPoint = 0;  // all he has then
    PACKET(41316, rewards, accountExp, tryoutPoint)
};

// Coming and going

struct R_CHAMP_INVITE {
    int32_t accountID = 0;
    PACKET(12023, accountID)
};
struct A_CHAMP_INVITE {
    int32_t accountID = 0;
    PACKET(12024, accountID)
};
struct E_CHAMP_INVITE_FAIL {  // behind a result code
    int32_t accountID = 0;
    PACKET(12025, accountID)
};

struct CHAMP_GOODBYE {
    int32_t itemTID = 0, itemCount = 0;  // what he gets, or gets back
    WIRE(itemTID, itemCount)
};
using R_CHAMP_QUIT = As<12026>;
using A_CHAMP_QUIT = As<12027, CHAMP_GOODBYE>;
struct E_CHAMP_QUIT {
    int32_t accountID = 0;
    PACKET(12028, accountID)
};
using R_CHAMP_JOIN_CANCEL = As<12029>;
using A_CHAMP_JOIN_CANCEL = As<12030, CHAMP_GOODBYE>;
struct E_CHAMP_JOIN_CANCEL {
    int32_t accountID = 0;
    PACKET(12031, accountID)
};

// For an operator who tries a championship out.
struct R_CHAMP_TEST {
    enum Wish : uint8_t { endAll = 1, start, advance, win, lose };

    uint8_t wish = 0;
    PACKET(12032, wish)
};
using A_CHAMP_TEST = As<12033>;
using N_CHAMP_TEST_FORCE_REGIST = As<12034>;
}  // namespace Net
