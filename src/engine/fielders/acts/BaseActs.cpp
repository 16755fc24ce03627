// The acts of one who tags a runner, or carries the ball to a base.
#include "engine/core/Chance.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/fielders/acts/DActFunc.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
// The hundreds of a tag's motion give its side. One ending in 1 reaches farther round.
void FaceForTag(const DTagInfo& plan) {
    DPlayer& tagger = *plan.Player;
    Vec3 runner = plan.TargetRunner->GetFootStepPos();
    // The value is a side plus a variant: 201 splits into 200 for the side and a remainder of 1,
    // which marks the wide reach.
    int motion = plan.motion().ParameterValue;
    auto side = TAG_TYPE(motion - motion % 100);
    bool isWide = motion % 100 == 1;
    auto sideways = [&](float degrees) {
        DActFunc::Turn(tagger, plan.StartTime, DDefine::Fast_Rotation_Time, DActFunc::Beside(tagger, runner, degrees));
    };
    if (side == TAG_TYPE::ForeHandTag) sideways(isWide ? 120 : 90);
    if (side == TAG_TYPE::BackHandTag) sideways(isWide ? -120 : -100);
    if (side == TAG_TYPE::FrontTag) DActFunc::Turn(tagger, plan.StartTime, DDefine::Default_Rotation_Time, runner);
}

// Decides what comes after the tag, with the end of the inning outweighing the rest. It counts on
// outCount not yet holding this out: with two out and TagOut at 1 the sum is 3, which is over 2.
TAG_END_ACT WhatFollows(const DTagInfo& plan) {
    if (Instance::INFO_CONTAINER().outCount + plan.TagOut > 2) return TAG_END_ACT::InningEnd;
    if (AIFunc::GetRunnerCount(RunnerCountType::alive_include_batter) <= 1) return TAG_END_ACT::TurnEnd;
    // A play is left only if a live runner is heading for some other base. The tagged runner's own
    // base is skipped so that he does not count as the next play himself.
    for (auto base : firstToHome) {
        RunnerAI* runner = Instance::GetRunner(Instance::OFFENSE_MANAGER().GetRunnerAheadToBase(base));
        if (base != plan.TargetRunner->targetBase && runner && runner->isAlive()) return TAG_END_ACT::Defense;
    }
    return TAG_END_ACT::TurnEnd;
}

// One way to step on the bag, timed around the moment he reaches it. For an arrival at 10, the
// second row of the table starts its motion at 9.5 and ends it at 10.5.
struct BaseStep {
    int type;       // the animator's BaseStepType
    float lead;     // it starts that long before he is there
    float lingers;  // and ends that long after
};

// He runs across the bag when that leads him off the field or toward the mound.
BaseStep ChooseBaseStep(const DRunToBaseInfo& plan) {
    constexpr BaseStep steps[] = {{1, 0.38333f, 1}, {2, 0.5f, 0.5f}, {3, 0.45f, 2}};
    constexpr int across = 0, shortStep = 2;
    bool comesFromOutside =
        glm::distance(plan.Player->FootStepPos(), Utility::MoundPos) > glm::distance(plan.End_Pos, Utility::MoundPos);
    if (comesFromOutside || Instance::INFO_CONTAINER().outCount >= 2) return steps[across];
    // The draw picks a row directly, so its 3 has to follow the length of the table. From one unit
    // away or less there is no choice, and he takes the last row.
    return steps[glm::distance(plan.Start_Pos, plan.End_Pos) > 1 ? Chance::field().Int(0, 3) : shortStep];
}

// Both carries hold the movement back by this much, while the animation may begin at StartTime
// itself.
constexpr float firstStride = 0.2f;

void CarryToTag(const DRunToBaseInfo& plan) {
    DPlayer& carrier = *plan.Player;
    carrier.AddActMove(plan.StartTime + firstStride, plan.Time, plan.Start_Pos, plan.End_Pos, true);
    DActFunc::Turn(carrier, plan.StartTime, DDefine::Fast_Rotation_Time, plan.End_Pos, TurnKind::Throw);
    DActFunc::Run(carrier, plan.StartTime,
                  DPlayerFunc::RunType(DEFENSE_RUN_TYPE::Fast, DEFENSE_RUN_TYPE_DIR_VALUE::Front_Ready));
    DActFunc::Turn(carrier, plan.Time + DDefine::Base_Step_Delay_Time, DDefine::Default_Rotation_Time,
                   Utility::MoundPos);
    carrier.AddActAnimation(plan.Time, AniParam::Idle);
}

void CarryToStep(const DRunToBaseInfo& plan) {
    constexpr float stride = 0.5f, realRun = 0.8f, recovers = 0.25f;
    DPlayer& carrier = *plan.Player;
    BaseStep step = ChooseBaseStep(plan);
    // The times are reckoned from the arrival. At 10 with the third step, stepStart is 9.55,
    // EndMotionTime 12 and CatchDelayEndTime 10.25.
    float start = plan.StartTime, stepStart = plan.Time - step.lead;
    carrier.EndMotionTime = plan.Time + step.lingers;
    carrier.CatchDelayEndTime = plan.Time + recovers;
    carrier.AddActMove(start + firstStride, plan.Time, plan.Start_Pos,
                       Utility::ExtendVector(plan.Start_Pos, plan.End_Pos, -stride), true);
    // The time before the step decides how he gets going. With stepStart at 9.55, a start at 8.5
    // leaves 1.05 and gives a run chosen by direction, a start at 9 leaves 0.55 and gives the
    // forward run with a fast turn, and a start at 9.6 leaves just a turn.
    if (stepStart > start + realRun) {
        int run = DPlayerFunc::GetDirectionalRunType(carrier, DEFENSE_RUN_TYPE::RunToBase, plan.End_Pos,
                                                     carrier.forwardVector());
        DActFunc::Run(carrier, start, run);
        DActFunc::RunStartTurn(carrier, start, run, plan.End_Pos);
    } else if (stepStart > start) {
        DActFunc::Run(carrier, start,
                      DPlayerFunc::RunType(DEFENSE_RUN_TYPE::RunToBase, DEFENSE_RUN_TYPE_DIR_VALUE::Front_Ready));
        DActFunc::Turn(carrier, start, DDefine::Fast_Rotation_Time, plan.End_Pos);
    } else {
        DActFunc::Turn(carrier, start, DDefine::Fast_Rotation_Time, plan.End_Pos, TurnKind::Throw);
    }
    // With a second out to be had he comes across the bag already turned to first.
    if (plan.Base != MBaseType::Base1 && Instance::INFO_CONTAINER().outCount < 2)
        DActFunc::Turn(carrier, plan.Time - DDefine::Fast_Rotation_Time, DDefine::Fast_Rotation_Time,
                       Utility::GetBasePos(MBaseType::Base1), TurnKind::Throw);
    carrier.AddActAnimation(stepStart, AniParam::BaseStep, {AniParam::BaseStepType, step.type});
    carrier.SetParameter(AniParam::CatchEndType, +DEFENSE_CATCH_END_TYPE::THROW_CANCEL_END);
}
}  // namespace

// First half of a tag: it brings him into the ready pose, and TagAct supplies the tag itself.
void DActManager::TagCastAct(const DTagInfo& plan) {
    if (!plan.Player || !plan.TargetRunner) return;
    DPlayer& tagger = *plan.Player;
    DActFunc::RemoveCatchEndBehaviour(tagger);
    tagger.State = DEFENSE_STATE_TYPE::Tag;
    // The clearing has to come before TagReady is queued, or the new animation, not yet started,
    // could be dropped with the old ones.
    tagger.ClearNotStartAct(D_ACT_TYPE::Animation, plan.StartTime);
    tagger.AddActAnimation(plan.StartTime, AniParam::TagReady, {AniParam::TagType, plan.motion().ParameterValue});
    // A motion that includes the action brings its own tag, so it gets neither the move and turn
    // below nor the TagAction of TagAct.
    if (plan.motion().IncludeActionMotion) return;
    tagger.AddActMove(plan.StartTime, plan.StartTime + DDefine::Default_Rotation_Time, tagger.FootStepPos(),
                      Utility::GetBasePos(plan.Base), true);
    FaceForTag(plan);
}

void DActManager::TagAct(const DTagInfo& plan) {
    if (!plan.Player || plan.motion().IncludeActionMotion) return;
    DPlayer& tagger = *plan.Player;
    DActFunc::RemoveCatchEndBehaviour(tagger);
    tagger.RemoveActAnimation(AniParam::TagReady);
    int side = tagger.GetParameter(AniParam::TagType) / 100;
    // The value packs two things: the hundreds say what follows, the remainder which side the tag
    // was on. A TagType of 201 adds 2, and OnTagEndAct gets the first part back by dividing by 100
    // and multiplying again, so the side has to stay below 100.
    tagger.AddActAnimation(plan.Time, AniParam::TagAction, {AniParam::TagEndAct, +WhatFollows(plan) + side});
}

void DActManager::OnTagEndAct(DPlayer& player) {
    using enum DEFENSE_CATCH_END_TYPE;
    constexpr float showsBall = 0.9f, afterPickOff = 0.8f, afterTag = 1.5f;
    float now = dManager.CurTime;
    auto turn = [&](float after, Vec3 target) {
        DActFunc::Turn(player, now + after, DDefine::InningEnd_Rotation_Time, target);
    };
    auto getUp = [&](float after, DEFENSE_CATCH_END_TYPE how) {
        player.EndMotionTime = now + after;
        player.SetParameter(AniParam::CatchEndType, +how);
        dManager.FIELD_FORMATION_MANAGER().OnEventPlayer(FIELD_FORMATION_EVENT::Tag_End_Act, &player);
    };
    // During a steal, a hold or a wild pitch the batter is left out of the count of runners.
    auto counted = Instance::INFO_CONTAINER().StealOrHoldOrWildPitch ? RunnerCountType::alive
                                                                     : RunnerCountType::alive_include_batter;
    int tagType = player.GetParameter(AniParam::TagType);
    auto follows = TAG_END_ACT(player.GetParameter(AniParam::TagEndAct) / 100 * 100);

    // The larger tag types are tested first, because a home tag would pass the hold test as well.
    // Neither of these two branches looks at TagEndAct.
    if (tagType >= +TAG_TYPE::HomeTag) {
        auto& motion = Plans::Tag().Info.motion();
        if (motion.MotionEndTime <= 0 || !motion.IncludeActionMotion) return;
        turn(motion.MotionEndTime, Utility::MoundPos);
        getUp(motion.MotionEndTime, TURN_END_WALK);
    } else if (tagType >= +TAG_TYPE::HoldTag) {
        turn(showsBall, Utility::MoundPos);
        getUp(afterPickOff, TURN_END_WALK);
    } else if (follows == TAG_END_ACT::Defense) {
        turn(showsBall, Utility::MoundPos);
        getUp(afterTag, TAG_END_DEFENSE);
    } else if (follows == TAG_END_ACT::TurnEnd && AIFunc::GetRunnerCount(counted) > 0) {
        // With no runner left to count, a TurnEnd does nothing here: no turn, no new end time and
        // no event.
        getUp(afterTag, TURN_END_WALK);
    } else if (follows == TAG_END_ACT::InningEnd) {
        turn(0, Utility::GetDugOutPos(player.isHomeTeam()));
    }
}

void DActManager::RunToBaseAct(const DRunToBaseInfo& plan) {
    if (!plan.Player) return;
    plan.Player->State = DEFENSE_STATE_TYPE::RunToBase;
    DActFunc::RemoveCatchEndBehaviour(*plan.Player);
    plan.Player->ClearNotStartAct(D_ACT_TYPE::Animation, plan.StartTime);
    if (plan.MoveType == DRunToBaseInfo::toStep)
        CarryToStep(plan);
    else
        CarryToTag(plan);
}
}  // namespace Tavo::Mechanism
