#pragma once
#include "cards/utility/TextUtility.h"
#include "runtime/base/Utf.h"

// The name of a player by its number in the list of names.
struct PlayerName {
    int stringTID = 0;

    std::string GetString() const { return Manage::Utility::GetPlayerString(stringTID); }
    size_t GetHashCode() const { return std::hash<std::string>()(Utf::Fold(GetString())); }  // capitals don't matter
};
