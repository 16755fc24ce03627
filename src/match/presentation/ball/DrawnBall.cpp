#include "match/presentation/ball/DrawnBall.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/ball/BallManager.h"
#include "engine/ball/SwingMoment.h"
#include "engine/core/Geometry.h"
#include "engine/core/Instance.h"
#include "engine/defense/Plans.h"
#include "engine/field/FieldShape.h"
#include "engine/tables/DefaultCommonTBL.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/players/PitchSpinTBL.h"
#include "runtime/base/Clock.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/MeshMaker.h"
#include "runtime/object/SceneObject.h"
#include "runtime/world/Camera.h"
#include "ui/widgets/cards/PitchColor.h"

namespace {
const Match::ShownFlight& Flight() { return Match::GameCamera::Inst().flight; }

Row<PitchSpinData> LookOfPitch() {
    if (!Match::Instance::isValid()) return {};
    return PitchSpinTBL::GetData(Match::Instance::gameInfo().pitchInfo().pitchTID);
}

// The next pitch is to the same batter.
bool StaysAtBat() {
    if (!Match::Instance::isValid()) return false;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const bool isCalled = game.hitResult() == Match::HitResult::Strike || game.hitResult() == Match::HitResult::Ball;
    return isCalled && !game.isWildPitch() && !game.isSteal();
}

bool IsPitcherBusy() {
    using enum Match::GameStateType;
    if (!Match::Instance::isValid()) return false;
    const Match::GameStateType state = Match::Instance::gameMgr->GetGameState();
    return state == ThrowStart || state == Throw || state == Hold;
}

bool IsAtMound(Vec3 place) {
    constexpr float around = 3;
    return Engine::FlatDistance(place, FieldShape::rubber) < around;
}

// A fly is caught above his head, and farther on it would touch the ground: the ring is where he stands.
Vec3 WhereItComesDown(const Engine::BallPhysics& ball) {
    const auto& plan = Engine::Plans::Catch();
    return plan.isRunning() && plan.IsFly() ? plan.CatchPos() : ball.GetImpactPosition(0);
}

// 0 unless one is under way. Around the horn nobody plans to catch it.
float UntilThrowIsCaught() {
    if (!Match::Instance::isValid()) return 0;
    if (Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::ThrowBall) return 0;
    const auto& plan = Engine::Plans::Receive();
    const float arrival = plan.isRunning() ? plan.Info.ActionTime : Engine::Plans::Throw().Info.ArrivalTime();
    return arrival - Engine::Instance::DEFENSE_MANAGER().CurTime;
}

constexpr float gravity = 9.81f;
constexpr Vec3 offTheGround{0.6f, -0.35f, 0.6f};  // what it keeps of its speed

float ArmSide() { return Match::Instance::defenseTeam().pitcher()->isLeftHand ? -1 : 1; }
}  // namespace

DrawnBall::DrawnBall() : unlit(Material::Create("Tavo Shader/Ball")), seams(Material::Create("Tavo Shader/Pitch")) {
    MeshMaker maker;
    maker.Sphere({}, 1, 12);
    sphere = maker.Done();
    maker.Cylinder({}, {0, 0, 1}, 1, 1, 5);
    segment = maker.Done();
    maker.Cylinder({}, {0, 0.01f, 0}, 1, 1, 14);
    disc = maker.Done();
    maker.Lathe(std::array{Vec2(0.5f, 0), Vec2(0.44f, 0)}, 32);
    ring = maker.Done();
    maker.Lathe(std::array{Vec2(0.5f, 0), Vec2(0.34f, 0)}, 32);
    broadRing = maker.Done();
}

// The game leaves a pitch that hits the batter to the catcher. It is seen to fall off his ribs and to roll away.
bool DrawnBall::GlanceOffBatter() {
    constexpr float ribs = 0.25f, radius = 0.037f;
    constexpr Vec3 offHim{1.3f, 1.8f, 1.6f};
    const bool hitsHim = Match::Instance::isValid() && Match::Instance::gameInfo().isHitByPitch();
    if (!hitsHim) glance.reset();
    const bool isAtHim = isThere && isPitch && !holder_ && now.z + (now - before).z < ribs;
    if (!hitsHim || (!glance && !isAtHim)) return false;
    if (!glance) {
        now.z = ribs;
        glance = offHim * Vec3(now.x < 0 ? 1 : -1, 1, 1);
    }

    FlyOn(*glance);
    if (now.y < radius) now.y = radius, *glance *= offTheGround;
    isPitch = hasTrail = false;
    battedSpeed = markerSize = bounced = 0;
    trailLength = 0;
    return true;
}

// As the game no longer has it.
void DrawnBall::FlyOn(Vec3& velocity) {
    velocity.y -= gravity * Clock::step;
    before = std::exchange(now, now + velocity * Clock::step);
    holder_ = nullptr;
    isThere = true;
}

// A home run is seen to jump off the hands of those who sit where it comes down, and then somebody has it.
bool DrawnBall::HopInStands() {
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    const bool isBatted = ball.ballType == Engine::BallType::HitBall;
    if (!homeRun || !(isBatted || (hop && ball.ballType == Engine::BallType::None))) {
        hop.reset();
        return false;
    }
    if (!hop) {
        if (ball.ballPhysics.ActionTime < homeRun->time || homeRun->velocity == Vec3(0)) return false;
        now = homeRun->place;
        hop = homeRun->velocity;
        landing.reset();
        BeginTrail();
    } else if (!isThere) {
        return true;
    }
    FlyOn(*hop);
    LeaveTrail();
    if (hop->y > 0 || now.y > homeRun->last.y) return true;
    if (homeRun->isCaught) {
        isThere = false;
        return true;
    }
    now.y = homeRun->last.y;
    *hop *= offTheGround;
    return true;
}

void DrawnBall::Step() {
    constexpr float fartherThanAStep = 2;
    if (GlanceOffBatter() || HopInStands()) return;
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    bool wasThere = std::exchange(isThere, ball.ballObject && ball.ballObject->isShown());
    bool wasFree = wasThere && !holder_;
    holder_ = isThere && ball.ballType == Engine::BallType::CatchBall ? ball.ballObject->parent() : nullptr;
    isLobbed = isThere && ball.ballType == Engine::BallType::DirectionThrowBall;
    bounced = 0;
    if (!isThere || (wayBack && isLobbed)) return;
    const bool wasPitch = std::exchange(isPitch, ball.ballType == Engine::BallType::PitchBall);
    aim = ball.splineZeroPos;
    const bool comesDownInTheStands = ball.ballPhysics.GetBallBounceItem(0).Is_Over_HomeRunChecker && rising < 0;
    constexpr float shortHop = 0.8f;  // seconds: a grounder's first one lies at the batter's feet
    const bool isMarked = ball.ballPhysics.GetImpactTime(0) > shortHop && !comesDownInTheStands;
    markerSize = ball.ballIndicator->Active() && isMarked ? ball.ballIndicator->Scale().x : 0;
    hasTrail = ball.ballTrail->Active() || isPitch;
    scale = ball.ballObject->Scale().x;
    const bool isOther = std::exchange(trailKey, ball.trailKey) != ball.trailKey || wasPitch != isPitch;
    const bool fliesOnInNewShot = isOther && Flight().isAhead();
    before = std::exchange(now, isPitch && !holder_ ? Bent(ball.GetBallPos()) : Flight().Place());
    if (fliesOnInNewShot) before = ball.ballPhysics.GetPosition(Flight().Time() - Clock::step);
    bool isAnew = !wasFree || glm::distance(before, now) > fartherThanAStep;
    float rises = (now.y - before.y) / Clock::step, fell = std::exchange(rising, isAnew || holder_ ? 0 : rises);
    if (rising > fell + 3 && fell < 0 && now.y < 0.6f) bounced = -fell;
    if (isAnew) before = now;
    constexpr float fast = 12, larger = 0.7f;
    if (!comesDownInTheStands)
        homeRun.reset();
    else if (!homeRun)
        homeRun = HomeRunEnd::Now();
    amongSpectators = comesDownInTheStands ? larger * std::clamp(-rising / fast, 0.0f, 1.0f) : 0;
    const bool comesDown = markerSize > 0 && rising < 0;
    landing = comesDown ? std::optional(WhereItComesDown(ball.ballPhysics)) : std::nullopt;
    if (!holder_)
        battedSpeed = ball.ballType == Engine::BallType::HitBall ? glm::distance(before, now) / Clock::step : 0;

    // From the bat or the ground on: no corner is seen where it has turned.
    isAnew || !hasTrail || isOther || bounced > 0 ? BeginTrail() : LeaveTrail();
    if (fliesOnInNewShot) RecallTrail();
}

void DrawnBall::RecallTrail() {
    const Engine::BallPhysics& ball = Engine::Plans::Ball();
    const float time = Flight().Time();
    const auto arc = ball.IsBounce(time);
    const float flown = time - (arc ? ball.GetBallBounceItem(*arc).StartTime : 0);
    trailLength = std::min(trail.size(), size_t(flown / Clock::step));
    for (size_t i = 0; i < trailLength; ++i) trail[i] = ball.GetPosition(time - float(i + 1) * Clock::step);
}

void DrawnBall::LeaveTrail() {
    std::shift_right(trail.begin(), trail.end(), 1);
    trail[0] = before + offset;  // where it was seen: it leaves the drawn hand
    trailLength = std::min(trailLength + 1, trail.size());
}

BallSight DrawnBall::Sight(float share) const {
    if (wayBack) return {!wayBack->isOver(), false, true, shown, wayBack->velocity};
    BallSight sight{isThere && !holder_,          isPitch, false, glm::mix(before, now, share),
                    (now - before) / Clock::step, aim};
    if (const float untilCaught = UntilThrowIsCaught(); untilCaught > Clock::step)
        sight.place += offset, sight.velocity -= offset / untilCaught;
    return sight;
}

// A pitch is known by its colour, from the hand on. Any other ball has a dark edge, for pale skies and full stands.
void DrawnBall::BeginTrail() {
    constexpr float clear = 0.6f, strong = 0.85f;
    trailLength = 0;
    trailColor = {1, 1, 1, clear};
    edge = {0.03f, 0.05f, 0.09f, 0.8f};
    if (!isPitch) return;
    trailColor = Match::Instance::isValid() ? PitchColor(Match::Instance::gameInfo().pitchInfo().pitchTID) : Color();
    trailColor.a = strong;
    edge = trailColor;
    if (trailColor.r + trailColor.g + trailColor.b == 3) edge.a = 0;  // it would only seem larger
}

// Behind the batter's camera the game puts a pitch away that the catcher has caught.
bool DrawnBall::IsThrownBack() const {
    constexpr float transfer = 0.5f, toTheMound = 0.2f;  // seconds; by the way that it flies up the field
    if (!isThere) return isPitch && unseenFor > transfer && StaysAtBat();
    const Vec3 way = now - before;
    return isLobbed && std::abs(way.x) < toTheMound * way.z;
}

// The game's throw flies on to the middle of who catches it.
bool DrawnBall::HasThrowPassed(Vec3 glove, float share) const {
    constexpr float nearIt = 0.5f, farthestPast = 1.5f;
    if (!isThere || holder_ || Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::ThrowBall) return false;
    const Vec3 past = glm::mix(before, now, share) - glove, way = Engine::Unit(now - before);
    const float ahead = glm::dot(past, way);
    return ahead > 0 && ahead < farthestPast && glm::length(past - way * ahead) < nearIt;
}

// In haste, or after a foul, the game gives the pitcher the ball before the catcher has thrown it.
bool DrawnBall::IsReturned(Vec3 hand) const {
    constexpr float lane = 3, behindPlate = -3, shortest = 4, longAgo = 3;
    return unseenFor < longAgo && IsAtMound(hand) && std::abs(shown.x) < lane && shown.z > behindPlate &&
           shown.z < hand.z - shortest;
}

void DrawnBall::BeginWayBack(Vec3 glove) {
    constexpr float pace = 25;  // metres a second, so that he has it before he may throw again
    wayBack = {.from = shown, .whole = glm::distance(shown, glove) / pace};
    isPitch = hasTrail = false;
    markerSize = 0;
    landing.reset();
    BeginTrail();
}

// False once it is the game's again.
bool DrawnBall::FlyBack(float seconds, Vec3 glove, const SceneObject* drawnHolder) {
    constexpr Vec3 up{0, 1, 0};
    constexpr float soon = 0.2f;
    const bool isHis = drawnHolder && IsAtMound(drawnHolder->WorldPosition());
    const bool isElsewhere = isThere && !isLobbed && !isHis;
    const bool isTooLate = wayBack->whole - wayBack->flown > soon && IsPitcherBusy();
    if (isElsewhere || isTooLate || (isHis && wayBack->isOver())) {
        wayBack.reset();
        return false;
    }
    wayBack->flown = std::min(wayBack->flown + seconds, wayBack->whole);
    const float left = wayBack->whole - wayBack->flown;
    const Vec3 place = glm::mix(glove, wayBack->from, left / wayBack->whole) + gravity / 2 * wayBack->flown * left * up;
    if (seconds > 0) wayBack->velocity = (place - shown) / seconds;
    shown = place;
    return true;
}

void DrawnBall::Draw(float share, float seconds, const SceneObject* drawnHolder, const SceneObject* pitchersGlove) {
    constexpr float meltTime = 0.06f, meltTimeInHand = 0.025f, farthest = 2.5f;
    Vec3 place = drawnHolder ? drawnHolder->WorldPosition() : glm::mix(before, now, share);
    // Until the rewind the fielders' clock is ahead of the ball's: a hard hit is caught early, and flies on to the
    // glove.
    constexpr float hardHit = 15, mostSecondsEarly = 0.25f;
    bool fliesOn = drawnHolder && battedSpeed > hardHit;
    if (!isThere) unseenFor += seconds;
    bool changesHands = std::exchange(lastHolder, drawnHolder) != drawnHolder;
    if (pitchersGlove) {
        const Vec3 glove = pitchersGlove->WorldPosition();
        if (!wayBack && (IsThrownBack() || (changesHands && drawnHolder && IsReturned(place)))) BeginWayBack(glove);
        if (wayBack) {
            if (FlyBack(seconds, glove, drawnHolder)) return;
            changesHands = true;
        }
    }
    if (isThere) unseenFor = 0;
    if (changesHands) {
        bool isNear = glm::distance(shown, place) < (fliesOn ? battedSpeed * mostSecondsEarly : farthest);
        offset = isNear ? shown - place : Vec3(0);
    }
    const float untilCaught = drawnHolder ? 0 : UntilThrowIsCaught();
    if (fliesOn)
        offset -= Engine::Unit(offset) * std::min(glm::length(offset), battedSpeed * seconds);
    else if (untilCaught > seconds)
        offset *= 1 - seconds / untilCaught;  // straight from the drawn hand, and not through who threw it
    else
        offset *= std::exp(-seconds / (drawnHolder ? meltTimeInHand : meltTime));
    shown = place + offset;
    if (isPitch && !holder_) Spin(seconds);
}

// From behind the plate true curves look nearly straight. The drawn ones bend farther, each kind to its own side, and
// are back on their way before a bat can meet them.
Vec3 DrawnBall::Bent(Vec3 place) {
    const auto look = LookOfPitch();
    if (!look) return place;
    constexpr float ofAnyArm = 0.6f;
    const float arm = std::lerp(ofAnyArm, 1.0f, Match::Instance::gameInfo().pitchInfo().ballMovement);
    const float hand = Engine::Instance::BALL_MANAGER().splineBall.FindPosition(0).z;
    const float met = DefaultCommonTBL::GetData(DefaultCommonData::Distance_Pull_Hit);
    const float wave = std::sin(glm::pi<float>() * std::clamp((hand - place.z) / (hand - met), 0.0f, 1.0f));
    return place + arm * wave * wave * Vec3(ArmSide() * look->right, look->up, 0);
}

void DrawnBall::Spin(float seconds) {
    const auto spin = LookOfPitch();
    if (!spin || !seams) return;
    const Vec3 axis = glm::normalize(spin->axis * Vec3(1, ArmSide(), ArmSide()));
    turned = glm::normalize(glm::angleAxis(2 * glm::pi<float>() * spin->turns * seconds, axis) * turned);
    const Quat back = glm::conjugate(turned);
    seams->SetVector("_Turned", {back.x, back.y, back.z, back.w});
    constexpr float readable = 4, blurred = 9, mostBlur = 0.85f;  // turns a second
    seams->SetVector("_Spin", {axis, mostBlur * glm::smoothstep(readable, blurred, spin->turns)});
}

float DrawnBall::PitchGrowth(float depth) { return std::exp2(std::max(1 - Engine::WayToSwing(depth), 0.0f)); }

float DrawnBall::RadiusAt(Vec3 at) const {
    constexpr float trueRadius = 0.037f, usual = 0.011f, batted = 0.019f;  // the least of the picture's half height
    auto camera = Camera::Main();
    if (isHeld() || !camera) return trueRadius;
    Vec3 eye = camera->object().WorldPosition();
    const bool isBehindPlate = eye.z < 0;
    float halfHeight = glm::distance(eye, at) * std::tan(glm::radians(camera->fieldOfView) / 2);
    const float least = battedSpeed > 0 ? batted * (1 + amongSpectators) : usual;
    return std::max(trueRadius * scale, halfHeight * least * (isPitch && isBehindPlate ? PitchGrowth(at.z) : 1));
}

void DrawnBall::AddTo(RenderScene& scene) const {
    if (!(isThere || wayBack)) return;
    const Material* material = isPitch && !holder_ ? seams.get() : unlit.get();
    auto add = [&](const Shared<Mesh>& mesh, Vec3 at, Quat turn, Vec3 size, Color color) {
        Mat4 place = glm::scale(glm::translate(Mat4(1), at) * glm::mat4_cast(turn), size);
        scene.things.push_back(
            {.mesh = mesh.get(), .material = material, .place = place, .color = color, .castsShadow = false});
    };
    constexpr Quat upright{1, 0, 0, 0};
    constexpr float smallestLanding = 2.5f;  // metres
    float radius = RadiusAt(shown), ground = FieldShape::HeightAt(shown.x, shown.z);
    Vec3 middle{shown.x, std::max(shown.y, ground + radius), shown.z};
    add(sphere, middle, upright, Vec3(radius), Color());
    material = unlit.get();
    if (isHeld()) return;
    if (auto camera = Camera::Main(); camera && edge.a > 0) {
        Vec3 behind = middle + Engine::Unit(middle - camera->object().WorldPosition()) * radius;
        add(sphere, behind, upright, Vec3(1.5f * radius), edge);
    }
    Vec3 below{shown.x, ground + 0.02f, shown.z};
    add(disc, below, upright, {1.4f * RadiusAt(below), 1, 1.4f * RadiusAt(below)}, {0, 0, 0, 0.4f});
    if (landing)
        add(broadRing, {landing->x, FieldShape::HeightAt(landing->x, landing->z) + 0.03f, landing->z}, upright,
            Vec3(std::max(markerSize, smallestLanding)), {1, 1, 1, 0.85f});
    else if (markerSize > 0)
        add(ring, below, upright, Vec3(markerSize), {1, 1, 1, 0.55f});

    constexpr Color golden{1, 0.8f, 0.25f, 0.95f};  // a white one is lost among the spectators
    Vec3 from = shown;
    for (size_t i = 0; hasTrail && i < trailLength; from = trail[i++]) {
        float left = 1 - float(i) / float(trail.size()), length = glm::distance(from, trail[i]);
        Vec3 size{0.7f * radius * left, 0.7f * radius * left, length};
        Color color = battedSpeed > 0 ? golden : trailColor;
        color.a *= left * left;
        if (length > 0) add(segment, from, Engine::LookRotation(trail[i] - from), size, color);
    }
}
