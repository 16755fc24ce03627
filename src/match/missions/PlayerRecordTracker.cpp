#include "match/missions/PlayerRecordTracker.h"

#include "facts/missions/play/PlayMissionRules.h"
#include "match/data/Team.h"

namespace Match {
int PlayerRecordTracker::GetGap(const Team& team) {
    for (auto& player : team.players) {
        if (player->playerBase->cardUID != cardUID || !player->recorder) continue;
        const int now = Mission::Play::CountOf(counter, *player->batterRec(), *player->pitcherRec()).value_or(0);
        return now - std::exchange(seen, now);
    }
    return 0;
}
}  // namespace Match
