#pragma once
#include "net/wire/Fields.h"

// Parts of the game that are closed, by the numbers of AppMove.
namespace Net {
struct R_MAINSCENE_CONTENTS_LOCK_LIST {
    PACKET(20215)
};
struct A_MAINSCENE_CONTENTS_LOCK_LIST {
    struct Lock {
        int32_t contentsID = 0;
        std::string customDesc;  // why; may be empty
        WIRE(contentsID, customDesc)
    };

    std::vector<Lock> locks;
    PACKET(20216, locks)
};

struct E_CONTENTS_LOCK {
    int32_t lockType = 0, contentsID = 0;
    PACKET(44004, lockType, contentsID)
};

struct R_LOCK_MOVE_CONTENTS {
    int32_t contentsID = 0;
    PACKET(44005, contentsID)
};
struct A_LOCK_MOVE_CONTENTS {
    int32_t lockType = 0, contentsID = 0;  // a LockType: None is open
    PACKET(44006, lockType, contentsID)
};
}  // namespace Net
