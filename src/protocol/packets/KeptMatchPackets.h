#pragma once
#include "protocol/packets/As.h"
#include "protocol/packets/MatchReportPackets.h"

// A match that a server keeps: how it describes one, and what the game reports while it runs. Cards are named by their
// design, which says who they are only together with their side.
namespace Net {
struct MATCH_PLACES {
    static constexpr uint8_t none = 255;

    uint8_t pitcherPosition = 0, pitcherSlot = none, batterPosition = 0, batterSlot = none;
    WIRE(pitcherPosition, pitcherSlot, batterPosition, batterSlot)
};

struct MATCH_PLAYER {
    int32_t cardUID = 0, cardTID = 0, exp = 0;
    uint8_t trainingCount = 0, enhance = 0, usedStamina = 0, fatigue = 0, condition = 0;
    MATCH_PLACES places;
    std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
    std::array<int32_t, 3> skillTIDs{};
    WIRE(cardUID, cardTID, exp, trainingCount, enhance, usedStamina, fatigue, condition, places, trainingStats,
         skillTIDs)
};

struct MATCH_STAFF {
    static constexpr uint8_t headCoach = 0;

    uint8_t kind = headCoach;
    int32_t TID = 0;
    uint8_t grade = 0;
    WIRE(kind, TID, grade)
};

struct MATCH_TEAMDECK {
    int32_t slotNumber = 0;
    bool isRequirementMet = false;
    int32_t deckTID = 0;
    WIRE(slotNumber, isRequirementMet, deckTID)
};

struct MATCH_CHANGE {
    int32_t outCardTID = 0, inCardTID = 0;
    WIRE(outCardTID, inCardTID)
};

// The server numbers what it is told.
template <class Entry>
struct Numbered {
    int32_t sequence = 0;
    Entry entry;
    WIRE(sequence, entry)
};

// The latest value of one counter.
struct MATCH_PLAYER_RECORD {
    int32_t cardTID = 0;
    uint8_t type = 0, value = 0;
    WIRE(cardTID, type, value)
};

struct MATCH_STREAK {
    int32_t cardTID = 0;
    uint8_t type = 0;
    uint16_t ongoing = 0, maximum = 0;
    WIRE(cardTID, type, ongoing, maximum)
};

struct MATCH_SITUATION {
    int32_t cardTID = 0;
    uint8_t inning = 0, inningType = 0, situation = 0, unused = 0, position = 0, index = 0, overall = 0, extraValue = 0;
    WIRE(cardTID, inning, inningType, situation, unused, position, index, overall, extraValue)
};

struct MATCH_STAMINA {
    int32_t cardTID = 0;
    uint8_t usedStamina = 0, fatigue = 0;
    WIRE(cardTID, usedStamina, fatigue)
};

struct MATCH_INNING_SCORE {
    uint8_t inning = 0, inningType = 0;
    int16_t runs = 0;
    WIRE(inning, inningType, runs)
};

struct MATCH_RUNNER {
    int32_t cardTID = 0, pitcherTID = 0;  // who let him on
    WIRE(cardTID, pitcherTID)
};
using MATCH_RUNNERS = std::array<MATCH_RUNNER, 3>;

struct MATCH_COUNT {
    uint8_t outs = 0, strikes = 0, balls = 0;
    WIRE(outs, strikes, balls)
};

struct MATCH_DECISIONS {
    int32_t winPitcherTID = 0, losePitcherTID = 0, savePitcherTID = 0;
    WIRE(winPitcherTID, losePitcherTID, savePitcherTID)
};

// Of the away side, then of the home side: a FieldType finds one, and so does the half in which it bats.
template <class T>
using BothSides = std::array<T, 2>;

struct MATCH_RECORDS {
    BothSides<std::vector<MATCH_PLAYER_RECORD>> pitchers, batters;
    WIRE(pitchers, batters)
};

// What a club wears.
struct MATCH_WEAR {
    int32_t uniformTID = 0, uniformEffectTID = 0, unused = 0, patchEffectTID = 0;
    WIRE(uniformTID, uniformEffectTID, unused, patchEffectTID)
};

struct MATCH_SIDES {
    BothSides<std::vector<MATCH_PLAYER>> players;
    BothSides<std::vector<MATCH_STAFF>> staff;
    BothSides<std::vector<MATCH_TEAMDECK>> decks;
    WIRE(players, staff, decks)
};

// A match as the service keeps it: how it stands, and all that was reported of it.
struct KEPT_MATCH {
    BothSides<int32_t> pitchCount{};
    BothSides<uint8_t> batterIndex{}, holdCondition{};
    uint8_t inningType = 0, inning = 0;
    MATCH_COUNT count;
    MATCH_SIDES sides;  // as they began
    LongList<MATCH_INNING_SCORE> scores;
    BothSides<std::vector<Numbered<MATCH_CHANGE>>> changes;
    MATCH_RECORDS records;
    std::vector<MATCH_STREAK> streaks;  // of the player's side
    MATCH_RUNNERS runners{};
    MATCH_DECISIONS decisions;
    MATCH_PLAYPATTERN pattern;
    std::vector<Numbered<MATCH_SITUATION>> situations;
};

// What every report tells, each in an order of its own.
struct INGAME_NEWS {
    uint8_t inning = 0, inningType = 0;
    int16_t inningScore = 0;
    std::array<uint8_t, 2> unused{};
    MATCH_RECORDS records;              // those that have changed
    std::vector<MATCH_STREAK> streaks;  // likewise, of the player's side
    MATCH_COUNT count;
    MATCH_RUNNERS runners{};
    MATCH_DECISIONS decisions;
    MATCH_PLAYPATTERN pattern;                // of the whole match; empty while it plays by itself
    std::vector<MATCH_SITUATION> situations;  // the new ones
    BothSides<std::vector<MATCH_STAMINA>> stamina;
};

struct INGAME_TURNEND : INGAME_NEWS {
    int32_t pitchCount = 0;   // of the side in the field
    uint8_t batterIndex = 0;  // of the other
    WIRE(inning, inningType, inningScore, unused, records, streaks, pitchCount, batterIndex, count, runners, decisions,
         pattern, situations, stamina)
};

struct N_RANKBREAKER_MATCH_TURNEND : INGAME_TURNEND {
    PACKET(42513, inning, inningType, inningScore, unused, records, pitchCount, batterIndex, count, runners, decisions,
           situations, stamina)
};

// After many turns of which nothing was told.
struct INGAME_SKIPPED : INGAME_NEWS {
    BothSides<std::array<int16_t, 12>> inningScores{};
    BothSides<int32_t> pitchCount{};
    BothSides<uint8_t> batterIndex{};
    WIRE(inningScores, unused, records, streaks, inning, inningType, inningScore, pitchCount, batterIndex, count,
         runners, decisions, pattern, situations, stamina)
};

// These two come back as they were sent.
struct INGAME_PLAYER_CHANGE {
    uint8_t fieldType = 0;
    std::vector<MATCH_CHANGE> changes;
    WIRE(fieldType, changes)
};
struct INGAME_INNING_CHANGE {
    uint8_t inningType = 0, inning = 0;
    WIRE(inningType, inning)
};

struct INGAME_HOLDCONDITION {
    uint8_t fieldType = 0;
    int32_t holdCondition = 0;
    WIRE(fieldType, holdCondition)
};

struct INGAME_PLAYTYPE_CHANGE {
    uint8_t playType = 0;
    WIRE(playType)
};
}  // namespace Net
