#pragma once
#include "protocol/packets/As.h"
#include "protocol/packets/KeptMatchPackets.h"
#include "protocol/packets/MatchStatus.h"

// A match between two people, step by step. The server begins each step; each game plays it out and tells that it is
// done. What a side decides is told by the game that controls it, and passed on to the other under the next id.
// Cards are named by their design.
namespace Net {
struct N_PLAYER_STATUS {
    uint8_t status = 0;  // a MatchPlayerStatus
    PACKET(10025, status)
};
struct E_PLAYER_STATUS {
    int32_t hasHomeForfeited = 0;  // 1: he has lost the match by leaving it, whatever the score
    uint8_t home = 0;
    int32_t hasAwayForfeited = 0;
    uint8_t away = 0;
    PACKET(10026, hasHomeForfeited, home, hasAwayForfeited, away)
};

struct N_MATCH_STATUS {
    uint8_t status = 0;  // a MatchStatus
    PACKET(10027, status)
};
struct E_MATCH_STATUS {
    uint8_t status = 0;
    PACKET(10028, status)
};

// The whole match, for who enters or comes back.
struct E_MATCH_INFO {
    static constexpr uint8_t asViewer = 1;

    uint8_t viewer = 0, status = 0;
    int32_t homePitchCount = 0, awayPitchCount = 0;
    uint8_t homeBattingIndex = 0, awayBattingIndex = 0;
    uint8_t inningType = 0, inning = 0;
    MATCH_COUNT count;
    LongList<MATCH_INNING_SCORE> scores;
    MATCH_RECORDS records;
    BothSides<std::vector<Numbered<MATCH_CHANGE>>> changes;
    std::array<int32_t, 6> unused{};
    MATCH_DECISIONS decisions;
    int32_t homePauses = 0, awayPauses = 0;
    PACKET(10030, viewer, status, homePitchCount, awayPitchCount, homeBattingIndex, awayBattingIndex, inningType,
           inning, count, scores, records.pitchers[1], records.batters[1], records.pitchers[0], records.batters[0],
           changes, unused, decisions, homePauses, awayPauses)
};

// A player who walks batter after batter is made to watch.
struct E_BM_USER_OUT {
    bool isPenalty = false;
    uint8_t walksInARow = 0;
    PACKET(10084, isPenalty, walksInARow)
};

using RUNNER_CARDS = std::array<int32_t, 3>;  // of first, second and third base; 0 when empty

struct E_MATCH_BATTER_ADMISSION {
    uint8_t battingIndex = 0;
    uint16_t atBats = 0, singles = 0, doubles = 0, triples = 0, homeRuns = 0;
    RUNNER_CARDS runners{};
    uint8_t inning = 0, inningType = 0;
    PACKET(10033, battingIndex, atBats, singles, doubles, triples, homeRuns, runners, inning, inningType)
};
struct E_MATCH_RUNNER_INFO {
    RUNNER_CARDS runners{};
    uint8_t inning = 0, inningType = 0;
    PACKET(10034, runners, inning, inningType)
};

struct N_MATCH_BALL_COUNT {
    bool isDecreaseStamina = false;
    uint8_t strikes = 0, balls = 0;
    PACKET(10035, isDecreaseStamina, strikes, balls)
};
struct E_MATCH_BALL_COUNT {
    MATCH_COUNT count;
    uint16_t pitchCount = 0;
    // of the pitcher in the field
    uint8_t outs = 0, earnedRuns = 0, hits = 0, homeRuns = 0, walks = 0, hitBatters = 0;
    uint8_t intentionalWalks = 0;
    PACKET(10036, count, pitchCount, outs, earnedRuns, hits, homeRuns, walks, hitBatters, intentionalWalks)
};

struct E_MATCH_PREPARE2THROW {
    uint8_t unused = 0;
    PACKET(10037, unused)
};

// What the runners have in mind for the next pitch.
struct MATCH_RUNNER_PLANS {
    static constexpr uint8_t steals = 1, leadsFar = 2;  // bits of a runner's flags

    std::array<float, 3> stealDelays{};  // to second, third and home
    std::array<uint8_t, 3> flags{};      // of the runners of first, second and third base
    WIRE(stealDelays, flags)
};
using N_MATCH_PREPARE2THROW_BATTER_COMPLETE = As<10038, MATCH_RUNNER_PLANS>;

struct MATCH_PITCH {
    static constexpr uint8_t noHold = 5;  // in place of the base of a pick-off

    int32_t pitchTID = 0;
    float reachTime = 0, movement = 0;
    std::array<float, 2> unused{};
    float x = 0, y = 0;
    uint8_t carelessPitch = 0, release = 0, holdBase = noHold;
    bool isIntentionalWalk = false;
    WIRE(pitchTID, reachTime, movement, unused, x, y, carelessPitch, release, holdBase, isIntentionalWalk)
};
using N_MATCH_PREPARE2THROW_PITCHER_COMPLETE = As<10039, MATCH_PITCH>;
using E_MATCH_PREPARE2THROW_PITCHER_COMPLETE = As<10040>;  // E_MATCH_THROW tells all of it

// Both halves: here comes the pitch, or the pick-off.
struct E_MATCH_THROW {
    MATCH_PITCH pitch;
    MATCH_RUNNER_PLANS runners;
    uint8_t holdCount = 0;
    PACKET(10041, pitch.pitchTID, pitch.reachTime, pitch.movement, pitch.unused, pitch.x, pitch.y, runners,
           pitch.carelessPitch, pitch.release, pitch.holdBase, pitch.isIntentionalWalk, holdCount)
};

struct MATCH_BUNT {
    bool isReady = false;
    uint8_t unused = 0;
    WIRE(isReady, unused)
};
using N_MATCH_BUNT = As<10043, MATCH_BUNT>;
using E_MATCH_BUNT = As<10044, MATCH_BUNT>;

struct MATCH_SWING {
    // Who takes the ball, and how. Only a ball in play has such a plan; its fields travel all the same.
    struct Catch {
        uint8_t catchKind = 0, fielder = 0, type = 0, speedType = 0, direction = 0, moveType = 0;
        bool isFly = false, isFencePlay = false;
        float x = 0, z = 0, height = 0, time = 0, angle = 0, ballSpeed = 0, fielderSpeed = 0, spareTime = 0;
        int32_t motion = 0;
        WIRE(catchKind, fielder, type, speedType, direction, moveType, isFly, isFencePlay, x, z, height, time, angle,
             ballSpeed, fielderSpeed, spareTime, motion)
    };

    std::array<float, 3> hitPos{};
    float LHValue = 0, LRValue = 0, hitForce = 0;  // the ball's angles, upwards and sideways, and its force
    std::array<float, 2> indicator{};
    uint8_t swingType = 0, zoneType = 0;
    bool isSlice = false;
    float sliceAngle = 0, slicePoint = 0;
    uint8_t hitResult = 0;
    bool isFoul = false;
    uint8_t hasCatch = 0;
    Catch plan;
    WIRE(hitPos, LHValue, LRValue, hitForce, indicator, swingType, zoneType, isSlice, sliceAngle, slicePoint, hitResult,
         isFoul, hasCatch, plan)
};
using N_MATCH_SWING = As<10045, MATCH_SWING>;
using E_MATCH_SWING = As<10046, MATCH_SWING>;

struct MATCH_HIT {
    uint8_t hitResult = 0;
    WIRE(hitResult)
};
using N_MATCH_HIT = As<10047, MATCH_HIT>;
using E_MATCH_HIT = As<10048, MATCH_HIT>;

struct MATCH_THROWEND {
    uint8_t hitResult = 0;
    bool isWildPitch = false;
    float startX = 0, startY = 0, LHDegree = 0, LRDegree = 0, power = 0;  // of the ball that got away
    WIRE(hitResult, isWildPitch, startX, startY, LHDegree, LRDegree, power)
};
using N_MATCH_THROWEND = As<10049, MATCH_THROWEND>;
using E_MATCH_THROWEND = As<10050, MATCH_THROWEND>;

struct MATCH_SHIFT {
    int32_t shiftFormTID = 0;
    WIRE(shiftFormTID)
};
using N_MATCH_SWITCH_DEFFORM = As<10067, MATCH_SHIFT>;
using E_MATCH_SWITCH_DEFFORM = As<10068, MATCH_SHIFT>;

struct E_MATCH_GAME_SCORE {
    uint8_t away = 0, home = 0;
    PACKET(10074, away, home)
};

struct E_MATCH_INNING_CHANGE {
    struct Totals {
        uint16_t hits = 0, errors = 0, walks = 0;
        WIRE(hits, errors, walks)
    };

    uint8_t battingIndex = 0, isHome = 0, unused = 0;  // whose place in the order that is
    BothSides<Totals> totals;
    uint8_t awayScore = 0, homeScore = 0;
    PACKET(10073, battingIndex, isHome, unused, totals, awayScore, homeScore)
};

struct N_MATCH_PAUSE {
    bool isDecrease = false, isPause = false;  // it uses up one of his pauses; it begins or ends
    uint8_t isAway = 0;
    PACKET(10069, isDecrease, isPause, isAway)
};
struct E_MATCH_PAUSE {
    uint8_t isHome = 0, isAway = 0;  // who pauses
    int32_t homePauses = 0, awayPauses = 0;
    PACKET(10070, isHome, isAway, homePauses, awayPauses)
};

struct N_MATCH_PLAYER_CHANGE {
    bool isAway = false;
    std::vector<MATCH_CHANGE> changes;
    PACKET(10071, isAway, changes)
};
struct E_MATCH_PLAYER_CHANGE {
    enum Type : uint8_t { List, Over, Nothing };

    static constexpr uint16_t id = 10072;
    uint8_t type = List;
    bool isAway = false;
    std::vector<MATCH_CHANGE> changes;  // travel only with a list
    template <class Archive>
    void Fields(Archive& archive) {
        archive(type, isAway);
        if (type == List) archive(changes);
    }
};
struct E_MATCH_TEAM_ADJUST {
    struct Player {
        int32_t cardTID = 0;
        MATCH_PLACES places;
        WIRE(cardTID, places)
    };

    uint8_t isHome = 0;
    std::vector<Player> players;
    std::vector<MATCH_CHANGE> changes;
    PACKET(10081, isHome, players, changes)
};

struct E_MATCH_EMOTICON {
    int32_t TID = 0;
    bool isBatting = false;
    PACKET(10077, TID, isBatting)
};

// As it happens, for the book of a match that is broken off before its turn ends.
struct N_MATCH_DEFENDER_ERROR {
    int32_t cardTID = 0;
    uint8_t hitEndsAt = 0;  // the batter has no hit beyond that base; 0: he has none at all
    PACKET(10078, cardTID, hitEndsAt)
};

struct N_MATCH_SITUATION {
    std::vector<MATCH_SITUATION> situations;
    PACKET(10079, situations)
};
struct E_MATCH_SITUATION {
    std::vector<Numbered<MATCH_SITUATION>> situations;
    PACKET(10080, situations)
};

struct N_MATCH_PLAYPATTERN {
    MATCH_PLAYPATTERN pattern;
    PACKET(10087, pattern)
};
}  // namespace Net
