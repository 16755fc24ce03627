/*
 * Plans which runner is tagged at a base and with which motion. Setup picks the runner and refuses
 * when there is nobody to tag; SetDetail then finds the side and the motion, and needs the plan's
 * player, runner and height to be in place. Setup_By_Network builds the plan from given values and
 * falls back on SetDetail only for an unknown motion number. Update checks that the planned runner
 * is still the one to tag.
 */
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DBaseDefenseTimeInfo.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
RunnerAI* RunnerHeldOn(MBaseType base) {
    return base >= MBaseType::Base1 && base <= MBaseType::Base3 ? Instance::GetRunner(RoleOnBase(base)) : nullptr;
}

// Tests one condition of a motion row against the plan. A condition that isn't listed here
// restricts nothing.
bool TagHolds(const DTagInfo& plan, TAG_CAST_CONDITION_TYPE condition, int value) {
    using Condition = TAG_CAST_CONDITION_TYPE;
    // A value of 1 asks for the fact, any other value for its opposite: ForeHand with 0 fits the
    // front and backhand tags.
    auto is = [&](bool fact) { return fact == (value == 1); };
    switch (condition) {
        case Condition::ForeHand: return is(plan.Dir == TAG_TYPE::ForeHandTag);
        case Condition::Front: return is(plan.Dir == TAG_TYPE::FrontTag);
        case Condition::BackHand: return is(plan.Dir == TAG_TYPE::BackHandTag);
        case Condition::HeightMin: return plan.Height >= value;
        case Condition::HeightMax: return plan.Height <= value;
        case Condition::LeftHand: return is(plan.Player->isLeftHand());
        case Condition::Hold1B: return is(plan.isHold && plan.Base == MBaseType::Base1);
        case Condition::Hold2B: return is(plan.isHold && plan.Base == MBaseType::Base2);
        case Condition::Hold3B: return is(plan.isHold && plan.Base == MBaseType::Base3);
        case Condition::HomeBase: return is(plan.isHomeBangBangPlay);
        case Condition::ThrowCatchMotion: {
            // A row that asks for a catch motion fails when the throw was received without one.
            auto* caughtWith = Plans::Receive().Info.MotionInfo;
            return caughtWith && caughtWith->ParameterValue == value;
        }
        default: return true;
    }
}
}  // namespace

TAG_TYPE TagOnSide(DEFENSE_DIRECTION side) {
    if (side == DEFENSE_DIRECTION::ForeHand) return TAG_TYPE::ForeHandTag;
    return side == DEFENSE_DIRECTION::BackHand ? TAG_TYPE::BackHandTag : TAG_TYPE::FrontTag;
}

const DTagCastMotionInfo& DTagInfo::motion() const {
    // A shared default that outlives the call, so callers can use the reference without a null
    // check.
    static const DTagCastMotionInfo atOnce;
    return motionInfo ? *motionInfo : atOnce;
}

void DTagManager::Reset() {
    SetupDone = PlayDone = false;
    Info = {};
}

bool DTagManager::Setup(const DBaseDefenseTimeInfo& play) {
    Reset();
    DTagInfo plan{.StartTime = dManager.CurTime, .Time = play.GetReachTime(), .Player = play.Player, .Base = play.Base};
    RunnerAI* runner = AIFunc::GetBaseAheadRunner(play.Base);
    if (play.HomeTagBangBangPlay) {
        RunnerAI* slider = Plans::Receive().Info.BangBangPlayRunner;
        if (!runner) runner = slider;
        // Stays false when the runner ahead is somebody other than the one in the receiving plan.
        plan.isHomeBangBangPlay = runner == slider;
    }
    plan.RunnerAlreadyReach = runner && runner->isBaseReach() && !play.HoldThrowCatch;
    // On a throw to a held runner, the man standing on the base replaces the one coming to it,
    // unless he is stealing.
    if (RunnerAI* held = play.HoldThrowCatch ? RunnerHeldOn(play.Base) : nullptr; held && !held->isSteal()) {
        runner = held;
        plan.isHold = true;
    }
    // A forced runner is out at the base without a tag; the close play at home is tagged all the
    // same.
    if (!plan.Player || !runner || (runner->isForce() && !plan.isHomeBangBangPlay)) return false;
    plan.TargetRunner = runner;
    // Stored only now, so a refusal leaves the plan cleared.
    Info = plan;
    return SetupDone = true;
}

void DTagManager::Setup_By_Network(DPlayer* tagger, MBaseType targetBase, E_PLAYER_POSITION tagTargetPlayer,
                                   float StartTime, float endTime, int motionParameter) {
    Reset();
    RunnerAI* runner = Instance::GetRunner(tagTargetPlayer);
    if (!tagger || !runner) return;
    Info = {.StartTime = StartTime, .Time = endTime, .Player = tagger, .Base = targetBase, .TargetRunner = runner};
    Info.motionInfo = DTagCastMotionInfoTBL::GetData(motionParameter).get();
    if (!Info.motionInfo) SetDetail();
    SetupDone = true;
}

void DTagManager::SetDetail() {
    Vec3 toRunner = Info.TargetRunner->GetFootStepPos() - Utility::GetBasePos(Info.Base);
    Info.Dir = TagOnSide(
        DPlayerFunc::CalcDirection_Tag(toRunner, Info.Player->isLeftHand(), Info.Player->forwardVector()).dir);
    Info.motionInfo = SelectMotion();
}

const DTagCastMotionInfo* DTagManager::SelectMotion() const {
    // The first row that fits wins, so the order of the table is its priority.
    for (auto& row : DTagCastMotionConditionTBL::GetDatas())
        if (row.Fits([&](auto condition, int value) { return TagHolds(Info, condition, value); }))
            return DTagCastMotionInfoTBL::GetData(row.Result).get();
    return DTagCastMotionInfoTBL::GetData(DTagCastMotionInfoTBL::usual).get();
}

bool DTagManager::Update() const {
    // The runner must be looked up as Setup did it, by the held base or by the base ahead, or the
    // comparison would fail for the right man.
    RunnerAI* runner = Info.isHold ? RunnerHeldOn(Info.Base) : AIFunc::GetBaseAheadRunner(Info.Base, true);
    return runner && runner == Info.TargetRunner;
}
}  // namespace Tavo::Mechanism
