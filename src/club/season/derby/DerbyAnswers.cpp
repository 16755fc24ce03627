// The home run derby goes on once the service has answered.
#include "club/season/derby/SeasonDerbyUI.h"
#include "club/season/flow/SeasonFlow.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/DerbyPackets.h"
#include "runtime/object/Stage.h"

namespace {
// None while he is elsewhere.
Ref<SeasonDerbyUI> ShownDerby() {
    for (auto& derby : Stage::All<SeasonDerbyUI>())
        if (derby->isActive()) return derby;
    return {};
}

void OnDerbyTold(const Net::Result& result) {
    if (auto derby = ShownDerby()) result.isOK() ? derby->Apply() : MyClub::Season::Leave();
}

void OnRoundCounted(const Net::Result& result) {
    if (auto derby = ShownDerby()) result.isOK() ? derby->TellRound() : MyClub::Season::Reload();
}

const bool hearsOfDerby = [] {
    DataGlobalProtocol::Received(Net::A_SEASON_HRDERBY_INFO::id).Add(OnDerbyTold);
    DataGlobalProtocol::Received(Net::A_SEASON_HRDERBY_RESULT::id).Add(OnRoundCounted);
    return true;
}();
}  // namespace
