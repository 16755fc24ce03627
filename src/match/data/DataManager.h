#pragma once
#include "match/data/TeamInfo.h"

namespace Match {
// Everything that describes a match before it begins.
class DataManager {
public:
    TeamManager teamMgr;
};
}  // namespace Match
