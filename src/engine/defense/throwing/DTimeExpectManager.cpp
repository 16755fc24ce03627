// How soon one fielder could get the ball to each base.
#include "engine/defense/throwing/DTimeExpectManager.h"

#include "engine/core/Chance.h"
#include "engine/core/Option.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DThrowFunc.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/fielders/formation/DFieldFormationFunction.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
bool IsSwitchedOff(Option::Flag flag) { return Instance::OPTION().GetFlag(flag); }

// Where and when he has the ball.
struct Possession {
    Vec3 place;
    float ready;   // he can act
    float gloved;  // a quick throw may start from here
};

Possession PossessionOf(const DPlayer& player, float now) {
    using enum DEFENSE_STATE_TYPE;
    Vec3 foot = player.FootStepPos();
    auto at = [&](Vec3 place, float ready, float gloved) {
        return Possession{Flat(place), std::max(ready, now), std::max(gloved, now)};
    };
    switch (player.State) {
        case CatcherCatch:
        case HaveBall: return at(foot, player.CatchDelayEndTime, player.CatchDelayEndTime);
        case RunToBase: return at(foot, player.CatchDelayEndTime, now);
        case HitCatch: {
            auto& plan = Plans::Catch();
            return at(now < plan.Time() ? plan.CatchPos() : foot, player.CatchDelayEndTime, plan.Time());
        }
        case LoseBallCatch: {
            auto& plan = Plans::LooseBall();
            return at(plan.CatchPos(), plan.Time() + DDefine::Minimum_Catch_Delay, plan.Time());
        }
        case ThrowCatch: {
            float caught = Plans::Receive().Time();
            return at(Plans::Throw().Info.TargetPos, caught + DDefine::Throw_Catch_Delay, caught);
        }
        default: return at(foot, now, now);
    }
}

// Works out the play at one base.
class PlayAtBase {
public:
    PlayAtBase(DPlayer& player, Possession from, MBaseType base, DPlayer& owner)
        : player(player), from(from), base(base), owner(owner) {}

    // The relay is the record of the throw to the relay man, if he can be used.
    DBaseDefenseTimeInfo Plan(const DBaseDefenseTimeInfo* relay);

private:
    using State = DEFENSE_STATE_TYPE;

    float OwnerReadyAt(Vec3 place) const;
    bool PlayOwnBase();
    void Tag(float start);
    void Run(float duration);
    void Toss(float start, float covered);
    bool Throw();
    bool CanThrowOutOfCatch() const;
    void RollThrowErrors();
    void TakeTime(float& motion, float& arrival);
    std::optional<float> EasyThrowCheck(float motion) const;
    void WaitForReceiver(float motion, float flight, float covered, float& arrival);
    bool ThrowToRelay(const DBaseDefenseTimeInfo* relay);

    DPlayer& player;
    const Possession from;
    const MBaseType base;
    DPlayer& owner;
    const float now = Instance::DEFENSE_MANAGER().CurTime;
    const Vec3 target = base == MBaseType::Relay ? owner.FootStepPos() : Utility::GetBasePos(base);
    const float distance = glm::distance(from.place, target);
    const RunnerAI* const runner = IsBase(base) ? AIFunc::GetBaseAheadRunner(base) : nullptr;
    const bool isRunnerComing = runner && runner->isAlive() && !runner->isBaseReach();
    DBaseDefenseTimeInfo play;
};

DBaseDefenseTimeInfo PlayAtBase::Plan(const DBaseDefenseTimeInfo* relay) {
    play.Player = &player;
    play.Hold = player.State == State::PitcherHold;
    play.CatcherStealThrow = player.State == State::CatcherCatch;
    play.CatcherNotoutBlockThrow = player.State == State::NotOutBlock;
    play.PlayerOnRunningCatch = Plans::Catch().IsOnRunningCatch();
    play.PlayerOnDivingCatch = Plans::Catch().IsOnDivingCatch();
    play.RunCatchMoveVector = Plans::Catch().GetMoveVector();
    play.tagNeed = play.Hold || (isRunnerComing && !runner->isForce());
    if (&player == &owner && PlayOwnBase()) return play;

    play.Base = base;
    play.StartTime = from.ready;
    play.Target = &owner;
    play.throwLRAngle = DThrowFunc::Calc_ThrowAngle(player, play.RunCatchMoveVector, target);
    float onFoot = DFieldFormationFunction::Calc_SpeedBaseCover(from.place, target), covered = OwnerReadyAt(target);
    if (distance < DDefine::Min_Throw_Dist || from.ready + onFoot < covered || &player == &owner)
        Run(onFoot);
    else if (distance < DDefine::Toss_Distance && !IsSwitchedOff(Option::Flag::Disable_Toss))
        Toss(from.gloved, covered);
    else if (!Throw() && !ThrowToRelay(relay))
        Run(onFoot);
    return play;
}

float PlayAtBase::OwnerReadyAt(Vec3 place) const {
    if (base == MBaseType::Relay) return now;
    return now + DDefine::Default_Base_Cover_Delay +
           DFieldFormationFunction::Calc_SpeedBaseCover(owner.FootStepPos(), place);
}

// False when he has to run there like anybody else.
bool PlayAtBase::PlayOwnBase() {
    if (player.State == State::RunToBase) return true;
    if (player.State == State::ThrowCatch) {
        auto& caught = Plans::Receive().Info;
        if (caught.TargetBase != base || !caught.IsOnBaseCatch) return false;
        play.HoldThrowCatch = caught.IsHold;
        play.HomeTagBangBangPlay = caught.IsBangBangPlay();
        Tag(from.ready - (caught.IsHold ? DDefine::Throw_Catch_Delay : 0));
        return true;
    }
    if (!player.IsBallHaveState() || (isRunnerComing && runner->isForce())) return false;
    Tag(from.ready);
    if (play.tagNeed && distance > DDefine::Default_Tag_Dist)
        Run(DFieldFormationFunction::Calc_WalkBaseCover(from.place, target));
    return true;
}

void PlayAtBase::Tag(float start) {
    play.Type = State::Tag;
    play.Base = base;
    play.StartTime = play.ActionStartTime = start;
    play.ReachTime = DDefine::Default_Tag_Ready_Time;
}

void PlayAtBase::Run(float duration) {
    play.Type = State::RunToBase;
    play.Target = &player;
    play.ActionStartTime = play.StartTime;
    play.ReachTime = duration;
    play.RunForTag = play.tagNeed;
}

void PlayAtBase::Toss(float start, float covered) {
    float flight = Lerp(DDefine::Toss_ThrowTime_Min, DDefine::Toss_ThrowTime_Max,
                        Utility::Ratio(DDefine::Min_Throw_Dist, DDefine::Toss_Distance, distance));
    play.Type = State::Throw;
    play.Toss = true;
    play.CancelDelay = !play.PlayerOnDivingCatch || DThrowFunc::DivingTossPossible(player, distance, play.throwLRAngle);
    play.StartTime = start;
    play.ActionStartTime = start + DDefine::Toss_Motion_Time;
    float arrival = play.ActionStartTime + flight;
    play.ThrowTargetRunCatch = arrival <= covered + DDefine::Throw_Catch_Motion_Time;
    play.ReachTime = (play.ThrowTargetRunCatch ? covered : arrival) - start;
}

bool PlayAtBase::Throw() {
    constexpr float outOfCatch = 0.1f, shortDelay = 1;
    bool isInfielder = player.isInfielder();
    if (!isInfielder && IsBase(base) && distance > DDefine::Throw_Tough_Max_Dist) return false;
    auto flight = DThrowFunc::CalcThrowTime(player, from.place, target, base, false);
    if (!flight) return false;

    play.Type = State::Throw;
    play.CancelDelay = CanThrowOutOfCatch();
    RollThrowErrors();
    if (play.CancelDelay) play.StartTime = std::min(from.gloved + outOfCatch, from.ready);
    float motion = isInfielder ? DDefine::General_Throw_Time_Infield : DDefine::General_Throw_Time;
    float arrival = play.StartTime + motion + *flight;
    if (base == MBaseType::Base1) TakeTime(motion, arrival);

    float covered = OwnerReadyAt(play.ThrowError && !isInfielder ? Utility::GetBaseThrowWidePos(base) : target);
    if (covered > arrival) {
        if (covered - play.StartTime - motion <= shortDelay && distance < DDefine::Toss_Distance_Max_BasePlayerLate) {
            Toss(from.ready, covered);
            return true;
        }
        WaitForReceiver(motion, *flight, covered, arrival);
    }
    play.ActionStartTime = play.StartTime + motion;
    play.ReachTime = arrival - play.StartTime;
    if (Utility::IsJuggleSituation(play) && DPlayerFunc::IsJuggle(player)) play.Base = MBaseType::Juggle;
    return true;
}

bool PlayAtBase::CanThrowOutOfCatch() const {
    if (IsSwitchedOff(Option::Flag::Disable_SpecialThrow)) return false;
    float angle = play.throwLRAngle;
    if (play.PlayerOnRunningCatch && (DThrowFunc::RunningThrowPossible(player, distance, angle) ||
                                      DThrowFunc::OF_DelayCancelThrowPossible(player, distance, angle)))
        return true;
    return play.PlayerOnDivingCatch && DThrowFunc::DivingThrowPossible(player, distance, angle);
}

void PlayAtBase::RollThrowErrors() {
    if (IsSwitchedOff(Option::Flag::Disable_ThrowError)) return;
    if (player.isInfielder()) {
        play.ThrowError = DPlayerFunc::IsThrowError(player);
        if (play.ThrowError) play.CancelDelay = false;
    } else if (IsBase(base) && distance > DDefine::Outfielder_Throw_NotPerfect_Dist) {
        play.ThrowError = DPlayerFunc::IsOutfielderThrow_OffTarget(player);
    } else {
        return;
    }
    play.ThrowBound = !play.ThrowError && !play.Hold && Chance::field().Int(0, 100) < DDefine::OneBound_Probability;
}

// With time to spare he sets his feet before he throws to first.
void PlayAtBase::TakeTime(float& motion, float& arrival) {
    auto tryWith = [&](float easyMotion) {
        auto easyArrival = EasyThrowCheck(easyMotion);
        if (easyArrival) {
            motion = easyMotion;
            arrival = *easyArrival;
        }
        return easyArrival.has_value();
    };
    auto role = player.DefenseRole();
    play.easyTo1B_P = role == ePP_P && tryWith(DDefine::Easy_To_1B_P_MotionTime);
    if (play.PlayerOnRunningCatch || play.easyTo1B_P) return;
    play.easyTo1B_SS_3B = (role == ePP_3B || role == ePP_SS) && tryWith(DDefine::Easy_To_1B_3B_SS_MotionTime);
    play.easyTo1B_Common = !play.easyTo1B_SS_3B && tryWith(DDefine::Easy_To_1B_Common_MotionTime);
}

// When the ball arrives after such a motion, if the batter is the only play and is still beaten comfortably.
std::optional<float> PlayAtBase::EasyThrowCheck(float motion) const {
    if (AIFunc::GetRunnerCount(RunnerCountType::alive_include_batter) != 1 && Instance::INFO_CONTAINER().outCount != 2)
        return {};
    RunnerAI* batter = Instance::OFFENSE_MANAGER().batter();
    if (!batter || !batter->isAlive() || batter->isBaseReach()) return {};
    if (batter->runState() != RunDirection::OnBatterBox && batter->runState() != RunDirection::RunTo1B) return {};
    auto flight = DThrowFunc::CalcThrowTime(player, from.place, target, base, true);
    if (!flight) return {};

    float arrival = play.StartTime + motion + *flight;
    float way = CalculateUtility::CalcDistance_Runner2Base(ePP_BATTER, MBaseType::Base1);
    bool isComfortable = way > DDefine::Easy_To_1B_Min_Dist_Margin &&
                         way / AIFunc::CalcRunnerSpeed(batter) > arrival - now + DDefine::Easy_To_1B_Min_Time_Margin;
    return isComfortable ? std::optional(arrival) : std::nullopt;
}

// He leads a receiver who is far from the base with a soft throw, and holds the ball for one who is nearly there.
void PlayAtBase::WaitForReceiver(float motion, float flight, float covered, float& arrival) {
    constexpr float shortestLead = 1, longestLead = 2;
    bool leads = covered - play.StartTime - motion > shortestLead;
    bool mayRun = !IsSwitchedOff(Option::Flag::Disable_RunCatch);
    play.CancelDelay = false;
    play.ThrowTargetRunCatch = mayRun && (leads || play.Hold);
    arrival = covered + (play.ThrowTargetRunCatch ? 0 : DDefine::Throw_Catch_Motion_Time);
    if (play.ThrowTargetRunCatch && !play.Hold)
        play.StartTime = std::max(play.StartTime, covered - motion - longestLead);
    else
        play.StartTime = arrival - motion - flight;
    play.FrontDelay = play.StartTime - from.ready;
    if (mayRun && !play.Hold) play.ThrowError = play.ThrowBound = false;
}

bool PlayAtBase::ThrowToRelay(const DBaseDefenseTimeInfo* relay) {
    if (player.isInfielder() || !relay || relay->Type != State::Throw) return false;
    play.Type = State::ThrowToRelay;
    play.Base = MBaseType::Relay;
    play.Target = relay->Target;
    play.StartTime = relay->StartTime;
    play.ActionStartTime = relay->ActionStartTime;
    play.FrontDelay = relay->FrontDelay;
    play.ReachTime = relay->ReachTime;
    auto flight = DThrowFunc::CalcThrowTime(*play.Target, play.Target->FootStepPos(), target, base, false);
    float handling = DDefine::Minimum_Catch_Delay + DDefine::General_Throw_Time_Infield;
    play.RelayExpectTime = flight ? relay->GetReachTime() + handling + *flight : DPlayer::never;
    return true;
}

float TimeToTag(const DBaseDefenseTimeInfo& play, bool bRunnerForce) {
    return bRunnerForce || play.Type == DEFENSE_STATE_TYPE::Tag ? 0 : DDefine::Default_Tag_Ready_Time;
}
}  // namespace

float DBaseDefenseTimeInfo::GetReachTimeFromNow(float now, bool bRunnerForce) const {
    return GetReachTime() - now + TimeToTag(*this, bRunnerForce);
}

float DBaseDefenseTimeInfo::GetRelayExpectTimeFromNow(float now, bool bRunnerForce) const {
    return RelayExpectTime - now + TimeToTag(*this, bRunnerForce);
}

void DTimeExpectManager::Reset() {
    TimeExpectPerBase = {};
    SetupDoubleThrower = nullptr;
}

void DTimeExpectManager::ExpectTime_Simple(DPlayer* player) {
    constexpr float thinksOfFirstLast = 0.25f;
    if (!player) return;
    Possession from = PossessionOf(*player, dManager.CurTime);
    auto& formation = dManager.FIELD_FORMATION_MANAGER();
    auto playAt = [&](MBaseType base, const DBaseDefenseTimeInfo* relay) {
        DPlayer* owner = formation.GetBaseOwner(base);
        return owner ? PlayAtBase(*player, from, base, *owner).Plan(relay) : DBaseDefenseTimeInfo{};
    };

    // An outfielder with no relay man, or next to him, gets the ball in to second base.
    DPlayer* relayMan = formation.GetBaseOwner(MBaseType::Relay);
    bool skipsRelay = !player->isInfielder() &&
                      (!relayMan || glm::distance(from.place, relayMan->FootStepPos()) < DDefine::Toss_Distance);
    auto& relay = GetExpectDefense(MBaseType::Relay) =
        playAt(skipsRelay ? MBaseType::Base2 : MBaseType::Relay, nullptr);

    for (auto base : {MBaseType::BaseH, MBaseType::Base3, MBaseType::Base2})
        GetExpectDefense(base) = playAt(base, &relay);
    if (!player->isInfielder() && !Plans::LooseBall().SetupDone) from.gloved = from.ready += thinksOfFirstLast;
    GetExpectDefense(MBaseType::Base1) = playAt(MBaseType::Base1, &relay);
}

float DTimeExpectManager::GetExpectTimeFromNow(MBaseType base, bool bRunnerForce) const {
    if (base == MBaseType::None) return -1;
    if (base > MBaseType::Relay) return DPlayer::never;
    auto& play = GetExpectDefense(base);
    if (play.Type == DEFENSE_STATE_TYPE::ThrowToRelay)
        return play.GetRelayExpectTimeFromNow(dManager.CurTime, bRunnerForce);
    auto& fly = Plans::Catch();
    return play.GetReachTimeFromNow(fly.isRunning() && fly.IsFly() ? fly.Time() : dManager.CurTime, bRunnerForce);
}

}  // namespace Tavo::Mechanism
