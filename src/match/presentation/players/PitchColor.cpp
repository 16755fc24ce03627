#include "match/presentation/players/PitchColor.h"

#include "cards/tables/PlayerDefinePitchTBL.h"
#include "runtime/ui/Theme.h"

Color PitchColor(int pitchTID) {
    constexpr const char* names[] = {"fastball", "breaking-ball", "slow-ball"};
    auto pitch = PlayerDefinePitchTBL::GetData(pitchTID);
    const size_t group = pitch && pitch->pitchGroup > 0 ? pitch->pitchGroup - 1u : 0;
    return Theme::FindColor(names[std::min(group, std::size(names) - 1)]).value_or(Color::White());
}
