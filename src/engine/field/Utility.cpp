/*
 * Answers where people stand, where they look and whether a spot is still inside the walls. Places
 * are constants or come from the formation table and the dugout side of the match. The floor
 * checks look from one fixed viewpoint along a level ray and ask Stadium whether a wall is in
 * between.
 */
#include "engine/field/Utility.h"

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/actors/AnimatorTables.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseTables.h"
#include "engine/field/Stadium.h"
#include "engine/offense/AIFunc.h"
#include "runtime/base/Random.h"

namespace Tavo::Mechanism::Utility {
namespace {
// Third base is first with x turned round, so (18, 0, 20) becomes (-18, 0, 20) and the two can't
// drift apart. None counts as home.
Vec3 AtBase(MBaseType base, Vec3 first, Vec3 second, Vec3 home) {
    switch (base) {
        case MBaseType::Base1: return first;
        case MBaseType::Base2: return second;
        case MBaseType::Base3: return {-first.x, first.y, first.z};
        case MBaseType::None:
        case MBaseType::BaseH: return home;
        default: return {};
    }
}

Vec3 UsualSpotOf(E_PLAYER_POSITION fielder) {
    int group = int(AIDefenseConstTBL::GetData(AIDefenseConstantsType::Default_Formation_ID));
    auto formation = DefenseFormationTBL::GetFormationData_ByGroupTID(Instance::INFO_CONTAINER().stadiumTID, group);
    // The formation lists fielders from the pitcher on, so the index is right only for ePP_P to
    // ePP_RF; GetDefaultPosition checks that first.
    Vec3 spot = formation ? formation->position[+fielder - +ePP_P] : Vec3(0);
    if (fielder == ePP_P) spot.y = FieldShape::moundHeight;
    return spot;
}

constexpr Vec3 floorViewpoint{0, 0.2f, 65};  // sees all of the ground
// Height is dropped so that the ray stays level at 0.2 m, under the 3.3 m wall top, and someone
// off the ground is still stopped by the wall.
Vec3 AtViewHeight(Vec3 position) { return {position.x, floorViewpoint.y, position.z}; }
}  // namespace

Vec3 GetBaseNearPos(MBaseType base) { return AtBase(base, {18, 0, 20}, {0, 0, 37}, {0, 0, 1.5f}); }

Vec3 GetBaseClearPos(MBaseType base) { return AtBase(base, {16, 0, 20}, {0, 0, 36}, {0, 0, 2}); }

Vec3 GetBaseThrowWidePos(MBaseType base) { return AtBase(base, {23, 0, 20}, {-3, 0, 40}, {2, 0, -3}); }

Vec3 GetBaseBackupPos(MBaseType base) {
    return base == MBaseType::BaseH ? Vec3(0, 0, -7) : base == MBaseType::Base1 ? Vec3(22, 0, 12) : GetBasePos(base);
}

Vec3 GetBaseRunPos(MBaseType base) { return base == MBaseType::Base1 ? Vec3(19.58f, 0, 19.36f) : GetBasePos(base); }

// A catch deeper than z = 18 sends him to the home side of first base (z 14.5 against 19.4), any
// other to the outfield side.
Vec3 GetPitcher1BCoverPos(Vec3 catchPos) { return catchPos.z > 18 ? Vec3(12.5f, 0, 14.5f) : Vec3(17.5f, 0, 24.5f); }

Vec3 GetLeadPathPos(MBaseType startBase, float distance) {
    return GetAwayPosition(GetBasePos(startBase), GetBasePos(NextBase(startBase)), distance);
}

bool Is1BDugOut(bool isHomeTeam) { return isHomeTeam == Instance::INFO_CONTAINER().isHomeDugOut1B; }

Vec3 GetDugOutPos(bool isHomeTeam) { return {Is1BDugOut(isHomeTeam) ? 22 : -22, 0.3f, -3}; }

Vec3 GetRunnerDugOutPos(bool isHomeTeam, MBaseType targetBase) {
    Vec3 dugout = GetDugOutPos(isHomeTeam);
    // From a dugout at x = 22 third base is across the diamond. While anyone is still playing, he
    // is sent to (-19.1, 0.3, 0) on his own side instead.
    bool isAcross = targetBase == (dugout.x > 0 ? MBaseType::Base3 : MBaseType::Base1);
    bool isDiamondInUse =
        !AIFunc::CheckInningChange() && AIFunc::GetRunnerCount(RunnerCountType::alive_include_batter) > 0;
    return isAcross && isDiamondInUse ? Vec3(GetBasePos(targetBase).x, dugout.y, 0) : dugout;
}

Vec3 GetDefaultPosition(E_PLAYER_POSITION role, bool isLeft) {
    if (IsDefenser(role)) return UsualSpotOf(role);
    if (IsRunner(role)) return GetBasePos(StartBaseOf(role));
    switch (role) {
        case ePP_BATTER: return {isLeft ? 0.75f : -0.75f, 0, 0};
        case ePP_JUDGE_H: return {0, 0, -2.6f};
        case ePP_JUDGE_1B: return {23.5f, 0, 20.5f};
        case ePP_JUDGE_2B: return {6, 0, 42};
        case ePP_JUDGE_3B: return {-23.5f, 0, 20.5f};
        case ePP_COACH_1B: return {20, 0, 15};
        case ePP_COACH_3B: return {-20, 0, 15};
        default: return {};
    }
}

Vec3 GetLineCrossPoint(Vec3 playerPos, Vec3 ballStart, Vec3 ballEnd) {
    Vec3 along = Unit(Flat(ballEnd - ballStart));
    // `along` has no height, so only the flat part counts. For a ball going straight out from home
    // and a player at (5, 0, 30) it gives (0, 0, 30). The point may lie before the start or beyond
    // the end.
    return Flat(ballStart) + along * glm::dot(playerPos - ballStart, along);
}

Vec3 GetActorPos(E_PLAYER_POSITION role) {
    Actor* actor = Instance::GetActor(role);
    return actor && actor->model ? actor->model->GetPosition() : Vec3(0);
}

void SetLookAt(SceneObject& object, Vec3 target) {
    Vec3 way = Flat(target - object.WorldPosition());
    if (glm::length(way) > 0) object.SetWorldRotation(LookRotation(way));
}

void ResetPosition(Actor* actor) {
    if (!actor || !actor->model) return;
    ActorObject& model = *actor->model;
    if (actor->isDefender()) model.LookAt(GetBasePos(MBaseType::BaseH));
    if (!actor->isBatter() && !actor->isRunner()) return;
    model.SetPosition(GetDefaultPosition(actor->playerRole, actor->isLeftHand));
    model.LookAt(actor->isBatter() ? Vec3(0, 0, 100) : GetBasePos(PrevBase(StartBaseOf(actor->playerRole))));
}

float GetPlayerAnimationPlayTime(E_PLAYER_POSITION role, std::string_view clipName) {
    Actor* actor = Instance::GetActor(role);
    if (!actor || !actor->animator()) return -1;
    for (auto& state : AnimatorStateTBL::GetDatas())
        if (state.controller == actor->animator()->controller() && state.path.find(clipName) != std::string::npos)
            return state.length;
    return -1;
}

// The test for 0 is needed because the draw itself could be 0, which <= would let through; it also
// leaves the random sequence untouched.
bool CheckRandomPer100(Random& chance, float percent) { return percent != 0 && chance.Float(0, 100) <= percent; }

FloorCheck CheckFloor(Vec3 position) {
    auto wall = Stadium::Raycast(floorViewpoint, AtViewHeight(position), MakeLayer(GameObjectLayer::VisCollision));
    return wall ? FloorCheck{false, Flat(wall->point)} : FloorCheck{};
}

bool IsFloor_Sphere(Vec3 position) { return !Stadium::SphereCast(floorViewpoint, AtViewHeight(position), 0.5f); }

bool Move_PlayerPos_Check_Outside(Vec3 before, Vec3 position) {
    // Looks a fixed range beyond the new spot, so the wall is noticed before he reaches it.
    return !IsFloor(ExtendVector(before, position, DDefine::Out_Side_Check_Range));
}
}  // namespace Tavo::Mechanism::Utility
