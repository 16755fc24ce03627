#include "match/screens/change/ChangeCache.h"

#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"

namespace Match {
bool ChangeCache::isOffense() { return Instance::attackTeam().isMyTeam(); }

ChangeManager& ChangeCache::changeMgr() { return Instance::gameMgr->gameAct->change.manager; }

bool ChangeCache::SelectMainPlayer(const PlayerChangeData& data) {
    for (PlayerChangeData* choice : {&dstData, &srcData}) {
        if (choice->player != data.player) continue;
        *choice = PlayerChangeData();
        return false;
    }
    if (!srcData.isValid() || isOffense()) {
        srcData = data;
    } else if (srcData.lineupData.IsPitcherPosition() != data.lineupData.IsPitcherPosition()) {
        srcData = data;
        dstData = PlayerChangeData();
    } else {
        dstData = data;
    }
    return true;
}

bool ChangeCache::SelectSubPlayer(const PlayerChangeData& data) {
    dstData = dstData.player == data.player ? PlayerChangeData() : data;
    return dstData.isValid();
}
}  // namespace Match
