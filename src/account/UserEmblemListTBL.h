#pragma once
#include "foundation/tables/Table.h"

struct UserEmblemData {
    static constexpr int condition = 2;  // the kind that a player has to earn before he may buy it

    int TID = 0;
    int order = 0;  // below 1, only who has it sees it
    int kind = 0;
    int nameStringTID = 0, descriptionStringTID = 0;
    int linkID = 0;  // in the shop; below 1, it is a reward
    int linkType = 0;
    std::string rescName;
    int unlockConditionDescTID = 0;

    bool isDefault() const { return TID == 0; }
    bool isAI() const { return TID == 1; }
    bool isOnDisplay() const { return order > 0; }
    bool isReward() const { return linkID < 1; }
    std::string name() const;

    // How the box of emblems lists it.
    bool isChoice() const { return !isDefault() && !isAI(); }
    int filterType() const { return kind; }
    int boxOrder() const { return order; }

    COLUMNS(TID, order, kind, nameStringTID, descriptionStringTID, linkID, linkType, rescName, unlockConditionDescTID)
};

// The badges beside players' names. Number 0 is everybody's, number 1 the computer's.
class UserEmblemListTBL : public KeyedTable<UserEmblemListTBL, UserEmblemData, &UserEmblemData::TID, Repeats::Allowed> {
public:
    static int GetDefaultTID() { return 0; }
    static int GetAITID() { return 1; }
};
