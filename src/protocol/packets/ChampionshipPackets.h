/*
 * Lets a player find, open and join championship rooms and arrange the team he brings. Blocks are
 * nested, CHAMP_USER in CHAMP_PROFILE and CHAMP_ROOM_SUMMARY in CHAMP_ROOM, so a field added to an
 * inner one changes each message around it. A lineup is sent as bare placements in
 * CHAMP_PLACED_CARD, and a team comes back as a full CHAMP_TEAM with training, skills and
 * equipment. As gives an id to a shared body, or to none when the id alone says enough.
 */
#pragma once
#include "protocol/packets/As.h"
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/FriendPackets.h"
#include "protocol/packets/SharedBlocks.h"

// Championships before their room is entered: the lobby, custom rooms, and the team that one enters with.
namespace Net {
struct CHAMP_USER {
    int32_t accountID = 0;
    uint8_t accountDivision = 0;
    std::string accountName;
    int32_t emblemTID = 0, skinTID = 0;
    int64_t accountExp = 0;
    WIRE(accountID, accountDivision, accountName, emblemTID, skinTID, accountExp)
};
struct CHAMP_PROFILE {
    CHAMP_USER user;
    uint8_t connectState = 0;
    int32_t loginSec = 0;
    WIRE(user, connectState, loginSec)
};
// Holds profile and join date together, while A_CHAMP_JOININFO sends these as two lists.
struct CHAMP_MEMBER {
    CHAMP_PROFILE profile;
    DateTime joinDate;
    WIRE(profile, joinDate)
};

struct CHAMP_ROOM_SUMMARY {
    int32_t roomID = 0;
    uint8_t champType = 0, champState = 0;  // Championship::ChampMode, ChampState
    std::string roomName;
    int32_t roundNo = 0, memberCount = 0;
    WIRE(roomID, champType, champState, roomName, roundNo, memberCount)
};
struct CHAMP_ROOM {
    CHAMP_ROOM_SUMMARY summary;
    uint8_t isSecret = 0;
    int32_t password = 0;                                                 // only members and invited friends are told
    CHAMP_USER manager;                                                   // who opened it
    int32_t inningTID = 0, entryTID = 0, costTID = 0, playerTypeTID = 0;  // its options
    int32_t remainSec = 0;                                                // of its state
    WIRE(summary, isSecret, password, manager, inningTID, entryTID, costTID, playerTypeTID, remainSec)
};

// A card as its place in the lineup names it.
struct CHAMP_PLACED_CARD {
    int32_t cardUID = 0, cardTID = 0;
    uint8_t position = 0, slotIndex = 0;
    WIRE(cardUID, cardTID, position, slotIndex)
};

// Rooms

using R_CHAMP_LOBBY_INFO = As<41400>;
using A_CHAMP_LOBBY_INFO = As<41401>;

struct R_CHAMP_DEFAULT_LIST {
    // Counting from 1 shifts the pages: with a count of 10 the first page is rooms 1 to 10, and
    // the second starts at 11.
    int32_t startIndex = 1, count = 0;  // the first room is 1
    PACKET(41500, startIndex, count)
};
struct A_CHAMP_DEFAULT_LIST {
    int32_t startIndex = 0, unused = 0, maxCount = 0;
    std::vector<CHAMP_ROOM> rooms;
    PACKET(41501, startIndex, unused, maxCount, rooms)
};

struct R_CHAMP_SEARCH {
    int32_t startIndex = 0, count = 0;
    // playerTypeTID comes first here but last in CHAMP_ROOM and R_CHAMP_CREATE. All four are
    // int32_t, so a mixed-up order would still compile and would search by the wrong option.
    int32_t playerTypeTID = 0, inningTID = 0, entryTID = 0, costTID = 0;  // 0 is any
    PACKET(41502, startIndex, count, playerTypeTID, inningTID, entryTID, costTID)
};
struct A_CHAMP_SEARCH {
    int32_t startIndex = 0, unused = 0, maxCount = 0;
    // Four integers that keep the place before rooms. They and unused must stay for the list to be
    // read from its start.
    std::array<int32_t, 4> unused2{};
    std::vector<CHAMP_ROOM> rooms;
    PACKET(41503, startIndex, unused, maxCount, unused2, rooms)
};

// Carries teamTID and lineup just as R_CHAMP_JOIN does, so whoever opens a room names his team in
// the same step.
struct R_CHAMP_CREATE {
    std::string roomName;
    uint8_t isSecret = 0;
    // A number and not a text, so leading zeros are lost: 0042 and 42 are the same password.
    int32_t password = 0;
    int32_t inningTID = 0, entryTID = 0, costTID = 0, playerTypeTID = 0;
    int32_t teamTID = 0;
    std::vector<CHAMP_PLACED_CARD> lineup;
    PACKET(41504, roomName, isSecret, password, inningTID, entryTID, costTID, playerTypeTID, teamTID, lineup)
};
struct A_CHAMP_CREATE {
    int32_t roomID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(41505, roomID, spent, wallet)
};

struct R_CHAMP_JOIN {
    int32_t roomID = 0, password = 0, teamTID = 0;
    std::vector<CHAMP_PLACED_CARD> lineup;
    PACKET(41600, roomID, password, teamTID, lineup)
};
struct A_CHAMP_JOIN {
    int32_t roomID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(41601, roomID, spent, wallet)
};

struct R_CHAMP_JOININFO {
    int32_t roomID = 0;
    PACKET(41602, roomID)
};
// Join dates and profiles are separate lists. Match Joined::accountID with the accountID in the
// profile's user and do not pair them by index.
struct A_CHAMP_JOININFO {
    struct Joined {
        int32_t accountID = 0;
        DateTime date;
        WIRE(accountID, date)
    };

    CHAMP_ROOM room;
    std::vector<Joined> joined;
    std::vector<CHAMP_PROFILE> members;
    PACKET(41603, room, joined, members)
};
struct R_CHAMP_JOININFO_MEMBER {
    int32_t roomID = 0, page = 0;
    PACKET(41604, roomID, page)
};
using A_CHAMP_JOININFO_MEMBER = As<41605>;

struct R_CHAMP_PASSWORD_CHECK {
    int32_t roomID = 0, password = 0;
    PACKET(41606, roomID, password)
};
// Repeats both values of the request, so the answer can be matched to the attempt it belongs to.
struct A_CHAMP_PASSWORD_CHECK {
    int32_t roomID = 0, password = 0;
    PACKET(41607, roomID, password)
};
struct R_CHAMP_SECRET_CHECK {
    int32_t roomID = 0;
    PACKET(41608, roomID)
};
// Tells whether a room is secret without a password having to be sent.
struct A_CHAMP_SECRET_CHECK {
    int32_t roomID = 0;
    uint8_t isSecret = 0;
    PACKET(41609, roomID, isSecret)
};

struct SERVER_ADDRESS {
    Ascii host;
    uint16_t port = 0;
    WIRE(host, port)
};
using R_CHAMP_SERVER_CONFIG = As<41003>;
using A_CHAMP_SERVER_CONFIG = As<41004, SERVER_ADDRESS>;

// Sends the whole CHAMP_ROOM, password included, so the friend has the roomID and password that
// R_CHAMP_JOIN needs.
struct E_CHAMP_INVITE {
    FRIEND_BASE sender;
    CHAMP_ROOM room;
    PACKET(41610, sender, room)
};
using N_CHAMP_INVITE_ANSWER = As<41611>;

// Teams

struct CHAMP_EQUIPMENT {
    int32_t itemTID = 0, effectTID = 0, expireTime = 0;
    WIRE(itemTID, effectTID, expireTime)
};
// Has no cardUID, so a card in a received team can be recognised only by its cardTID and its
// place.
struct CHAMP_CARD {
    int32_t cardTID = 0, conditionTID = 0;
    uint8_t conditionSteps = 0, enhanceCount = 0, position = 0, slotIndex = 0;
    std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
    std::array<int32_t, 3> skillTIDs{};
    WIRE(cardTID, conditionTID, conditionSteps, enhanceCount, position, slotIndex, trainingStats, skillTIDs)
};
struct CHAMP_TEAM {
    int32_t teamTID = 0;
    CHAMP_EQUIPMENT uniform, patch;
    std::vector<CHAMP_CARD> cards;
    // Borrowed from the club's own block, so a change to MYCLUB_INFO::Staff changes the
    // championship messages too.
    std::vector<MYCLUB_INFO::Staff> staff;
    WIRE(teamTID, uniform, patch, cards, staff)
};

struct R_CHAMP_USER_LINEUP_INFO {
    int32_t accountID = 0;
    PACKET(41005, accountID)
};
// The decks stand beside the team and not in it. A_CHAMP_LINEUP_UPDATE sends only a CHAMP_TEAM, so
// it brings no new decks.
struct A_CHAMP_USER_LINEUP_INFO {
    CHAMP_PROFILE member;
    CHAMP_TEAM team;
    std::vector<A_TEAM_DECK> teamDecks;
    PACKET(41006, member, team, teamDecks)
};

struct R_CHAMP_LINEUP_UPDATE {
    int32_t teamTID = 0;
    std::vector<CHAMP_PLACED_CARD> lineup;
    PACKET(41007, teamTID, lineup)
};
// Returns the whole team and not just the changed places, so the receiver can replace what it
// holds.
struct A_CHAMP_LINEUP_UPDATE {
    CHAMP_TEAM team;
    PACKET(41008, team)
};

// Two cards of the lineup change their positions, or their slots.
struct CHAMP_SWAP {
    // Cards are named by TID, as in CHAMP_CARD. The body does not say whether positions or slots
    // are swapped; only the message id does.
    int32_t srcTID = 0, dstTID = 0;
    uint8_t srcPosition = 0, dstPosition = 0, srcSlot = 0, dstSlot = 0;
    WIRE(srcTID, dstTID, srcPosition, dstPosition, srcSlot, dstSlot)
};
using R_CHAMP_LINEUP_POSITION_SWAP = As<41009, CHAMP_SWAP>;
using A_CHAMP_LINEUP_POSITION_SWAP = As<41010, CHAMP_SWAP>;
using R_CHAMP_LINEUP_SWAP = As<41011, CHAMP_SWAP>;
using A_CHAMP_LINEUP_SWAP = As<41012, CHAMP_SWAP>;
}  // namespace Net
