#include "engine/defense/MPlaySetter.h"

#include "engine/defense/DPlayReserveInfo.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OChangeToBaseInfo.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
constexpr size_t mostReserved = 50;  // more than any play has

E_PLAYER_POSITION RoleOf(const DPlayer* player) { return player ? player->DefenseRole() : ePP_NONE; }

bool TurnsBack(const OChangeToBaseInfo& plan) {
    if (plan.runState == OChangeToBaseInfo::move) return plan.ToMove().targetBase < MBaseType::BaseH;
    return plan.runState >= +RunDirection::Return1B && plan.runState <= +RunDirection::Return3B;
}

// He was sent back over there, and had touched the plate where the calls are made.
void BringHome(RunnerAI& runner) {
    runner.ClearBaseInfo(MBaseType::BaseH);
    runner.isScore = AIFunc::IsValidScore(runner.playerRole());
    runner.SetRunnerState(RunnerState::MoveDugOut);
}
}  // namespace

// From the plans of this machine

EventDefenderThrow EventDefenderThrow::Of(const DThrowInfo& thrown, const DThrowCatchInfo& caught) {
    return {.throwPlayerRole = RoleOf(thrown.Player),
            .throwTargetRole = RoleOf(thrown.TargetPlayer),
            .targetBase = thrown.TargetBase,
            .targetPosition = thrown.TargetPos,
            .fThrowStartTime = thrown.Time,
            .fBallStartTime = thrown.BallStartTime,
            .fBallReachTime = thrown.RealReachTime,
            .WaitTime = thrown.WaitTime,
            .fThrowAngle = thrown.LHAngle,
            .fThrowSpeed = thrown.Speed,
            .bThrowWide = thrown.IsThrowWide,
            .bThrowBound = thrown.IsThrowBound,
            .bOnBaseCatch = thrown.IsOnBaseCatch,
            .bTargetRunCatch = caught.IsRunCatch,
            .motionParameter = thrown.MotionInfo ? thrown.MotionInfo->ParameterValue : 0,
            .catchMotionParameter = caught.GetFlags(thrown.GetFlags())};
}

EventDefenderThrow EventDefenderThrow::Of(const DThrowRoundingInfo& rounding) {
    return {.throwPlayerRole = rounding.throwPlayer,
            .throwTargetRole = rounding.targetPlayer,
            .fThrowStartTime = rounding.time,
            .motionParameter = rounding.motionParam,
            .isRounding = true};
}

EventDefenderRunToBase EventDefenderRunToBase::Of(const DRunToBaseInfo& plan) {
    return {.playerRole = RoleOf(plan.Player),
            .TargetBase = plan.Base,
            .fStartTime = plan.StartTime,
            .fEndTime = plan.Time,
            .fStartPosX = plan.Start_Pos.x,
            .fStartPosZ = plan.Start_Pos.z,
            .fEndPosX = plan.End_Pos.x,
            .fEndPosZ = plan.End_Pos.z,
            .MoveType = plan.MoveType};
}

EventDefenderTag EventDefenderTag::Of(const DTagInfo& plan, BASE_TAG_TYPE type) {
    return {.tagPlayer = RoleOf(plan.Player),
            .tagBase = plan.Base,
            .tagType = type,
            .tagTargetPlayer = plan.TargetRunner ? plan.TargetRunner->playerRole() : ePP_NONE,
            .startTime = plan.StartTime,
            .endTime = plan.Time,
            .motionParameter = plan.motionInfo ? plan.motionInfo->ParameterValue : 0};
}

// Runners

void MPlaySetter::OnRunnerBaseReach(const EventRunnerBaseReach& packet) {
    RunnerAI* runner = Instance::GetRunner(packet.position);
    if (!runner || packet.reachBase == MBaseType::None) return;
    runner->currentBase = runner->calledBase = packet.reachBase;
    if (packet.reachBase == MBaseType::BaseH && runner->targetBase < MBaseType::BaseH) BringHome(*runner);
}

void MPlaySetter::OnRunnerChangeToBase(const OChangeToBaseInfo& packet) {
    const RunnerAI* runner = Instance::GetRunner(packet.runnerRole);
    const bool isHome = runner && runner->isScore && runner->currentBase == MBaseType::BaseH;
    if (isHome && TurnsBack(packet)) return;  // that order comes too late
    if (packet.runState < OChangeToBaseInfo::move)
        OnRunnerChangeState(packet.ToState(), RunDirection(packet.runState));
    else if (packet.runState == OChangeToBaseInfo::move)
        OnRunnerMoveEvent(packet.ToMove());
    else if (packet.runState == OChangeToBaseInfo::motion)
        OnRunnerMotionEvent(packet.ToMotion());
}

void MPlaySetter::OnRunnerChangeState(const RunnerStateEvent& packet, RunDirection direction) {
    if (RunnerAI* runner = Instance::GetRunner(packet.playerRole))
        Instance::OFFENSE_MANAGER().SetRunnerState_Network(*runner, packet, direction);
}

void MPlaySetter::OnRunnerMoveEvent(const RunnerMoveEvent& packet) {
    if (RunnerAI* runner = Instance::GetRunner(packet.playerRole))
        Instance::OFFENSE_MANAGER().SetRunnerMove_Network(*runner, packet);
}

void MPlaySetter::OnRunnerMotionEvent(const RunnerMotionEvent& packet) {
    if (RunnerAI* runner = Instance::GetRunner(packet.playerRole))
        Instance::OFFENSE_MANAGER().SetRunnerMotion_Network(*runner, packet);
}

// Fielders

void MPlaySetter::OnDefenderThrow(const EventDefenderThrow& packet) {
    DefenseManager& defense = Instance::DEFENSE_MANAGER();
    if (packet.throwPlayerRole != defense.BallHavePlayer) return defense.ReserveDefensePacket(packet);
    defense.CancelRoundingCatch();
    DPlayer *thrower = defense.holder(), *receiver = defense.GetDPlayer(packet.throwTargetRole);
    if (!thrower || !receiver) return;

    DThrowManager& throwing = defense.THROW_MANAGER();
    if (packet.targetBase == MBaseType::Juggle) {
        throwing.Setup_Juggle(*thrower, *receiver, packet.fThrowStartTime);
        return defense.Juggle_Action();
    }
    if (packet.isRounding) {
        throwing.Setup_Rounding_Network(*thrower, *receiver, packet.motionParameter, packet.fThrowStartTime);
        defense.THROW_CATCH_MANAGER().Setup_Rounding(*receiver, *thrower, throwing.Info.BallStartTime);
        defense.ACT_MANAGER().RoundingReadyAct(throwing.Info.Time, *receiver, *thrower);
    } else {
        defense.TIME_EXPECT_MANAGER().ExpectTime_Simple(thrower);
        throwing.Setup_By_Network(packet);
        defense.THROW_CATCH_MANAGER().Setup_By_Network(packet);
    }
    defense.Throw_Action();
}

void MPlaySetter::OnDefenderRunToBase(const EventDefenderRunToBase& packet) {
    DefenseManager& defense = Instance::DEFENSE_MANAGER();
    if (packet.playerRole != defense.BallHavePlayer) return defense.ReserveDefensePacket(packet);
    if (!defense.holder()) return;
    defense.TIME_EXPECT_MANAGER().ExpectTime_Simple(defense.holder());
    defense.RUN_TO_BASE_MANAGER().Setup_Detail(packet.playerRole, packet.TargetBase, packet.fStartTime, packet.fEndTime,
                                               {packet.fStartPosX, 0, packet.fStartPosZ},
                                               {packet.fEndPosX, 0, packet.fEndPosZ}, packet.MoveType);
    defense.RunToBase_Action();
}

void MPlaySetter::OnDefenderTag(const EventDefenderTag& packet) {
    DefenseManager& defense = Instance::DEFENSE_MANAGER();
    DTagManager& tag = defense.TAG_MANAGER();
    DPlayer* tagger = defense.GetDPlayer(packet.tagPlayer);
    if (!tagger || packet.tagType == BASE_TAG_TYPE::None) return;
    if (packet.tagType == BASE_TAG_TYPE::Base_Tag_Cast) {
        tag.Setup_By_Network(tagger, packet.tagBase, packet.tagTargetPlayer, packet.startTime, packet.endTime,
                             packet.motionParameter);
        defense.ACT_MANAGER().TagCastAct(tag.Info);
        return AIFunc::SetRunnerMotionOnThrow(packet.tagBase);
    }
    if (!tag.isRunning() || tag.Player() != tagger) return;
    tag.PlayDone = true;
    if (packet.tagType == BASE_TAG_TYPE::Base_Tag_Cancel) return defense.BreakOffTag(*tagger);
    defense.ACT_MANAGER().TagAct(tag.Info);
    tagger->State = DEFENSE_STATE_TYPE::HaveBall;
}

void MPlaySetter::OnDefenderFormationBehaviour(const EventFormationBehav& packet) {
    Instance::DEFENSE_MANAGER().FIELD_FORMATION_MANAGER().ReceiveFormationBehaviour(packet);
}

void DefenseManager::ReserveDefensePacket(const EventDefenderThrow& packet) {
    if (reservePlay.size() < mostReserved) reservePlay.push_back({packet.throwPlayerRole, packet});
}

void DefenseManager::ReserveDefensePacket(const EventDefenderRunToBase& packet) {
    if (reservePlay.size() < mostReserved) reservePlay.push_back({packet.playerRole, packet});
}

// One play each time he gets the ball.
void DefenseManager::PlayReserve() {
    auto next =
        std::ranges::find_if(reservePlay, [&](auto& play) { return !play.playDone && play.role == BallHavePlayer; });
    if (next == reservePlay.end()) return;
    next->playDone = true;
    auto packet = next->packet;
    if (auto* run = std::get_if<EventDefenderRunToBase>(&packet))
        MPlaySetter::OnDefenderRunToBase(*run);
    else
        MPlaySetter::OnDefenderThrow(std::get<EventDefenderThrow>(packet));
}

void DefenseManager::ClearReserve() { reservePlay.clear(); }
}  // namespace Tavo::Mechanism
