#pragma once
#include "facts/match/DataManager.h"

// The match to play next: a mode names it, and the match scene finds it here.
namespace GameData {
inline Match::GameMode matchMode{};
inline Match::GameSubMode matchSubMode{};
inline Shared<Match::DataManager> matchDataMgr;

inline void OnMatchMode(Shared<Match::DataManager> dataMgr, Match::GameMode mode, Match::GameSubMode subMode) {
    matchDataMgr = std::move(dataMgr);
    matchMode = mode;
    matchSubMode = subMode;
}
}  // namespace GameData
