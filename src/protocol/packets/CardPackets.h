/*
 * Messages that change cards a club owns: experience, training, skills, upgrades, locks, condition
 * and enhancement. An R_ struct is the request and the A_ struct with the next id is its answer.
 * Cards are named by cardUID, and most answers repeat it. The PACKET line ties an id to an ordered
 * field list, so reordering that list changes the message even when the members stay as they are.
 */
#pragma once
#include "protocol/packets/SharedBlocks.h"

// What a club does with a card of its own.
namespace Net {
struct R_MYCLUB_CARD_EXPUP {
    int32_t cardUID = 0;
    PACKET(23902, cardUID)
};
struct A_MYCLUB_CARD_EXPUP {
    int32_t cardUID = 0, exp = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(23903, cardUID, exp, spent, wallet)
};

struct R_MYCLUB_CARD_TRAINING {
    int32_t cardUID = 0;
    uint8_t trainingType = 0, stat = 0, detailStat = 0;
    PACKET(23700, cardUID, trainingType, stat, detailStat)
};
// Here trainingType comes before cardUID, the reverse of the request, and stat is not sent back.
// The two field lists must not be merged into one shared block.
struct A_MYCLUB_CARD_TRAINING {
    uint8_t trainingType = 0;
    int32_t cardUID = 0;
    uint8_t detailStat = 0, trainingCount = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(23701, trainingType, cardUID, detailStat, trainingCount, spent, wallet)
};

struct R_MYCLUB_CARD_TRAINING_RESET {
    int32_t cardUID = 0, invenUID = 0;
    PACKET(23703, cardUID, invenUID)
};
// There is no spent list, unlike in the training answer: what was used up shows as an inventory
// item, by invenUID and itemsLeft.
struct A_MYCLUB_CARD_TRAINING_RESET {
    int32_t cardUID = 0, invenUID = 0, itemsLeft = 0;
    std::vector<GAMEMONEY> wallet;
    PACKET(23704, cardUID, invenUID, itemsLeft, wallet)
};

// Cards given up for training points, or for skill points.
struct R_MYCLUB_CARD_CHANGE_TRAINING {
    LongList<int32_t> cardUIDs;
    PACKET(23705, cardUIDs)
};
// The first money list is what came in, where the other answers have what went out, so a common
// handler must not subtract it.
struct A_MYCLUB_CARD_CHANGE_TRAINING {
    LongList<int32_t> cardUIDs;
    std::vector<GAMEMONEY> gained, wallet;
    PACKET(23706, cardUIDs, gained, wallet)
};
struct R_MYCLUB_CARD_CHANGE_SKILLPOINT {
    LongList<int32_t> cardUIDs;
    PACKET(23802, cardUIDs)
};
struct A_MYCLUB_CARD_CHANGE_SKILLPOINT {
    LongList<int32_t> cardUIDs;
    std::vector<GAMEMONEY> gained, wallet;
    PACKET(23803, cardUIDs, gained, wallet)
};

struct R_MYCLUB_CARD_SKILL_LEVELUP {
    int32_t cardUID = 0;
    uint8_t slotIdx = 0;
    PACKET(23800, cardUID, slotIdx)
};
// The fields are the same for success and failure, so isSuccess has to be checked before
// nextSkillTID is used.
struct A_MYCLUB_CARD_SKILL_LEVELUP {
    int32_t cardUID = 0;
    uint8_t slotIdx = 0;
    bool isSuccess = false;
    int32_t nextSkillTID = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(23801, cardUID, slotIdx, isSuccess, nextSkillTID, spent, wallet)
};

struct R_MYCLUB_CARD_UPGRADE {
    int32_t cardUID = 0;
    uint8_t upgradeType = 0;
    PACKET(23904, cardUID, upgradeType)
};
struct A_MYCLUB_CARD_UPGRADE {
    int32_t cardUID = 0, cardTID = 0, conditionTID = 0;
    // The two unused members hold their places between conditionTID and skillTIDs. Without them
    // the skills and both money lists would be read from the wrong position.
    uint8_t unused = 0;
    int32_t unused2 = 0;
    std::array<int32_t, 3> skillTIDs{};
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(23905, cardUID, cardTID, conditionTID, unused, unused2, skillTIDs, spent, wallet)
};

struct R_MYCLUB_CARD_LOCK {
    // One flag holds for the whole list, so locking some cards and unlocking others takes two
    // requests.
    uint8_t isLock = 0;
    std::vector<int32_t> cardUIDs;
    PACKET(23900, isLock, cardUIDs)
};
struct A_MYCLUB_CARD_LOCK {
    uint8_t isLock = 0;
    std::vector<int32_t> cardUIDs;
    PACKET(23901, isLock, cardUIDs)
};

struct R_MYCLUB_CARD_CONDITION_RECOVERY {
    int32_t invenUID = 0, itemCount = 0;
    uint8_t condition = 0;  // that is wanted
    std::vector<int32_t> cardUIDs;
    PACKET(23906, invenUID, itemCount, condition, cardUIDs)
};
// The request names one wanted condition for all its cards, but the result comes as steps for each
// card, and usedCount stands apart from the itemCount that was asked for.
struct A_MYCLUB_CARD_CONDITION_RECOVERY {
    struct Card {
        int32_t cardUID = 0;
        uint8_t steps = 0;
        WIRE(cardUID, steps)
    };

    int32_t invenUID = 0, usedCount = 0;
    uint8_t unused = 0;
    std::vector<Card> cards;
    PACKET(23907, invenUID, usedCount, unused, cards)
};

struct R_MYCLUB_CARD_ENHANCE {
    int32_t cardUID = 0, materialUID = 0;
    uint8_t protectionType = 0;
    int32_t invenUID = 0;
    PACKET(23908, cardUID, materialUID, protectionType, invenUID)
};
// Success and recovery are separate flags, and enhanceCount and enhancePoint are sent in either
// case. The material card and the inventory item are named apart, by materialUID and invenUID.
struct A_MYCLUB_CARD_ENHANCE {
    int32_t cardUID = 0, materialUID = 0;
    bool isSuccess = false;
    uint8_t enhanceCount = 0;
    int32_t enhancePoint = 0;
    bool isRecovery = false;
    int32_t invenUID = 0, usedCount = 0, unused = 0;
    std::vector<GAMEMONEY> spent, wallet;
    PACKET(23909, cardUID, materialUID, isSuccess, enhanceCount, enhancePoint, isRecovery, invenUID, usedCount, unused,
           spent, wallet)
};
}  // namespace Net
