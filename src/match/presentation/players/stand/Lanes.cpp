#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/core/Geometry.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/stand/Reasons.h"
#include "runtime/body/Rig.h"

using Task = Doing::Task;

namespace {
// One of them goes so much of the way by which they have to be farther from each other.
void Part(DrawnBody& one, DrawnBody& other, Vec3 way, float share) {
    one.standing.wishes.lane += way * share;
    other.standing.wishes.lane -= way * (1 - share);
}

void MakeRoom(DrawnBody& one, DrawnBody& other) {
    const float backAway = one.standing.bag.backAway(), elbowRoom = 0.85f + backAway;
    const Vec3 apart = Engine::Flat(one.standing.stand() - other.standing.stand());
    const float distance = glm::length(apart);
    if (distance >= elbowRoom) return;
    // On the very same spot they keep the sides that they have.
    const Vec3 sides = one.standing.stride.shift() - other.standing.stride.shift();
    const Vec3 way = Engine::Unit(apart + 0.3f * sides + Vec3(0.01f, 0, 0));
    Part(one, other, way * (elbowRoom - distance), std::min(0.5f + backAway, 1.0f));
}

// The side of whoever has no reason for the other. The umpire behind the plate leaves the batter his.
float UsualSide(const DrawnBody& man) {
    constexpr float slightly = 0.2f, towardThird = -10;
    const bool isAtLeftHander =
        man.doing.isOf(Engine::AnimatorController::JUDGEMENT) && man.doing.animator->GetBool(Engine::AniParam::bLeft);
    return isAtLeftHander || man.standing.place().x < towardThird ? -slightly : slightly;
}

// Two who wait at a base are seen from behind the plate: side by side, and not one before the other. The runner has the
// side on which his next base lies.
void StandBeside(DrawnBody& man, DrawnBody& runner, float share, float room = 1) {
    constexpr float atOneBase = 1.5f;
    const Vec3 apart = Engine::Flat(man.standing.stand() - runner.standing.stand());
    const bool areAtEase = man.doing.task == Task::None && runner.bones.isUpright();
    if (!areAtEase || glm::length(apart) > atOneBase) return MakeRoom(man, runner);
    if (std::abs(apart.x) >= room) return;
    const float side = apart.x + man.standing.stride.shift().x - runner.standing.stride.shift().x + UsualSide(man);
    Part(man, runner, Vec3((side < 0 ? -room : room) - apart.x, 0, 0), share);
}

// The ground that he needs, seen by one who may move himself: behind his place when he slides, and ahead of him while
// he runs. Of a way round a corner it is the part that comes nearest.
std::pair<Vec3, Vec3> LaneOf(const DrawnBody& runner, const ShownStance& seenBy) {
    const bool isPosed = runner.bones.pelvis && runner.model.rig;
    const Vec3 lies =
        isPosed ? runner.bones.pelvis->WorldPosition() - runner.model.rig->object().WorldPosition() : Vec3(0);
    const Vec3 me = Engine::Flat(seenBy.stand()), from = Engine::Flat(runner.standing.stand() + lies);
    const Vec3 shift = Engine::Flat(seenBy.place() + runner.standing.wishes.lane + runner.standing.wishes.bag);
    const Vec3 corner = Engine::Flat(runner.standing.course[0] - seenBy.course[0]) + shift,
               to = Engine::Flat(runner.standing.course[1] - seenBy.course[1]) + shift;
    const auto wayTo = [&](Vec3 start, Vec3 end) {
        const Vec3 way = end - start;
        const float share = glm::dot(me - start, way) / std::max(glm::dot(way, way), 0.01f);
        return glm::distance(me, start + way * glm::clamp(share, 0.0f, 1.0f));
    };
    return wayTo(from, corner) <= wayTo(corner, to) ? std::pair(from, corner) : std::pair(corner, to);
}

void GiveWay(DrawnBody& man, DrawnBody& runner, float share, float room, Vec3 ball) {
    constexpr float shortest = 0.2f;
    const auto [from, to] = LaneOf(runner, man.standing);
    const Vec3 lane = Engine::Flat(to - from), toMe = Engine::Flat(man.standing.stand() - from);
    const float length = glm::length(lane);
    if (length < shortest) return StandBeside(man, runner, share);

    const Vec3 along = lane / length, across(along.z, 0, -along.x);
    const float beside = glm::dot(toMe, across), past = glm::dot(toMe, along);
    if (std::abs(beside) > room || past < -room || past > length + room) return;
    constexpr float keepsSide = 2, ballSide = 0.25f;
    const Vec3 sides = man.standing.stride.shift() - runner.standing.stride.shift();
    const float side = beside + keepsSide * glm::dot(sides, across) +
                       glm::clamp(glm::dot(ball - man.standing.place(), across), -ballSide, ballSide);
    Part(man, runner, across * ((side < 0 ? -room : room) - beside), share);
}

// Nobody runs over the foot of a catcher who waits with his legs apart. One who tags is to be near, and one who throws
// takes his arm back.
float RoomNeeded(const DrawnBody& fielder, const DrawnBody& runner) {
    constexpr float usual = 0.8f, usualStep = 0.5f, armGoesBack = 0.6f;
    const float step = fielder.doing.task == Task::Tag ? 0 : fielder.bones.legsApart();
    const float room = usual + fielder.standing.bag.backAway() + std::max(step - usualStep, 0.0f) / 2;
    return room + (fielder.doing.isThrowing() && runner.bones.isUpright() ? armGoesBack : 0);
}

// A runner has his way to the base, and a fielder stands beside it, rather where the ball comes from.
void LetPass(DrawnBody& fielder, DrawnBody& runner, Vec3 ball) {
    constexpr float farAway = 6;
    const ShownStance& standing = fielder.standing;
    if (glm::distance(standing.place(), runner.standing.place()) > farAway || LeavesSecondTo(fielder, runner)) return;
    const float share = standing.bag.awaited ? 0.5f : std::min(0.75f + standing.bag.backAway(), 1.0f);
    GiveWay(fielder, runner, share, RoomNeeded(fielder, runner), ball);
}

// One of his own side, and goes so much of the way round.
void PassBy(DrawnBody& man, DrawnBody& other, float share) {
    constexpr float room = 0.8f;
    GiveWay(man, other, share, room, man.standing.place());
}

// His head and the head of a catcher who has stood up are seen beside each other.
void LookPast(DrawnBody& umpire, DrawnBody& fielder) {
    constexpr float aHead = 0.45f;
    StandBeside(umpire, fielder, 1, aHead);
}

// Who plays the ball, while he runs elsewhere.
bool GoesRound(const DrawnBody& man, const DrawnBody& other) {
    constexpr float runs = 3;  // m/s
    return !man.doing.isFielding && other.doing.isFielding && glm::length(man.standing.velocity()) > runs;
}

void KeepApart(DrawnBody& one, DrawnBody& other, Vec3 ball) {
    using enum Engine::AnimatorController;
    const auto are = [&](Engine::AnimatorController kind, Engine::AnimatorController otherKind) {
        return one.doing.isOf(kind) && other.doing.isOf(otherKind);
    };
    if (one.holdsMan() || other.holdsMan()) return;
    if (are(DEFENDER, ATTACKER))
        LetPass(one, other, ball);
    else if (are(ATTACKER, DEFENDER))
        LetPass(other, one, ball);
    else if (are(JUDGEMENT, DEFENDER))
        LookPast(one, other);
    else if (are(DEFENDER, JUDGEMENT))
        LookPast(other, one);
    else if (are(ATTACKER, ATTACKER))
        PassBy(one, other, 0.5f);
    else if (GoesRound(one, other))
        PassBy(one, other, 1);
    else if (GoesRound(other, one))
        PassBy(other, one, 1);
    else
        MakeRoom(one, other);
}
}  // namespace

// A pitcher who backs up the plate is sent straight across it: he goes round those who play there.
void LeadRoundPlate(const FieldCast& cast) {
    using enum Engine::FIELD_FORMATION_BEHAVIOUR;
    constexpr float width = 3.2f, turnsOff = 9, beside = 1.5f, past = -3.5f, isBehind = -7;
    const Engine::Actor* pitcher = Engine::Instance::GetActor(Engine::ePP_P);
    DrawnBody* body = pitcher && pitcher->model ? cast.Find(pitcher->model->gameObject.get()) : nullptr;
    if (!body || !pitcher->dPlayer) return;
    const auto job = Engine::Instance::DEFENSE_MANAGER().FIELD_FORMATION_MANAGER().Doing(pitcher->dPlayer.get());
    const float z = pitcher->model->gameObject->Position().z;
    Vec3& detour = body->standing.wishes.detour;
    const bool backsUp = job == Base_BackUp_HB || job == Base_BackUp_HB_Ready || detour != Vec3(0);
    const float share = glm::smoothstep(isBehind, past, z) * (1 - glm::smoothstep(beside, turnsOff, z));
    detour = {backsUp ? -width * share : 0, 0, 0};
}

// Who has tagged a man at another base than second steps off toward it: he doesn't throw through his face.
static void StepOffBase(DrawnBody& man) {
    constexpr float isAtSecond = 10;  // metres
    const Vec3 way = Engine::Flat(Engine::Utility::GetBasePos(Engine::MBaseType::Base2) - man.standing.place());
    if (man.doing.isThrowing() && glm::length(way) > isAtSecond)
        man.standing.wishes.lane += Engine::Unit(way) * man.standing.bag.backAway();
}

void WishForLanes(const FieldCast& cast) {
    constexpr int rounds = 3;  // who has stepped aside may be in a third man's way
    const std::span men = cast.men();
    for (const auto& man : men) StepOffBase(*man);
    for (int round = 0; round < rounds; ++round)
        for (size_t i = 0; i < men.size(); ++i)
            for (size_t other = 0; other < i; ++other)
                if (men[i]->standing.isThere() && men[other]->standing.isThere())
                    KeepApart(*men[i], *men[other], cast.ball().place());
}
