#include "engine/defense/bases/DErrorJudgeManager.h"

#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseManager.h"

namespace Tavo::Mechanism {
DErrorJudgeManager::Chances DErrorJudgeManager::ChancesNow() const {
    auto& race = dManager.TIME_EXPECT_MANAGER();
    auto* best = race.SelectBestDefense_Situation(false, MBaseType::None, true);
    if (!best) return {};
    // The record of a throw that he bobbles no longer names its base.
    return {best->Base == MBaseType::Juggle ? race.BaseOf(*best) : best->Base, race.b21Double, race.b41Double};
}

void DErrorJudgeManager::RecordBeforeError(DPlayer* player) {
    if (!player) return;
    targetPlayer = player;
    before = ChancesNow();
}

void DErrorJudgeManager::Judge(DPlayer* recovering) {
    if (!recovering || recovering != targetPlayer) return;
    Chances now = ChancesNow();
    bool lostDoublePlay =
        (before.b21DoublePossible && !now.b21DoublePossible) || (before.b41DoublePossible && !now.b41DoublePossible);
    if (before.targetBase != MBaseType::None && (now.targetBase != before.targetBase || lostDoublePlay))
        ++recovering->ErrorCount;
}

void DErrorJudgeManager::ThrowErrorJudge(DPlayer* player, MBaseType base) {
    if (!player || base > MBaseType::BaseH || player->ErrorCount > 0) return;
    if (Instance::OFFENSE_MANAGER().GetRunnerAheadToBase(base) != ePP_NONE) ++player->ErrorCount;
}
}  // namespace Tavo::Mechanism
