#include "service/Looks.h"

#include "protocol/packets/LookPackets.h"
#include "service/Handler.h"

namespace Service::Looks {
static const Handler equipEmblem([](Session& player, const Net::R_ACCOUNT_EQUIP_EMBLEM& asked,
                                    Net::A_ACCOUNT_EQUIP_EMBLEM& answer) {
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
