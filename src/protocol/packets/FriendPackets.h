/*
 * Carries a player's dealings with other accounts: listing friends, searching by name, asking and
 * being asked, sending gifts and parting. Each request has an even id and its answer the odd one
 * after it, as 30302 and 30303. An account's details travel once, as a FRIEND_BASE, and the gift
 * and request entries beside it give only the accountID, so a reader joins the lists by that
 * number. Fields go out in the order that WIRE or PACKET names them, which both ends must share.
 */
#pragma once
#include "net/wire/Fields.h"

namespace Net {
// Somebody else's account.
struct FRIEND_BASE {
    enum LoginState : uint8_t { Offline, Online, Playing };

    int32_t accountID = 0;
    uint8_t division = 0;
    std::string accountName;
    int32_t emblemTID = 0, unused = 0;
    int64_t accountExp = 0;
    // A LoginState, held as a plain byte: nothing here stops a value above Playing, which is 2.
    uint8_t loginState = 0;
    int32_t logoutSec = 0;
    WIRE(accountID, division, accountName, emblemTID, unused, accountExp, loginState, logoutSec)
};
// Has no name or emblem of its own, so a sender that lists a friend must put his FRIEND_BASE into
// accounts too.
struct FRIEND_GIFTS {
    int32_t accountID = 0;
    int16_t sendGift = 0, recvGift = 0;
    uint8_t isSendGift = 0, isRecvGift = 0;  // today
    int16_t unused1 = 0;
    uint8_t isRecvReward = 0, unused2 = 0;
    int32_t remainSec = 0, champIndex = 0;
    WIRE(accountID, sendGift, recvGift, isSendGift, isRecvGift, unused1, isRecvReward, unused2, remainSec, champIndex)
};
// Looks the same for both directions; only the list or packet that holds it tells who asked whom.
struct FRIEND_REQUEST {
    int32_t accountID = 0, remainSec = 0;
    WIRE(accountID, remainSec)
};
// How requests name an account.
struct FRIEND_ID {
    int32_t accountID = 0;
    uint8_t division = 0;
    WIRE(accountID, division)
};

struct R_FRIEND_INFO {
    uint8_t popupType = 0;  // which box asks
    PACKET(30000, popupType)
};
struct A_FRIEND_INFO {
    uint8_t popupType = 0;
    int32_t unused1 = 0, unused2 = 0;
    std::vector<FRIEND_BASE> accounts;  // all that the next three lists name
    std::vector<FRIEND_GIFTS> friends;
    std::vector<FRIEND_REQUEST> sent, received;
    // These come whole, so they need no entry in accounts.
    std::vector<FRIEND_BASE> recommended;
    PACKET(30001, popupType, unused1, unused2, accounts, friends, sent, received, recommended)
};

struct R_FRIEND_LIST {
    PACKET(30002)
};
struct A_FRIEND_LIST {
    std::vector<FRIEND_BASE> accounts;
    std::vector<FRIEND_GIFTS> friends;
    PACKET(30003, accounts, friends)
};

struct R_FRIEND_SEARCH {
    std::string name;
    // Pages count from 1 by default here, while the ladder record requests begin at 0.
    int32_t page = 1, count = 0;
    PACKET(30100, name, page, count)
};
struct A_FRIEND_SEARCH {
    std::string name;
    // The braces matter: without them a std::array of integers starts with indeterminate values,
    // and those would be sent.
    std::array<int32_t, 3> unused{};
    std::vector<FRIEND_BASE> accounts;
    PACKET(30101, name, unused, accounts)
};

struct R_FRIEND_REQUEST_RECV_LIST {
    PACKET(30200)
};
struct A_FRIEND_REQUEST_RECV_LIST {
    int32_t expiredCount = 0;  // that nobody answered in time
    std::vector<FRIEND_BASE> accounts;
    std::vector<FRIEND_REQUEST> requests;
    PACKET(30201, expiredCount, accounts, requests)
};
struct R_FRIEND_REQUEST_RECV_CONFIRM {
    FRIEND_ID account;
    PACKET(30202, account)
};
struct A_FRIEND_REQUEST_RECV_CONFIRM {
    FRIEND_ID account;
    PACKET(30203, account)
};
struct R_FRIEND_REQUEST_RECV_DENY {
    std::vector<FRIEND_ID> accounts;
    PACKET(30204, accounts)
};
struct A_FRIEND_REQUEST_RECV_DENY {
    std::vector<FRIEND_ID> accounts;
    PACKET(30205, accounts)
};

struct R_FRIEND_REQUEST_SEND_LIST {
    PACKET(30300)
};
struct A_FRIEND_REQUEST_SEND_LIST {
    int32_t unused = 0;
    std::vector<FRIEND_BASE> accounts;
    std::vector<FRIEND_REQUEST> requests;
    PACKET(30301, unused, accounts, requests)
};
struct R_FRIEND_REQUEST_SEND {
    FRIEND_ID account;
    PACKET(30302, account)
};
struct A_FRIEND_REQUEST_SEND {
    FRIEND_ID account;
    PACKET(30303, account)
};
struct R_FRIEND_REQUEST_SEND_CANCEL {
    std::vector<FRIEND_ID> accounts;
    PACKET(30304, accounts)
};
struct A_FRIEND_REQUEST_SEND_CANCEL {
    std::vector<FRIEND_ID> accounts;
    PACKET(30305, accounts)
};

struct R_FRIEND_GIFT_SEND {
    std::vector<FRIEND_ID> accounts;
    PACKET(30400, accounts)
};
// Names no account, unlike the other answers to a list of them, so whoever needs to know which
// gifts went out must remember the request.
struct A_FRIEND_GIFT_SEND {
    PACKET(30401)
};
struct R_FRIEND_GIFT_RECV_REWARD {
    std::vector<FRIEND_ID> accounts;
    PACKET(30402, accounts)
};
struct A_FRIEND_GIFT_RECV_REWARD {
    std::vector<FRIEND_ID> accounts;
    PACKET(30403, accounts)
};

struct R_FRIEND_REMOVE {
    std::vector<FRIEND_ID> accounts;
    PACKET(30500, accounts)
};
struct A_FRIEND_REMOVE {
    std::vector<FRIEND_ID> accounts;
    PACKET(30501, accounts)
};
}  // namespace Net
