/*
 * Answers the requests about emblems and skins by calling Looks with the kind that fits. Opening a
 * box counts as a visit for the missions and drops what has run out. Wear throws its refusals, so
 * the lines after it run only when the change was made.
 */
#include "service/account/Looks.h"

#include "protocol/packets/LookPackets.h"
#include "protocol/packets/VisitPackets.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

namespace Service::Looks {
// Who opens a box misses what has run out, and learns why.
template <class Visit, Kind kind>
static Handler Enter() {
    // Visit::id tells the missions which box was opened.
    return Handler([](Session& player, const Visit&) {
        Missions::Count(player, MissionType::Visit, 1, Visit::id);
        DropExpired(player, kind);
    });
}
static const Handler enterEmblems = Enter<Net::N_ACCOUNT_ENTER_EMBLEM, Kind::Emblem>();
static const Handler enterSkins = Enter<Net::N_ACCOUNT_ENTER_SKIN, Kind::Skin>();

static const Handler equipEmblem([](Session& player, const Net::R_ACCOUNT_EQUIP_EMBLEM& asked,
                                    Net::A_ACCOUNT_EQUIP_EMBLEM& answer) {
    // For a tid of 0 the look that comes back is empty, and the answer holds zeros.
    auto worn = Wear(player, Kind::Emblem, asked.emblemTID);
    answer = {worn.tid, worn.isPeriod, int16_t(worn.hours), worn.remainSec};
    return S_SUCCESS;
});

static const Handler equipSkin([](Session& player, const Net::R_ACCOUNT_EQUIP_SKIN& asked,
                                  Net::A_ACCOUNT_EQUIP_SKIN& answer) {
    auto worn = Wear(player, Kind::Skin, asked.uiSKinTID);
    answer = {worn.tid, worn.isPeriod, int16_t(worn.hours), worn.remainSec};
    return S_SUCCESS;
});
}  // namespace Service::Looks
