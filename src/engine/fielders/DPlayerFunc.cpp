/*
 * Turns angles into sides, sides into run types, and percentages into mistakes. The direction
 * functions all take a signed flat angle from GetAngleXZ and sort it by size through Quarter or
 * Eighth, with the throwing hand deciding which side is forehand. GetDirectionalRunType packs such
 * a side into one number with the kind of run, and GetRotateTarget_ByRunType and
 * GetHeadLookStartTimeByRunType read that number back, so the three must agree on the codes.
 * Nothing is stored here: the functions read the player, the ball and the ground, and the rolls
 * draw from Chance::field().
 */
#include "engine/fielders/DPlayerFunc.h"

#include "engine/ball/BallPhysics.h"
#include "engine/core/Chance.h"
#include "engine/defense/DDefine.h"
#include "engine/field/CalculateUtility.h"
#include "engine/field/Stadium.h"
#include "engine/fielders/DPlayer.h"

namespace Tavo::Mechanism::DPlayerFunc {
namespace {
using Dir = DEFENSE_DIRECTION;
using RunDir = DEFENSE_RUN_TYPE_DIR_VALUE;
using CalculateUtility::GetAngleXZ;

// Borders of sectors 45 degrees wide, centred on 0, 45, 90, 135 and 180 to either side.
constexpr float firstEighth = 22.5f, secondEighth = 67.5f, thirdEighth = 112.5f, lastEighth = 157.5f;

// A right-hander's glove is on his left.
bool IsGloveSide(float angle, bool isLeftHand) { return (angle > 0) != isLeftHand; }

// An angle exactly on a border belongs to the sector farther back: with 45 and 135, 45 is already
// a side and 135 already Back. At 60 a right-hander gets ForeHand and a left-hander BackHand.
Side Quarter(float angle, bool isLeftHand, float sideFrom, float backFrom) {
    if (std::abs(angle) < sideFrom) return {Dir::Front, angle};
    if (std::abs(angle) >= backFrom) return {Dir::Back, angle};
    return {IsGloveSide(angle, isLeftHand) ? Dir::ForeHand : Dir::BackHand, angle};
}

// Has no Back of its own; from 112.5 on, everything is a back diagonal. sideFrom moves the border
// between front diagonal and side: for a right-hander 80 is ForeHand with 67.5, but Front_ForeHand
// with 90.
Dir Eighth(float angle, bool isLeftHand, float sideFrom) {
    bool isGlove = IsGloveSide(angle, isLeftHand);
    float size = std::abs(angle);
    if (size < firstEighth) return Dir::Front;
    if (size < sideFrom) return isGlove ? Dir::Front_ForeHand : Dir::Front_BackHand;
    if (size < thirdEighth) return isGlove ? Dir::ForeHand : Dir::BackHand;
    return isGlove ? Dir::Back_ForeHand : Dir::Back_BackHand;
}

Side EighthOrBack(float angle, bool isLeftHand) {
    return {std::abs(angle) >= lastEighth ? Dir::Back : Eighth(angle, isLeftHand, secondEighth), angle};
}

// Straight behind him counts to his right.
Side EighthWithoutBack(float angle, bool isLeftHand, float sideFrom) {
    // Only the choice of side uses the turned angle; the caller still gets 180 back. A
    // right-hander ends up with Back_BackHand there, a left-hander with Back_ForeHand.
    return {Eighth(angle >= 180 ? -angle : angle, isLeftHand, sideFrom), angle};
}

// Knows the four quarters only, so its side must come from a function built on Quarter; a diagonal
// would give None.
RunDir RunDirOf(Dir dir) {
    switch (dir) {
        case Dir::Front: return RunDir::Front_Ready;
        case Dir::Back: return RunDir::Back;
        case Dir::ForeHand: return RunDir::ForeHand;
        case Dir::BackHand: return RunDir::BackHand;
        default: return RunDir::None;
    }
}

// A fast run to what is behind him begins with a drop step over one shoulder.
RunDir FastRunDir(const DPlayer& player, float angle) {
    constexpr float behindHim = 110;
    // The catcher starts to the front whatever the angle.
    if (std::abs(angle) <= behindHim || player.DefenseRole() == ePP_C) return RunDir::Front_Ready;
    // Exactly 180 gives BackHand for either hand. At 150 a right-hander goes over his forehand
    // side, a left-hander over his backhand side.
    return std::abs(angle) < 180 && IsGloveSide(angle, player.isLeftHand()) ? RunDir::ForeHand : RunDir::BackHand;
}

bool IsDropStep(int runType) {
    return runType == RunType(DEFENSE_RUN_TYPE::Fast, RunDir::ForeHand) ||
           runType == RunType(DEFENSE_RUN_TYPE::Fast, RunDir::BackHand);
}

// For the runs that start from wherever he faces.
bool StartsToward(int runType, RunDir dir) {
    return runType == RunType(DEFENSE_RUN_TYPE::PitcherFast, dir) ||
           runType == RunType(DEFENSE_RUN_TYPE::RunToBase, dir);
}

// The comparison is strict, so 0 percent never succeeds.
bool RollPercent(float percent) { return percent > float(Chance::field().Int(0, 100)); }
}  // namespace

Side CalcDirection(Vec3 facing, bool isLeftHand, Vec3 direction) {
    return Quarter(GetAngleXZ(facing, direction), isLeftHand, 45, 135);
}

Side CalcDirection_WideForeHand(Vec3 facing, bool isLeftHand, Vec3 direction) {
    float angle = GetAngleXZ(facing, direction);
    // Only the glove side is widened. For a right-hander 35 is ForeHand, while -35 is still Front.
    return IsGloveSide(angle, isLeftHand) ? Quarter(angle, isLeftHand, 30, 150) : Quarter(angle, isLeftHand, 45, 135);
}

Side CalcDirection_WideSide(Vec3 facing, bool isLeftHand, Vec3 direction) {
    return Quarter(GetAngleXZ(facing, direction), isLeftHand, 30, 150);
}

Side CalcDirection_Narrow_Side(Vec3 facing, bool isLeftHand, Vec3 direction) {
    return Quarter(GetAngleXZ(facing, direction), isLeftHand, 60, 120);
}

Side CalcDirection_Tag(Vec3 facing, bool isLeftHand, Vec3 direction) {
    return Quarter(GetAngleXZ(facing, direction), isLeftHand, DDefine::Tag_Front_Catch_Angle, 360);
}

Side CalcDirection2(Vec3 facing, bool isLeftHand, Vec3 direction) {
    return EighthOrBack(GetAngleXZ(facing, direction), isLeftHand);
}

Side CalcDirection_ThrowCatchWide(Vec3 facing, bool isLeftHand, Vec3 direction) {
    return EighthWithoutBack(GetAngleXZ(facing, direction), isLeftHand, secondEighth);
}

Side CalcDirection(Vec3 from, Vec3 to, Vec3 direction, bool isLeftHand) {
    // The hand is passed inverted, which is what swaps the sides: 90 to the left of a
    // right-hander's run is BackHand.
    return CalcDirection(to - from, !isLeftHand, direction);
}

Side CalcDirection2(Vec3 from, Vec3 to, Vec3 direction, bool isLeftHand) {
    return CalcDirection2(to - from, !isLeftHand, direction);
}

Side CalcDirection_ThrowCatchWide(Vec3 from, Vec3 to, Vec3 direction, bool isLeftHand) {
    // With 90 in place of 67.5, the front diagonals reach all the way to square beside him.
    return EighthWithoutBack(GetAngleXZ(to - from, direction), !isLeftHand, 90);
}

int GetDirectionalRunType(const DPlayer& player, DEFENSE_RUN_TYPE type, Vec3 target, Vec3 facing) {
    // Must come before the switch, so that the pitcher gets his own directional run and never a
    // drop step.
    if (type == DEFENSE_RUN_TYPE::Fast && player.DefenseRole() == ePP_P) type = DEFENSE_RUN_TYPE::PitcherFast;
    Side side = CalcDirection(facing, player.isLeftHand(), target - player.FootStepPos());
    switch (type) {
        case DEFENSE_RUN_TYPE::Fast: return RunType(type, FastRunDir(player, side.angle));
        case DEFENSE_RUN_TYPE::PitcherFast:
        case DEFENSE_RUN_TYPE::RunToBase: return RunType(type, RunDirOf(side.dir));
        // The other runs have no variants by direction, so the bare type is the whole code.
        default: return +type;
    }
}

Vec3 GetRotateTarget_ByRunType(int runType, bool isLeftHand, Vec3 start, Vec3 target) {
    Vec3 away = start - target;
    float quarter = isLeftHand ? -90 : 90;
    // The point opposite the target, seen from the start: from the origin with a target at (3, 0,
    // 4) he faces (-3, 0, -4). The run itself then carries him backward to the target.
    if (IsDropStep(runType) || StartsToward(runType, RunDir::Back)) return start + away;
    // For a side start the opposite direction is turned by a quarter. The sign depends on his
    // hand, and the backhand start below takes the other one.
    if (StartsToward(runType, RunDir::ForeHand)) return start + CalculateUtility::RotateVectorToAngle(away, quarter);
    if (StartsToward(runType, RunDir::BackHand)) return start + CalculateUtility::RotateVectorToAngle(away, -quarter);
    return target;
}

float GetHeadLookStartTimeByRunType(int runType, float time) {
    constexpr float headDown = 1.2f;
    // The range begins above the bare PitcherFast code, so a pitcher's run without a direction
    // doesn't count.
    bool isPitchers =
        runType > +DEFENSE_RUN_TYPE::PitcherFast && runType <= RunType(DEFENSE_RUN_TYPE::PitcherFast, RunDir::Back);
    // He looks up 1.2 s later in these runs: a start at 2 becomes 3.2.
    return IsDropStep(runType) || isPitchers ? time + headDown : time;
}

Vec3 GetMoundCheckPosition(Vec3 position, float fYMod) {
    constexpr float top = 20, depth = 200, lowest = 0.0001f;
    // The ray starts at height 20 and reaches down to -180, whatever height the position has.
    auto ground = Stadium::Raycast({position.x, top, position.z}, {position.x, top - depth, position.z},
                                   MakeLayer(GameObjectLayer::Floor));
    // Ground below 0.0001 is lifted to that height. When the ray finds no floor, the position
    // keeps its own height; fYMod is added in either case.
    return {position.x, (ground ? std::max(ground->point.y, lowest) : position.y) + fYMod, position.z};
}

std::optional<Backup> CalcBackupPosition(const DPlayer& player, const BallPhysics& ball, float HitCatchTime) {
    constexpr float margin = 0.1f;
    float start = margin, end = HitCatchTime - margin;
    // Needs a BestBackupTime set by RenewBestBackup, as it starts out at never.
    Vec3 target = Flat(ball.GetPosition(player.BestBackupTime));
    // The limit is measured from the field's origin, not from where he stands, and holds for
    // infielders only.
    if (player.isInfielder() && glm::length(target) > DDefine::Infielder_Backup_Max_Dist) return {};
    // A catch earlier than about 0.2 s leaves no time between the two margins, so there is no
    // backup.
    if (end < start) return {};
    Vec3 foot = player.FootStepPos();
    // With a catch at 2.2 s he runs from 0.1 to 2.1; at the default abilities those 2 s mean 5 m/s
    // and so 10 m toward the ball.
    return Backup{foot + Unit(target - foot) * player.Safe_Speed_By_Time(end - start) * (end - start), start, end};
}

bool IsFumble(const DPlayer& player) { return RollPercent(player.EasyCatch_Fumble_Probability); }
bool IsOutfielderDivingFail(const DPlayer& player) { return RollPercent(player.Outfielder_Diving_Fail_Probability); }
bool IsJuggle(const DPlayer& player) {
    // The flags are tested first, so after a fumble or a juggle no roll is drawn.
    return !player.Fumbled && !player.Juggled && RollPercent(player.Throw_Juggle_Probability);
}
bool IsThrowError(const DPlayer& player) { return RollPercent(player.Throw_Wide_Probability); }
bool IsOutfielderThrow_OffTarget(const DPlayer& player) {
    return RollPercent(player.Outfielder_Throw_OffTarget_Probability);
}
}  // namespace Tavo::Mechanism::DPlayerFunc
