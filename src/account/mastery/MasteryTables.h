#pragma once
#include "account/mastery/MasteryType.h"
#include "foundation/tables/Table.h"

struct UserMasteryListData {
    int TID = 0;  // of an effect: its EffectType
    Mastery::Type type = Mastery::Type::None;
    int nameStringID = 0;
    int maxLevel = 0;

    COLUMNS(TID, type, nameStringID, maxLevel)
};

// What an account can learn.
class UserMasteryListTBL : public KeyedTable<UserMasteryListTBL, UserMasteryListData, &UserMasteryListData::TID> {};

struct UserMasterySkillData {
    int TID = 0;
    int listTID = 0, level = 0;
    int requiredPoint = 0;  // from the level below
    int effectDescStringID = 0;
    int effectValue = 0;  // in millionths of a percent

    int effectValuePercentage() const { return effectValue / 1'000'000; }

    COLUMNS(TID, listTID, level, requiredPoint, effectDescStringID, effectValue)
};

// What each level of it costs and does.
class UserMasterySkillTBL : public KeyedTable<UserMasterySkillTBL, UserMasterySkillData, &UserMasterySkillData::TID> {
public:
    static Row<UserMasterySkillData> GetData(int listTID, int level);
    using KeyedTable::GetData;
};

struct UserMasteryStepData {
    int slotNum = 0;
    Mastery::Type type = Mastery::Type::None;
    std::array<int, 3> lstMasteryListTID{};
    std::array<int, 3> lstRequiredMasterySkillTID{};  // one of them opens the step; 0 is none

    COLUMNS(slotNum, type, lstMasteryListTID, lstRequiredMasterySkillTID)
};

// The rows of a page, which open one after another.
class UserMasteryStepTBL : public ListTable<UserMasteryStepTBL, UserMasteryStepData> {};

struct UserMasteryResetTBLData {
    Mastery::Type type = Mastery::Type::None;
    int currencyType = 0;  // MoneyType
    int64_t currencyValue = 0;

    COLUMNS(type, currencyType, currencyValue)
};

// What it costs to begin a page again.
class UserMasteryResetTBL
    : public KeyedTable<UserMasteryResetTBL, UserMasteryResetTBLData, &UserMasteryResetTBLData::type> {};
