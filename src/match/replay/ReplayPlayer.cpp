/*
 * Puts the match back to the start of a recorded play and makes the recorded events happen again.
 * OnReplayStart rebuilds the field, OnPitchingEvent hands over the pitch, the leads and the
 * steals, and OnInvokeEvent turns the rest of the clip into cues ordered by time. Update then
 * moves the clock and plays the cues that are due. Most cues refer to events inside playClip, so
 * the clip must stay in place as long as they wait.
 */
#include "match/replay/ReplayPlayer.h"

#include "engine/ball/BallManager.h"
#include "engine/core/EventManager.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/PlayerManager.h"
#include "match/presentation/players/TagCall.h"
#include "match/replay/ReplayExporter.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "runtime/base/Clock.h"

namespace Replay {
namespace {
using Match::GameInfo, Match::GameManager, Match::GameStateType, Match::HitResult, Match::Instance::gameInfo;
using Match::OFFENSE_EVENT_TYPE, Match::DEFENSE_EVENT_TYPE, Match::JUDGE_EVENT_TYPE;

GameManager& TheMatch() { return *Match::Instance::gameMgr; }
Engine::EventManager& Field() { return Engine::Instance::EVENT_MANAGER(); }

void ClearTheField() {
    Field().OnEvent_Offense(OFFENSE_EVENT_TYPE::ClearRunner);
    Field().OnEvent_Defense(DEFENSE_EVENT_TYPE::Clear);
    Field().OnEvent_Offense(OFFENSE_EVENT_TYPE::Reset);
    Field().OnEvent_Defense(DEFENSE_EVENT_TYPE::Reset);
    Engine::Instance::BALL_MANAGER().Reset();
    Engine::Instance::SetAllActorActive(false, false);
}

// CreateBatter is told nothing about the man, so the batting order has to be set first.
void SendToBat(Match::Team& team, const Clip& clip) {
    team.SetBattingOrder(clip.common.batterOrder);
    TheMatch().playerMgr->CreateBatter();
}

void SendToMound(Match::Team& team, const Clip& clip) {
    // If the team doesn't know the recorded pitcher, the present one stays, and the clip's values
    // are applied to him.
    if (Match::Player* pitcher = team.FindPlayer(clip.common.pitcherTID)) team.defender[+PlayerPosition::P] = pitcher;
    clip.common.SetPitcher(*team.pitcher());
    TheMatch().playerMgr->CreatePitcher();
}

// Slot 0 is the batter's, who is created by SendToBat, so this begins at 1.
void SendToBases(const Clip& clip) {
    for (size_t base = 1; base < clip.runner.size(); ++base)
        if (clip.runner[base].TID > 0)
            TheMatch().playerMgr->CreateRunner(Engine::offenseRoles[base], clip.runner[base].TID);
}

// Works on the current batter and pitcher, so both must have been sent out before. In the top half
// the away team bats: the batter takes his record from record_A and the pitcher his from record_H.
void RestoreRecords(const Clip& clip) {
    const bool isTop = clip.common.inningtype() == Engine::InningType::Top;
    (isTop ? clip.record_A : clip.record_H).Setting(*TheMatch().attackTeam().curBatter());
    (isTop ? clip.record_H : clip.record_A).Setting(*TheMatch().defenseTeam().pitcher());
}

// What the recorded events do

void GoTo(GameStateType state) {
    // The match plays along and may have reached the state by itself, or be about to; asking again
    // would begin it a second time.
    if (TheMatch().GetGameState() != state && TheMatch().GetNextGameState() != state)
        TheMatch().SetGameState(state, true);
}

// The results are set before any state is asked for, so that the states find them. A NotOut goes
// before a wild pitch if the clip has both.
void Play(const ThrowEndData& end) {
    gameInfo().SetHitResult(end.hitResult);
    gameInfo().SetWildPitchInfo(end.wildPitch);
    gameInfo().isAttackThrowEnd = true;
    GoTo(GameStateType::ThrowEnd);
    if (end.hitResult == HitResult::NotOut)
        GoTo(GameStateType::NotOut);
    else if (end.wildPitch.active)
        GoTo(GameStateType::ThrowWildPitch);
}

// A clip that has no end of the throw gives no bases.
bool GivesBases(const Pitcher& pitcher) {
    const auto& end = pitcher.throwEndData;
    return end && (end->what.hitResult == HitResult::Balls || end->what.hitResult == HitResult::HitByPitch);
}

void PlanCatch(const std::optional<Engine::EventHitCatch>& plan) {
    Engine::DefenseManager& defense = Engine::Instance::DEFENSE_MANAGER();
    defense.OnHit();
    if (!plan) return defense.FIELD_FORMATION_MANAGER().OnEvent(Engine::FIELD_FORMATION_EVENT::Batter_Hit);
    defense.HIT_CATCH_MANAGER().Setup_By_Network(*plan);
    // Needs the catcher of the ball whom the line before has just set up.
    defense.TIME_EXPECT_MANAGER().ExpectTime_Simple(defense.HIT_CATCH_MANAGER().CatchPlayer());
    Engine::Instance::INFO_CONTAINER().hitCatchPlayer = plan->defenseRole;
    Field().OnEvent_Defense(DEFENSE_EVENT_TYPE::Hit_Defense_Setup);  // a foul is played only once
}

void Play(const SwingData& swing, const Defender& defender) {
    GameInfo& game = gameInfo();
    game.SetSwingMotion(swing.swingType, swing.strikezoneType);
    game.SetFoul(swing.isFoul);
    game.SetHitByPitch(swing.isHBP);
    game.SetHitResult(swing.hitResult);
    Match::HitInfo hit = swing.hit;
    hit.active = !swing.isHBP && GameInfo::IsHit(swing.swingType, swing.isFoul);  // a file doesn't say it
    game.SetHitInfo(hit);
    game.isSwing = true;
    // Only a ball that was hit needs a catch plan and fresh physics; a miss or a hit batter goes
    // straight to the batter's step.
    if (hit.active) {
        game.isAttackThrowEnd = true;
        PlanCatch(defender.swingDefInfo);
        Engine::Instance::BALL_MANAGER().ResetPhysics();
    }
    Engine::AIFunc::SetBatterHitStep(Engine::batter_hitstep::hit);
}

void Play(bool isBuntReady) {
    isBuntReady ? Match::Instance::gameInterface().OnPressBunt() : Match::Instance::gameInterface().OnReleaseBunt();
}

void Play(const Engine::EventDefenderThrow& plan) { Engine::MPlaySetter::OnDefenderThrow(plan); }
void Play(const Engine::EventDefenderRunToBase& plan) { Engine::MPlaySetter::OnDefenderRunToBase(plan); }
void Play(const Engine::EventDefenderTag& plan) { Engine::MPlaySetter::OnDefenderTag(plan); }
void Play(const Engine::OChangeToBaseInfo& plan) { Engine::MPlaySetter::OnRunnerChangeToBase(plan); }
void Play(const Engine::EventRunnerBaseReach& reach) { Engine::MPlaySetter::OnRunnerBaseReach(reach); }

void Play(const JudgeOnBase& call) {
    // Roles other than the batter and the three runners are ignored.
    if (call.runnerRole < Engine::ePP_BATTER || call.runnerRole > Engine::ePP_RUNNER_3B) return;
    Match::ActState::OnJudgeRunnerOut(call.runnerRole, call.bOut, false);
    // The call is copied into the callback, which may therefore outlive the clip.
    Match::TagCall::Make(
        [call] { Field().OnEvent_Judgement(JUDGE_EVENT_TYPE::BaseJudgement, call.runnerRole, call.bOut); });
}
}  // namespace
}  // namespace Replay

void ReplayPlayer::SetPlayClip(Shared<Replay::Clip> clip) {
    // The clip played so far becomes the one to compare with. Setting an empty clip between A and
    // B leaves B without a predecessor, so B counts as a new half inning.
    prevClip = std::exchange(playClip, std::move(clip));
    cues.clear();
}

void ReplayPlayer::Clear() { *this = {}; }

// The first clip has nothing before it and counts as a change. Otherwise playClip must be set.
bool ReplayPlayer::IsChangeInning() const {
    return !prevClip || prevClip->common.inning() != playClip->common.inning() ||
           prevClip->common.inningtype() != playClip->common.inningtype();
}

Match::GameStateType ReplayPlayer::GetNextState() const {
    using Match::GameStateType;
    // The ranges depend on the order of ClipType. Whatever isn't named here begins like an
    // ordinary pitch.
    const ClipType type = playClip->type;
    if (type >= ClipType::change_pitch && type <= ClipType::change_runner) return GameStateType::ChangePlayer;
    if (type >= ClipType::celebrate_pitch && type <= ClipType::celebrate_runner) return GameStateType::None;
    return type == ClipType::match_end ? GameStateType::GameEnd : GameStateType::Ready2Hit;
}

void ReplayPlayer::OnReplayStart() {
    const Replay::Clip& clip = *playClip;
    Match::GameManager& game = *Match::Instance::gameMgr;
    game.gameForce->Reset();
    game.gameForce->Start();
    Replay::ClearTheField();
    game.gameInfo->ResetResult();
    clip.common.SetCounts(game);
    // Which team attacks and which defends follows from the half inning, so this precedes the
    // calls that ask for them.
    game.ChangeInning(clip.common.inningtype(), false, true);
    clip.record_A.TakePlaces(*game.awayTeam);
    clip.record_H.TakePlaces(*game.homeTeam);
    // Writes the pitcher into the defender array, hence after TakePlaces and before the defenders
    // are created.
    Replay::SendToMound(game.defenseTeam(), clip);
    game.playerMgr->CreateDefender();
    Engine::Instance::EVENT_MANAGER().OnEvent_Defense(Match::DEFENSE_EVENT_TYPE::Setup);
    Replay::SendToBat(game.attackTeam(), clip);
    Replay::SendToBases(clip);
    Replay::RestoreRecords(clip);
}

void ReplayPlayer::OnPitchingEvent() {
    using enum Match::BaseType;
    const auto& runners = playClip->runner;
    // The clip must have a pitch when this is called.
    const auto& pitch = *playClip->pitcher.pitchData;
    Match::GameInfo& game = Match::Instance::gameInfo();
    // Slot 1 steals second, slot 2 third and slot 3 home. The role is that of the base before the
    // target: for second, 2 - 1 = 1, the runner from first.
    for (auto [target, runner] : {std::pair(Base_2, &runners[1]), {Base_3, &runners[2]}, {Base_H, &runners[3]}}) {
        // Set for those who stay as well, so that no steal is left over from the clip before.
        game.SetStealBase(target, runner->IsSteal, runner->IsSteal ? runner->stealDelay : 0);
        const auto role = Engine::offenseRoles[+target - 1];
        if (auto* onBase = Engine::Instance::GetRunner(role)) onBase->SetLeadPosition(runner->leadDist);
    }
    game.SetPitchInfo({.pitchTID = pitch.pitchTID,
                       .pitchPos = pitch.pitchPos,
                       .pitchRelease = pitch.pitchRelease,
                       .carelessPitch = pitch.carelessPitch,
                       .ballReachTime = pitch.ballReachTime,
                       .ballMovement = pitch.ballMovement});
    // The recorder sets this flag when the result was Balls as the pitch was taken down, so the
    // result is restored before the throw starts.
    if (pitch.isIBB) game.SetHitResult(Match::HitResult::Balls);
    Match::Instance::gameMgr->SetGameState(Match::GameStateType::ThrowStart, true);
}

void ReplayPlayer::OnInvokeEvent() {
    const Shared<Replay::Clip> clip = playClip;
    replayTime = 0;
    cues.clear();
    // The reference leads into the clip's own lists, not to a local, so it holds after this method
    // returns.
    auto add = [&](const auto& event) { cues.push_back({event.replayTime, [&event] { Replay::Play(event.what); }}); };
    auto addAny = [&](const auto& events) {
        for (const auto& event : events) std::visit(add, event);
    };
    // Of what came at one time, the umpire and the match had the last word. Bases that are given need no plan: it would
    // still stop a runner who was off with the pitch.
    const double givenAt = Replay::GivesBases(clip->pitcher) ? clip->pitcher.throwEndData->replayTime : -1;
    // The exact comparison works because one reading of recordTime stamped both. If a walk is
    // given at 1.25, a run stamped 1.25 is left out and one from 0.5 stays. Without given bases
    // the time is -1, which no event has.
    for (const auto& runner : clip->runner)
        for (const auto& event : runner.baserunList)
            if (std::visit([](auto& timed) { return timed.replayTime; }, event) != givenAt) std::visit(add, event);
    addAny(clip->defender.throwList);
    for (const auto& bunt : clip->batter.buntList) add(bunt);
    // This cue needs the defender's plan besides the swing, so it holds the whole clip.
    if (auto& swing = clip->batter.swingData)
        cues.push_back({swing->replayTime, [clip] { Replay::Play(clip->batter.swingData->what, clip->defender); }});
    if (auto& end = clip->pitcher.throwEndData) add(*end);
    // States are due half a step late: with a step of 0.02, one stamped 1.00 comes at 1.01, after
    // the other events of 1.00. If the match has got there meanwhile, GoTo does nothing.
    for (const auto& state : clip->playState)
        cues.push_back({state.replayTime + Clock::step / 2, [&state] { Replay::GoTo(state.what); }});
    // The stable sort keeps events of one time in the order in which they were added above.
    // Reversed, the next one stands at the back, where it is cheap to remove: A and B at 1.0 and C
    // at 2.0 are stored as C, B, A and played as A, B, C.
    std::ranges::stable_sort(cues, {}, &Cue::time);
    std::ranges::reverse(cues);
}

void ReplayPlayer::Update(Match::GameStateType state) {
    constexpr double rounding = 1e-6;  // of a file
    // The clock stands still during Hit, but cues already due are still played.
    if (state != Match::GameStateType::Hit) replayTime += Clock::step / 2;
    while (!cues.empty() && cues.back().time <= replayTime + rounding) {
        // Taken off the list before it is played, because playing it may change the list.
        const Cue due = std::move(cues.back());
        cues.pop_back();
        due.play();
        const auto now = Match::Instance::gameMgr->GetGameState();
        // The cues left over wait for a later Update. If the match was in such a state already,
        // the loop goes on.
        if (now != state && !ReplayExporter::IsPlaying(now)) return;  // there is something to be seen first
        state = now;
    }
}
