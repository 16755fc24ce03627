#include "match/rules/RuleValues.h"

#include "match/data/Team.h"
#include "match/flow/Instance.h"

namespace Match {
float Value(BatAI key) { return AIBatterPlayTBL::GetValue(key, Instance::attackTeam().isMyTeam()); }
float Value(PitchAI key) { return AIPitcherPlayTBL::GetValue(key, Instance::defenseTeam().isMyTeam()); }

float FatiguePenalty(Fatigue what, const Player& pitcher) {
    const float fatigue = pitcher.playerBase->fatigue;
    const auto threshold = Pitch(+Pitch::PitchingFatiguePanelty1 + int(what));
    const auto next = what == Fatigue::Care ? Pitch::PitchingFatigueLimit : Pitch(+threshold + 1);
    if (fatigue <= Value(threshold)) return 0;
    return MatchUtility::Ratio(Value(threshold), Value(next), fatigue) *
           Value(Pitch(+Pitch::PitchingFatiguePaneltyValue1 + int(what)));
}
}  // namespace Match
