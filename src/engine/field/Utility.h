#pragma once
#include <optional>

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"

class Random;
class SceneObject;

namespace Tavo::Mechanism {
class Actor;
struct DBaseDefenseTimeInfo;

// The fixed places of the field and the small questions that everybody on it asks.
namespace Utility {
// Places. Home plate is the origin, and stands for whatever is no base.
inline constexpr Vec3 MoundPos{0, 0, 18.8f};

constexpr Vec3 GetBasePos(MBaseType base) {
    switch (base) {
        case MBaseType::Base1: return {19.1f, 0, 19.4f};
        case MBaseType::Base2: return {0, 0, 38.5f};
        case MBaseType::Base3: return {-19.1f, 0, 19.4f};
        default: return {0, 0, 0};
    }
}
Vec3 GetBaseNearPos(MBaseType base);       // where a fielder waits for a throw
Vec3 GetBaseClearPos(MBaseType base);      // where he stands out of the runner's way
Vec3 GetBaseThrowWidePos(MBaseType base);  // where a wide throw ends
Vec3 GetBaseBackupPos(MBaseType base);
Vec3 GetBaseRunPos(MBaseType base);
Vec3 GetPitcher1BCoverPos(Vec3 catchPos);
Vec3 GetLeadPathPos(MBaseType startBase, float distance);  // that far toward the next base
bool Is1BDugOut(bool isHomeTeam);
Vec3 GetDugOutPos(bool isHomeTeam);
Vec3 GetRunnerDugOutPos(bool isHomeTeam, MBaseType targetBase);  // he doesn't cross a diamond that is in use
Vec3 GetDefaultPosition(E_PLAYER_POSITION role, bool isLeft = false);

// Roles
constexpr bool IsDefenser(E_PLAYER_POSITION role) { return role >= ePP_P && role <= ePP_RF; }
constexpr bool IsInFielder(E_PLAYER_POSITION role) { return role >= ePP_P && role <= ePP_SS; }
constexpr bool IsOutFielder(E_PLAYER_POSITION role) { return role >= ePP_LF && role <= ePP_RF; }
constexpr bool IsRunner(E_PLAYER_POSITION role) { return role >= ePP_RUNNER_1B && role <= ePP_RUNNER_3B; }
constexpr bool IsJudge(E_PLAYER_POSITION role) { return role >= ePP_JUDGE_H && role <= ePP_JUDGE_3B; }
constexpr bool IsCoach(E_PLAYER_POSITION role) { return role == ePP_COACH_1B || role == ePP_COACH_3B; }

// Lines
inline Vec3 GetAwayPosition(Vec3 start, Vec3 target, float distance) { return start + Unit(target - start) * distance; }
// On the ground, that far beyond `to`.
inline Vec3 ExtendVector(Vec3 from, Vec3 to, float distance) { return Flat(to) + Unit(Flat(to - from)) * distance; }
inline float Ratio(float min, float max, float value) { return Lerp(0.0f, 1.0f, (value - min) / (max - min)); }
inline float CalcDistance_ReachTime(Vec3 start, Vec3 end, float speed) { return glm::distance(start, end) / speed; }
// The point of the ball's line on the ground that is nearest to him.
Vec3 GetLineCrossPoint(Vec3 playerPos, Vec3 ballStart, Vec3 ballEnd);

// Bodies
Vec3 GetActorPos(E_PLAYER_POSITION role);
void SetLookAt(SceneObject& object, Vec3 target);
void ResetPosition(Actor* actor);  // a fielder only turns to home plate
// Seconds of the first of his motions with that in its name, or -1.
float GetPlayerAnimationPlayTime(E_PLAYER_POSITION role, std::string_view clipName);

// The play
bool IsNoRewind();
bool IsJuggleSituation(const DBaseDefenseTimeInfo& info);
bool IsWorkOff(bool addScoringRunners);  // the home team has won with this play
bool IsEnableTurnEnd(bool forceCheckDefense);
bool IsFlyBall();
bool HitballCatchFail();
bool CheckRandomPer100(Random& chance, float percent);
float GetDefenseExpectTimeFromNow(MBaseType base, bool isRunnerForced);

// The ground on which one can play, inside of the walls.
struct FloorCheck {
    bool isFloor = true;
    Vec3 collision{0};  // where a wall is in the way, on the ground
};
FloorCheck CheckFloor(Vec3 position);
inline bool IsFloor(Vec3 position) { return CheckFloor(position).isFloor; }
bool IsFloor_Sphere(Vec3 position);  // with half a metre to spare
bool Move_PlayerPos_Check_Outside(Vec3 before, Vec3 position);

// Where cameras look, and how long the ball takes to get there.
struct CamTarget {
    Vec3 target{0};
    float followTime = 0;
};
CamTarget CalcHitBallCam();
CamTarget CalcWildPitchCam();
Vec3 GetPosForCam();
}  // namespace Utility
}  // namespace Tavo::Mechanism
