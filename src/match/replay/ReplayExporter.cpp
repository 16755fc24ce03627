/*
 * Builds one clip at a time. RecordStart replaces the clip with a fresh one that holds the state
 * before the play, the insert methods add what happens, stamped with recordTime where the moment
 * matters, and RecordEnd adds the outcome and moves the clip to the replay manager. The clock is
 * separate: RecordStart leaves it alone, and TimerStart sets it to zero.
 */
#include "match/replay/ReplayExporter.h"

#include "engine/actors/Actor.h"
#include "engine/core/Instance.h"
#include "engine/defense/Plans.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/replay/ReplayManager.h"
#include "runtime/base/Clock.h"

namespace {
using Match::Instance::gameInfo;

// Names a pitch by its result alone. Anything but a ball or a strike stays None.
ClipType TypeOfPitch() {
    const Match::GameInfo& game = gameInfo();
    if (game.hitResult() == Match::HitResult::Ball) return ClipType::ball;
    if (game.hitResult() != Match::HitResult::Strike) return ClipType::None;
    return game.isSwing ? ClipType::miss_swing : ClipType::strike;
}
}  // namespace

int ReplayExporter::BasesTaken() {
    using enum Engine::BaseRunnerState;
    // Indexed by a bit mask in which first base counts 1, second 2 and third 4. Runners on first
    // and third give 1 + 4 = 5, which is Base1B3B.
    constexpr Engine::BaseRunnerState byBases[] = {None,   Base1B,   Base2B,   Base1B2B,
                                                   Base3B, Base1B3B, Base2B3B, BaseFull};
    // The third out ends the half inning, so nobody counts as on base, whatever the runners'
    // targets still say.
    if (gameInfo().outCount() >= 3) return +None;
    int bases = 0;
    for (const Engine::RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().all()) {
        // A runner counts for the base he is bound for, not for the one he started from. One whose
        // target lies beyond third is left out.
        const bool isOnBase = runner->isAlive() && runner->targetBase >= Engine::MBaseType::Base1 &&
                              runner->targetBase <= Engine::MBaseType::Base3;
        if (isOnBase) bases |= 1 << (+runner->targetBase - 1);
    }
    return +byBases[bases];
}

bool ReplayExporter::IsPlaying(Match::GameStateType state) {
    using enum Match::GameStateType;
    return state != Hit && state != ThrowEnd && state != HomeRun && state != Score && state != HomeRunDugout;
}

void ReplayExporter::TimerUpdate(Match::GameStateType state) {
    // ReplayPlayer::Update advances by the same half step, so recorded times mean the same in
    // both.
    if (IsPlaying(state)) recordTime += Clock::step / 2;
}

void ReplayExporter::RecordStart() {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    const auto last = DataCenter::Inst::replayMgr->GetLastClip();
    isTurnRecord = false;
    // Numbers go on from the last clip kept: after 41 comes 42, and the first is 0. Assigning the
    // whole clip also drops what an unfinished play left behind.
    clip = {.order = last ? last->order + 1 : 0};
    // Has to come before the pitcher, the outs and the runner state below, which are read from it.
    clip.common.Save(game);
    clip.record_A.Save(*game.awayTeam);
    clip.record_H.Save(*game.homeTeam);
    clip.batter.cardTID = game.attackTeam().curBatter()->cardTID();
    clip.pitcher.cardTID = clip.common.pitcherTID;
    clip.point.before_outcount = clip.common.count_O;
    clip.point.before_runnerstate = clip.common.runnerState;
    clip.point.before_score_A = game.gameInfo->awayScore();
    clip.point.before_score_H = game.gameInfo->homeScore();
    for (const Engine::RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().all()) {
        // Slots go by the base where a man began the play. The player relies on this when it puts
        // slots 1 to 3 back on base.
        auto& slot = clip.runner[size_t(+runner->startBase())];
        slot.TID = runner->GetActor()->cardTID;
        slot.leadDist = runner->leadEndPosition;
    }
}

void ReplayExporter::RecordEnd() {
    // The flag starts as true, so an end without a start records nothing either.
    if (isTurnRecord) return;
    isTurnRecord = true;
    const Match::GameInfo& game = gameInfo();
    // A type given through SetClipType wins; the pitch result only fills a gap.
    if (clip.type == ClipType::None) clip.type = TypeOfPitch();
    Replay::Point& point = clip.point;
    point.recType = clip.type;
    point.after_outcount = game.outCount();
    point.after_runnerstate = BasesTaken();
    point.after_score_A = game.awayScore();
    point.after_score_H = game.homeScore();
    // Both teams' gains are added, as only one side bats: from 2:3 to 2:5 it is 0 + 2 = 2.
    point.earnScore = point.after_score_A - point.before_score_A + point.after_score_H - point.before_score_H;
    DataCenter::Inst::replayMgr->Record(std::move(clip));
}

void ReplayExporter::InsertRecord_Pitching() {
    const Match::PitchInfo& pitch = gameInfo().pitchInfo();
    clip.pitcher.pitchData = {pitch.pitchTID,
                              pitch.pitchPos,
                              pitch.ballReachTime,
                              pitch.ballMovement,
                              pitch.carelessPitch,
                              pitch.pitchRelease,
                              gameInfo().hitResult() == Match::HitResult::Balls};
}

void ReplayExporter::InsertRecord_Steal() {
    for (int steal = 0; steal < +Engine::StealType::Max; ++steal) {
        const auto& field = Engine::Instance::INFO_CONTAINER();
        // Steal types count from 0 and slot 0 is the batter's, so steal 0 belongs to slot 1.
        auto& runner = clip.runner[size_t(steal) + 1];
        if (runner.TID < 1 || !field.GetIsSteal(Engine::StealType(steal))) continue;
        runner.IsSteal = true;
        runner.stealDelay = field.GetStealDelayTime(Engine::StealType(steal));
    }
}

void ReplayExporter::InsertRecord_Swing() {
    const Match::GameInfo& game = gameInfo();
    clip.batter.swingData = {recordTime,
                             {game.hitInfo(), game.swingType(), game.strikezoneType(), game.hitResult(), game.isFoul(),
                              game.isHitByPitch()}};
}

void ReplayExporter::InsertRecord_SwingDef() {
    const Engine::DHitCatchManager& plan = Engine::Plans::Catch();
    // Without a finished plan the field stays empty, and the replay lets the formation react to
    // the hit instead.
    clip.defender.swingDefInfo = plan.SetupDone ? std::optional(plan.ToEvent()) : std::nullopt;
}

void ReplayExporter::InsertRecord_Bunt() { Append(clip.batter.buntList, gameInfo().isBuntReady()); }

void ReplayExporter::InsertRecord_ThrowEnd() {
    clip.pitcher.throwEndData = {recordTime, {gameInfo().hitResult(), gameInfo().wildPitchInfo()}};
}
