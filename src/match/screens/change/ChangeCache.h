#pragma once
#include "match/rules/change/ChangeManager.h"

namespace Match {
// Whom the user has chosen on the substitution screen.
struct ChangeCache {
    static bool isOffense();
    static ChangeManager& changeMgr();

    void Reset() { *this = ChangeCache(); }
    bool isChangeable() const { return srcData.isValid() && dstData.isValid(); }
    bool isPitcherOut() const { return !isOffense() && srcData.isValid() && srcData.lineupData.IsPitcherPosition(); }

    // Each is false where it has taken a choice back.
    bool SelectMainPlayer(const PlayerChangeData& data);
    bool SelectSubPlayer(const PlayerChangeData& data);

    PlayerChangeData srcData;  // who goes out
    PlayerChangeData dstData;  // who comes in, or trades places with him
};
}  // namespace Match
