#include "tools/matches/DuelGame.h"

#include "cards/tables/PlayerDefinePitchTBL.h"
#include "engine/ball/BallManager.h"
#include "engine/ball/SwingMoment.h"
#include "engine/tables/BallDataTBL.h"
#include "foundation/AppString.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/RunnerOrders.h"
#include "match/presentation/ball/ShownPitch.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/screens/batting/BatterMarks.h"
#include "match/screens/batting/SwingCallUI.h"
#include "match/screens/pitching/PitchThrowPointUI.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"

namespace Match {
namespace {
constexpr Duelist duelists[] = {
    {.name = "beginner", .kind = "beginner"},
    {.name = "practised", .kind = "practised"},
    {.name = "random", .kind = "random"},
    {.name = "reader", .kind = "reader"},
    // Practised players, each with a trick
    {.name = "takes", .kind = "patient"},
    {.name = "picks", .kind = "picky"},
    {.name = "hacks", .kind = "hacker"},
    {.name = "bunts", .kind = "practised", .atBat = Duelist::AtBat::Bunts},
    {.name = "steals", .kind = "practised", .sendsRunners = true},
    {.name = "runs", .kind = "practised", .runsOn = true},
    {.name = "middle", .kind = "practised", .pitch = Vec2(0)},
    {.name = "corner", .kind = "practised", .pitch = Vec2(0.9f, -0.9f)},
    {.name = "edge", .kind = "practised", .pitch = Vec2(1.15f, -1.15f)},
    {.name = "high", .kind = "practised", .pitch = Vec2(0, 1.3f)},
};

void Set(BatControls controls) {
    using enum BatControls;
    const bool isSecond = controls == Second || controls == SecondFollowing;
    GameSetting::pitcherBatterControlType =
        isSecond ? GameSetting::PITCHER_BATTER_CONTROL_TYPE::New : GameSetting::PITCHER_BATTER_CONTROL_TYPE::Classic;
    GameSetting::batterContact =
        controls == UsualByHand ? GameSetting::BATTER_CONTACT::Prediction : GameSetting::BATTER_CONTACT::Auto;
    GameSetting::IsPlayOptionAutoTracking = controls == SecondFollowing;
    GameSetting::IsPlayOptionAutoDefense = GameSetting::IsPlayOptionAutoRunning = true;
}

std::string NameOfPitch(int TID) {
    auto definition = PlayerDefinePitchTBL::GetData(TID);
    return definition ? AppString::GetString(definition->stringTID) : "?";
}

// Pitches with a ring by themselves, since they are read in another way.
std::string KindOf(const PitchInfo& pitch) {
    return NameOfPitch(pitch.pitchTID) + (TimingContactUI::CanBeRead(pitch) ? ", with a ring" : "");
}
}  // namespace

const Duelist& Duelist::Named(std::string_view name) {
    const auto found = std::ranges::find(duelists, name, &Duelist::name);
    if (found == std::end(duelists)) throw Error(Format("nobody plays duels as {0}", name));
    return *found;
}

DuelGame::DuelGame(const Exhibition& game, const Duelist& person, BatControls controls, float lateness)
    : PlayedGame(game),
      person(person),
      eyes(PersonKind::Named(person.kind), game.seed, lateness),
      controls(controls),
      half(game.isHomeUser ? InningType::Bottom : InningType::Top) {
    Set(controls);
    afterStep = [this] { Act(); };
}

void DuelGame::SetPitch(std::string_view name) {
    for (auto& flight : BallDataZeroTBL::GetDatas())
        if (NameOfPitch(flight.TID) == name) onlyPitch = flight.TID;
    if (!onlyPitch) throw Error(Format("there is no pitch named {0}", name));
}

void DuelGame::PlayToEnd() {
    while (!isOver())
        if (const Turn& played = PlayTurn(); played.half == half) Note(played);
    PlayedGame::PlayToEnd();
}

void DuelGame::Act() {
    if (const GameStateType now = Instance::gameMgr->GetGameState(); now != state) {
        state = now;
        stepsInState = 0;
        if (state == GameStateType::Throw) SeePitch();
        if (IsAnyOf(state, GameStateType::ThrowEnd, GameStateType::Control)) eyes.Hear(SwingCallUI::Word());
        return;
    }
    ++stepsInState;
    const bool isAtBat = Instance::attackTeam().isControl();
    if (state == GameStateType::Ready2Hit)
        isAtBat ? GetReadyToBat() : Pitch();
    else if (state == GameStateType::Throw && isAtBat)
        WatchPitch();
    else if (state == GameStateType::Control && isAtBat && person.runsOn && stepsInState % 25 == 0)
        RunnerOrders().AdvanceAll();
}

void DuelGame::Pitch() {
    const PlayerAttribute& arm = *Instance::defenseTeam().pitcher()->playerAttribute;
    auto [slot, aim] = MatchUtility::CalcCatcherLead(arm.GetStat(MatchUtility::CommandStat(), false));
    if (person.pitch) {
        const float away = Instance::attackTeam().curBatter()->isLeftHand ? -1 : 1;
        const Box& zone = MatchUtility::strikeZoneSize();
        slot = PitchType::Pitch01;
        aim = zone.center() + zone.size() / 2.0f * *person.pitch * Vec2(away, 1);
    }
    Instance::gameInterface().OnPitch(aim, slot, Release(aim), false);
}

// The usual controls let go for him. Under the second ones he stops the needle, as near the middle as his hand can.
PitchRelease DuelGame::Release(Vec2 aim) {
    if (!hasNeedle()) return PitchRelease::Max;
    eyes.GetReady();
    return PitchThrowPointUI_v2::ReleaseAfter(eyes.error(), aim);
}

void DuelGame::GetReadyToBat() {
    if (controls != BatControls::Usual)
        Instance::gameMgr->gameAct->batting.predictionPos = MatchUtility::strikeZoneCenter();
    if (person.sendsRunners)
        for (E_PLAYER_POSITION runner : {ePP_RUNNER_1B, ePP_RUNNER_2B, ePP_RUNNER_3B})
            if (Instance::GetPlayer(runner)) Instance::gameInterface().OnSteal(runner, true);
    Instance::gameInterface().OnBatterReady();
    if (onlyPitch) ThrowOnlyPitch();
}

void DuelGame::ThrowOnlyPitch() {
    PitchInfo pitch = Instance::gameInfo().pitchInfo();
    auto topSpeed = [](int TID) { return BallDataTBL::GetBallData(TID, true)->maxSpeed; };
    pitch.ballReachTime *= topSpeed(pitch.pitchTID) / topSpeed(onlyPitch);
    pitch.pitchTID = onlyPitch;
    Instance::gameInfo().SetPitchInfo(pitch);
}

void DuelGame::SeePitch() {
    eyes.GetReady();
    isInTime = false;
    if (!Instance::attackTeam().isControl()) return;
    ++pitchesSeen;
    strikesSeen += MatchUtility::DistanceFromZone(Instance::gameInfo().pitchInfo().pitchPos) <= 0;
}

void DuelGame::WatchPitch() {
    if (person.atBat == Duelist::AtBat::Bunts) return Instance::gameInterface().OnPressBunt();
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    const PitchInfo& pitch = Instance::gameInfo().pitchInfo();
    PitchSight sight{.ball = ball.splineBall.FindPosition(ball.pitchTiming / pitch.ballReachTime)};
    sight.growth = ShownPitch::Growth(sight.ball.z);
    if (TimingContactUI::CanBeRead(pitch)) {
        sight.spot = pitch.pitchPos;
        if (!hasNeedle()) sight.ring = Engine::WayToSwing(sight.ball.z);
    }
    const auto pressed = eyes.Look(sight, ball.pitchTiming);
    if (!pressed) return;
    Batting& batting = Instance::gameMgr->gameAct->batting;
    if (isByHand()) {
        batting.hitIndicatorPos = eyes.aim();
    } else {
        const Vec2 from = controls == BatControls::Usual ? MatchUtility::strikeZoneCenter() : batting.predictionPos;
        const float quickness = Instance::attackTeam().curBatter()->playerAttribute->GetAttrib(
            Engine::ActorAttributeType::B_ChaseAccelRate);
        batting.hitIndicatorPos =
            glm::mix(from, batting.autoTrackingPos, std::min(1.0f, ball.pitchTiming / pitch.ballReachTime * quickness));
    }
    constexpr float inTime = 0.025f;  // real seconds
    isInTime = MatchUtility::DistanceFromZone(pitch.pitchPos) <= 0 &&
               std::abs(float(*pressed) - Engine::SwingMoment()) <= inTime * Clock::TimeScale();
    swingsInTime += isInTime;
    Instance::gameInterface().OnSwing(false, float(*pressed));
}

void DuelGame::Note(const Turn& turn) {
    using enum GameSituationType;
    auto hasAny = [&](auto... situations) { return (turn.Has(situations) || ...); };
    Tally& tally = tallies[KindOf(Instance::gameInfo().pitchInfo())];
    ++tally.pitches;
    tally.atBats += turn.runners[0].player && !hasAny(BB, HBP, SF, SAC);
    const bool isHit = hasAny(HIT, HIT_2B, HIT_3B, HR);
    tally.hits += isHit;
    hitsInTime += isHit && isInTime;
}

std::string DuelGame::Json() const {
    const InningType other = half == InningType::Top ? InningType::Bottom : InningType::Top;
    std::string text;
    for (auto& [kind, tally] : tallies)
        text += Format("{0}\"{1}\": [{2}, {3}, {4}]", text.empty() ? "" : ", ", kind, tally.pitches, tally.atBats,
                       tally.hits);
    return "{" +
           Format("\"seed\": {0}, \"person\": {1}, \"computer\": {2}, \"pitches\": ", seed, Line(half).Json(),
                  Line(other).Json()) +
           "{" + text +
           Format("}, \"inTime\": [{0}, {1}], \"inZone\": [{2}, {3}]", swingsInTime, hitsInTime, pitchesSeen,
                  strikesSeen) +
           "}";
}
}  // namespace Match
