#pragma once
#include "foundation/tables/Table.h"

enum class UserSettingDefineData {
    NameCharacterCountMin,
    NameCharacterCountMax,
    NameChangeLimit,
    NameChangeFreeCount,
    NameChangeNeedType,  // MoneyType
    NameChangeNeedValue,
    UserBasicGold,
    UserBasicCash,
    UserBasicMileage,
    CommonUserExpEffectSkip,
    CommonUserExpEffectTimer,
    CombackUserTime,  // days away after which a player is greeted as one who came back
    Max
};

// The rules of names, and what a new account begins with.
class UserSettingDefineTBL : public DefineTable<UserSettingDefineTBL, UserSettingDefineData> {};
