/*
 * Works out the goals that need more than a counter. Total reads the whole match so far and can be
 * asked at any time in it, while InThisPlay looks at the turn that is ending: who bats decides
 * between AtBat and InTheField, which read the result, the runners and the ball. Both answer with
 * a number, where a goal that is simply met gives 1. InThisPlay must be asked before the runners
 * are reset.
 */
#include "match/missions/MissionTerms.h"

#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"

namespace Match::MissionTerms {
namespace {
using Mission::Play::MissionDefineType;
using enum MissionDefineType;
using Engine::HitResult, Engine::RunnerAI;

// The visitors bat in the top half of an inning and the home team in the bottom.
InningType HalfAtBat(const Team& team) {
    return team.fieldType() == FieldType::Home ? InningType::Bottom : InningType::Top;
}

// The best single inning, not the sum: innings of 1, 4 and 2 runs give 4. Innings count from 1,
// and the one being played is included.
int BiggestInning(const GameManager& gameMgr) {
    const GameScoreboard& board = gameMgr.gameInfo->gameScore;
    int most = 0;
    for (int inning = 1; inning <= board.inning(); ++inning)
        most = std::max(most, board.GetInningScore(inning, HalfAtBat(gameMgr.myTeam())));
    return most;
}

// Players whose batterIndex lies outside the batting order don't matter and pass. One within it
// who has no recorder yet fails the whole team, since he can't have done anything.
bool HasEveryStarter(const Team& team, auto did) {
    return std::ranges::all_of(team.players, [&](auto& player) {
        const int slot = player->playerBase->batterIndex;
        return slot < 0 || slot >= battingOrderCount || (player->recorder && did(*player->batterRec()));
    });
}

// The batter isn't among these roles and has to be asked for separately, as isBatterOut does. An
// empty base has no runner and is skipped.
int CountRunners(auto counts) {
    int found = 0;
    for (auto role : {ePP_RUNNER_1B, ePP_RUNNER_2B, ePP_RUNNER_3B})
        if (const RunnerAI* runner = Engine::Instance::GetRunner(role)) found += counts(*runner);
    return found;
}

bool isBatterOut() {
    const RunnerAI* batter = Engine::Instance::GetRunner(ePP_BATTER);
    return batter && batter->isOut;
}

// Only the runner who began on third can do it, and he must have reached home without being out.
bool StealsHome() {
    const RunnerAI* runner = Engine::Instance::GetRunner(ePP_RUNNER_3B);
    return runner && !runner->isOut && Engine::Instance::OFFENSE_MANAGER().isStealScene() &&
           runner->currentBase == Engine::MBaseType::BaseH;
}

int AtBat(MissionDefineType goal, const GameInfo& game) {
    using Engine::BaseRunnerState, Engine::TurnResult;
    // The kind of homer must fit too, so a grand slam doesn't count for the goal of a solo one.
    auto isHomer = [&](TurnResult kind) { return game.hitResult() == HitResult::Homerun && game.turnResult() == kind; };
    // Tells whether anybody scored, not how many: a hit that brings in 2 runs with the bases full
    // still gives 1.
    const bool scores = Engine::AIFunc::GetRunnerCount(Engine::RunnerCountType::score) > 0;
    const BaseRunnerState bases = Engine::AIFunc::GetBaseRunnerState();
    switch (goal) {
        case GAMEPLAY_ATTACK_HOMERUN_1: return isHomer(TurnResult::SoloHomerun);
        case GAMEPLAY_ATTACK_HOMERUN_2: return isHomer(TurnResult::TwoRunHomerun);
        case GAMEPLAY_ATTACK_HOMERUN_3: return isHomer(TurnResult::ThreeRunHomerun);
        case GAMEPLAY_ATTACK_HOMERUN_4: return isHomer(TurnResult::Grandslam);
        case GAMEPLAY_ATTACK_STEAL_HOME: return StealsHome();
        case GAMEPLAY_ATTACK_BUNT:
            return game.swingType() == batter_swing::bunt_swing && game.isHit() && !game.isFoul();
        case GAMEPLAY_ATTACK_RUN_FLY: return scores && game.hitResult() == HitResult::FlyOut;
        // Rests on the order of BaseRunnerState, where what comes after Base1B has to be a runner
        // beyond first.
        case GAMEPLAY_ATTACK_RUN_SCORINGPOSITION: return scores && bases > BaseRunnerState::Base1B;
        case GAMEPLAY_ATTACK_RUN_FULLBASE: return scores && bases == BaseRunnerState::BaseFull;
        default: return 0;
    }
}

// Counts attempts, whether they succeed or not. On a hit or a hit batter the runners move anyway,
// so nothing counts.
int StealsTried(const GameInfo& game) {
    if (game.isHit() || game.hitResult() == HitResult::HitByPitch) return 0;
    return CountRunners([&](const RunnerAI& runner) {
        // A walk pushes forced runners on, which is no steal. A runner who isn't forced can still
        // be stealing on it.
        const bool isWalkedOn = game.hitResult() == HitResult::Balls && runner.isForce();
        return !isWalkedOn && Engine::Instance::INFO_CONTAINER().GetIsSteal(runner.playerRole()) &&
               (game.outCount() < 3 || runner.isOut);
    });
}

int ThrownOut(const GameInfo& game) {
    if (game.holdBase != BaseType::Max) return 0;
    return CountRunners([&](const RunnerAI& runner) {
        // On a hit an unforced runner counts wherever he was put out. Otherwise he must have got
        // past the base he started from, so one caught at his own base doesn't count.
        return runner.isOut && ((game.isHit() && !runner.isForce()) || runner.currentBase > runner.startBase());
    });
}

int InTheField(MissionDefineType goal, const GameInfo& game) {
    using enum Engine::HITBALL_CATCH_TYPE;
    const auto ball = Engine::Instance::INFO_CONTAINER().hitBallCatchType;
    // Takes in both ends of a range of catch types, so the goals for flies depend on the order of
    // that enum.
    auto isOutOn = [&](auto first, auto last) { return ball >= first && ball <= last && isBatterOut(); };
    const bool isStrikeOut = game.hitResult() == HitResult::StrikeOut;
    switch (goal) {
        case GAMEPLAY_DEFENSE_STRIKEOUT_LOOKING: return isStrikeOut && !game.isSwing;
        case GAMEPLAY_DEFENSE_STRIKEOUT_SWINGANDMISS: return isStrikeOut && game.isSwing;
        case GAMEPLAY_DEFENSE_STRIKEOUT_FULLCOUNT: return isStrikeOut && game.ballCount() == 3;
        case GAMEPLAY_DEFENSE_FLY: return isOutOn(EasyInfieldFly, HardOutfieldFly);
        case GAMEPLAY_DEFENSE_FLY_INFIELD: return isOutOn(EasyInfieldFly, InfieldLineDrive);
        case GAMEPLAY_DEFENSE_FLY_OUTFIELD: return isOutOn(EasyOutfieldFly_Short, HardOutfieldFly);
        case GAMEPLAY_DEFENSE_GROUNDBALL:
            // An out of the batter or of a runner is enough, and a double play is still 1 because
            // the || makes it a bool.
            return (ball == EasyInfieldGround || ball == HardInfieldGround) &&
                   (isBatterOut() || CountRunners(std::mem_fn(&RunnerAI::isOut)));
        case GAMEPLAY_DEFENSE_STEAL: return StealsTried(game);
        case GAMEPLAY_DEFENSE_STEAL_RUNNING: return ThrownOut(game);
        default: return 0;
    }
}
}  // namespace

// None and 0 differ: 0 is a total that stands at nothing yet, none sends the caller to count play
// by play. A goal for the whole team is 1 or 0.
std::optional<int> Total(MissionDefineType goal, const GameManager& gameMgr) {
    const Team& own = gameMgr.myTeam();
    auto has = [](BatterRecordType counter) {
        return [=](const BatterRecord& batter) { return batter.GetRecord(counter) > 0; };
    };
    switch (goal) {
        case GAMEPLAY_ATTACK_RUN_INNING: return BiggestInning(gameMgr);
        case GAMEPLAY_ATTACK_TEAM_ALL_HIT: return HasEveryStarter(own, std::mem_fn(&BatterRecord::HIT));
        case GAMEPLAY_ATTACK_TEAM_ALL_GETONBASE:
            return HasEveryStarter(own, [](auto& batter) { return batter.OBP() > 0; });
        case GAMEPLAY_ATTACK_TEAM_ALL_RBI: return HasEveryStarter(own, has(BatterRecordType::RBI));
        case GAMEPLAY_ATTACK_TEAM_ALL_RUN: return HasEveryStarter(own, has(BatterRecordType::Runs));
        default: return {};
    }
}

// A goal of the other side falls to the default there and gives 0, so goals for both sides can be
// asked about in any play.
int InThisPlay(MissionDefineType goal, const GameManager& gameMgr) {
    return gameMgr.attackTeam().isMyTeam() ? AtBat(goal, *gameMgr.gameInfo) : InTheField(goal, *gameMgr.gameInfo);
}
}  // namespace Match::MissionTerms
