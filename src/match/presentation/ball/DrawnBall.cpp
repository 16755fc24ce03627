#include "match/presentation/ball/DrawnBall.h"

#include "engine/core/Geometry.h"
#include "engine/defense/Plans.h"
#include "engine/field/FieldShape.h"
#include "match/presentation/ball/ShownPitch.h"
#include "match/presentation/camera/GameCamera.h"
#include "runtime/base/Clock.h"
#include "runtime/object/SceneObject.h"
#include "runtime/world/Camera.h"

namespace {
// A fly is caught above his head, and farther on it would touch the ground: the ring is where he stands.
Vec3 WhereItComesDown() {
    const auto& plan = Engine::Plans::Catch();
    return plan.isRunning() && plan.IsFly() ? plan.CatchPos() : Engine::Plans::Ball().GetImpactPosition(0);
}
}  // namespace

bool DrawnBall::Fall() {
    if (fall && fall->isOver()) fall.reset();
    if (!fall) {
        fall = FallingBall::Begin(ball);
        if (!fall) return false;
        trail.isOn = !ball.isPitch;
        if (trail.isOn) trail.Begin(false);
        ball.now = fall->place;
        ball.isThere = true;
        ball.isPitch = false;
        ring = {};
    }
    if (fall->isTaken) return true;
    ball.before = ball.now;
    ball.now = fall->Fall();
    if (trail.isOn) trail.Leave(ball.before + hands.offset);
    ball.isThere = !fall->isTaken;
    return true;
}

void DrawnBall::Step() {
    ball.bounced = 0;
    if (Fall()) return;
    const bool wasFree = ball.isFree(), wasPitch = ball.isPitch;
    ball.Find();
    if (!ball.isThere || (wayBack.isOn && ball.isLobbed)) return;
    const bool wasFalling = ball.rising < 0;
    ball.Look();
    Follow(wasFree, wasPitch);
    Mark(wasFalling && Engine::Plans::Ball().GetBallBounceItem(0).Is_Over_HomeRunChecker);
}

// It leaves a new trail from the bat or the ground on: no corner is seen where it has turned.
void DrawnBall::Follow(bool wasFree, bool wasPitch) {
    const Engine::BallManager& game = Engine::Instance::BALL_MANAGER();
    const Match::ShownFlight& flight = Match::GameCamera::Inst().film.flight;
    const bool isOther = trail.key != game.trailKey || wasPitch != ball.isPitch;
    const bool isInNewShot = isOther && flight.isAhead();
    const Vec3 from = isInNewShot ? game.ballPhysics.GetPosition(flight.Time() - Clock::step) : ball.now;
    const bool goesOn =
        ball.GoOn(from, ball.isPitched() ? ShownPitch::Bent(game.GetBallPos()) : flight.Place(), wasFree);
    trail.key = game.trailKey;
    trail.isOn = game.ballTrail->Active() || ball.isPitch;
    if (goesOn && trail.isOn && !isOther && ball.bounced == 0)
        trail.Leave(ball.before + hands.offset);  // where it was seen: it leaves the drawn hand
    else
        trail.Begin(ball.isPitch);
    if (isInNewShot) trail.Recall();
}

void DrawnBall::Mark(bool comesDownInTheStands) {
    constexpr float shortHop = 0.8f;  // seconds: a grounder's first one lies at the batter's feet
    constexpr float fast = 12, larger = 0.7f;
    const SceneObject& indicator = *Engine::Instance::BALL_MANAGER().ballIndicator;
    const bool isMarked = Engine::Plans::Ball().GetImpactTime(0) > shortHop && !comesDownInTheStands;
    ring.size = indicator.Active() && isMarked ? indicator.Scale().x : 0;
    ring.landing = ring.size > 0 && ball.rising < 0 ? std::optional(WhereItComesDown()) : std::nullopt;
    amongSpectators = comesDownInTheStands ? larger * std::clamp(-ball.rising / fast, 0.0f, 1.0f) : 0;
}

BallSight DrawnBall::Sight(float share) const {
    if (wayBack.isOn) return {!wayBack.isOver(), false, true, shown, wayBack.velocity};
    BallSight sight{ball.isFree(), ball.isPitch, false, ball.At(share), (ball.now - ball.before) / Clock::step,
                    ball.aim};
    if (const float untilCaught = HandOver::UntilThrowIsCaught(); untilCaught > Clock::step) {
        sight.place += hands.offset;
        sight.velocity -= hands.offset / untilCaught;
    }
    return sight;
}

// The game's throw flies on to the middle of who catches it.
bool DrawnBall::HasThrowPassed(Vec3 glove, float share) const {
    constexpr float nearIt = 0.5f, farthestPast = 1.5f;
    if (!ball.isFree() || Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::ThrowBall) return false;
    const Vec3 past = ball.At(share) - glove, way = Engine::Unit(ball.now - ball.before);
    const float ahead = glm::dot(past, way);
    return ahead > 0 && ahead < farthestPast && glm::length(past - way * ahead) < nearIt;
}

void DrawnBall::ThrowBack(Vec3 glove) {
    wayBack.Begin(shown, glove);
    ball.isPitch = trail.isOn = false;
    ring = {};
    trail.Begin(false);
}

void DrawnBall::Draw(float share, float seconds, const SceneObject* drawnHolder, const SceneObject* pitchersGlove) {
    const std::optional<Vec3> hand = drawnHolder ? std::optional(drawnHolder->WorldPosition()) : std::nullopt;
    bool changesHands = hands.Follow(drawnHolder);
    if (!ball.isThere) wayBack.unseenFor += seconds;
    if (pitchersGlove) {
        const Vec3 glove = pitchersGlove->WorldPosition();
        if (!wayBack.isOn && wayBack.Begins(ball, shown, changesHands ? hand : std::nullopt)) ThrowBack(glove);
        changesHands |= wayBack.isOn;
        if (wayBack.isOn && wayBack.GoOn(ball, hand, glove, seconds)) {
            shown = wayBack.place;
            return;
        }
    }
    if (ball.isThere) wayBack.unseenFor = 0;
    const Vec3 place = hand.value_or(ball.At(share));
    if (changesHands) hands.Begin(shown - place, ball.battedSpeed);
    hands.GoOn(seconds, ball.battedSpeed);
    shown = place + hands.offset;
    if (ball.isPitched()) look.Spin(seconds);
}

float DrawnBall::RadiusAt(Vec3 at) const {
    constexpr float trueRadius = 0.037f, usual = 0.011f, batted = 0.019f;  // the least of the picture's half height
    const auto camera = Camera::Main();
    if (isHeld() || !camera) return trueRadius;
    const Vec3 eye = camera->object().WorldPosition();
    const bool isBehindPlate = eye.z < 0;
    const float halfHeight = glm::distance(eye, at) * std::tan(glm::radians(camera->fieldOfView) / 2);
    const float least = ball.battedSpeed > 0 ? batted * (1 + amongSpectators) : usual;
    const float growth = ball.isPitch && isBehindPlate ? ShownPitch::Growth(at.z) : 1;
    return std::max(trueRadius * ball.scale, halfHeight * least * growth);
}

void DrawnBall::AddTo(RenderScene& scene) const {
    if (!ball.isThere && !wayBack.isOn) return;
    const float radius = RadiusAt(shown), ground = FieldShape::HeightAt(shown.x, shown.z);
    const Vec3 middle{shown.x, std::max(shown.y, ground + radius), shown.z}, below{shown.x, ground + 0.02f, shown.z};
    look.AddBall(scene, middle, radius, ball.isPitched());
    if (isHeld()) return;
    look.AddEdge(scene, middle, radius, trail.edge);
    look.AddShadow(scene, below, RadiusAt(below));
    if (ring.landing)
        look.AddLanding(scene, *ring.landing, ring.size);
    else if (ring.size > 0)
        look.AddRing(scene, below, ring.size);
    trail.AddTo(scene, look, shown, radius, ball.battedSpeed > 0);
}
