#pragma once
#include <array>

#include "engine/core/EngineTypes.h"
#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
// The blackboard of the pitch and the play. Nothing wipes it as a whole: each writer sets what is his at his moments.
class InfoContainer {
public:
    // The match
    int stadiumTID = 0;
    bool isHomeDugOut1B = false;
    MControlType DefenseControlType = MControlType::None, OffenseControlType = MControlType::None;
    int inning = 0;
    InningType inningType = InningType::Top;
    int outCount = 0, strikeCount = 0, ballCount = 0;
    int awayScore = 0, homeScore = 0;
    int formationID = 0;  // of the shift
    int LastBatterOrder = 0;
    E_PLAYER_POSITION LastScoreRunner = ePP_NONE;

    // The pitch
    Vec3 strikeZoneCenter{0, 0.72f, 0};
    Box strikeZoneSize{{-0.275f, 0.42f}, {0.275f, 1.02f}};  // in the plate's upright plane
    strikezoneArea strikezoneType = strikezoneArea::none;
    float pitchBallReachTime = 0;  // from the release to the plate
    batter_swing swingType = batter_swing::hit_normal;
    bool isBuntReady = false, isHit = false, isFoul = false, isHitByPitch = false, isMissSwing = false;
    HitResult hitResult = HitResult::None;
    TurnResult turnResult = TurnResult::Strike;

    // The batted ball
    float hitTime = 0;  // from the release to the bat
    Vec3 hitPos{0};
    float LHValue = 0, LRValue = 0;  // degrees up, and toward first base
    float hitForce = 0;
    float impactDistance = 0;
    HITBALL_CATCH_TYPE hitBallCatchType = HITBALL_CATCH_TYPE::None;                // as it stands now
    HITBALL_CATCH_TYPE hitBallCatchType_FirstDecision = HITBALL_CATCH_TYPE::None;  // as the runners read it off the bat
    E_PLAYER_POSITION hitCatchPlayer = ePP_NONE;
    MBaseType hitEndsAt = MBaseType::BaseH;  // what the batter takes beyond it he owes to a misplay
    static constexpr float BigHomeRunDistance = 130;

    void SetHitInfo(Vec3 position, float LH, float LR, float force);
    void SetHitBallCatchType(HITBALL_CATCH_TYPE type, HITBALL_CATCH_TYPE firstDecision = HITBALL_CATCH_TYPE::None);
    bool IsBigHomeRun() const { return hitResult == HitResult::Homerun && impactDistance > BigHomeRunDistance; }

    // A pitch that gets away
    Vec3 wildPitchStartPos{0};
    float wildPitchLHDegree = 0, wildPitchLRDegree = 0, wildPitchPower = 0;
    bool StealOrHoldOrWildPitch = false;
    bool NotOutSituation = false;  // an uncaught third strike

    void SetWildPitchInfo(Vec3 start, float LH, float LR, float power);

    // A pick-off
    MBaseType HoldBase = MBaseType::None;
    float RunnerHoldDelay = 0;  // stands in for every stealer's own delay
    float holdRunnerSpeed = 0;  // of a runner who dives back

    // Steals and long leads. Who is no runner neither steals nor leads.
    bool GetIsSteal(StealType steal) const { return IsOnBase(+steal) && isSteal[+steal]; }
    bool GetIsSteal(E_PLAYER_POSITION runner) const { return GetIsSteal(StealOf(runner)); }
    void SetIsSteal(StealType steal, bool isOn);
    void SetIsSteal(E_PLAYER_POSITION runner, bool isOn) { SetIsSteal(StealOf(runner), isOn); }
    float GetStealDelayTime(StealType steal) const { return IsOnBase(+steal) ? StealDelayTime[+steal] : 0; }
    float GetStealDelayTime(E_PLAYER_POSITION runner) const { return GetStealDelayTime(StealOf(runner)); }
    void SetStealDelayTime(StealType steal, float seconds);
    void SetStealDelayTime(E_PLAYER_POSITION runner, float seconds) { SetStealDelayTime(StealOf(runner), seconds); }
    bool GetIsStealTarget(MBaseType base) const { return GetIsSteal(StealType(+base - +MBaseType::Base2)); }
    bool IsStealState() const { return isSteal[0] || isSteal[1] || isSteal[2]; }
    void ResetStealInfo() {
        isSteal = {};
        StealDelayTime = {};
    }

    bool GetIsOverLead(E_PLAYER_POSITION runner) const;
    void SetRunnerOverLead(E_PLAYER_POSITION runner, bool isOn);  // once he has gone too far, he stays there
    void ResetRunnerOverLead() { RunnerOverLeading = {}; }

private:
    static StealType StealOf(E_PLAYER_POSITION runner) { return StealType(+runner - +ePP_RUNNER_1B); }
    static bool IsOnBase(int index) { return index >= 0 && index < +StealType::Max; }

    std::array<bool, 3> isSteal{}, RunnerOverLeading{};
    std::array<float, 3> StealDelayTime{};
};
}  // namespace Tavo::Mechanism
