#pragma once
#include "modes/championship/ChampionshipRoom.h"
#include "protocol/packets/As.h"
#include "protocol/packets/ClubPackets.h"
#include "protocol/packets/FriendPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "protocol/packets/SharedBlocks.h"

// Championships before their room is entered.
namespace Net {
struct R_CHAMP_JOIN {
    int32_t roomID = 0, password = 0, teamTID = 0;
    struct Card {
        int32_t cardUID = 0, cardTID = 0;
        uint8_t position = 0, slotIndex = 0;
        WIRE(cardUID, cardTID, position, slotIndex)
    };
    std::vector<Card> lineup;
    PACKET(PROTOCOL_TYPE::R_CHAMP_JOIN, roomID, password, teamTID, lineup)
};
struct A_CHAMP_JOIN {
    int32_t roomID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(PROTOCOL_TYPE::A_CHAMP_JOIN, roomID, spent, wallet)
};

struct R_CHAMP_JOININFO {
    int32_t roomID = 0;
    PACKET(PROTOCOL_TYPE::R_CHAMP_JOININFO, roomID)
};
struct A_CHAMP_JOININFO {
    struct Joined {
        int32_t accountID = 0;
        DateTime date;
        WIRE(accountID, date)
    };

    Championship::RoomInfo room;
    std::vector<Joined> joined;
    std::vector<Championship::Member> members;
    PACKET(PROTOCOL_TYPE::A_CHAMP_JOININFO, room, joined, members)
};

struct R_CHAMP_PASSWORD_CHECK {
    int32_t roomID = 0, password = 0;
    PACKET(PROTOCOL_TYPE::R_CHAMP_PASSWORD_CHECK, roomID, password)
};
struct A_CHAMP_PASSWORD_CHECK {
    int32_t roomID = 0, password = 0;
    PACKET(PROTOCOL_TYPE::A_CHAMP_PASSWORD_CHECK, roomID, password)
};

struct SERVER_ADDRESS {
    Ascii host;
    uint16_t port = 0;
    WIRE(host, port)
};
using R_CHAMP_SERVER_CONFIG = As<PROTOCOL_TYPE::R_CHAMP_SERVER_CONFIG>;
using A_CHAMP_SERVER_CONFIG = As<PROTOCOL_TYPE::A_CHAMP_SERVER_CONFIG, SERVER_ADDRESS>;

struct R_CHAMP_USER_LINEUP_INFO {
    int32_t gameIndex = 0;
    PACKET(PROTOCOL_TYPE::R_CHAMP_USER_LINEUP_INFO, gameIndex)
};
struct A_CHAMP_USER_LINEUP_INFO {
    struct Equipment {
        int32_t itemTID = 0, effectTID = 0, expireTime = 0;
        WIRE(itemTID, effectTID, expireTime)
    };
    struct Card {
        int32_t cardTID = 0, conditionTID = 0;
        uint8_t conditionSteps = 0, enhanceCount = 0, position = 0, slotIndex = 0;
        std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
        std::array<int32_t, 3> skillTIDs{};
        WIRE(cardTID, conditionTID, conditionSteps, enhanceCount, position, slotIndex, trainingStats, skillTIDs)
    };

    Championship::Member member;
    int32_t teamTID = 0;
    Equipment uniform, patch;
    std::vector<Card> cards;
    std::vector<MYCLUB_INFO::Staff> staff;
    std::vector<A_TEAM_DECK> teamDecks;
    PACKET(PROTOCOL_TYPE::A_CHAMP_USER_LINEUP_INFO, member, teamTID, uniform, patch, cards, staff, teamDecks)
};

struct E_CHAMP_INVITE {
    FRIEND_BASE sender;
    Championship::RoomInfo room;
    PACKET(PROTOCOL_TYPE::E_CHAMP_INVITE, sender, room)
};
using N_CHAMP_INVITE_ANSWER = As<PROTOCOL_TYPE::N_CHAMP_INVITE_ANSWER>;

// The championship's own server.
struct R_CHAMP_INVITE {
    int32_t accountID = 0;
    PACKET(PROTOCOL_TYPE_CHX::R_CHAMP_INVITE, accountID)
};
struct A_CHAMP_INVITE {
    int32_t accountID = 0;
    PACKET(PROTOCOL_TYPE_CHX::A_CHAMP_INVITE, accountID)
};

struct R_USER_JOIN_CHAMP {
    LoginAuth auth;
    int32_t roomID = 0;
    PACKET(PROTOCOL_TYPE_CHX::R_USER_JOIN, auth, roomID)
};
struct A_USER_JOIN_CHAMP {
    int32_t roomID = 0;
    PACKET(PROTOCOL_TYPE_CHX::A_USER_JOIN, roomID)
};
struct E_CHAMP_CANCEL {
    uint8_t reason = 0;
    PACKET(PROTOCOL_TYPE_CHX::E_CHAMP_CANCEL, reason)
};
}  // namespace Net
