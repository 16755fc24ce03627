#pragma once
#include <limits>
#include <vector>

#include "engine/core/EngineTypes.h"
#include "engine/fielders/DPlayerTypes.h"
#include "engine/fielders/acts/DAct.h"

namespace Tavo::Mechanism {
class Actor;
class ActorObject;
class BallPhysics;
enum class DEFENSE_REWIND_TIMING : int;
enum class HIT_CATCH_SPEED_TYPE : int;
enum class ROUNDING_TYPE : int;

// A fielder as the defense sees him: what he can do, what he is doing in this play, and the acts that move him.
// His actor owns him. Times are on the defense's play clock.
class DPlayer {
public:
    static constexpr float never = std::numeric_limits<float>::max();

    void SetPlayer(Actor* owner);
    Actor* GetActor() const { return actor; }
    E_PLAYER_POSITION DefenseRole() const;
    bool isHomeTeam() const;
    bool isInfielder() const;  // pitcher and catcher too
    bool isLeftHand() const;
    ActorObject* model() const;  // none without a body

    void Update(float fTime, const BallPhysics* ball);
    // The full reset is for a new play; the other one only makes room for a new plan.
    void Reset(bool fullReset);
    void SetReady(int forceID, bool bForce);  // a Stance, or Stance::Own; forced, he snaps into it

    // His part in the play
    DEFENSE_STATE_TYPE State = DEFENSE_STATE_TYPE::None;
    int StateParameter = 0;  // the motion of the catch just planned
    bool IsHitCatchState = false, IsThrowCatchState = false;
    float CatchDelayEndTime = 0;  // when he can act again
    float ThrowCatchToThrowMotionEndTime = 0, EndMotionTime = 0;
    DEFENSE_GO_DUGOUT_TYPE goDugoutType = DEFENSE_GO_DUGOUT_TYPE::Unset;
    float goDugoutTime = -1, roundingStartTime = -1;
    ROUNDING_TYPE RoundingType{};
    bool OriginalFeetBaseCover = false, NoHustleFlag = false;
    float BestHustleTime = never, BestBackupTime = never;  // in the ball's flight
    int playKey = 0;                                       // another one in every play
    int ErrorCount = 0;
    bool Fumbled = false, Juggled = false;
    float CurTime = 0;

    bool IsBallHaveState() const {
        return State == DEFENSE_STATE_TYPE::HaveBall || State == DEFENSE_STATE_TYPE::CatcherCatch;
    }
    void RenewPlayKey() { ++playKey; }
    void SetupGoDugoutType(DEFENSE_GO_DUGOUT_TYPE type, float delay);
    void SetupRoundingStartTime(float delay, ROUNDING_TYPE type);
    void RenewBestHustle(float time) { BestHustleTime = glm::min(BestHustleTime, time); }
    void RenewBestBackup(float time) { BestBackupTime = glm::min(BestBackupTime, time); }

    // Where he is
    Vec3 FootStepPos() const;  // on the ground
    Vec3 FootStepPosY() const;
    Vec3 GetPlayerPosNoY() const;
    Vec3 forwardVector() const;
    Vec3 ThrowHandPos() const;
    Vec3 GlovePos() const;
    void SetPosition(Vec3 position);  // at the height of the ground there
    void SetPosition_Force(Vec3 position);
    void SetRotation(Quat rotation);
    void RecordPosition(DEFENSE_REWIND_TIMING timing);
    Vec3 GetRecordPosition(DEFENSE_REWIND_TIMING timing) const { return recorded[int(timing)].position; }
    Quat GetRecordRotation(DEFENSE_REWIND_TIMING timing) const { return recorded[int(timing)].rotation; }

    // On the mound he stands at its height, unless the delivery has his feet.
    bool ActivateMoundCheck = false, MoundCheckException = false;
    float MoundCheckYModify = 0;
    void SetMoundCheckException(bool isOn);

    // His acts
    void AddActAnimation(float start, AniParam trigger, DActAnimation::Value first = {},
                         DActAnimation::Value second = {});
    void AddActParameter(float start, AniParam parameter, float value, bool lerp);
    void AddActMove(float start, float end, Vec3 from, Vec3 to, bool bAtStartTimePos = false);
    void AddActMoveAccel(float start, float end, Vec3 from, Vec3 to, bool bAtStartTimePos = false);
    void AddActRotation(float start, float duration, Vec3 origin, Vec3 target, TurnKind kind = TurnKind::Plain);
    void AddActRotationToBall(float start, float duration);
    void AddActStandAndTurn(float start);
    void StopStandAndTurn();    // those that have begun
    void RemoveStandAndTurn();  // all
    void AddHeadLook(float start, float end, float weight);
    void StopHeadLookAt();
    void AddActCatchWalk(Vec3 target, float start);
    void ClearMovement();
    void ClearRotation(bool bStarted);  // all, or only those that have begun
    void ReCalculateRotate();
    void RemoveActAnimation(AniParam trigger);
    // Drops what a plan from that time on replaces; -1 for all that is to come. None is every kind. Moves stay.
    void ClearNotStartAct(D_ACT_TYPE kind, float time);
    void ReCalcCurTime(float clock);  // the play clock goes from that value back to 0
    const std::vector<AnyDAct>& ActList() const { return acts; }

    // His animator
    void SetTrigger(AniParam trigger);
    void ResetTrigger(AniParam trigger);
    void SetParameter(AniParam name, int value);
    void SetParameterBool(AniParam name, bool value);
    void SetParameterFloat(AniParam name, float value);
    int GetParameter(AniParam name) const;
    bool GetParameterBool(AniParam name) const;
    float GetParameterFloat(AniParam name) const;
    void CrossFadeInFixedTime(AniState state, float seconds);
    void PlayAnimation(AniState state);

    // What he can do. He gathers speed over Full_Speed_Reach_Dist; the speed at a run's end counts for all of it.
    bool ToughCatch = false, DynamicCatch = false;  // may he try these in this play?
    float Safe_Zone_Start_Speed = 1, Safe_Zone_Speed = 5;
    float Tough_Zone_Start_Speed = 1.5f, Tough_Zone_Speed = 8;
    float Dynamic_Zone_Start_Speed = 1.75f, Dynamic_Zone_Speed = 8.5f;
    float Full_Speed_Reach_Dist = 10;
    float Tough_Zone_Chance = 1, Dynamic_Zone_Chance = 1, Linedrive_Chance = 1;  // all chances in percent
    float Fence_Play_Delay = 0;
    float Base_Throw_Speed_KPH = 0, Base_Throw_Speed = 0, Throw_Speed_Deviation = 0;
    float Throw_Front_Speed_Rate = 0, Throw_Back_Speed_Rate = 0;
    float Throw_ForeHand_Speed_Rate = 0, Throw_BackHand_Speed_Rate = 0;
    float Throw_TwoStep_Motion_Probability = 0, Throw_CancelDelay_Probability = 0;
    float Outfielder_Throw_OffTarget_Probability = 10, Throw_Wide_Probability = 13;
    float EasyCatch_Fumble_Probability = 100, Outfielder_Diving_Fail_Probability = 100, Throw_Juggle_Probability = 100;
    float Catcher_Block_Probability = 0, Catcher_Steal_Throw_Delay = 0;

    void RefreshAbilities();  // only when his attributes have changed; his actor calls it every step
    float Safe_Speed_By_Dist(float distance) const;
    float Tough_Speed_By_Dist(float distance) const;
    float Dynamic_Speed_By_Dist(float distance) const;
    static float Hustle_Speed_By_Dist(float distance);
    float Safe_Speed_By_Time(float time) const;
    float Tough_Speed_By_Time(float time) const;
    bool OnDelay() const;  // pitcher and catcher start late
    float Catch_Reach_Time(Vec3 target, HIT_CATCH_SPEED_TYPE speed) const;
    float GetAverageSpeed(Vec3 from, Vec3 to, float time) const;
    bool IsToughZone(Vec3 from, Vec3 to, float time) const;
    bool IsDynamicZone(Vec3 from, Vec3 to, float time) const;
    void SetToughDynamicCatchChance();
    bool CheckLineDriveChance(float ratio) const;

    // He waits off the wall for the rebound, then runs to it.
    struct FencePlay {
        float reachTime;  // at the ball
        Vec3 stopPos;
        float stopTime, delay;
    };
    FencePlay FencePlay_Reach_Time(float fenceTime, float fenceForce, Vec3 impact, Vec3 playPoint) const;

private:
    template <class Act, class Visit>
    void Each(Visit visit);
    template <class Act>
    void Rearm(const Act& act);
    void LoadAbilities();
    void StepActs(const BallPhysics* ball);
    void AfterTrigger(AniParam trigger);
    void GuardAgainstWalls();
    void KeepOnField();
    void KeepOnMound();
    int OwnStance() const;
    float StartDelay() const;

    static constexpr size_t actsOfLongPlay = 64;
    struct Place {
        Vec3 position{0};
        Quat rotation{1, 0, 0, 0};
    };

    Actor* actor = nullptr;
    std::vector<AnyDAct> acts;
    std::array<Place, 3> recorded;
    bool CheckOutSide = false;  // a catch must not carry him through a wall
    Vec3 CheckOutSideBeforePos{0};
};
}  // namespace Tavo::Mechanism
