/*
 * Works out places and times for fielders who don't play the ball: relay spots, backup runs, and
 * tries at a ball that another will field. The answers come from the shared plans together with
 * the fielder's own position and speed, and nothing is stored here, so a result holds only as long
 * as those plans do. For the relay man the base is chosen first, then the best spot on the way to
 * it, and last as much of the run as time allows. An empty optional means that there is no try to
 * make.
 */
#include "engine/fielders/formation/DFieldFormationFunction.h"

#include "engine/defense/Plans.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationManager.h"

namespace Tavo::Mechanism::DFieldFormationFunction {
namespace {
using Utility::ExtendVector, Utility::GetAwayPosition;

// The catch planning found a moment at which he gets near the ball.
std::optional<Hustle> HustleAtBestTime(const DPlayer& player, float latest) {
    constexpr float blooperAngle = 45;
    float time = player.BestHustleTime;
    if (time >= latest) return {};
    Vec3 ball = Flat(Plans::Ball().GetPosition(time)), foot = player.FootStepPos();
    if (glm::length(ball) >= DDefine::Infielder_Catch_Max_Dist) return {};

    // The reach steps down to a slower speed while it would carry him past the ball. With 6 to go,
    // 1 second and speeds of 8, 7 and 5, the reaches are 8, 7 and then 5, so he ends 1 short.
    float distance = glm::distance(foot, ball), reach = player.Dynamic_Speed_By_Dist(distance) * time;
    if (reach > distance) reach = player.Tough_Speed_By_Dist(distance) * time;
    if (reach > distance) reach = player.Safe_Speed_By_Dist(distance) * time;
    auto* arc = Plans::FirstArc();
    bool isBlooper = arc && time <= arc->ImpactTime && Instance::INFO_CONTAINER().LHValue > blooperAngle;
    return Hustle{ball, GetAwayPosition(foot, ball, reach), time, isBlooper};
}

// The ball passes him less than a second before he could be there.
std::optional<Hustle> HustleAtPassingBall(const DPlayer& player, float latest) {
    Vec3 foot = player.FootStepPos();
    auto passing = CalculateUtility::GetNearestPosition(Plans::Ball(), foot);
    if (!passing) return {};
    Vec3 ball = Plans::Ball().GetPosition(passing->ballTime);
    if (ball.y > DDefine::Hustle_Ball_Height_Max) return {};

    float arrival = player.Catch_Reach_Time(Flat(ball), HIT_CATCH_SPEED_TYPE::ToughSpeed);
    // Just a near miss counts: for a ball that passes at 1.2 he has to arrive after 1.2 and before
    // 2.2. The ballTime returned is his arrival, not the passing moment.
    if (arrival >= latest || arrival <= passing->ballTime || arrival >= passing->ballTime + 1) return {};
    float reach = player.Dynamic_Speed_By_Dist(FlatDistance(foot, ball)) * arrival;
    return Hustle{Flat(ball), GetAwayPosition(foot, Flat(ball), reach), arrival};
}

// The relay man goes out for a high ball that drops between him and the outfielder.
std::optional<Hustle> HustleAtBlooper(const DPlayer& player) {
    constexpr float nearest = 40, farthest = 80, steep = 50, closeEnough = 5;
    auto* arc = Plans::FirstArc();
    auto* relayMan = Instance::DEFENSE_MANAGER().FIELD_FORMATION_MANAGER().GetBaseOwner(MBaseType::Relay);
    if (!arc || Plans::IsFieldedInInfield() || &player != relayMan) return {};
    Vec3 landing = Flat(arc->ImpactPos), foot = player.FootStepPos();
    float depth = glm::length(landing), time = arc->ImpactTime;
    if (depth <= nearest || depth >= farthest || Instance::INFO_CONTAINER().LHValue <= steep) return {};

    float reach = player.Tough_Speed_By_Time(time) * time;
    Vec3 end = GetAwayPosition(foot, landing, reach);
    // He may end up short of the landing by less than 5: with a reach of 20, a landing 24 away
    // passes and one 25 away doesn't. The next check keeps him nearer to home than the planned
    // catch.
    if (glm::distance(foot, landing) >= reach + closeEnough) return {};
    if (glm::length(end) >= glm::length(Plans::Catch().CatchPos())) return {};
    // Here hustlePos is his own end point and hustlePlayerPos stays zero, unlike in the two other
    // tries.
    return Hustle{.hustlePos = end, .ballTime = time, .TexasFlyHustle = true};
}

// The ray runs 1 past the target, so a wall just behind it counts too. With the target 10 away and
// a wall at 10.5, he stops at 9.5.
Vec3 ShortOfWall(Vec3 foot, Vec3 target) {
    constexpr Vec3 ankle{0, 0.2f, 0};
    auto wall =
        Stadium::Raycast(foot + ankle, ExtendVector(foot, target, 1) + ankle, MakeLayer(GameObjectLayer::VisCollision));
    return wall ? ExtendVector(foot, wall->point, -1) : target;
}
}  // namespace

float Calc_SafeZoneSpeed(Vec3 from, Vec3 to, const DPlayer& player) {
    float distance = glm::distance(from, to);
    return distance / player.Safe_Speed_By_Dist(distance);
}

float Calc_SpeedBaseCover(Vec3 from, Vec3 to) { return FlatDistance(from, to) / DDefine::Base_Cover_Speed_Best; }
float Calc_WalkBaseCover(Vec3 from, Vec3 to) { return glm::distance(from, to) / DDefine::Base_Cover_Speed_Walk; }
float Calc_Walk(Vec3 from, Vec3 to) { return glm::distance(from, to) / DDefine::WalkSpeed; }

// One base ahead of the leading runner on a fly, two on a single.
MBaseType GetRelayTarget() {
    // The runner nearer to scoring is asked about first: on a short hit with men on first and
    // second the target is home. With neither on base it is second.
    auto ahead = [](E_PLAYER_POSITION toHome, E_PLAYER_POSITION toThird) {
        if (Plans::HasRunner(toHome)) return MBaseType::BaseH;
        return Plans::HasRunner(toThird) ? MBaseType::Base3 : MBaseType::Base2;
    };
    if (!Plans::Catch().SetupDone) return MBaseType::BaseH;
    if (Plans::Catch().IsFly()) return ahead(ePP_RUNNER_3B, ePP_RUNNER_2B);
    switch (Instance::INFO_CONTAINER().hitBallCatchType) {
        case HITBALL_CATCH_TYPE::OutfieldHit_Short: return ahead(ePP_RUNNER_2B, ePP_RUNNER_1B);
        case HITBALL_CATCH_TYPE::OutfieldHit_Long: return MBaseType::BaseH;
        default: return MBaseType::Base2;
    }
}

Vec3 BestRelayPos(MBaseType relayTarget, Vec3 catchPos) {
    constexpr float shortThrow = 20, longThrow = 40;
    Vec3 base = Utility::GetBasePos(relayTarget);
    if (relayTarget == MBaseType::Base3) base *= 2 / 3.0f;  // the throw may have to go home instead
    // At 100 he stands 40 from the catch; at 60 he stands 20 from the base, which leaves 40 for
    // the first throw; at 30 he takes the middle, 15 from each.
    float distance = glm::distance(catchPos, base);
    if (distance > 2 * longThrow) return GetAwayPosition(catchPos, base, longThrow);
    if (distance > 2 * shortThrow) return GetAwayPosition(base, catchPos, shortThrow);
    return (catchPos + base) / 2.0f;
}

Vec3 CalcRelayPos(const DPlayer& relayPlayer, float startTime, float catchTime, Vec3 catchPos) {
    constexpr float catchToThrow = 1.5f, worthRunning = 1;
    Vec3 foot = relayPlayer.FootStepPos();
    // He may still run while the catcher gets ready to throw. A catch at 4 and a start at 2 give
    // 3.5 seconds; a start more than 0.5 after the catch leaves less than 1, and he stays.
    float time = catchTime - startTime + catchToThrow;
    if (time < worthRunning) return foot;
    Vec3 best = BestRelayPos(GetRelayTarget(), catchPos);
    float reach = DDefine::Base_Cover_Speed_Slow * time;
    return reach < glm::distance(foot, best) ? GetAwayPosition(foot, best, reach) : best;
}

// He backs up the one who fields the ball, and keeps out of his way.
Vec3 CalcOutfielderHustlePos(const DPlayer& player) {
    constexpr float behindOutfielder = 2, behindInfielder = 10, room = 10;
    Vec3 foot = player.FootStepPos(), home{0};
    if (!Plans::Catch().SetupDone) return ShortOfWall(foot, Plans::Ball().GetImpactPosition(0));

    // From more than 10 away he stops 10 short of the catch, so from 30 he runs 20. Nearer, he
    // goes 2 behind an outfielder, or to 5 short of a point 10 behind an infielder.
    Vec3 catchPos = Plans::Catch().CatchPos(), place = ExtendVector(home, catchPos, behindOutfielder);
    if (glm::distance(foot, catchPos) > room)
        place = ExtendVector(foot, catchPos, -room);
    else if (Plans::IsFieldedInInfield())
        place = ExtendVector(foot, ExtendVector(home, catchPos, behindInfielder), -room / 2);
    return ShortOfWall(foot, place);
}

std::optional<Hustle> CalcInfielderHustle(const DPlayer& player) {
    auto& plan = Plans::Catch();
    if (player.NoHustleFlag || !plan.SetupDone || !plan.CatchPlayer() || plan.CatchPlayer() == &player) return {};
    // From the earlier of these moments the catcher is in place or in his motion, so the first two
    // tries have to come before it.
    float latest = std::min(Plans::CatchMotionStart(), plan.MoveEndTime);
    if (auto hustle = HustleAtBestTime(player, latest)) return hustle;
    if (player.DefenseRole() == ePP_1B) return {};  // he is needed at his base
    if (auto hustle = HustleAtPassingBall(player, latest)) return hustle;
    return HustleAtBlooper(player);
}

std::optional<Vec3> CalcPitcherLinedriveHustle(const DPlayer& pitcher) {
    auto& plan = Plans::Catch();
    if (!plan.SetupDone || !plan.CatchPlayer() || plan.CatchPlayer() == &pitcher) return {};
    auto passing = CalculateUtility::GetNearestPosition(Plans::Ball(), pitcher.FootStepPos());
    if (!passing || passing->ballTime < DDefine::LineDriveMinTime || passing->ballTime > DDefine::LineDriveMaxTime)
        return {};
    Vec3 ball = Plans::Ball().GetPosition(passing->ballTime);
    bool isInReach = FlatDistance(ball, pitcher.FootStepPos()) <= DDefine::LineDrive_Hustle_Distance_Max &&
                     ball.y < DDefine::Height_High_Catch_Height / 100;
    return isInReach ? std::optional(ball) : std::nullopt;
}

float GetSecondPlayStartTime(const DFieldFormationBehaviour* behaviour) {
    // A hustle that ends at 3.2 frees him at 4.2. With another kind of behaviour, or null, he is
    // free now.
    return behaviour && behaviour->IsHustle() ? behaviour->endTime + 1 : Instance::DEFENSE_MANAGER().CurTime;
}

bool IsEndMotionPlay(const DPlayer& player) {
    auto& thrown = Plans::Throw();
    auto& loose = Plans::LooseBall();
    // A finished throw aimed at Juggle is a bobble, so it doesn't hold the thrower here; the loose
    // ball checks below decide about him.
    bool hasBobbled = thrown.PlayDone && thrown.Info.TargetBase == MBaseType::Juggle;
    if (thrown.Player() == &player && !hasBobbled) return false;
    if (loose.OnJuggle && loose.CatchPlayer() == &player) return false;
    return !Plans::Needs(Plans::Receive(), player) && !Plans::Needs(Plans::RunToBase(), player) &&
           !Plans::Needs(loose, player) && !Plans::Needs(Plans::Tag(), player);
}
}  // namespace Tavo::Mechanism::DFieldFormationFunction
