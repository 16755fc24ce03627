/*
 * Describes a whole club in one block: its cards with all their progress, and the lineup, staff,
 * recruiting steps and decks around them. WIRE gives a field order but no id, so these blocks
 * travel inside other messages. Card details are held once, in cards, and the lineup refers to
 * them by cardUID.
 */
#pragma once
#include "facts/decks/TeamDeckPlace.h"

namespace Net {
// A card of a club with all that the club made of it.
struct MYCLUB_CARD {
    int32_t cardUID = 0, cardTID = 0;
    uint8_t unused = 0, isLock = 0;
    int32_t trainingExp = 0;
    uint8_t trainingCount = 0;
    int32_t conditionTID = 0;
    uint8_t conditionSteps = 0, usedStamina = 0, fatigue = 0, isTradeable = 0, enhanceCount = 0;
    int32_t enhancePoint = 0;
    DateTime createTime;
    std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
    std::array<int32_t, 3> skillTIDs{};
    WIRE(cardUID, cardTID, unused, isLock, trainingExp, trainingCount, conditionTID, conditionSteps, usedStamina,
         fatigue, isTradeable, enhanceCount, enhancePoint, createTime, trainingStats, skillTIDs)
};

struct MYCLUB_INFO {
    struct LineupPlace {
        // Has to be looked up in cards, as neither the TID nor any progress is repeated here.
        int32_t cardUID = 0;
        uint8_t position = 0, slotIndex = 0;
        WIRE(cardUID, position, slotIndex)
    };
    struct Staff {
        uint8_t kind = 0;
        int32_t uniqueID = 0;
        uint8_t grade = 0;
        int32_t expireTime = 0;
        WIRE(kind, uniqueID, grade, expireTime)
    };
    struct RecruitStep {
        int32_t recruitType = 0, step = 0;
        WIRE(recruitType, step)
    };

    // One byte, so it ends at 255, while the rankbreaker messages carry a teamGroupTID as int32_t.
    uint8_t teamGroupTID = 0;
    int16_t invenMaxCount = 0, storageMaxCount = 0;
    int32_t actionRank = 0, highlightRank = 0;
    int32_t patchUID = 0, uniformUID = 0;
    LongList<MYCLUB_CARD> cards;
    std::vector<LineupPlace> lineup;
    std::vector<int32_t> storage;
    std::vector<Staff> staff;
    std::vector<RecruitStep> recruitSteps;
    std::vector<A_TEAM_DECK> teamDecks;
    WIRE(teamGroupTID, invenMaxCount, storageMaxCount, actionRank, highlightRank, patchUID, uniformUID, cards, lineup,
         storage, staff, recruitSteps, teamDecks)
};
}  // namespace Net
