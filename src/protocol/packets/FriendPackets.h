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
    uint8_t loginState = 0;
    int32_t logoutSec = 0;
    WIRE(accountID, division, accountName, emblemTID, unused, accountExp, loginState, logoutSec)
};
struct FRIEND_GIFTS {
    int32_t accountID = 0;
    int16_t sendGift = 0, recvGift = 0;
    uint8_t isSendGift = 0, isRecvGift = 0;  // today
    int16_t unused1 = 0;
    uint8_t isRecvReward = 0, unused2 = 0;
    int32_t remainSec = 0, champIndex = 0;
    WIRE(accountID, sendGift, recvGift, isSendGift, isRecvGift, unused1, isRecvReward, unused2, remainSec, champIndex)
};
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
    PACKET(PROTOCOL_TYPE::R_FRIEND_INFO, popupType)
};
struct A_FRIEND_INFO {
    uint8_t popupType = 0;
    int32_t unused1 = 0, unused2 = 0;
    std::vector<FRIEND_BASE> accounts;  // all that the next three lists name
    std::vector<FRIEND_GIFTS> friends;
    std::vector<FRIEND_REQUEST> sent, received;
    std::vector<FRIEND_BASE> recommended;
    PACKET(PROTOCOL_TYPE::A_FRIEND_INFO, popupType, unused1, unused2, accounts, friends, sent, received, recommended)
};

struct R_FRIEND_LIST {
    PACKET(PROTOCOL_TYPE::R_FRIEND_LIST)
};
struct A_FRIEND_LIST {
    std::vector<FRIEND_BASE> accounts;
    std::vector<FRIEND_GIFTS> friends;
    PACKET(PROTOCOL_TYPE::A_FRIEND_LIST, accounts, friends)
};

struct R_FRIEND_SEARCH {
    std::string name;
    int32_t page = 1, count = 0;
    PACKET(PROTOCOL_TYPE::R_FRIEND_SEARCH, name, page, count)
};
struct A_FRIEND_SEARCH {
    std::string name;
    std::array<int32_t, 3> unused{};
    std::vector<FRIEND_BASE> accounts;
    PACKET(PROTOCOL_TYPE::A_FRIEND_SEARCH, name, unused, accounts)
};

struct R_FRIEND_REQUEST_RECV_LIST {
    PACKET(PROTOCOL_TYPE::R_FRIEND_REQUEST_RECV_LIST)
};
struct A_FRIEND_REQUEST_RECV_LIST {
    int32_t expiredCount = 0;  // that nobody answered in time
    std::vector<FRIEND_BASE> accounts;
    std::vector<FRIEND_REQUEST> requests;
    PACKET(PROTOCOL_TYPE::A_FRIEND_REQUEST_RECV_LIST, expiredCount, accounts, requests)
};
struct R_FRIEND_REQUEST_RECV_CONFIRM {
    FRIEND_ID account;
    PACKET(PROTOCOL_TYPE::R_FRIEND_REQUEST_RECV_CONFIRM, account)
};
struct A_FRIEND_REQUEST_RECV_CONFIRM {
    FRIEND_ID account;
    PACKET(PROTOCOL_TYPE::A_FRIEND_REQUEST_RECV_CONFIRM, account)
};
struct R_FRIEND_REQUEST_RECV_DENY {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::R_FRIEND_REQUEST_RECV_DENY, accounts)
};
struct A_FRIEND_REQUEST_RECV_DENY {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::A_FRIEND_REQUEST_RECV_DENY, accounts)
};

struct R_FRIEND_REQUEST_SEND_LIST {
    PACKET(PROTOCOL_TYPE::R_FRIEND_REQUEST_SEND_LIST)
};
struct A_FRIEND_REQUEST_SEND_LIST {
    int32_t unused = 0;
    std::vector<FRIEND_BASE> accounts;
    std::vector<FRIEND_REQUEST> requests;
    PACKET(PROTOCOL_TYPE::A_FRIEND_REQUEST_SEND_LIST, unused, accounts, requests)
};
struct R_FRIEND_REQUEST_SEND {
    FRIEND_ID account;
    PACKET(PROTOCOL_TYPE::R_FRIEND_REQUEST_SEND, account)
};
struct A_FRIEND_REQUEST_SEND {
    FRIEND_ID account;
    PACKET(PROTOCOL_TYPE::A_FRIEND_REQUEST_SEND, account)
};
struct R_FRIEND_REQUEST_SEND_CANCEL {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::R_FRIEND_REQUEST_SEND_CANCEL, accounts)
};
struct A_FRIEND_REQUEST_SEND_CANCEL {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::A_FRIEND_REQUEST_SEND_CANCEL, accounts)
};

struct R_FRIEND_GIFT_SEND {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::R_FRIEND_GIFT_SEND, accounts)
};
struct A_FRIEND_GIFT_SEND {
    PACKET(PROTOCOL_TYPE::A_FRIEND_GIFT_SEND)
};
struct R_FRIEND_GIFT_RECV_REWARD {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::R_FRIEND_GIFT_RECV_REWARD, accounts)
};
struct A_FRIEND_GIFT_RECV_REWARD {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::A_FRIEND_GIFT_RECV_REWARD, accounts)
};

struct R_FRIEND_REMOVE {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::R_FRIEND_REMOVE, accounts)
};
struct A_FRIEND_REMOVE {
    std::vector<FRIEND_ID> accounts;
    PACKET(PROTOCOL_TYPE::A_FRIEND_REMOVE, accounts)
};
}  // namespace Net
