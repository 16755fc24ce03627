#include "match/rules/PlayerTendencyEffect.h"

#include "cards/tables/DefineAbilityTBL.h"
#include "engine/field/Utility.h"
#include "match/rules/GameUtil.h"

namespace Match {
namespace {
template <class Table>
auto LastAction(std::span<const int> actionTIDs) {
    Row<typename Table::Data> last;
    for (int TID : actionTIDs)
        if (auto action = TID ? Table::GetData(TID) : nullptr) last = action;
    return last;
}
}  // namespace

void PlayerTendencyEffect::AddStat(std::span<const int> abilityTIDs) {
    for (int TID : abilityTIDs) {
        auto ability = TID ? DefineAbilityTBL::GetData(TID) : nullptr;
        if (!ability) continue;
        if (ability->type == DefineAbility::PlayerDetailStat) playerStat.at(ability->detailType) += ability->value;
        if (ability->type == DefineAbility::PitchStat) pitchStat.at(ability->detailType) += ability->value;
    }
}

void PlayerTendencyEffect::AddAction(E_PLAYER_POSITION role, std::span<const int> actionTIDs) {
    actionPitcher = role == ePP_P ? LastAction<DefineActionPitcherTBL>(actionTIDs) : nullptr;
    actionBatter = role == ePP_BATTER ? LastAction<DefineActionBatterTBL>(actionTIDs) : nullptr;
    actionRunner = Engine::Utility::IsRunner(role) ? LastAction<DefineActionRunnerTBL>(actionTIDs) : nullptr;
}

void PlayerTendencyEffect::Accept_HitPos(bool isBunt, HitInfo& hit) const {
    if (!HasBatterAction(DefineActionBatterType::hitpos, isBunt)) return;
    hit.LHValue = CalcTendencyValue(hit.LHValue, actionBatter->lh, true);
    hit.LRValue = CalcTendencyValue(hit.LRValue, actionBatter->lr, true);
    hit.hitForce = CalcTendencyValue(hit.hitForce, actionBatter->force, false);
}

SwingTiming PlayerTendencyEffect::Accept_SwingTiming(bool isBunt, float timing) const {
    const bool isShifted = HasBatterAction(DefineActionBatterType::swingTiming, isBunt);
    return GameUtil::ConvertTiming(isShifted ? CalcTendencyValue(timing, actionBatter->timing, true) : timing);
}

float PlayerTendencyEffect::Accept_StealDelay(float delay) const {
    const bool isShifted = actionRunner && actionRunner->type == DefineActionRunnerType::stealDelay;
    return isShifted ? delay + actionRunner->stealDelay : delay;
}

// One that is still to be drawn stays so, a wild one stays wild, and there is nothing above the best.
PitchRelease PlayerTendencyEffect::Accept_PitchRelease(PitchRelease release) const {
    const bool isShifted = actionPitcher && actionPitcher->type == DefineActionPitcherType::release;
    if (!isShifted || release > PitchRelease::Best) return release;
    return PitchRelease(
        std::clamp(+release + actionPitcher->release_offset, +PitchRelease::Missing, +PitchRelease::Best));
}

float PlayerTendencyEffect::CalcTendencyValue(float value, const DefineActionBatterValue& change, bool checkRange) {
    const bool isInRange = change.min > 0 && value >= change.min && value <= change.max;
    if (checkRange && !isInRange) return value;
    switch (change.type) {
        case DefineActionValueType::_const: return value + change.value;
        case DefineActionValueType::_percent: return value + value * change.value * 0.01f;
        default: return value;
    }
}
}  // namespace Match
