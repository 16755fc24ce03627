#include "match/rules/RuleValues.h"

#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "match/rules/FirstGame.h"
#include "match/rules/tables/FirstGameTBL.h"

namespace Match {
namespace {
std::optional<FirstGameData> GentleRow(PitchAI key) {
    switch (key) {
        case PitchAI::PITCHER_CENTERPITCH: return FirstGameData::PITCH_DOWN_THE_MIDDLE;
        case PitchAI::USER_SWING_IN_TIME: return FirstGameData::SWING_IN_TIME;
        case PitchAI::Pitcher_Stuff_Protage: return FirstGameData::PITCHER_STUFF;
        default: return {};
    }
}
}  // namespace

float Value(BatAI key) { return AIBatterPlayTBL::GetValue(key, Instance::attackTeam().isMyTeam()); }
float Value(PitchAI key) {
    if (const auto gentle = GentleRow(key); gentle && FirstGame::isGentle()) return FirstGameTBL::GetData(*gentle);
    if (key == PitchAI::USER_SWING_IN_TIME && FirstGame::isEarnest())
        return FirstGameTBL::GetData(FirstGameData::SWING_IN_TIME_AHEAD);
    return AIPitcherPlayTBL::GetValue(key, Instance::defenseTeam().isMyTeam());
}

float FatiguePenalty(Fatigue what, const Player& pitcher) {
    const float fatigue = pitcher.playerBase->fatigue;
    const auto threshold = Pitch(+Pitch::PitchingFatiguePanelty1 + int(what));
    const auto next = what == Fatigue::Care ? Pitch::PitchingFatigueLimit : Pitch(+threshold + 1);
    if (fatigue <= Value(threshold)) return 0;
    return MatchUtility::Ratio(Value(threshold), Value(next), fatigue) *
           Value(Pitch(+Pitch::PitchingFatiguePaneltyValue1 + int(what)));
}
}  // namespace Match
