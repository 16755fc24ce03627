// What runners and fielders do is decided on one machine for each side, and told to the other as it is planned.
#include "engine/core/EventManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/MPlaySetter.h"
#include "engine/defense/bases/DRunToBaseManager.h"
#include "engine/defense/bases/DTagManager.h"
#include "engine/fielders/formation/DFieldFormationBehaviour.h"
#include "engine/offense/OChangeToBaseInfo.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/duel/PacketHandler.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/players/TagCall.h"
#include "match/replay/ReplayCommand.h"
#include "net/Request.h"
#include "protocol/packets/MatchPlanRules.h"
#include "protocol/packets/MatchStepPackets.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
using States = std::vector<GameStateType>;

// When a plan may be told, and when it may be heard.
struct Times {
    using enum GameStateType;

    static inline const States anyTime;
    // Also while the ball leaves the bat: who turns back then does it again after the rewind, but tells it only once.
    static inline const States runs{Control,    ControlEnd,     Ready2Hit, Hit,   Throw,  ThrowEnd,
                                    ThrowStart, ThrowWildPitch, TurnEnd,   Score, NotOut, Hold};
    static inline const States throws{Control, ThrowEnd, ThrowWait, TurnEnd, NotOut};
    static inline const States throwsAround{Control, ControlEnd, ThrowEnd, ThrowWait, TurnEnd};
    static inline const States hearsOfThrows{Control, Hold, Throw, ThrowEnd, TurnEnd};
    static inline const States runsToBase{Control, ThrowEnd, TurnEnd};
    static inline const States hearsOfRunToBase{Control, TurnEnd};
    static inline const States tags{ThrowEnd, Control, Hold};
    static inline const States inPlay{Control};
    static inline const States inPlayOrPickOff{Control, Hold};
};

// A plan that comes late puts a finished play back into motion.
void ReopenControl() {
    if (Instance::gameMgr->GetGameState() == GameStateType::ControlEnd)
        Instance::gameMgr->SetGameState(GameStateType::Control, true);
}

bool IsTime(uint16_t plan, const States& states) {
    const GameStateType now = Instance::gameMgr->GetGameState();
    if (states.empty() || std::ranges::find(states, now) != states.end()) return true;
    Log::Note(Net::NameOfId(plan) + " has no place in " + NameOf(now));
    return false;
}

template <class Packet>
bool Tell(const Packet& packet, const States& states) {
    if (!IsTime(Packet::id, states)) return false;
    Net::Send(packet);
    return true;
}
template <class Packet>
bool TellAndReopen(const Packet& packet, const States& states) {
    ReopenControl();
    return Tell(packet, states);
}

uint8_t RunnerIndex(E_PLAYER_POSITION role) { return uint8_t(+role - +ePP_BATTER); }

Net::MATCH_FIELDER_THROW ToPacket(const Engine::EventDefenderThrow& plan) {
    const Vec3 target = plan.targetPosition;
    return {uint8_t(plan.throwPlayerRole),
            uint8_t(plan.throwTargetRole),
            uint8_t(plan.targetBase),
            target.x,
            target.y,
            target.z,
            plan.fThrowStartTime,
            plan.fBallStartTime,
            plan.fBallReachTime,
            plan.WaitTime,
            plan.fThrowAngle,
            plan.fThrowSpeed,
            plan.bThrowWide,
            plan.bThrowBound,
            plan.bOnBaseCatch,
            plan.bTargetRunCatch,
            plan.motionParameter,
            plan.catchMotionParameter,
            plan.isRounding};
}

// What may still be heard, and when.
struct Reader {
    uint16_t id;
    MECHANISM_PACKET_TYPE type;  // None for an umpire's call
    const States& states;
    bool reopens = true;
};

const Reader* ReaderOf(uint16_t id) {
    using namespace Net;
    using enum MECHANISM_PACKET_TYPE;
    static const Reader readers[] = {
        {E_MATCH_ATTACKER_BASE_REACH::id, RUNNER_BASE_REACH, Times::anyTime},
        {E_MATCH_ATTACKER_CHANGE_TOBASE::id, RUNNER_CHANGE_TO_BASE, Times::runs},
        {E_MATCH_DEFENDER_THROW::id, DEFENDER_THROW, Times::hearsOfThrows},
        {E_MATCH_DEFENDER_RUN_TO_BASE::id, DEFENDER_RUN_TO_BASE, Times::hearsOfRunToBase},
        {E_MATCH_TAG::id, DEFENDER_TAG, Times::inPlayOrPickOff},
        {E_MATCH_FORMATION_BEHAV::id, DEFENDER_FORMATION_BEHAV, Times::anyTime, false},
        {E_MATCH_DEFENDER_BASE_REACH::id, None, Times::inPlay},
        {E_MATCH_DEFENDER_BASE_TAG::id, None, Times::inPlayOrPickOff},
    };
    auto found = std::ranges::find(readers, id, &Reader::id);
    return found != std::end(readers) ? found : nullptr;
}

// In a close play he may have touched the base here, and even run on, before the call came that he was late.
void TakeBackArrival(Engine::RunnerAI& runner) {
    if (runner.currentBase <= runner.calledBase) return;
    runner.currentBase = runner.calledBase;
    runner.SetTargetBase(std::min(runner.targetBase, Engine::NextBase(runner.calledBase)), true);
    runner.isScore = false;
}

void OnBaseCall(const Net::MATCH_BASE_CALL& call) {
    if (call.runner >= MatchPlanRules::runners) return;
    const auto role = E_PLAYER_POSITION(+ePP_BATTER + call.runner);
    if (auto* runner = Engine::Instance::GetRunner(role); runner && call.isOut) TakeBackArrival(*runner);
    ActState::OnJudgeRunnerOut(role, call.isOut, false);
    TagCall::Make([role, isOut = call.isOut] {
        Engine::Instance::EVENT_MANAGER().OnEvent_Judgement(JUDGE_EVENT_TYPE::BaseJudgement, role, isOut);
    });
}
}  // namespace

// Runners

void MatchProtocol::OnSend_N_MATCH_ATTACKER_SET_STATE(const Engine::ORunnerStateInfo& info) {
    OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(Engine::OChangeToBaseInfo::Of(info));
}

void MatchProtocol::OnSend_N_MATCH_ATTACKER_MOVE(const Engine::ORunnerMoveInfo& info) {
    OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(Engine::OChangeToBaseInfo::Of(info));
}

void MatchProtocol::OnSend_N_MATCH_ATTACKER_MOTION(const Engine::ORunnerMotionInfo& info) {
    OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(Engine::OChangeToBaseInfo::Of(info));
}

void MatchProtocol::OnSend_N_MATCH_ATTACKER_CHANGE_TOBASE(const Engine::OChangeToBaseInfo& plan) {
    ReplayCommand::Off_Run(plan);
    if (!isAttackControl()) return;
    const Vec3 place = plan.runnerPos;
    Tell(Net::N_MATCH_ATTACKER_CHANGE_TOBASE{{RunnerIndex(plan.runnerRole), uint8_t(plan.runState), place.x, place.y,
                                              place.z, uint8_t(plan.targetBase), plan.eventTime, plan.endTime}},
         Times::runs);
}

void MatchProtocol::OnSend_N_MATCH_ATTACKER_BASE_REACH(E_PLAYER_POSITION role) {
    Engine::RunnerAI* runner = Engine::Instance::GetRunner(role);
    if (!runner) return;
    ReplayCommand::Off_RunReach({role, runner->currentBase, runner->runState()});
    const auto base = uint8_t(runner->currentBase);
    if (isDefenseControl() &&
        TellAndReopen(Net::N_MATCH_ATTACKER_BASE_REACH{{RunnerIndex(role), base, base}}, Times::inPlay))
        runner->calledBase = runner->currentBase;
}

// Whoever comes home here after the third out, or when the play is over where the calls are made, hasn't scored. The
// runs that the rules give are called by nobody.
void MatchProtocol::TakeBackUncalledRuns() const {
    constexpr std::array awarded{HitResult::Homerun, HitResult::GroundDouble, HitResult::Balls, HitResult::HitByPitch};
    if (isDefenseControl() || std::ranges::find(awarded, gameMgr.gameInfo->hitResult()) != awarded.end()) return;
    for (E_PLAYER_POSITION role : Engine::offenseRoles)
        if (Engine::RunnerAI* runner = Engine::Instance::GetRunner(role); runner && runner->isScore)
            TakeBackArrival(*runner);
}

// Fielders

void MatchProtocol::OnSend_N_MATCH_DEFENDER_RUN_TO_BASE(const Engine::DRunToBaseInfo& info) {
    const auto plan = Engine::EventDefenderRunToBase::Of(info);
    ReplayCommand::Def_RunBase(plan);
    if (!isDefenseControl() || plan.playerRole == ePP_NONE) return;
    TellAndReopen(Net::N_MATCH_DEFENDER_RUN_TO_BASE{{uint8_t(plan.playerRole), uint8_t(plan.TargetBase),
                                                     plan.fStartTime, plan.fEndTime, plan.fStartPosX, plan.fStartPosZ,
                                                     plan.fEndPosX, plan.fEndPosZ, plan.MoveType}},
                  Times::runsToBase);
}

void MatchProtocol::OnSend_N_MATCH_DEFENDER_THROW(const Engine::DThrowInfo& thrown,
                                                  const Engine::DThrowCatchInfo& caught) {
    const auto plan = Engine::EventDefenderThrow::Of(thrown, caught);
    ReplayCommand::Def_Throw(plan);
    if (isDefenseControl()) TellAndReopen(Net::N_MATCH_DEFENDER_THROW{ToPacket(plan)}, Times::throws);
}

void MatchProtocol::OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(const Engine::DThrowRoundingInfo& info) {
    if (isDefenseControl())
        Tell(Net::N_MATCH_DEFENDER_THROW{ToPacket(Engine::EventDefenderThrow::Of(info))}, Times::throwsAround);
}

void MatchProtocol::OnSend_N_MATCH_TAG(const Engine::DTagInfo& info, Engine::BASE_TAG_TYPE tagType) {
    const auto plan = Engine::EventDefenderTag::Of(info, tagType);
    ReplayCommand::Def_Tag(plan);
    if (!isDefenseControl() || plan.tagPlayer == ePP_NONE) return;
    TellAndReopen(Net::N_MATCH_TAG{{uint8_t(plan.tagPlayer), uint8_t(plan.tagBase), uint8_t(plan.tagType),
                                    uint8_t(plan.tagTargetPlayer), plan.startTime, plan.endTime, plan.motionParameter}},
                  Times::tags);
}

void MatchProtocol::OnSend_N_MATCH_FORMATION_BEHAV(const Engine::DFieldFormationBehaviour& behaviour) {
    if (!isDefenseControl()) return;
    const auto plan = behaviour.ToEvent();
    Net::Send(Net::N_MATCH_FORMATION_BEHAV{
        {plan.defenseRole, plan.actionType, plan.startTime, plan.endTime, plan.posX, plan.posZ}});
}

void MatchProtocol::OnSend_N_MATCH_DEFENDER_ERROR(E_PLAYER_POSITION fielder) {
    const Player* player = Instance::GetPlayer(fielder);
    if (isDefenseControl() && player)
        Net::Send(
            Net::N_MATCH_DEFENDER_ERROR{player->cardTID(), uint8_t(+Engine::Instance::INFO_CONTAINER().hitEndsAt)});
}

void MatchProtocol::OnSend_N_MATCH_DEFENDER_BASE_REACH(E_PLAYER_POSITION runner, bool isOut) {
    ReplayCommand::Def_Judge(runner, isOut, false);
    if (isDefenseControl())
        TellAndReopen(Net::N_MATCH_DEFENDER_BASE_REACH{{RunnerIndex(runner), +ePP_NONE, isOut}}, Times::inPlay);
}

void MatchProtocol::OnSend_N_MATCH_DEFENDER_BASE_TAG(E_PLAYER_POSITION runner, bool isOut) {
    ReplayCommand::Def_Judge(runner, isOut, true);
    if (isDefenseControl())
        TellAndReopen(Net::N_MATCH_DEFENDER_BASE_TAG{{RunnerIndex(runner), +ePP_NONE, isOut}}, Times::inPlayOrPickOff);
}

// From the other side

bool MatchProtocol::OnRecvPlan(uint16_t id, PacketRead& packet) {
    const Reader* reader = ReaderOf(id);
    if (!reader) return false;
    if (reader->reopens) ReopenControl();
    if (!IsTime(id, reader->states)) return true;
    if (reader->type == MECHANISM_PACKET_TYPE::None)
        OnBaseCall(ReadFields<Net::MATCH_BASE_CALL>(packet));
    else
        PacketHandler::OnReceive(reader->type, packet);
    return true;
}
}  // namespace Match
