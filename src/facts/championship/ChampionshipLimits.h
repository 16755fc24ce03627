#pragma once
#include "facts/championship/data/ChampionshipRoom.h"

class Roster;

// Whether a roster is allowed in a room. It is always the one that is about to be entered with.
namespace Championship {
struct LimitUserData {
    int avgOVR = 0;
    int minlimitOVR = 0, maxlimitOVR = 0;  // so many cards of that strength there must be
    int minlimitKind = 0, maxlimitKind = 0;
    int validOVR = 0, validKind = 0;  // so many there are
};

namespace Utility {
// Limits that the room doesn't have are kept, and don't appear among the results.
bool JudgeMyClubLimit(const Shared<Roster>& roster, const Limit& limits, std::map<Limit::Type, bool>& results);
LimitUserData GetLimitUserData(const Limit& limits, const Roster& roster);
std::string GetTypeName(Limit::Type type);
}  // namespace Utility
}  // namespace Championship
