/*
 * Counts the tracked card's records afresh and returns the difference from the last count, which
 * it then replaces: with 2 seen and 3 now it returns 1 and keeps 3.
 */
#include "match/missions/PlayerRecordTracker.h"

#include "facts/missions/play/PlayMissionRules.h"
#include "match/data/Team.h"
#include "match/records/PlayerRecorder.h"

namespace Match {
int PlayerRecordTracker::GetGap(const Team& team) {
    for (auto& player : team.players) {
        if (player->playerBase->cardUID != cardUID || !player->recorder) continue;
        const BatterRecord batting = player->recorder->BattingAsSeen();
        const int now = Mission::Play::CountOf(counter, batting, *player->pitcherRec()).value_or(0);
        return now - std::exchange(seen, now);
    }
    return 0;
}
}  // namespace Match
