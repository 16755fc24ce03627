#include "match/flow/duel/PacketHandler.h"

#include "engine/defense/MPlaySetter.h"
#include "engine/fielders/formation/FormationTypes.h"
#include "engine/offense/OChangeToBaseInfo.h"
#include "protocol/packets/MatchPlanRules.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
namespace Play = Engine::MPlaySetter;
using Engine::MBaseType;

E_PLAYER_POSITION RunnerRole(uint8_t runner) { return E_PLAYER_POSITION(+ePP_BATTER + runner); }

void Apply(const Net::MATCH_BASE_REACH& plan) {
    Play::OnRunnerBaseReach({RunnerRole(plan.runner), MBaseType(plan.base)});
}

void Apply(const Net::MATCH_RUNNER_PLAN& plan) {
    Play::OnRunnerChangeToBase(
        {RunnerRole(plan.runner), {plan.x, plan.y, plan.z}, plan.kind, plan.detail, plan.time, plan.endTime});
}

void Apply(const Net::MATCH_RUN_TO_BASE& plan) {
    Play::OnDefenderRunToBase({E_PLAYER_POSITION(plan.fielder), MBaseType(plan.base), plan.startTime, plan.endTime,
                               plan.startX, plan.startZ, plan.endX, plan.endZ, plan.moveType});
}

void Apply(const Net::MATCH_FIELDER_THROW& plan) {
    Play::OnDefenderThrow({.throwPlayerRole = E_PLAYER_POSITION(plan.thrower),
                           .throwTargetRole = E_PLAYER_POSITION(plan.receiver),
                           .targetBase = MBaseType(plan.base),
                           .targetPosition = {plan.x, plan.y, plan.z},
                           .fThrowStartTime = plan.time,
                           .fBallStartTime = plan.ballStartTime,
                           .fBallReachTime = plan.ballReachTime,
                           .WaitTime = plan.waitTime,
                           .fThrowAngle = plan.angle,
                           .fThrowSpeed = plan.speed,
                           .bThrowWide = plan.isWide,
                           .bThrowBound = plan.isBounced,
                           .bOnBaseCatch = plan.isOnBaseCatch,
                           .bTargetRunCatch = plan.isRunCatch,
                           .motionParameter = plan.motion,
                           .catchMotionParameter = plan.flags,
                           .isRounding = plan.isRounding});
}

void Apply(const Net::MATCH_TAG& plan) {
    Play::OnDefenderTag({E_PLAYER_POSITION(plan.tagger), MBaseType(plan.base), Engine::BASE_TAG_TYPE(plan.type),
                         E_PLAYER_POSITION(plan.runnerRole), plan.startTime, plan.endTime, plan.motion});
}

void Apply(const Net::MATCH_FORMATION_BEHAV& plan) {
    Play::OnDefenderFormationBehaviour({plan.fielder, plan.actionType, plan.startTime, plan.endTime, plan.x, plan.z});
}

template <class Plan>
void Read(MECHANISM_PACKET_TYPE type, PacketRead& packet) {
    const auto plan = ReadFields<Plan>(packet);
    if (MatchPlanRules::IsPlayable(plan)) return Apply(plan);
    Log::Warning("a plan of the other side makes no sense: " + std::string(NameOf(type)));
}
}  // namespace

void PacketHandler::OnReceive(MECHANISM_PACKET_TYPE type, PacketRead& packet) {
    using enum MECHANISM_PACKET_TYPE;
    switch (type) {
        case RUNNER_BASE_REACH: return Read<Net::MATCH_BASE_REACH>(type, packet);
        case RUNNER_CHANGE_TO_BASE: return Read<Net::MATCH_RUNNER_PLAN>(type, packet);
        case DEFENDER_RUN_TO_BASE: return Read<Net::MATCH_RUN_TO_BASE>(type, packet);
        case DEFENDER_THROW: return Read<Net::MATCH_FIELDER_THROW>(type, packet);
        case DEFENDER_TAG: return Read<Net::MATCH_TAG>(type, packet);
        case DEFENDER_FORMATION_BEHAV: return Read<Net::MATCH_FORMATION_BEHAV>(type, packet);
        default: return;  // a runner's state, move and motion travel as his change of base
    }
}
}  // namespace Match
