/*
 * Plans the receiving end of a throw: when the ball arrives, from which side the receiver takes
 * it, and which catching motion he plays. A plan starts from a local play, a throw around the horn
 * or a network message; with both men present, each path clears the old plan through Begin, fills
 * in Info and ends in SetupMotion. That picks a motion, mostly from a table by priority and
 * chance, and writes its times into the receiver. Some conditions read Plans::Throw(), so the
 * throw's own plan has to be up to date first.
 */
#include "engine/core/Chance.h"
#include "engine/defense/MPlaySetter.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DBaseDefenseTimeInfo.h"
#include "engine/defense/throwing/DThrowFunc.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
// Among the bits of a direction, Back comes after the two sides.
int BitOfSide(DEFENSE_DIRECTION side, int frontBit) {
    // Index 2 goes to place 3, while 3 and 4 go to places 1 and 2: with a front bit of 16, index 2
    // gives 128 and index 3 gives 32. The -1 would be an invalid shift, so None returns before it
    // is read.
    constexpr int places[] = {-1, 0, 3, 1, 2, 4, 5, 6, 7};
    return side == DEFENSE_DIRECTION::None ? 0 : frontBit << places[+side];
}

void ReadSide(int flags, int frontBit, DEFENSE_DIRECTION last, DEFENSE_DIRECTION& side) {
    // Counting down lets the lowest enumerator win when several bits are set. With none set, side
    // keeps what it had.
    for (int each = +last; each >= +DEFENSE_DIRECTION::Front; --each)
        if (flags & BitOfSide(DEFENSE_DIRECTION(each), frontBit)) side = DEFENSE_DIRECTION(each);
}

bool HasFirstAhead(const DPlayer& pivot) {
    Vec3 toFirst = Utility::GetBasePos(MBaseType::Base1) - Utility::GetBasePos(MBaseType::Base2);
    auto side = DPlayerFunc::CalcDirection_Narrow_Side(pivot.forwardVector(), pivot.isLeftHand(), toFirst).dir;
    return side == DEFENSE_DIRECTION::Front || side == DEFENSE_DIRECTION::BackHand;
}

bool IsForceAtSecond(const DThrowCatchInfo& plan) {
    auto& thrown = Plans::Throw().Info;
    return plan.TargetBase == MBaseType::Base2 && plan.ThrowPlayer->isInfielder() && !thrown.IsHold &&
           !thrown.IsCatcherStealThrow;
}

bool IsOnlyBatterToFirst(const DThrowCatchInfo& plan, bool withoutBatter) {
    if (plan.IsThrowWide || AIFunc::GetRunnerCount(RunnerCountType::normal) > 0) return false;
    RunnerAI* batter = Instance::OFFENSE_MANAGER().batter();
    // With no batter the caller decides. ReceiveHolds passes value == 1, so a row asking 1 gets
    // true, a row asking 0 gets false, and both hold.
    if (!batter) return withoutBatter;
    auto state = batter->runState();
    return state == RunDirection::OnBatterBox || state == RunDirection::RunTo1B || state == RunDirection::OnBase1B;
}

bool ReceiveHolds(const DThrowCatchInfo& plan, int roll, THROW_CATCH_CONDITION_TYPE condition, int value) {
    using Condition = THROW_CATCH_CONDITION_TYPE;
    using Side = DEFENSE_DIRECTION;
    // Here 1 asks for yes and other numbers for no, whereas isIfAsked lets numbers besides 0 and 1
    // pass.
    auto is = [&](bool fact) { return fact == (value == 1); };
    auto isIfAsked = [&](bool fact) { return value != int(!fact); };  // 1 asks for yes, 0 for no
    switch (condition) {
        case Condition::Front: return is(plan.Dir == Side::Front);
        case Condition::Back: return is(plan.Dir == Side::Back);
        case Condition::ForeHand: return is(plan.Dir == Side::ForeHand);
        case Condition::BackHand: return is(plan.Dir == Side::BackHand);
        case Condition::BackBackHand: return is(plan.DetailDir == Side::Back_BackHand);
        case Condition::WideFront:
            return is(plan.DetailDir == Side::Front || plan.DetailDir == Side::Front_ForeHand ||
                      plan.DetailDir == Side::Front_BackHand);
        case Condition::LeftHand: return is(plan.Player->isLeftHand());
        case Condition::CatchMiss: return is(plan.IsCatchMiss);
        // The table counts in thousandths of a second: 400 asks for at least 0.4 between release
        // and arrival.
        case Condition::MinCatchTime: return plan.ActionTime - plan.CatchAnimationStartTime >= value / 1000.0f;
        // With no runner measured, TimeDiffWithRunner is still the largest float, so such a row
        // fails.
        case Condition::RunnerReachRemainTimeMax: return plan.TimeDiffWithRunner <= value / 1000.0f;
        case Condition::HeightMin: return plan.Height >= value;
        case Condition::HeightMax: return plan.Height <= value;
        case Condition::OnBaseCatch: return isIfAsked(plan.IsOnBaseCatch);
        case Condition::RunCatch: return isIfAsked(plan.IsRunCatch);
        case Condition::Relay: return isIfAsked(plan.TargetBase == MBaseType::Relay);
        case Condition::TossCatch: return isIfAsked(plan.IsTossCatch);
        case Condition::OriginalFeetBackCatch: return isIfAsked(plan.Player->OriginalFeetBaseCover);
        case Condition::OnlyBatter1B: return isIfAsked(IsOnlyBatterToFirst(plan, value == 1));
        // Standing still is a precondition here, not part of the question: a man on the run fails
        // this row even when it asks 0.
        case Condition::TagReadyCatch: return !plan.IsRunCatch && isIfAsked(plan.IsTagNeed);
        case Condition::HoldMoveCatch: return plan.IsRunCatch && isIfAsked(plan.IsHold);
        case Condition::DoublePlay2B: return value != 1 || IsForceAtSecond(plan);
        case Condition::Base1Front: return value != 1 || HasFirstAhead(*plan.Player);
        case Condition::Base1Back: return value != 1 || !HasFirstAhead(*plan.Player);
        case Condition::Base: return !IsBase(MBaseType(value)) || +plan.TargetBase == value;
        case Condition::BangBangPlayAtHome:
            return value < 0 || value > +HOME_BASE_TAG_TYPE::Home_Base_Tag_Long_3 ||
                   +plan.BangBangPlayAtHomeType == value;
        case Condition::NotOutCatch: return Plans::Throw().Info.IsNotOutThrow();
        // The rows of one search share a roll: with 45, a row of 30 fails and a row of 60 holds.
        case Condition::Random: return roll <= value;
        default: return true;
    }
}

int ReceiveMotionId(const DThrowCatchInfo& plan) {
    using enum THROW_CATCH_NO_TBL_PARAM;
    if (plan.IsRounding) return +Rounding;
    // A missed hold throw still goes through the table, where CatchMiss can be asked.
    if (plan.IsCatchMiss && !plan.IsHold) return plan.TargetBase == MBaseType::Base1 ? +CatchMiss_1B : +CatchMiss;

    int roll = Chance::field().Int(0, 100), lowest = 10000, equals = 0, id = DThrowCatchMotionInfoTBL::fallback;
    for (auto& row : DThrowCatchMotionConditionTBL::GetDatas()) {
        // The smaller number wins, and rows behind the best so far are skipped untested.
        if (row.Priority > lowest) continue;
        if (!row.Fits([&](auto condition, int value) { return ReceiveHolds(plan, roll, condition, value); })) continue;
        if (row.Priority < lowest) {
            lowest = row.Priority;
            equals = 0;
        }
        // Picks evenly among the fitting rows of the best priority without listing them: the first
        // is taken for certain, the second replaces it one time in two, the third one time in
        // three, so each of three ends with a third. This counts on Int leaving out its upper
        // bound.
        if (Chance::field().Int(0, ++equals) == 0) id = row.Result;
    }
    return id;
}
}  // namespace

const DThrowCatchMotionInfo* DThrowCatchFunc::SelectMotion(const DThrowCatchInfo& plan) {
    // An id may have no entry in the motion table, so two defaults follow the chosen one. The
    // result is null when none of them is there.
    for (int id : {ReceiveMotionId(plan), DThrowCatchMotionInfoTBL::fallback, DThrowCatchMotionInfoTBL::usual})
        if (auto motion = DThrowCatchMotionInfoTBL::GetData(id)) return motion.get();
    return nullptr;
}

int DThrowCatchInfo::GetFlags(int throwFlags) const {
    using namespace D_THROW_FLAG;
    int closePlay = IsBangBangPlay() ? THROW_CATCH_BANGBANG_SHORT_1 << (+BangBangPlayAtHomeType - 1) : 0;
    // Dir has room for four places. A finer direction would land on bits beyond them, so it is
    // left out.
    int side = Dir <= DEFENSE_DIRECTION::BackHand ? BitOfSide(Dir, THROW_CATCH_DIR_FRONT) : 0;
    return throwFlags | IsTagNeed * THROW_CATCH_TAG_NEED | IsTossCatch * THROW_CATCH_TOSS_CATCH | closePlay | side |
           BitOfSide(DetailDir, THROW_CATCH_DETAIL_DIR_FRONT);
}

// Sets what the bits say and clears nothing, so it expects a fresh plan, as Begin leaves it.
void DThrowCatchInfo::ParseFlag(int flags) {
    using namespace D_THROW_FLAG;
    if (flags & THROW_CATCH_TAG_NEED) IsTagNeed = true;
    if (flags & THROW_CATCH_TOSS_CATCH) IsTossCatch = true;
    for (int type = 1; type <= +HOME_BASE_TAG_TYPE::Home_Base_Tag_Long_3; ++type)
        if (flags & THROW_CATCH_BANGBANG_SHORT_1 << (type - 1)) BangBangPlayAtHomeType = HOME_BASE_TAG_TYPE(type);
    ReadSide(flags, THROW_CATCH_DIR_FRONT, DEFENSE_DIRECTION::BackHand, Dir);
    ReadSide(flags, THROW_CATCH_DETAIL_DIR_FRONT, DEFENSE_DIRECTION::Back_BackHand, DetailDir);
}

void DThrowCatchManager::Reset() {
    SetupDone = PlayDone = false;
    Info = {};
}

// Reset comes first so that a miss, a height or a motion from the last throw can't reach this one.
// Callers must add their own facts afterwards.
void DThrowCatchManager::Begin(DPlayer& receiver, DPlayer& thrower, float release, float arrival) {
    Reset();
    Info.Player = &receiver;
    Info.ThrowPlayer = &thrower;
    Info.CatchAnimationStartTime = release;
    Info.ActionTime = Info.ReachTime = arrival;
    SetupDone = true;
}

void DThrowCatchManager::Setup(const DBaseDefenseTimeInfo& play, bool bToEndMotion, HOME_BASE_TAG_TYPE bangbangPlayType,
                               RunnerAI* bangbangPlayRunner) {
    if (!play.Player || !play.Target) return Reset();
    // The reach time is a span, so GetReachTime adds the start: 10 and 2.5 put the ball there at
    // 12.5.
    Begin(*play.Target, *play.Player, play.ActionStartTime, play.GetReachTime());
    Info.TargetBase = play.Base;
    Info.IsOnBaseCatch = IsBase(play.Base);
    Info.IsThrowWide = play.ThrowError;
    Info.IsRunCatch = play.ThrowTargetRunCatch;
    Info.IsTossCatch = play.Toss;
    Info.IsTagNeed = play.tagNeed;
    Info.IsHold = play.Hold;
    Info.BangBangPlayAtHomeType = bangbangPlayType;
    Info.BangBangPlayRunner = bangbangPlayRunner;

    const RunnerAI* runner = IsBase(play.Base) ? AIFunc::GetBaseAheadRunner(play.Base) : nullptr;
    // Needs the base and the catch flags set above, and must come before SetupMotion, whose table
    // asks for the side.
    FindSideOfBall(runner);
    if (runner) {
        float runTime =
            AIFunc::CalcExpectedRunTime(runner, runner->GetFootStepPos(), Utility::GetBaseNearPos(play.Base));
        // Both are spans from now. If the runner needs 1.5 seconds and the ball 1.2, the
        // difference is 0.3, which meets a table limit of 500 but not one of 200.
        Info.TimeDiffWithRunner = runTime - (Info.ReachTime - dManager.CurTime);
    }
    Info.Player->SetParameterBool(AniParam::ThrowCatchToEndMotion, bToEndMotion);
    SetupMotion();
}

// One who has a tag to make faces the runner.
void DThrowCatchManager::FindSideOfBall(const RunnerAI* runner) {
    Vec3 base = Utility::GetBasePos(Info.TargetBase), foot = Info.Player->FootStepPos();
    Vec3 thrower = Info.ThrowPlayer->FootStepPos();
    bool isLeftHand = Info.Player->isLeftHand();
    if (Info.IsRunCatch) {
        // On the run his front is the way to the base. DetailDir is worked out in this branch
        // alone.
        Info.Dir = DPlayerFunc::CalcDirection(foot, base, thrower - base, isLeftHand).dir;
        Info.DetailDir = DPlayerFunc::CalcDirection_ThrowCatchWide(foot, base, thrower - base, isLeftHand).dir;
    } else if (!Info.IsOnBaseCatch || !Info.IsTagNeed) {
        // Here his front is the line from the base out to his feet, and the thrower is seen from
        // the base as well.
        Info.Dir = DPlayerFunc::CalcDirection(foot - base, isLeftHand, thrower - base).dir;
    } else if (runner) {
        Info.Dir = DPlayerFunc::CalcDirection_Tag(runner->GetFootStepPos() - foot, isLeftHand, thrower - foot).dir;
    } else {
        // A tag with no runner to face takes a fixed side by hand, wherever the thrower stands.
        Info.Dir = isLeftHand ? DEFENSE_DIRECTION::BackHand : DEFENSE_DIRECTION::ForeHand;
    }
}

void DThrowCatchManager::SetupMotion() {
    DPlayer& receiver = *Info.Player;
    // The choice is made from Info as it stands, so a fact that changes later needs another call.
    auto* motion = Info.MotionInfo = DThrowCatchFunc::SelectMotion(Info);
    receiver.SetParameter(AniParam::ThrowCatchType, motion ? motion->ParameterValue : 0);
    // Without a motion the receiver gets parameter 0, but he isn't marked as catching and his
    // times stay as they were.
    if (!motion) return;
    receiver.IsThrowCatchState = true;
    receiver.ThrowCatchToThrowMotionEndTime = Info.ActionTime + DDefine::Throw_Catch_Delay;
    Info.BookReceiver();
    Info.AttachType = motion->AttachToHand ? BallAttachType::Hand : BallAttachType::Glove;
}

void DThrowCatchInfo::BookReceiver() const {
    if (!MotionInfo) return;
    Player->StateParameter = MotionInfo->ParameterValue;
    // Both times count from ActionTime, so moving it calls for booking him again. An arrival at 12
    // with a delay of 0.3 and an end of 0.8 gives 12.3 and 12.8.
    Player->CatchDelayEndTime = ActionTime + MotionInfo->DelayTime;
    Player->EndMotionTime = ActionTime + MotionInfo->EndMotionTime;
}

void DThrowCatchManager::Setup_Rounding(DPlayer& receiver, DPlayer& thrower, float throwStartTime) {
    float flight = DThrowFunc::RoundingFlightTime(glm::distance(receiver.FootStepPos(), thrower.FootStepPos()));
    Begin(receiver, thrower, throwStartTime, throwStartTime + flight);
    // PlayDone is set at the start, so this catch counts as finished at once. IsRounding has to be
    // set before SetupMotion, or the motion would come from the table.
    Info.IsRounding = PlayDone = true;
    SetupMotion();
}

void DThrowCatchManager::Setup_By_Network(const EventDefenderThrow& message) {
    DPlayer *thrower = dManager.GetDPlayer(message.throwPlayerRole),
            *receiver = dManager.GetDPlayer(message.throwTargetRole);
    if (!thrower || !receiver) return Reset();
    Begin(*receiver, *thrower, message.fBallStartTime, message.fBallStartTime + message.fBallReachTime);
    Info.TargetBase = message.targetBase;
    Info.IsOnBaseCatch = message.bOnBaseCatch;
    Info.IsThrowWide = message.bThrowWide;
    Info.IsRunCatch = message.bTargetRunCatch;
    // Read from the thrower's state, which must therefore be in place before this call.
    Info.IsHold = thrower->State == DEFENSE_STATE_TYPE::PitcherHold;
    // The sides come from the bits instead of FindSideOfBall. No runner is timed, so
    // TimeDiffWithRunner stays at its maximum.
    Info.ParseFlag(message.catchMotionParameter);
    SetupMotion();
}
}  // namespace Tavo::Mechanism
