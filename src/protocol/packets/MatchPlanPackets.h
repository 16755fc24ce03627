#pragma once
#include "protocol/packets/As.h"

// What runners and fielders are about to do. The game that decides for them tells the other one, which lets its own
// players do the same. A runner is named by his role less 10: 0 is the batter, 1 to 3 are the runners of those bases. A
// fielder is named by his defense role.
namespace Net {
struct MATCH_BASE_REACH {
    uint8_t runner = 0, base = 0, baseAgain = 0;
    WIRE(runner, base, baseAgain)
};
using N_MATCH_ATTACKER_BASE_REACH = As<10051, MATCH_BASE_REACH>;
using E_MATCH_ATTACKER_BASE_REACH = As<10052, MATCH_BASE_REACH>;

// One of three: a new state, a move or a motion. `kind` tells which, and below 50 is the direction of a state.
struct MATCH_RUNNER_PLAN {
    static constexpr uint8_t move = 50, motion = 75;

    uint8_t runner = 0, kind = 0;
    float x = 0, y = 0, z = 0;
    uint8_t detail = 0;
    float time = 0, endTime = 0;
    WIRE(runner, kind, x, y, z, detail, time, endTime)
};
using N_MATCH_ATTACKER_CHANGE_TOBASE = As<10053, MATCH_RUNNER_PLAN>;
using E_MATCH_ATTACKER_CHANGE_TOBASE = As<10054, MATCH_RUNNER_PLAN>;

struct MATCH_FIELDER_THROW {
    uint8_t thrower = 0, receiver = 0, base = 0;
    float x = 0, y = 0, z = 0;
    float time = 0, ballStartTime = 0, ballReachTime = 0, waitTime = 0, angle = 0, speed = 0;
    bool isWide = false, isBounced = false, isOnBaseCatch = false, isRunCatch = false;
    int32_t motion = 0, flags = 0;
    bool isRounding = false;  // behind a runner who went too far
    WIRE(thrower, receiver, base, x, y, z, time, ballStartTime, ballReachTime, waitTime, angle, speed, isWide,
         isBounced, isOnBaseCatch, isRunCatch, motion, flags, isRounding)
};
using N_MATCH_DEFENDER_THROW = As<10055, MATCH_FIELDER_THROW>;
using E_MATCH_DEFENDER_THROW = As<10056, MATCH_FIELDER_THROW>;

struct MATCH_RUN_TO_BASE {
    uint8_t fielder = 0, base = 0;
    float startTime = 0, endTime = 0, startX = 0, startZ = 0, endX = 0, endZ = 0;
    int32_t moveType = 0;
    WIRE(fielder, base, startTime, endTime, startX, startZ, endX, endZ, moveType)
};
using N_MATCH_DEFENDER_RUN_TO_BASE = As<10057, MATCH_RUN_TO_BASE>;
using E_MATCH_DEFENDER_RUN_TO_BASE = As<10058, MATCH_RUN_TO_BASE>;

// The umpire's call: at a base, or on a tag.
struct MATCH_BASE_CALL {
    uint8_t runner = 0, throwErrorBy = 0;
    bool isOut = false;
    WIRE(runner, throwErrorBy, isOut)
};
using N_MATCH_DEFENDER_BASE_REACH = As<10059, MATCH_BASE_CALL>;
using E_MATCH_DEFENDER_BASE_REACH = As<10060, MATCH_BASE_CALL>;
using N_MATCH_DEFENDER_BASE_TAG = As<10061, MATCH_BASE_CALL>;
using E_MATCH_DEFENDER_BASE_TAG = As<10062, MATCH_BASE_CALL>;

struct MATCH_TAG {
    uint8_t tagger = 0, base = 0, type = 0, runnerRole = 0;  // 0: nobody
    float startTime = 0, endTime = 0;
    int32_t motion = 0;
    WIRE(tagger, base, type, runnerRole, startTime, endTime, motion)
};
using N_MATCH_TAG = As<10082, MATCH_TAG>;
using E_MATCH_TAG = As<10083, MATCH_TAG>;

struct MATCH_FORMATION_BEHAV {
    uint8_t fielder = 0, actionType = 0;
    float startTime = 0, endTime = 0, x = 0, z = 0;
    WIRE(fielder, actionType, startTime, endTime, x, z)
};
using N_MATCH_FORMATION_BEHAV = As<10085, MATCH_FORMATION_BEHAV>;
using E_MATCH_FORMATION_BEHAV = As<10086, MATCH_FORMATION_BEHAV>;
}  // namespace Net
