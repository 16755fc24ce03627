#include "tools/matches/HeadlessGame.h"

#include "engine/ball/BallManager.h"
#include "engine/core/Option.h"
#include "engine/defense/DefenseManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/loading/RescLoader.h"
#include "match/rules/GameAct.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/object/Stage.h"

namespace Match {
namespace {
constexpr float kmhPerMetreASecond = 3.6f;
constexpr int mostSteps = 2'000'000, mostStatisticalSteps = 1000;

GameStateType State() { return Instance::gameMgr->GetGameState(); }

int RunsOf(InningType half) {
    return half == InningType::Top ? Instance::gameInfo().awayScore() : Instance::gameInfo().homeScore();
}

Vec3 AimOf(Script::Pitch pitch) {
    switch (pitch) {
        case Script::Pitch::Strike: return {0, 0.8f, 0};
        case Script::Pitch::InTheDirt: return {0, 0.05f, 0};
        default: return {0, 1.4f, 0};
    }
}

void LetItGetAway() {
    PitchInfo pitch = Instance::gameInfo().pitchInfo();
    pitch.carelessPitch = CarelessPitchType::WildPitch;
    Instance::gameInfo().SetPitchInfo(pitch);
    Engine::Instance::OPTION().SetFlag(Engine::Option::Flag::Disable_WildPitch, false);
    Engine::Instance::GetDPlayer(ePP_C)->Catcher_Block_Probability = 0;
}
}  // namespace

HeadlessGame::~HeadlessGame() {
    Instance::Destroy();
    Stage::Clear();
}

void HeadlessGame::BeginTurn() {
    const GameInfo& info = Instance::gameInfo();
    turn_ = {
        .number = turn_.number + 1, .inning = info.inning(), .half = info.inningType(), .outsBefore = info.outCount()};
    runsBefore = RunsOf(turn_.half);
}

void HeadlessGame::EndTurn() {
    turn_.outs = Instance::gameInfo().outCount();
    turn_.runs = RunsOf(turn_.half) - runsBefore;
    isOver_ = Instance::gameInfo().IsGameEnd();
    book.Note(turn_, isOver_);
    if (std::string fault = isAudited ? book.Audit(turn_) : ""; !fault.empty()) {
        Log::Error(Format("seed {0}, turn {1}: {2}", seed, turn_.number, fault));
        isAudited = false;  // it would be off for the rest of the game
    }
}

std::string HeadlessGame::Json() const {
    return "{" + Format("\"seed\": {0}, \"steps\": {1}", seed, steps) + ", \"away\": " + Line(InningType::Top).Json() +
           ", \"home\": " + Line(InningType::Bottom).Json() + "}";
}

StatisticalGame::StatisticalGame(const Exhibition& exhibition) : HeadlessGame(exhibition.seed) {
    Instance::Initialize(exhibition.Describe(), {}, true);
}

void StatisticalGame::PlayToEnd() {
    MatchSimulator& simulator = *Instance::matchSimulator;
    simulator.GameStart();
    while (++steps < mostStatisticalSteps) {
        BeginTurn();
        const SimulationTurnResult result = simulator.Step();
        if (result == SimulationTurnResult::_GAME_END) return simulator.GameFinish();
        if (result == SimulationTurnResult::_INNING_CHANGE) continue;

        const SimulatedTurn& played = simulator.turn;
        turn_.situations = {played.situation()};
        for (int base = played.isSteal() ? 1 : 0; base < 4; ++base) {
            auto [player, target, isOut] = played.runners[base];
            turn_.runners[base] = {player, target == MBaseType::None ? base : +target, isOut};
        }
        EndTurn();
    }
    throw Error(Format("the statistical game of seed {0} doesn't end", seed));
}

PlayedGame::PlayedGame(const Exhibition& exhibition, const std::optional<Standing>& standing)
    : HeadlessGame(exhibition.seed), step(Instance::FixedUpdate), isScripted(standing) {
    isAudited = !standing;
    Shared<DataManager> data = exhibition.Describe();
    if (standing) TakeUp(*data, *standing);
    Instance::Initialize(data, {}, false);
    Instance::Loading();
    Instance::LoadMatch01();
}

void PlayedGame::Step() {
    if (++steps > mostSteps)
        throw Error(Format("the game of seed {0} hangs in {1}, turn {2}", seed, NameOf(State()), turn_.number));
    step();
    if (afterStep) afterStep();
}

void PlayedGame::StepToPitch() {
    while (State() != GameStateType::Ready2Hit) {
        if (isScripted) Instance::gameMgr->gameForce->Start();
        Step();
    }
}

const Turn& PlayedGame::PlayTurn(const std::optional<Script>& script) {
    StepToPitch();
    BeginTurn();
    turn_.batter = Instance::attackTeam().curBatter();
    const size_t firstSituation = Instance::gameMgr->gameSituation->lstInfo.size();
    if (script) Force(*script);
    for (GameStateType before = State(); before != GameStateType::TurnEnd; before = State()) {
        Step();
        if (script && State() != before) Direct(*script, State());
        WatchBall();
    }
    ReadResult(firstSituation);
    EndTurn();
    return turn_;
}

void PlayedGame::PlayToEnd() {
    while (!isOver()) PlayTurn();
    while (State() != GameStateType::GameEnd) Step();
}

void PlayedGame::Force(const Script& script) {
    using namespace Engine::BallPhysicsUtil;
    GameForceSystem& force = *Instance::gameMgr->gameForce;
    force.Reset();
    force.Start();
    force.pitchForce.isForcePitch = true;
    force.pitchForce.pitchPosition = AimOf(script.pitch);
    force.pitchForce.isHitByPitch = script.pitch == Script::Pitch::HitsBatter;
    force.hitForce.isHitMiss = script.batter == Script::Batter::Misses;
    force.hitForce.isForceHit = script.batter == Script::Batter::Hits || script.batter == Script::Batter::Bunts;
    force.hitForce.hitPosition = AimOf(Script::Pitch::Strike);
    force.hitForce.LHValue = script.ball.up;
    force.hitForce.LRValue = script.ball.side;
    force.hitForce.hitForce = RevertForce(script.ball.kmh / kmhPerMetreASecond * cfBallMass);

    for (char base : script.steals) Instance::gameInterface().OnSteal(offenseRoles[base - '0'], true);
    if (script.pickOff) Instance::gameInterface().OnHold(BaseType(script.pickOff));
}

void PlayedGame::Direct(const Script& script, GameStateType entered) {
    constexpr float overThePlate = 0.1f;
    if (entered == GameStateType::Throw && script.pitch == Script::Pitch::InTheDirt) LetItGetAway();
    if (entered != GameStateType::ThrowStart) return;
    auto& batting = Instance::gameMgr->gameAct->batting;
    batting.ResetBattingAI();
    if (script.batter == Script::Batter::Bunts)
        batting.ForceBuntAI(overThePlate);
    else if (script.batter != Script::Batter::Takes)
        batting.ForceSwingAI(overThePlate);
}

void PlayedGame::WatchBall() {
    const Engine::DefenseManager& defense = Engine::Instance::DEFENSE_MANAGER();
    if (State() == GameStateType::Hit && !turn_.ball) {
        using namespace Engine::BallPhysicsUtil;
        const HitInfo& hit = Instance::gameInfo().hitInfo();
        const Engine::BallBounceItem& arc = defense.Ball().GetBallBounceItem(0);
        turn_.ball = {ConvertForce(hit.hitForce) / cfBallMass * kmhPerMetreASecond, hit.LHValue, hit.LRValue};
        turn_.carry = glm::length(Engine::XZ(arc.CalcPosition(arc.GroundImpactTime)));
    }
    const bool isLive = State() == GameStateType::Control || State() == GameStateType::Hold;
    if (!isLive || !defense.holder() || (!turn_.holders.empty() && turn_.holders.back().role == defense.BallHavePlayer))
        return;
    turn_.holders.push_back({defense.BallHavePlayer, defense.CurTime, defense.holder()->FootStepPos()});
}

// As the turn ends, everybody still has the role in which he began it.
void PlayedGame::ReadResult(size_t firstSituation) {
    const GameInfo& info = Instance::gameInfo();
    turn_.result = info.hitResult();
    turn_.isSwing = info.isSwing || turn_.ball;
    for (int base = info.IsNextBatter() ? 0 : 1; base < 4; ++base) {
        const Engine::RunnerAI* runner = Engine::Instance::GetRunner(offenseRoles[base]);
        if (runner)
            turn_.runners[base] = {Instance::GetPlayer(offenseRoles[base]),
                                   runner->isScore ? 4 : std::min(+runner->targetBase, 3), runner->isOut};
    }
    for (auto& situation : std::span(Instance::gameMgr->gameSituation->lstInfo).subspan(firstSituation))
        turn_.situations.push_back(situation.situation);
}
}  // namespace Match
