/*
 * Decides whether a lost ball or a wild throw is charged to the fielder, and how much of the hit
 * the batter keeps. RecordBeforeError takes a snapshot of the defense's best play, and Judge
 * compares it with a fresh one once the same fielder has recovered the ball. Throws go through
 * ThrowErrorJudge, which may park the thrower until OnRunnerGoesOn. What is left of the hit lives
 * in the shared hitEndsAt.
 */
#include "engine/defense/bases/DErrorJudgeManager.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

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
    // Read now, because by the time of Judge the runner may have gone on and the force with him.
    wasForced = IsForcedTo(before.targetBase);
}

void DErrorJudgeManager::Judge(DPlayer* recovering) {
    if (!recovering || recovering != targetPlayer) return;
    Chances now = ChancesNow();
    bool lostDoublePlay =
        (before.b21DoublePossible && !now.b21DoublePossible) || (before.b41DoublePossible && !now.b41DoublePossible);
    // Without a play beforehand nothing was lost. If the best base was Base2 and is now Base1, he
    // is charged; if it is still Base2, only a lost double play counts against him.
    if (before.targetBase == MBaseType::None || (now.targetBase == before.targetBase && !lostDoublePlay)) return;
    if (wasForced) TakeHitAway();
    Charge(*recovering);
}

void DErrorJudgeManager::Charge(DPlayer& player) {
    ++player.ErrorCount;
    Instance::CALLBACK_MANAGER().sender().OnSend_N_MATCH_DEFENDER_ERROR(player.DefenseRole());
}

bool DErrorJudgeManager::IsForcedTo(MBaseType base) {
    const OffenseManager& offense = Instance::OFFENSE_MANAGER();
    const RunnerAI* runner = offense.GetRunner(offense.GetRunnerAheadToBase(base));
    return runner && runner->isForce();
}

void DErrorJudgeManager::TakeHitAway() { Instance::INFO_CONTAINER().hitEndsAt = MBaseType::None; }

void DErrorJudgeManager::EndHit() {
    const RunnerAI* batter = Instance::OFFENSE_MANAGER().batter();
    if (!batter) return;
    MBaseType& hitEndsAt = Instance::INFO_CONTAINER().hitEndsAt;
    // The hit can only shrink here, and not below Base1: with hitEndsAt at Base3 and the batter
    // bound for Base2 it becomes Base2, and a later call with Base3 leaves it there.
    hitEndsAt = std::min(hitEndsAt, std::max(batter->targetBase, MBaseType::Base1));
}

void DErrorJudgeManager::ThrowErrorJudge(DPlayer* player, MBaseType base) {
    if (!player || base > MBaseType::BaseH) return;
    const OffenseManager& offense = Instance::OFFENSE_MANAGER();
    EndHit();

    const RunnerAI* runner = offense.GetRunner(offense.GetRunnerAheadToBase(base));
    // The hit has already been cut by EndHit, even when nobody is charged. A fielder with an error
    // to his name isn't charged again here.
    if (!runner || player->ErrorCount > 0) return;
    if (runner->isBaseReach()) {
        // The throw has cost nothing yet, so the charge waits until a runner takes a further base.
        lateThrower = player;
        return;
    }
    if (runner->isForce()) TakeHitAway();
    Charge(*player);
}

void DErrorJudgeManager::OnRunnerGoesOn() {
    // The exchange clears lateThrower, so one throw is charged once however often runners go on.
    if (DPlayer* player = std::exchange(lateThrower, nullptr)) Charge(*player);
}
}  // namespace Tavo::Mechanism
