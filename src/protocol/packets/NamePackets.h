#pragma once
#include "protocol/packets/SharedBlocks.h"

namespace Net {
struct R_ACCOUNT_NAMECHECK {
    std::string accountName;
    PACKET(20003, accountName)
};
struct A_ACCOUNT_NAMECHECK {
    PACKET(20004)
};

struct R_ACCOUNT_CHANGE_NAME {
    std::string accountName;
    PACKET(20303, accountName)
};
struct A_ACCOUNT_CHANGE_NAME {
    std::string accountName;
    int32_t nameChangeCount = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(20304, accountName, nameChangeCount, spent, wallet)
};

// A name that is kept for somebody goes to who knows its code.
struct R_ACCOUNT_RESERVED_CHANGE_NAME {
    Ascii code;
    std::string accountName;
    PACKET(20305, code, accountName)
};
struct A_ACCOUNT_RESERVED_CHANGE_NAME {
    std::string accountName;
    PACKET(20306, accountName)
};
}  // namespace Net
