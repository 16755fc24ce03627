#include "match/flow/versus/PacketHandler.h"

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
    Engine::OChangeToBaseInfo info;
    info.runnerRole = RunnerRole(plan.runner);
    info.runnerPos = {plan.x, plan.y, plan.z};
    info.runState = plan.kind;
    info.targetBase = plan.detail;
    info.eventTime = plan.time;
    info.endTime = plan.endTime;
    Play::OnRunnerChangeToBase(info);
}

void Apply(const Net::MATCH_RUN_TO_BASE& plan) {
    Engine::EventDefenderRunToBase info;
    info.playerRole = E_PLAYER_POSITION(plan.fielder);
    info.TargetBase = MBaseType(plan.base);
    info.fStartTime = plan.startTime;
    info.fEndTime = plan.endTime;
    info.fStartPosX = plan.startX;
    info.fStartPosZ = plan.startZ;
    info.fEndPosX = plan.endX;
    info.fEndPosZ = plan.endZ;
    info.MoveType = plan.moveType;
    Play::OnDefenderRunToBase(info);
}

void Apply(const Net::MATCH_FIELDER_THROW& plan) {
    Engine::EventDefenderThrow info;
    info.throwPlayerRole = E_PLAYER_POSITION(plan.thrower);
    info.throwTargetRole = E_PLAYER_POSITION(plan.receiver);
    info.targetBase = MBaseType(plan.base);
    info.targetPosition = {plan.x, plan.y, plan.z};
    info.fThrowStartTime = plan.time;
    info.fBallStartTime = plan.ballStartTime;
    info.fBallReachTime = plan.ballReachTime;
    info.WaitTime = plan.waitTime;
    info.fThrowAngle = plan.angle;
    info.fThrowSpeed = plan.speed;
    info.bThrowWide = plan.isWide;
    info.bThrowBound = plan.isBounced;
    info.bOnBaseCatch = plan.isOnBaseCatch;
    info.bTargetRunCatch = plan.isRunCatch;
    info.motionParameter = plan.motion;
    info.catchMotionParameter = plan.flags;
    info.isRounding = plan.isRounding;
    Play::OnDefenderThrow(info);
}

void Apply(const Net::MATCH_TAG& plan) {
    Engine::EventDefenderTag info;
    info.tagPlayer = E_PLAYER_POSITION(plan.tagger);
    info.tagBase = MBaseType(plan.base);
    info.tagType = Engine::BASE_TAG_TYPE(plan.type);
    info.tagTargetPlayer = E_PLAYER_POSITION(plan.runnerRole);
    info.startTime = plan.startTime;
    info.endTime = plan.endTime;
    info.motionParameter = plan.motion;
    Play::OnDefenderTag(info);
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
