// How one pitch travels between the two games: both halves of the choice, the pitch, the swing, and what came of it.
#include "engine/ball/BallManager.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/field/Utility.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "foundation/AppString.h"
#include "match/data/Team.h"
#include "match/flow/duel/MatchProtocol.h"
#include "match/flow/rulings/ActState.h"
#include "match/flow/rulings/Cues.h"
#include "match/presentation/PlayerManager.h"
#include "match/records/PlayerRecorder.h"
#include "match/rules/GameAct.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/tables/GameDelayPolicyTBL.h"
#include "net/Request.h"
#include "platform/sdk/TPSDK.h"
#include "protocol/packets/MatchStepRules.h"
#include "runtime/base/Log.h"

namespace Match {
namespace {
using ActState::Game, ActState::Info, ActState::Tell;

// Reads a body and checks it against the step rules. One that fails is logged and gives nothing,
// so its handler doesn't run and no part of it reaches the match, while OnRecvAtBat still reports
// the packet as handled.
template <class Body>
std::optional<Body> ReadPlayable(PacketRead& packet) {
    auto body = ReadFields<Body>(packet);
    if (MatchStepRules::IsPlayable(body)) return body;
    Log::Warning("dropped: nobody can play this " + Net::NameOfId(Body::id));
    return {};
}

// The half may have turned over while he wasn't looking.
void CatchUpHalf(InningType half) {
    // A message for the half already being played changes nothing here, so the handlers can call
    // this every time.
    if (half == Info().inningType()) return;
    // The order matters: the half turns first, the old fielders and runners are cleared, the new
    // pitcher and defenders are created, and Setup is told once they exist.
    Info().ChangeInning();
    Game().ChangeInning(half, false, true);
    Tell(DEFENSE_EVENT_TYPE::Clear);
    Tell(OFFENSE_EVENT_TYPE::ClearRunner);
    Game().playerMgr->CreatePitcher();
    Game().playerMgr->CreateDefender();
    Tell(DEFENSE_EVENT_TYPE::Setup);
}

void OnBatterAdmission(const Net::E_MATCH_BATTER_ADMISSION& told) {
    using Count = BatterRecordType;
    // The next batter can be announced while the change of innings is still on. It is forced so
    // that ChangeInningEnd is gone through now and isn't replaced by the BatterAdmission request
    // below.
    if (Game().GetGameState() == GameStateType::ChangeInning) Game().SetGameState(GameStateType::ChangeInningEnd, true);
    CatchUpHalf(InningType(told.inningType));
    Info().SetInning(told.inning);
    // Asked for only after CatchUpHalf, which may have swapped the sides; before it, the batting
    // order could go to the wrong team.
    Team& batting = Instance::attackTeam();
    batting.SetBattingOrder(told.battingIndex);
    Engine::Instance::DestroyRunner(ePP_BATTER);
    Change::SynchRunner(told.runners);
    // These are totals that are set in place, not runs of the last play to be added: told 2
    // singles twice, the record still says 2.
    for (auto [type, count] : {std::pair(Count::Bat, told.atBats), std::pair(Count::Hit1, told.singles),
                               std::pair(Count::Hit2, told.doubles), std::pair(Count::Hit3, told.triples),
                               std::pair(Count::Homerun, told.homeRuns)})
        batting.curBatter()->recorder->SetRecord(type, count);
    // Comes last because a forced state is entered within this call and should find the half,
    // runners, batter and records already in place.
    Game().SetGameState(GameStateType::BatterAdmission, true);
}

// Brings half, inning and bases in line as an admission does, but leaves the batter and the game
// state alone.
void OnRunnerInfo(const Net::E_MATCH_RUNNER_INFO& told) {
    CatchUpHalf(InningType(told.inningType));
    Info().SetInning(told.inning);
    Change::SynchRunner(told.runners);
}

// Who has put a batter on by intent hears when he may do so only once more.
void TakeWalksGiven(int count) {
    // Only a rising count brings a notice. With 1 stored, a told 2 shows the text of row 2, and a
    // second 2 shows nothing. The count is stored for either side, but the notice is for a user
    // whose own team is defending.
    const bool isOneMore = count > Info().IBBCount;
    Info().IBBCount = count;
    if (!isOneMore || !Instance::defenseTeam().isMyTeam()) return;
    if (auto notice = GameDelayPolicyTBL::GetData(GameDelayPolicyType::IBB, count))
        TPSDK::ShowToastMessage(AppString::GetString(notice->stringTID));
}

void OnBallCount(const Net::E_MATCH_BALL_COUNT& told) {
    using Count = PitcherRecordType;
    Info().SetOutCount(told.count.outs);
    Info().SetStrikeCount(told.count.strikes);
    Info().SetBallCount(told.count.balls);
    TakeWalksGiven(told.intentionalWalks);
    Player& pitcher = *Instance::defenseTeam().pitcher();
    pitcher.SetPitchCount(told.pitchCount);
    // Refreshed after the pitch count is set, so that attributes that depend on it are worked out
    // from the new number.
    pitcher.playerAttribute->RefreshAttributes();
    for (auto [type, count] : {std::pair(Count::Outs, told.outs), std::pair(Count::ER, told.earnedRuns),
                               std::pair(Count::PHit, told.hits), std::pair(Count::PHomerun, told.homeRuns),
                               std::pair(Count::Balls, told.walks), std::pair(Count::BallD, told.hitBatters)})
        pitcher.recorder->SetRecord(type, count, false);
}

void TakeRunnerPlans(const Net::MATCH_RUNNER_PLANS& plans) {
    // Entry i is the runner on base i + 1. His lead is stored under that base, his steal under the
    // next one: entry 0 with both bits set is a long lead from first and a steal of second after
    // stealDelays[0]. Every entry is written, so a bit that is now clear also takes back an
    // earlier plan.
    for (size_t i = 0; i < plans.flags.size(); ++i) {
        const uint8_t flags = plans.flags[i];
        const auto base = BaseType(+BaseType::Base_1 + int(i));
        Info().SetOverLeadBase(base, flags & plans.leadsFar);
        Info().SetStealBase(BaseType(+base + 1), flags & plans.steals, plans.stealDelays[i]);
    }
}

// What he doesn't have becomes his first pitch: nobody would throw another.
int PitchOf(const Player& pitcher, int toldTID) {
    const PlayerAttribute& his = *pitcher.playerAttribute;
    // A told id of 0 or less isn't looked up at all and goes straight to his first pitch.
    return toldTID > 0 && his.GetPitch(toldTID) ? toldTID : his.GetFirstPitchTID();
}

// Only the side that throws it knows where its catcher waits.
void TakePitch(const Net::MATCH_PITCH& told) {
    // Has to be read before SetPitchInfo below replaces the pitch. For an AI side the target is
    // the zero point; otherwise it is the position this game held until now.
    const Vec2 target = Instance::defenseTeam().isAI() ? Vec2(0) : Info().pitchInfo().pitchPos;
    Info().SetPitchInfo({.pitchTID = PitchOf(*Instance::defenseTeam().pitcher(), told.pitchTID),
                         .pitchPos = {told.x, told.y},
                         .indicatorPos = target,
                         .pitchRelease = PitchRelease(told.release),
                         .carelessPitch = CarelessPitchType(told.carelessPitch),
                         .ballReachTime = told.reachTime,
                         .ballMovement = told.movement});
}

void OnThrow(const Net::E_MATCH_THROW& told) {
    const bool isPickOff = MatchStepRules::IsPickOff(told.pitch);
    // Taken before the pitch is looked at, since the runners' leads and steals count for a
    // pick-off as much as for a throw to the plate.
    TakeRunnerPlans(told.runners);
    Info().holdBase = BaseType(told.pitch.holdBase);
    Info().holdCount = told.holdCount;
    // A pick-off goes to a base and not to the batter. The rest of the pitch is therefore left
    // unread, and the game goes to Hold instead of ThrowStart.
    if (isPickOff) {
        Tell(DEFENSE_EVENT_TYPE::HoldBase, told.pitch.holdBase);
        return Game().SetGameState(GameStateType::Hold, true);
    }
    TakePitch(told.pitch);
    if (told.pitch.isIntentionalWalk) {
        constexpr int walk = 4;
        Info().SetBallCount(walk);  // whatever the count was: else it would be one more ball
        // The same mark from which OnSend_N_MATCH_PREPARE2THROW_PITCHER_COMPLETE derives
        // isIntentionalWalk, so both games end up with the same result.
        Info().SetHitResult(HitResult::Balls);
    }
    // Forced, and so kept for last: ThrowStart is entered within this call, when plans, pitch and
    // count are already set.
    Game().SetGameState(GameStateType::ThrowStart, true);
}

void OnBunt(const Net::E_MATCH_BUNT& told) {
    // The told stance goes through the same two calls that serve the press and release of the
    // button, so no second path for bunts is needed.
    told.isReady ? Instance::gameInterface().OnPressBunt() : Instance::gameInterface().OnReleaseBunt();
}

// The counterpart of PlanOf. A field added to one has to be added to the other and to the message,
// or the fielder here would go after the ball with a default value.
Engine::EventHitCatch CatchOf(const Net::MATCH_SWING::Catch& plan) {
    return {.hitBallCatchType = Engine::HITBALL_CATCH_TYPE(plan.catchKind),
            .defenseRole = E_PLAYER_POSITION(plan.fielder),
            .catchType = Engine::DEFENSE_HIT_CATCH_TYPE(plan.type),
            .catchSpeedType = Engine::HIT_CATCH_SPEED_TYPE(plan.speedType),
            .Dir = Engine::DEFENSE_DIRECTION(plan.direction),
            .MoveType = Engine::HIT_CATCH_MOVE_TYPE(plan.moveType),
            .IsFly = plan.isFly,
            .posX = plan.x,
            .posZ = plan.z,
            .Height = plan.height,
            .Time = plan.time,
            .CatchAngle = plan.angle,
            .BallSpeed = plan.ballSpeed,
            .AverageSpeedOfPlayer = plan.fielderSpeed,
            .RemainTimeWithBestSpeed = plan.spareTime,
            .IsFencePlay = plan.isFencePlay,
            .MotionParameter = plan.motion};
}

// The enums are narrowed to one byte each, so their values must stay within 0 to 255 to come out
// of CatchOf unchanged.
Net::MATCH_SWING::Catch PlanOf(const Engine::EventHitCatch& plan) {
    return {.catchKind = uint8_t(plan.hitBallCatchType),
            .fielder = uint8_t(plan.defenseRole),
            .type = uint8_t(plan.catchType),
            .speedType = uint8_t(plan.catchSpeedType),
            .direction = uint8_t(plan.Dir),
            .moveType = uint8_t(plan.MoveType),
            .isFly = plan.IsFly,
            .isFencePlay = plan.IsFencePlay,
            .x = plan.posX,
            .z = plan.posZ,
            .height = plan.Height,
            .time = plan.Time,
            .angle = plan.CatchAngle,
            .ballSpeed = plan.BallSpeed,
            .fielderSpeed = plan.AverageSpeedOfPlayer,
            .spareTime = plan.RemainTimeWithBestSpeed,
            .motion = plan.MotionParameter};
}

// The batter's game has chosen who goes for the ball. As there, the whole flight is known before the bat has met it.
void SendFielderAfter(const Net::MATCH_SWING& swing) {
    Engine::DefenseManager& defense = Engine::Instance::DEFENSE_MANAGER();
    Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    const HitInfo& hit = Info().hitInfo();
    // Uses the hit that OnSwing has just stored. The flight has to exist before the defence is
    // told of the hit and before the expected times are worked out.
    ball.MakeHitBall(hit.hitPos, hit.LHValue, hit.LRValue, hit.hitForce, hit.hitSlice, hit.sliceAngle, hit.slicePoint);
    Tell(DEFENSE_EVENT_TYPE::Hit);
    // The told plan is taken as it is instead of being chosen again, since two games that each
    // chose could send different fielders. Without a plan no catching fielder is set here, and
    // only the formation answers the hit.
    if (swing.hasCatch == 1) {
        defense.HIT_CATCH_MANAGER().Setup_By_Network(CatchOf(swing.plan));
        defense.TIME_EXPECT_MANAGER().ExpectTime_Simple(defense.HIT_CATCH_MANAGER().CatchPlayer());
        Engine::Instance::INFO_CONTAINER().hitCatchPlayer = defense.HIT_CATCH_MANAGER().CatchPlayerRole();
    }
    // The formation hears of the hit only now, when the fielder who goes for the ball has been
    // settled.
    defense.FIELD_FORMATION_MANAGER().OnEvent(Engine::FIELD_FORMATION_EVENT::Batter_Hit);
    if (Engine::Utility::IsNoRewind()) Tell(DEFENSE_EVENT_TYPE::HitRewind);
    // The flight was only worked out ahead and the bat is still to meet the ball, so the physics
    // are reset once everyone has used them.
    ball.ResetPhysics();
}

void OnSwing(const Net::E_MATCH_SWING& told) {
    GameInfo& game = Info();
    const auto result = HitResult(told.hitResult);
    // The sender casts the swing type to an unsigned byte. Going through int8_t brings a negative
    // value back: -1 travels as 255 and becomes -1 again.
    const auto swing = batter_swing(int8_t(told.swingType));
    Game().gameAct->batting.hitIndicatorPos = {told.indicator[0], told.indicator[1]};
    game.SetSwingMotion(swing, strikezoneArea(told.zoneType));
    game.SetFoul(told.isFoul);
    game.SetHitByPitch(result == HitResult::HitByPitch);
    game.SetHitResult(result);
    // A batter hit by the pitch has no ball in play, whatever his swing was. Otherwise IsHit
    // decides from the swing and the foul flag.
    game.SetHitInfo({.active = result != HitResult::HitByPitch && GameInfo::IsHit(swing, told.isFoul),
                     .hitSlice = told.isSlice,
                     .hitPos = {told.hitPos[0], told.hitPos[1], told.hitPos[2]},
                     .LHValue = told.LHValue,
                     .LRValue = told.LRValue,
                     .hitForce = told.hitForce,
                     .sliceAngle = told.sliceAngle,
                     .slicePoint = told.slicePoint});
    game.isSwing = true;
    // Needs the hit info stored above. The fielders are sent off before the offence is told, so
    // the defence already has its plan when the runners react to BatterHit.
    if (game.isHit()) SendFielderAfter(told);
    Tell(OFFENSE_EVENT_TYPE::BatterHit);
}

void OnThrowEnd(const Net::E_MATCH_THROWEND& told) {
    using enum GameStateType;
    GameInfo& game = Info();
    game.SetHitResult(HitResult(told.hitResult));
    // The message carries only x and y of the place where the ball gets loose, so z is set to 0.
    game.SetWildPitchInfo({.active = told.isWildPitch,
                           .lh = told.LHDegree,
                           .lr = told.LRDegree,
                           .power = told.power,
                           .pos = {told.startX, told.startY, 0}});
    game.isAttackThrowEnd = true;
    // Forced, so that ThrowEnd is really entered; left waiting, it would be replaced by the
    // request that follows. NotOut is tested first, so a wild pitch with that result goes on to
    // NotOut and not to ThrowWildPitch. With neither, the game stays in ThrowEnd.
    Game().SetGameState(ThrowEnd, true);
    if (game.hitResult() == HitResult::NotOut)
        Game().SetGameState(NotOut, true);
    else if (game.isWildPitch())
        Game().SetGameState(ThrowWildPitch, true);
}

void OnGameScore(const Net::E_MATCH_GAME_SCORE& told) {
    const bool isHomeUp = Info().inningType() == InningType::Bottom;
    // The message tells totals, while CountRuns takes the runs that are new. If the home side
    // bats, has 3 here and is told 5, then 2 are counted. In the top half the same is done with
    // the away score.
    ActState::CountRuns(isHomeUp ? told.home - Info().homeScore() : told.away - Info().awayScore());
    Game().SetGameState(GameStateType::Score, true);
}

void OnSwitchFormation(int shiftFormTID) {
    Shift& shift = Game().gameAct->shift;
    // The old shift is cleared before the new id is set, and the defence is told Ready2Hit only
    // after the formation has been applied.
    shift.Reset();
    shift.SetShiftFormationTID(shiftFormTID);
    shift.OnDefenseFormation();
    Tell(DEFENSE_EVENT_TYPE::Ready2Hit);
}
}  // namespace

// Sent only where the defence is controlled. The senders below have a guard of this kind too, so
// that a game speaks only for a side it controls.
void MatchProtocol::OnSend_N_MATCH_BALL_COUNT() {
    const GameInfo& game = *gameMgr.gameInfo;
    if (isDefenseControl())
        Net::Send(Net::N_MATCH_BALL_COUNT{false, uint8_t(game.strikeCount()), uint8_t(game.ballCount())});
}

void MatchProtocol::OnSend_N_MATCH_PREPARE2THROW_BATTER_COMPLETE() {
    // Stands before the guard on purpose of order: the steal state is verified in both games, even
    // in the one that sends nothing.
    gameMgr.gameAct->steal.OnVerifyStealState();
    if (!isAttackControl()) return;
    Net::N_MATCH_PREPARE2THROW_BATTER_COMPLETE half;
    for (size_t base = 0; base < half.flags.size(); ++base) {
        const Steal::Runner& runner = gameMgr.gameAct->steal.runners[base];
        half.stealDelays[base] = runner.delayTime;
        // Packs the bits that TakeRunnerPlans unpacks. A runner who steals and leads far sets
        // both, one who does neither leaves 0.
        half.flags[base] =
            (runner.isSteal ? half.steals : 0) | (gameMgr.gameAct->overLead.isOverLead[base] ? half.leadsFar : 0);
    }
    Net::Send(half);
}

void MatchProtocol::OnSend_N_MATCH_PREPARE2THROW_PITCHER_COMPLETE() {
    if (!isDefenseControl()) return;
    const PitchInfo& pitch = gameMgr.gameInfo->pitchInfo();
    Net::Send(Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE{
        {.pitchTID = pitch.pitchTID,
         .reachTime = pitch.ballReachTime,
         .movement = pitch.ballMovement,
         .x = pitch.pitchPos.x,
         .y = pitch.pitchPos.y,
         .carelessPitch = uint8_t(pitch.carelessPitch),
         .release = uint8_t(pitch.pitchRelease),
         .holdBase = uint8_t(gameMgr.gameAct->hold.holdBase),
         .isIntentionalWalk = gameMgr.gameInfo->hitResult() == HitResult::Balls}});
}

void MatchProtocol::OnSend_N_MATCH_BUNT() {
    if (isAttackControl()) Net::Send(Net::N_MATCH_BUNT{{gameMgr.gameInfo->isBuntReady()}});
}

void MatchProtocol::OnSend_N_MATCH_SWING() {
    if (!isAttackControl()) return;
    const GameInfo& game = *gameMgr.gameInfo;
    const HitInfo& hit = game.hitInfo();
    const Vec2 aim = gameMgr.gameAct->batting.hitIndicatorPos;
    const Engine::DHitCatchManager& plan = Engine::Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER();
    // Both conditions are needed: a swing without a ball in play sends a blank plan even if the
    // catch manager is set up. hasCatch tells SendFielderAfter whether the plan is to be read at
    // all.
    const bool hasCatch = hit.active && plan.SetupDone;
    Net::Send(Net::N_MATCH_SWING{{.hitPos = {hit.hitPos.x, hit.hitPos.y, hit.hitPos.z},
                                  .LHValue = hit.LHValue,
                                  .LRValue = hit.LRValue,
                                  .hitForce = hit.hitForce,
                                  .indicator = {aim.x, aim.y},
                                  .swingType = uint8_t(game.swingType()),
                                  .zoneType = uint8_t(game.strikezoneType()),
                                  .isSlice = hit.hitSlice,
                                  .sliceAngle = hit.sliceAngle,
                                  .slicePoint = hit.slicePoint,
                                  .hitResult = uint8_t(game.hitResult()),
                                  .isFoul = game.isFoul(),
                                  .hasCatch = hasCatch,
                                  .plan = hasCatch ? PlanOf(plan.ToEvent()) : Net::MATCH_SWING::Catch()}});
}

void MatchProtocol::OnSend_N_MATCH_HIT() {
    if (isAttackControl()) Net::Send(Net::N_MATCH_HIT{{uint8_t(gameMgr.gameInfo->hitResult())}});
}

void MatchProtocol::OnSend_N_MATCH_THROWEND() {
    if (!isAttackControl()) return;
    const WildPitchInfo& loose = gameMgr.gameInfo->wildPitchInfo();
    // The values are given by position, so their order must follow the message's declaration.
    // Swapping two of the numbers, such as lh and lr, would still compile and send the ball
    // elsewhere.
    Net::Send(Net::N_MATCH_THROWEND{{uint8_t(gameMgr.gameInfo->hitResult()), loose.active, loose.pos.x, loose.pos.y,
                                     loose.lh, loose.lr, loose.power}});
}

void MatchProtocol::OnSend_N_MATCH_SWITCH_DEFFORM() {
    if (isDefenseControl()) Net::Send(Net::N_MATCH_SWITCH_DEFFORM{{gameMgr.gameAct->shift.shiftFormTID}});
}

// Nobody moves for a side that is controlled here.
bool MatchProtocol::OnRecvAtBat(uint16_t id, PacketRead& packet) {
    using namespace Net;
    // True means that the id belongs to the at-bat, even if the packet was dropped as unplayable
    // or ignored because the side is controlled here. False is left for ids not listed.
    switch (id) {
        case E_MATCH_BATTER_ADMISSION::id:
            OnBatterAdmission(ReadFields<Net::E_MATCH_BATTER_ADMISSION>(packet));
            return true;
        case E_MATCH_RUNNER_INFO::id: OnRunnerInfo(ReadFields<Net::E_MATCH_RUNNER_INFO>(packet)); return true;
        case E_MATCH_BALL_COUNT::id: OnBallCount(ReadFields<Net::E_MATCH_BALL_COUNT>(packet)); return true;
        case E_MATCH_PREPARE2THROW::id: gameMgr.SetGameState(GameStateType::Ready2Hit, true); return true;
        // Nothing to do yet, because the pitch itself comes with E_MATCH_THROW.
        case E_MATCH_PREPARE2THROW_PITCHER_COMPLETE::id: return true;
        case E_MATCH_THROW::id:
            // Has no guard for a side, unlike the swing and the bunt. Pitch and runners' plans are
            // sent by different sides, and this message brings them together, so both games start
            // the throw from it.
            if (auto told = ReadPlayable<Net::E_MATCH_THROW>(packet)) OnThrow(*told);
            return true;
        case E_MATCH_BUNT::id:
            if (!isAttackControl()) OnBunt(ReadFields<Net::E_MATCH_BUNT>(packet));
            return true;
        case E_MATCH_SWING::id:
            // Where the attack is controlled here, the swing has already been made in this game,
            // and OnSwing would put the ball in play a second time.
            if (auto told = ReadPlayable<Net::E_MATCH_SWING>(packet); told && !isAttackControl()) OnSwing(*told);
            return true;
        case E_MATCH_HIT::id:
            // The result has already come with the swing, so this only marks the throw as ended
            // for the attack, as OnThrowEnd does as well.
            if (!isAttackControl()) gameMgr.gameInfo->isAttackThrowEnd = true;
            return true;
        case E_MATCH_THROWEND::id:
            if (auto told = ReadPlayable<Net::E_MATCH_THROWEND>(packet); told && !isAttackControl()) OnThrowEnd(*told);
            return true;
        // Taken whichever side is controlled here, so both games count their runs from the told
        // score.
        case E_MATCH_GAME_SCORE::id: OnGameScore(ReadFields<Net::E_MATCH_GAME_SCORE>(packet)); return true;
        case E_MATCH_SWITCH_DEFFORM::id:
            if (!isDefenseControl()) OnSwitchFormation(ReadFields<Net::E_MATCH_SWITCH_DEFFORM>(packet).shiftFormTID);
            return true;
        default: return false;
    }
}
}  // namespace Match
