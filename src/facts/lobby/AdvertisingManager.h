#pragma once
#include <map>
#include <optional>

#include "facts/lobby/AdvertisingType.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Signal.h"

namespace Advertising {
ENUM(AdvertisingState, None = -1, Default, Waiting)  // no views left today, ready, not yet again
}  // namespace Advertising

// What a place of the game offers for watching a video.
struct AdvertisingBase {
    Advertising::AdvertisingState adState() const;
    void FlowExpireTime(int seconds);  // from now

    int gameIndex = 0;
    int contentsTID = 0;  // AdvertisingType
    int viewCount = 0, viewCountMax = 0;
    int effectTID = 0, effectType = 0;  // AdvertisingEffectRewardTBL
    DateTime lastUpdate;
    int flowTime = 0;       // seconds to wait, as the service told them
    ExpireTimer flowTimer;  // and their end
};

class AdvertisingManager {
public:
    static inline Signal changed;

    void Initialize() { Clear(); }
    void Clear() { adBaseList.clear(); }

    // One offer for each place: the latest. Those of places that the game doesn't know are left out.
    void SetData(AdvertisingBase offer);
    const AdvertisingBase* Find(Advertising::AdvertisingType contents) const;
    std::optional<AdvertisingBase> RemoveAt(Advertising::AdvertisingType contents);

    float updateTime = 0;  // seconds between two looks at an offer; 0 until there is one
    int matchType = 0;     // the kind of duel that was entered last: its result has an offer of its own

private:
    std::map<int, AdvertisingBase> adBaseList;
};
