// How fast a fielder gets somewhere, and what he may try.
#include "engine/actors/Actor.h"
#include "engine/core/Chance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseTypes.h"
#include "engine/fielders/DPlayer.h"

namespace Tavo::Mechanism {
// Each entry pairs a member pointer with the attribute that fills it, so one loop copies the whole
// set and replaces the defaults given in the class. A new ability needs its own entry here, or it
// keeps that default for good.
void DPlayer::LoadAbilities() {
    using Type = ActorAttributeType;
    static constexpr std::pair<float DPlayer::*, Type> abilities[] = {
        {&DPlayer::Safe_Zone_Speed, Type::Safe_Zone_Speed},
        {&DPlayer::Safe_Zone_Start_Speed, Type::Safe_Zone_Start_Speed},
        {&DPlayer::Tough_Zone_Speed, Type::Tough_Zone_Speed},
        {&DPlayer::Tough_Zone_Start_Speed, Type::Tough_Zone_Start_Speed},
        {&DPlayer::Dynamic_Zone_Speed, Type::Dynamic_Zone_Speed},
        {&DPlayer::Dynamic_Zone_Start_Speed, Type::Dynamic_Zone_Start_Speed},
        {&DPlayer::Full_Speed_Reach_Dist, Type::Full_Speed_Reach_Dist},
        {&DPlayer::Tough_Zone_Chance, Type::Tough_Zone_Chance},
        {&DPlayer::Dynamic_Zone_Chance, Type::Dynamic_Zone_Chance},
        {&DPlayer::Linedrive_Chance, Type::Linedrive_Chance},
        {&DPlayer::Fence_Play_Delay, Type::Fence_Play_Delay},
        {&DPlayer::Base_Throw_Speed_KPH, Type::Base_Throw_Speed_KPH},
        {&DPlayer::Base_Throw_Speed, Type::Base_Throw_Speed},
        {&DPlayer::Throw_Speed_Deviation, Type::Throw_Speed_Deviation},
        {&DPlayer::Throw_Front_Speed_Rate, Type::Throw_Front_Speed_Rate},
        {&DPlayer::Throw_Back_Speed_Rate, Type::Throw_Back_Speed_Rate},
        {&DPlayer::Throw_ForeHand_Speed_Rate, Type::Throw_ForeHand_Speed_Rate},
        {&DPlayer::Throw_BackHand_Speed_Rate, Type::Throw_BackHand_Speed_Rate},
        {&DPlayer::Throw_TwoStep_Motion_Probability, Type::Throw_TwoStep_Motion_Probability},
        {&DPlayer::Throw_CancelDelay_Probability, Type::Throw_CancelDelay_Probability},
        {&DPlayer::Outfielder_Throw_OffTarget_Probability, Type::Outfielder_Throw_OffTarget_Prob},
        {&DPlayer::Throw_Wide_Probability, Type::Throw_Wide_Probability},
        {&DPlayer::Throw_Juggle_Probability, Type::Throw_Juggle_Probability},
        {&DPlayer::EasyCatch_Fumble_Probability, Type::EasyCatch_Fumble_Probability},
        {&DPlayer::Outfielder_Diving_Fail_Probability, Type::Outfielder_Diving_Fail_Prob},
        {&DPlayer::Catcher_Block_Probability, Type::Catcher_Block_Probability},
        {&DPlayer::Catcher_Steal_Throw_Delay, Type::Catcher_Steal_Throw_Delay},
    };
    // The actor is used without a check, since RefreshAbilities has made sure of him before it
    // calls this.
    for (auto [ability, type] : abilities) this->*ability = actor->actorAttrib.GetAttrib(type);
}

// The flag goes down before the copy, so the calls that follow cost only a test until somebody
// raises it again. Without an actor nothing happens and the defaults stay.
void DPlayer::RefreshAbilities() {
    if (actor && actor->actorAttrib.IsDefenseRefresh) {
        actor->actorAttrib.IsDefenseRefresh = false;
        LoadAbilities();
    }
}

// With the default values a run of 5 m gives 1 + (5 - 1) * 0.5 = 3 m/s, and that one speed is then
// used for the whole run.
float DPlayer::Safe_Speed_By_Dist(float distance) const {
    return Lerp(Safe_Zone_Start_Speed, Safe_Zone_Speed, distance / Full_Speed_Reach_Dist);
}

// The same 5 m at the defaults gives 1.5 + 6.5 * 0.5 = 4.75 m/s.
float DPlayer::Tough_Speed_By_Dist(float distance) const {
    return Lerp(Tough_Zone_Start_Speed, Tough_Zone_Speed, distance / Full_Speed_Reach_Dist);
}

float DPlayer::Dynamic_Speed_By_Dist(float distance) const {
    return Lerp(Dynamic_Zone_Start_Speed, Dynamic_Zone_Speed, distance / Full_Speed_Reach_Dist);
}

// Built from shared constants instead of his own abilities, so every fielder hustles equally fast.
// That is why it can be static.
float DPlayer::Hustle_Speed_By_Dist(float distance) {
    return Lerp(DDefine::Hustle_Start_Speed, DDefine::Hustle_Full_Speed, distance / DDefine::Hustle_FullSpeed_Dist);
}

// The time becomes a distance as if he ran at full speed from the first step. At the defaults 1 s
// stands for 5 m and so gives 3 m/s.
float DPlayer::Safe_Speed_By_Time(float time) const { return Safe_Speed_By_Dist(time * Safe_Zone_Speed); }
float DPlayer::Tough_Speed_By_Time(float time) const { return Tough_Speed_By_Dist(time * Tough_Zone_Speed); }

bool DPlayer::OnDelay() const { return DefenseRole() == ePP_P || DefenseRole() == ePP_C; }
// Catch_Reach_Time adds this delay and GetAverageSpeed takes it off again. Both must use the same
// value, or the reach times and the zones would disagree.
float DPlayer::StartDelay() const { return OnDelay() ? DDefine::Pitcher_Delay : 0; }

// The distance is measured in three dimensions, so a target above his feet counts as farther away
// than the spot below it.
float DPlayer::Catch_Reach_Time(Vec3 target, HIT_CATCH_SPEED_TYPE speed) const {
    float distance = glm::distance(FootStepPos(), target);
    auto metresASecond = [&] {
        switch (speed) {
            case HIT_CATCH_SPEED_TYPE::ToughSpeed: return Tough_Speed_By_Dist(distance);
            case HIT_CATCH_SPEED_TYPE::DynamicSpeed: return Dynamic_Speed_By_Dist(distance);
            case HIT_CATCH_SPEED_TYPE::Hustle: return Hustle_Speed_By_Dist(distance);
            default: return Safe_Speed_By_Dist(distance);
        }
    };
    // At distance zero only the start delay is left. Skipping the division there also avoids 0 / 0
    // when a start speed is zero.
    return (distance > 0 ? distance / metresASecond() : 0) + StartDelay();
}

// This is the speed he would need, with the start delay taken out of his running time. The time
// must therefore be longer than that delay.
float DPlayer::GetAverageSpeed(Vec3 from, Vec3 to, float time) const {
    return glm::distance(from, to) / (time - StartDelay());
}

// Too fast for a safe run, yet within tough speed. At the defaults and without a delay, 10 m in
// 1.5 s needs 6.7 m/s, which lies between 5 and 8 and is tough; in 1.2 s it needs 8.3 and is
// dynamic. Heights are left out.
bool DPlayer::IsToughZone(Vec3 from, Vec3 to, float time) const {
    return GetAverageSpeed(Flat(from), Flat(to), time) > Safe_Speed_By_Dist(FlatDistance(from, to)) &&
           !IsDynamicZone(from, to, time);
}

// Only the lower limit is tested. A run too fast even for his dynamic speed also counts as
// dynamic.
bool DPlayer::IsDynamicZone(Vec3 from, Vec3 to, float time) const {
    return GetAverageSpeed(Flat(from), Flat(to), time) > Tough_Speed_By_Dist(FlatDistance(from, to));
}

// Two separate rolls, so he may get either one without the other. A chance of 0 never wins,
// because the comparison is strict. The pitcher never gets a dynamic catch, though his roll is
// still drawn first.
void DPlayer::SetToughDynamicCatchChance() {
    ToughCatch = Tough_Zone_Chance > Chance::field().Float(0, 100);
    DynamicCatch = Dynamic_Zone_Chance > Chance::field().Float(0, 100) && DefenseRole() != ePP_P;
}

bool DPlayer::CheckLineDriveChance(float ratio) const {
    // The ratio scales his own chance: 40 percent with a ratio of 0.5 leaves 20.
    return Utility::CheckRandomPer100(Chance::field(), Linedrive_Chance * ratio);
}

DPlayer::FencePlay DPlayer::FencePlay_Reach_Time(float fenceTime, float fenceForce, Vec3 impact, Vec3 playPoint) const {
    constexpr float setBeforeImpact = 0.3f;
    // Unlike Catch_Reach_Time, these runs carry no start delay.
    auto runTime = [&](Vec3 from, Vec3 to) {
        float distance = FlatDistance(from, to);
        return distance / Tough_Speed_By_Dist(distance);
    };
    Vec3 foot = FootStepPos(), toPlay = Unit(Flat(playPoint) - foot);
    float hardness = Utility::Ratio(DDefine::FencePlayMinDistForce, DDefine::FencePlayMaxDistForce, fenceForce);

    // He stops short of the impact point, on the side he comes from. Hardness sets both how far
    // off he stands and how long he waits: at 0.5 he stands midway between the two distances and
    // takes half of Fence_Play_Delay.
    FencePlay play{
        .stopPos = Flat(impact) - toPlay * Lerp(DDefine::FencePlayMinDist, DDefine::FencePlayMaxDist, hardness),
        .delay = Fence_Play_Delay * hardness};
    play.stopTime = runTime(foot, play.stopPos);
    // He must be set 0.3 s before the ball hits the wall. If he can't reach the spot by then, he
    // stops where the time runs out: with fenceTime 1.3 he has 1 s, which at the defaults means
    // 6.7 m/s and so 6.7 m.
    if (float latest = fenceTime - setBeforeImpact; play.stopTime > latest) {
        play.stopTime = latest;
        play.stopPos = foot + toPlay * latest * Tough_Speed_By_Time(latest);
    }
    // The second run counts from the impact, not from his arrival at the stop, because he waits
    // there for the rebound.
    play.reachTime = fenceTime + play.delay + runTime(play.stopPos, playPoint);
    return play;
}
}  // namespace Tavo::Mechanism
