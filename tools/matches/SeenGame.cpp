#include "tools/matches/SeenGame.h"

#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"
#include "engine/fielders/DPlayer.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Stage.h"

namespace Match {
namespace {
// The cast has to be there before the game is.
const Exhibition& WithCast(const Exhibition& exhibition) {
    Stage::Create("Cast").Add<FieldCast>();
    return exhibition;
}

// After a hit the play begins anew (docs/match.md), and all are elsewhere.
bool IsPlayOn() {
    using enum GameStateType;
    constexpr std::array states{Control, Hold, ThrowWildPitch, NotOut};
    return std::ranges::find(states, Instance::gameMgr->GetGameState()) != states.end();
}

float DistanceFromWay(Vec3 from, Vec3 to, Vec3 place) {
    const Vec3 way = to - from;
    const float share = glm::dot(place - from, way) / std::max(glm::dot(way, way), 0.0001f);
    return glm::distance(place, from + way * glm::clamp(share, 0.0f, 1.0f));
}
}  // namespace

SeenGame::SeenGame(const Exhibition& exhibition) : PlayedGame(WithCast(exhibition)), cast(FieldCast::Current()) {
    afterStep = [this] {
        Stage::Frame(Clock::step);
        Look();
    };
}

void SeenGame::Look() {
    if (!IsPlayOn()) {
        men.clear();
        flight.reset();
        thrown = {};
        return;
    }
    LookAtMen();
    LookAtPairs();
    LookAtBall();
    LookAtBase();
}

void SeenGame::LookAtMen() {
    constexpr float fastest = 12.5f, moves = 1, slides = 1.2f, onGround = 0.03f, upright = 0.6f;  // m/s, metres
    before = std::exchange(men, {});
    for (const Shared<DrawnBody>& body : cast->men()) {
        if (!body->body() || !body->model.rig || !body->model.rig->isShown()) continue;
        const auto at = [&](const char* bone) { return body->model.biped.FindBone(bone)->WorldPosition(); };
        const auto animator = body->body()->Get<Engine::Animator>();
        const Man man{.name = body->body()->name,
                      .head = at("Bip001 Head"),
                      .hips = at("Bip001 Pelvis"),
                      .ankles = {at("Bip001 L Foot"), at("Bip001 R Foot")},
                      .toes = {at("Bip001 L Toe0"), at("Bip001 R Toe0")},
                      .isTagging = animator->state()->path.find("TAG.") != std::string::npos};
        men.emplace(body->body(), man);
        const auto found = before.find(body->body());
        if (found == before.end() || found->second.name != man.name) continue;

        const Man& last = found->second;
        if (glm::distance(man.hips, last.hips) > fastest * Clock::step) {
            Note(SeenFault::Jump, man.name);
            continue;
        }
        const size_t lower = man.toes[0].y < man.toes[1].y ? 0 : 1;
        const bool isMoving = Engine::FlatDistance(man.hips, last.hips) > moves * Clock::step;
        if (!isMoving || man.hips.y < upright || man.toes[lower].y > onGround) continue;
        ++stepsDown;
        if (glm::distance(man.toes[lower], last.toes[lower]) > slides * Clock::step)
            Note(SeenFault::SlidingFoot, man.name);
    }
}

// Who tags is to be near.
void SeenGame::LookAtPairs() {
    constexpr float shoulderToChest = 0.35f;
    for (auto one = men.begin(); one != men.end(); ++one)
        for (auto other = men.begin(); other != one; ++other) {
            const Man &man = one->second, &next = other->second;
            if (Engine::FlatDistance(man.hips, next.hips) < shoulderToChest && !man.isTagging && !next.isTagging)
                Note(SeenFault::InEachOther, std::min(man.name, next.name) + " " + std::max(man.name, next.name));
        }
}

// It leaves a hand and ends in a glove, which may be near anything of their owners.
void SeenGame::Land() {
    constexpr int atHand = 2;
    if (flight)
        for (const auto& [name, step] : flight->through)
            if (step > atHand && step <= flight->steps - atHand) Note(SeenFault::BallThrough, name);
    flight.reset();
}

void SeenGame::LookAtBall() {
    constexpr float aHead = 0.16f, aTrunk = 0.22f;
    const Engine::BallType kind = Engine::Instance::BALL_MANAGER().ballType;
    if (flight && flight->kind != kind) Land();
    if (kind != Engine::BallType::HitBall && kind != Engine::BallType::ThrowBall) return;
    const Vec3 place = cast->ball().place();
    if (!flight) flight = {.kind = kind, .place = place};
    const Vec3 from = std::exchange(flight->place, place);
    ++flight->steps;
    for (const auto& [body, man] : men) {
        const auto isThrough = [&](Vec3 part, float thickness) {
            return DistanceFromWay(from, place, part) < thickness;
        };
        if (isThrough(man.head, aHead) || isThrough((man.head + man.hips) / 2.0f, aTrunk) ||
            isThrough(man.hips, aTrunk))
            flight->through.emplace(man.name, flight->steps);
    }
}

// Who takes a throw for an out has a foot on the base.
void SeenGame::LookAtBase() {
    constexpr float touches = 0.5f;  // from its middle to his ankle
    const Engine::BallType ball = Engine::Instance::BALL_MANAGER().ballType;
    if (ball == Engine::BallType::ThrowBall) {
        thrown = Engine::Plans::Receive().Info;
        return;
    }
    const Engine::DThrowCatchInfo caught = std::exchange(thrown, {});
    if (ball != Engine::BallType::CatchBall || !caught.IsOnBaseCatch || caught.IsTagNeed || caught.IsThrowWide) return;
    const auto catcher = men.find(caught.Player->model()->gameObject.get());
    if (catcher == men.end()) return;
    const Vec3 base = Engine::Utility::GetBasePos(caught.TargetBase);
    ++catchesOnBase;
    if (std::ranges::none_of(catcher->second.ankles,
                             [&](Vec3 ankle) { return Engine::FlatDistance(ankle, base) < touches; }))
        Note(SeenFault::OffBase, catcher->second.name);
}

std::string SeenGame::Json() const {
    std::string seen;
    for (const auto& [fault, steps] : faults) {
        const auto& [turn, kind, who] = fault;
        seen += Format("{0}[{1}, \"{2}\", \"{3}\", {4}]", seen.empty() ? "" : ", ", turn, kind, who, steps);
    }
    std::string json = PlayedGame::Json();
    json.pop_back();
    return json +
           Format(", \"catchesOnBase\": {0}, \"stepsDown\": {1}, \"faults\": [{2}]", catchesOnBase, stepsDown, seen) +
           "}";
}
}  // namespace Match
