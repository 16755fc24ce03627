/*
 * Asks for and brings ladder records: a club's past matches and season totals, another user's
 * line-up, the rankings of users and players, and one card's figures. Requests pick a ladder by
 * ladderType and, where the list is long, a page; the line-up and the card record are asked for by
 * id alone. An answer's id is one above its request's. Several bodies are types of MyClub, so
 * changing one of those changes what is sent.
 */
#pragma once
#include "facts/ladder/LadderHistory.h"
#include "protocol/packets/As.h"
#include "protocol/packets/ClubPackets.h"

// What clubs did on the ladders, and who is the best there.
namespace Net {
struct R_VERSUS_RECORD_MATCH_HISTORY {
    uint8_t ladderType = 0;
    int32_t page = 0;
    PACKET(26002, ladderType, page)
};
// Gives ladderType and page back, so an answer can be matched to what was asked even when the user
// has turned the page meanwhile.
struct A_VERSUS_RECORD_MATCH_HISTORY {
    uint8_t ladderType = 0;
    int32_t page = 0;
    std::vector<MyClub::LadderRecentRecord> matches;
    PACKET(26003, ladderType, page, matches)
};

// Has no page: the total, the seasons and the cards all come in one answer.
struct R_VERSUS_RECORD_TOTAL {
    uint8_t ladderType = 0;
    PACKET(26008, ladderType)
};
struct A_VERSUS_RECORD_TOTAL {
    uint8_t ladderType = 0;
    MyClub::LadderSeasonRecord total;
    std::vector<MyClub::LadderHistory::Season> seasons;
    std::vector<MyClub::LadderHistory::Card> pitchers, batters;
    PACKET(26009, ladderType, total, seasons, pitchers, batters)
};

// Their answers tell only whether it was done.
struct VERSUS_RECORD_ASKED {
    uint8_t ladderType = 0;
    WIRE(ladderType)
};
using R_VERSUS_RECORD_TEAM = As<26004, VERSUS_RECORD_ASKED>;
using A_VERSUS_RECORD_TEAM = As<26005>;
using R_VERSUS_RECORD_PLAYER = As<26006, VERSUS_RECORD_ASKED>;
using A_VERSUS_RECORD_PLAYER = As<26007>;

struct R_VERSUS_USER_LINEUP {
    int32_t accountID = 0;
    PACKET(26300, accountID)
};
// Shows another user's club in one packet, with nothing further to ask for. What differs by ladder
// comes as lists whose entries name their ladderType, so find an entry by that and not by its
// place.
struct A_VERSUS_USER_LINEUP {
    struct Card {
        int32_t cardUID = 0, cardTID = 0, conditionTID = 0;
        uint8_t conditionSteps = 0, trainingCount = 0, enhanceCount = 0;
        std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
        std::array<int32_t, 3> skillTIDs{};
        WIRE(cardUID, cardTID, conditionTID, conditionSteps, trainingCount, enhanceCount, trainingStats, skillTIDs)
    };
    struct Staff {
        uint8_t kind = 0;  // 0 is the head coach
        int32_t TID = 0;
        uint8_t grade = 0;
        WIRE(kind, TID, grade)
    };
    struct Ladder {
        uint8_t ladderType = 0;
        int32_t winCount = 0, drawCount = 0, loseCount = 0, winPoint = 0, streakCount = 0, unused = 0, prevRank = 0;
        WIRE(ladderType, winCount, drawCount, loseCount, winPoint, streakCount, unused, prevRank)
    };
    // Serves pitchers and batters alike; which of the two an entry means follows only from the
    // list it is in.
    struct Plays {
        uint8_t ladderType = 0;
        // The braces give the counts a defined start even if their type has no initializers of its
        // own.
        MyClub::PlayCounts counts{};
        WIRE(ladderType, counts)
    };

    int32_t accountID = 0;
    int64_t accountExp = 0;
    uint8_t teamGroupTID = 0;
    std::string accountName;
    int32_t emblemTID = 0, uniformTID = 0, uniformEffTID = 0, patchTID = 0, patchEffTID = 0;
    std::vector<Card> cards;
    std::vector<MYCLUB_INFO::LineupPlace> lineup;
    std::vector<Staff> staff;
    std::vector<A_TEAM_DECK> teamDecks;
    std::vector<Ladder> ladders;
    std::vector<Plays> pitchers, batters;
    PACKET(26301, accountID, accountExp, teamGroupTID, accountName, emblemTID, uniformTID, uniformEffTID, patchTID,
           patchEffTID, cards, lineup, staff, teamDecks, ladders, pitchers, batters)
};

struct R_VERSUS_USER_TOP_RANK {
    uint8_t rankType = 0, ladderType = 0;
    int32_t page = 0;
    PACKET(26302, rankType, ladderType, page)
};
using A_VERSUS_USER_TOP_RANK = As<26303, MyClub::LadderUserRank>;

// Needs no page, as it asks for the places around the user himself.
struct R_VERSUS_USER_MY_RANK {
    uint8_t rankType = 0, ladderType = 0;
    PACKET(26304, rankType, ladderType)
};
using A_VERSUS_USER_MY_RANK = As<26305, MyClub::LadderNearRecord>;

// Shared by the pitcher and the batter ranking: nothing in it says which is meant, only the packet
// id does, 26306 or 26308. The two answers share a body as well.
struct TOP_RANK_ASKED {
    uint8_t ladderType = 0, recordType = 0;
    int32_t page = 0;
    WIRE(ladderType, recordType, page)
};
using R_VERSUS_PLAYER_PITCHER_TOP_RANK = As<26306, TOP_RANK_ASKED>;
using A_VERSUS_PLAYER_PITCHER_TOP_RANK = As<26307, MyClub::LadderTopRank>;
using R_VERSUS_PLAYER_BATTER_TOP_RANK = As<26308, TOP_RANK_ASKED>;
using A_VERSUS_PLAYER_BATTER_TOP_RANK = As<26309, MyClub::LadderTopRank>;

struct R_MYCLUB_CARD_RECORD_VERSUS {
    int32_t cardUID = 0;
    uint8_t isPitcher = 0;
    PACKET(26310, cardUID, isPitcher)
};
// Repeats isPitcher but has no field for the cardUID, so the asker must remember which card he
// asked about.
struct A_MYCLUB_CARD_RECORD_VERSUS {
    int32_t unused = 0;
    uint8_t isPitcher = 0;
    std::vector<MyClub::DetailMyClubRecord> records;
    PACKET(26311, unused, isPitcher, records)
};
}  // namespace Net
