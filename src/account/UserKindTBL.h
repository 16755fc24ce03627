/*
 * Maps the number of a kind to its name, once for emblems and once for lobby skins. Both tables
 * share row type and lookups.
 */
#pragma once
#include <string>
#include <vector>

#include "foundation/AppString.h"
#include "foundation/tables/Table.h"

struct UserKindData {
    int kind = 0;
    int stringTID = 0;

    COLUMNS(kind, stringTID)
};
using UserEmblemKindData = UserKindData;
using UserSkinKindData = UserKindData;

// Self is the deriving table, so the static calls reach the rows of that table and the two don't
// mix.
template <class Self>
class UserKindTBL : public KeyedTable<Self, UserKindData, &UserKindData::kind, Repeats::Allowed> {
public:
    static int GetStringTID(int kind) {  // -1 when there is no such kind
        auto data = Self::GetData(kind);
        return data ? data->stringTID : -1;
    }
    // Names come in row order, so an index here is a position and not a kind: rows of kinds 1 and
    // 3 land at 0 and 1.
    static std::vector<std::string> GetNameDatas() {
        std::vector<std::string> names;
        for (auto& data : Self::GetDatas()) names.push_back(AppString::GetString(data.stringTID));
        return names;
    }
};

// The names of the kinds of emblems and lobby skins.
class UserEmblemKindTBL : public UserKindTBL<UserEmblemKindTBL> {};
class UserSkinKindTBL : public UserKindTBL<UserSkinKindTBL> {};
