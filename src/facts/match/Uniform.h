#pragma once
#include <array>
#include <vector>

#include "facts/match/GameMode.h"

namespace User {
// The uniforms of an account, and which one its team wears in each mode.
class Uniform {
public:
    void Add(int TID) { TIDs.push_back(TID); }
    void Reset() { TIDs.clear(); }  // what is worn stays
    bool SetCurrent(Match::GameMode gameMode, int TID);
    int GetCurrent(Match::GameMode gameMode) const { return currentTID[size_t(gameMode)]; }  // 0 is none
    int operator[](int index) const { return size_t(index) < TIDs.size() ? TIDs[size_t(index)] : 0; }

private:
    std::vector<int> TIDs;
    std::array<int, +Match::GameMode::Max> currentTID{};
};
}  // namespace User
