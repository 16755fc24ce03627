#pragma once
#include <optional>

#include "match/rules/atbat/Act.h"

namespace Match {
// The swing: whether the bat meets the ball, and how the ball leaves it.
class Batting : public Act {
public:
    // Missed; met with the sweet spot; met with the rest of the bat; tipped.
    NESTED_ENUM(HitZone, None, Fixed, Rand, Foul)
    // A Strike or a Ball, taken For a strike or a ball.
    NESTED_ENUM(AIBattingEye, S4S, S4B, B4S, B4B)

    struct Contact {
        Vec3 point{0};
        Vec2 offset{0};    // of the ball from where the bat is aimed
        float timing = 0;  // from -1, pulled, to 1, pushed; beyond them it is tipped at best
        HitZone zone = HitZone::None;
        bool isSure = false;  // not missed by chance

        bool isFixed() const { return zone == HitZone::Fixed; }
    };

    using Act::Act;
    void Reset();

    // Batting.cpp. The times are seconds since the release; true when the ball was hit, fair or foul.
    bool OnSwing(float swingTiming);
    void OnSwingMotion(bool isBunt);
    void OnPreDefense();  // the fielders make their plan before the ball is seen to fly
    HitZone CheckHitZone(const Contact& contact) const;
    HitInfo CalcHitInfo(const Contact& contact) const;

    // Launch.cpp
    float CalcHitLHAngle(const Contact& contact) const;
    float CalcHitLRAngle(const Contact& contact) const;
    void AdjustHitAngleByFoul(HitInfo& hit) const;
    float CalcHitForce(const Contact& contact, float LHValue) const;
    float CalcBallPower(bool isFastBall) const;

    // Bunt.cpp
    bool OnBunt(float buntTiming);
    HitInfo CalcHitInfoByBunt(Vec3 point) const;

    // Guessing the pitch, and following it: Prediction.cpp
    void ResetPrediction();
    void CalcPredictionSize();
    void CheckPredictionHit(Vec2 pitchPos);
    void CheckAIPredictionHit(Vec2 pitchPos);
    void CalcAutoTrackingPos(Vec2 pitchPos);
    static Vec2 CalcAutoTrackingPos(const Player& batter, Vec2 pitchPos);

    // The computer decides as the pitch leaves the hand, and then presses the user's buttons: BattingAI.cpp
    void SetupBattingAI();
    void CheckBattingAI();
    void ForceSwingAI(float hitPosZ) {
        aiSwing = true;
        aiBunt = false;
        aiHitPosZ = hitPosZ;
    }
    void ForceBuntAI(float hitPosZ) {
        aiSwing = false;
        aiBunt = true;
        aiHitPosZ = hitPosZ;
    }
    void ResetBattingAI() {
        aiSwing = aiBunt = false;
        aiHitPosZ = 0;
    }

    Vec2 hitIndicatorPos{0};  // where the bat is aimed
    Vec2 autoTrackingPos{0};  // where the batter's eye would take it
    bool aiSwing = false, aiBunt = false;
    float aiHitPosZ = 0;  // how far before the plate he means to meet the ball
    Contact lastContact;  // or miss
    std::optional<float> derbyPower;  // in a derby: the share of his power that he has left
    static constexpr float beforeRelease = -1;
    std::optional<float> lastPress;  // for a swing at this pitch, also before it was thrown or when it had passed
    Vec2 predictionPos{0};
    float predictionSize = 0;  // across
    bool isPredictionHit = false;

private:
    bool BeginSwing();
    void SwingForTheFence(HitInfo& hit, float timing) const;
    Vec3 PitchPointAt(float time) const;
    bool PutInPlay(const HitInfo& hit);
    HitZone CheckHitZoneZ(float depth, bool isPull) const;
    HitZone CheckHitZoneXY(const Contact& contact) const;
    bool IsSweetSpotOff() const;
    std::optional<HitInfo> GetHitInfoByGameForce() const;
    HitInfo CalcLaunch(const Contact& contact) const;

    float ForceInDerby() const;
    float GetHitScale_xHitPoint(const Contact& contact) const;
    float GetHitScale_xPitch() const;
    float CalcPredictionHitOfSwing() const;

    float CalcAIHitPosZ() const;
    bool IsActiveAIBunt() const;
    bool IsActiveAISwing() const;
    AIBattingEye CalcAISwingCase(Vec2 crossing) const;
    bool CalcAIMissSwing() const;
};
}  // namespace Match
