#pragma once
#include <string>
#include <vector>

#include "runtime/base/Dates.h"

namespace User {
// A group of players that an account has joined. Nobody can found one: the profile only keeps its place.
struct Union {
    Union() { Reset(); }
    void Reset();  // the dates stay

    int UID = 0;  // 0 is none
    std::string name, position;
    int memberCount = 0;
    std::vector<std::string> notice;
    DateTime since, join;
};
}  // namespace User
