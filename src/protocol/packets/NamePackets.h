#pragma once
#include "protocol/packets/SharedBlocks.h"

namespace Net {
struct R_ACCOUNT_NAMECHECK {
    std::string accountName;
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_NAMECHECK, accountName)
};
struct A_ACCOUNT_NAMECHECK {
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_NAMECHECK)
};

struct R_ACCOUNT_CHANGE_NAME {
    std::string accountName;
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_CHANGE_NAME, accountName)
};
struct A_ACCOUNT_CHANGE_NAME {
    std::string accountName;
    int32_t nameChangeCount = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_CHANGE_NAME, accountName, nameChangeCount, spent, wallet)
};

// A name that is kept for somebody goes to who knows its code.
struct R_ACCOUNT_RESERVED_CHANGE_NAME {
    Ascii code;
    std::string accountName;
    PACKET(PROTOCOL_TYPE::R_ACCOUNT_RESERVED_CHANGE_NAME, code, accountName)
};
struct A_ACCOUNT_RESERVED_CHANGE_NAME {
    std::string accountName;
    PACKET(PROTOCOL_TYPE::A_ACCOUNT_RESERVED_CHANGE_NAME, accountName)
};
}  // namespace Net
