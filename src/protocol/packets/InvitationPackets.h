#pragma once
#include "protocol/packets/Outcome.h"

// A player asks another one to a match: his friend, or whom he has just played.
namespace Net {
struct R_QUICKMATCH_EXERCISE_INVITE {
    uint8_t matchQType = 0;
    int32_t playTypeSettingTID = 0, accountID = 0;
    uint8_t modeType = 0;  // 1 for another match right away
    PACKET(21300, matchQType, playTypeSettingTID, accountID, modeType)
};
struct A_QUICKMATCH_EXERCISE_INVITE {
    PACKET(21301)
};
struct E_QUICKMATCH_EXERCISE_INVITE {
    // Beside an invitation: another match right away, or word of one that went on without him. While he is asked to go
    // back to it, it may have ended: NoWayBack.
    enum Mode : uint8_t { Invitation, Rematch, BackToMatch, EndedWithoutHim, BrokenOff, Ended, Won, NoWayBack };

    uint8_t matchQType = 0;
    int32_t playTypeSettingTID = 0;
    std::string accountName;
    uint8_t modeType = 0;
    PACKET(21302, matchQType, playTypeSettingTID, accountName, modeType)
};

// He takes it back. The other one hears of it as an Outcome.
struct R_QUICKMATCH_EXERCISE_INVITE_DENY {
    PACKET(21303)
};
struct A_QUICKMATCH_EXERCISE_INVITE_DENY {
    PACKET(21304)
};
struct E_QUICKMATCH_EXERCISE_INVITE_DENY {
    PACKET(21305)
};

struct R_QUICKMATCH_EXERCISE_ANSWER {
    uint8_t isAgree = 0, matchQType = 0;
    int32_t playTypeSettingTID = 0;
    uint8_t denyType = 0;  // 1 when he couldn't be asked
    PACKET(21306, isAgree, matchQType, playTypeSettingTID, denyType)
};
struct A_QUICKMATCH_EXERCISE_ANSWER {
    PACKET(21307)
};
struct E_QUICKMATCH_EXERCISE_ANSWER {
    uint8_t isAgree = 0, denyType = 0;
    PACKET(21308, isAgree, denyType)
};
}  // namespace Net
