#include "match/screens/MatchUp.h"

#include "engine/tables/DefaultPitcherTBL.h"
#include "match/rules/PlayerAttribute.h"

namespace MatchUp {
std::array<bool, 3> IsUp(const Match::Player& batter, const Match::Player& pitcher, bool forPitcher) {
    std::array<bool, 3> isUp{};
    for (size_t i = 0; i < isUp.size(); ++i) {
        const int lead = batter.playerBase->GetStat(batterStats[i]) - pitcher.playerBase->GetStat(pitcherStats[i]);
        isUp[i] = forPitcher ? lead < 0 : lead > 0;
    }
    return isUp;
}

StaminaBars Stamina(const Match::Player& pitcher) {
    if (pitcher.fatigue > 0)
        return {0,
                std::min(1.f, pitcher.fatigue / DefaultPitcherTBL::GetData(DefaultPitcherData::PitchingFatigueLimit))};
    const float limit = pitcher.playerAttribute->GetStat(PlayerDetailStat::P_PitchLimit, false);
    return {limit > 0 ? std::max(0.f, 1 - pitcher.useStamina / limit) : 0, 0};
}
}  // namespace MatchUp
