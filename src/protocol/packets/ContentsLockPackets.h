#pragma once
#include "net/wire/Fields.h"

// Parts of the game that are closed, by the numbers of AppMove.
namespace Net {
struct R_MAINSCENE_CONTENTS_LOCK_LIST {
    PACKET(PROTOCOL_TYPE::R_MAINSCENE_CONTENTS_LOCK_LIST)
};
struct A_MAINSCENE_CONTENTS_LOCK_LIST {
    struct Lock {
        int32_t contentsID = 0;
        std::string customDesc;  // why; may be empty
        WIRE(contentsID, customDesc)
    };

    std::vector<Lock> locks;
    PACKET(PROTOCOL_TYPE::A_MAINSCENE_CONTENTS_LOCK_LIST, locks)
};

struct E_CONTENTS_LOCK {
    int32_t lockType = 0, contentsID = 0;
    PACKET(PROTOCOL_TYPE::E_CONTENTS_LOCK, lockType, contentsID)
};

struct R_LOCK_MOVE_CONTENTS {
    int32_t contentsID = 0;
    PACKET(PROTOCOL_TYPE::R_LOCK_MOVE_CONTENTS, contentsID)
};
struct A_LOCK_MOVE_CONTENTS {
    int32_t lockType = 0, contentsID = 0;  // a LockType: None is open
    PACKET(PROTOCOL_TYPE::A_LOCK_MOVE_CONTENTS, lockType, contentsID)
};
}  // namespace Net
