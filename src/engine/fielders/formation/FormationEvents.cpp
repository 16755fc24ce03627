// What those without the ball do around the pitch, the throws and the third out.
#include "engine/actors/ActorObject.h"
#include "engine/core/Chance.h"
#include "engine/defense/DefenseTables.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationFunction.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"

namespace Tavo::Mechanism {
namespace {
// Turns the events of a play into orders for the fielders without the ball, from the wait for the
// pitch to the way to the dugout. OnEvent first brings the shared state up to date (reset, current
// event, base owners, the pitcher's reaction) and then, if this side may decide, passes the event
// to Instruct, which picks one handler. The handlers read the throw, receive and loose-ball plans,
// look at what a man is doing now, and replace or reserve his behaviour. OnEventPlayer and
// OnFormationShift stand beside that path: one orders a single fielder, the other puts the men on
// their spots directly.
Vec3 FormationSpot(const FormationData& formation, E_PLAYER_POSITION role) {
    return formation.position[+role - +ePP_P];
}

// After a play at a base he looks where the next one may be.
Vec3 NextPlayFrom(MBaseType base) {
    // Falls back to the mound when the play was at no base, when no front runner has a target, or
    // when that target is the very base he stands at.
    MBaseType next = IsBase(base) ? AIFunc::GetFrontRunnerTargetBase() : MBaseType::None;
    return IsBase(next) && next != base ? Utility::GetBasePos(next) : Utility::MoundPos;
}

bool FliesPastRelay() {
    // True for a throw that is set up and meant for someone other than the relay man. While the
    // receive plan isn't set up its target can't be relied on, so the answer is no.
    auto& receive = Plans::Receive();
    return receive.SetupDone && !receive.Info.IsRounding && receive.Info.TargetBase != MBaseType::Relay;
}

// Behind second on his own side he is in nobody's way: the runner slides in and the throw goes out before the base.
Vec3 PlaceToYield(MBaseType base, const DPlayer& owner, const DPlayer& carrier) {
    constexpr Vec3 behindSecond{3, 0, 41};
    if (base != MBaseType::Base2) return Utility::GetBaseClearPos(base);
    // The owner yields to the side he is already on, so he doesn't cross the carrier's path. An
    // owner at x 2 with the carrier at x -1 goes to (3, 0, 41); with the positions swapped he goes
    // to (-3, 0, 41).
    bool isOnRight = owner.FootStepPos().x > carrier.FootStepPos().x;
    return {isOnRight ? behindSecond.x : -behindSecond.x, 0, behindSecond.z};
}

Vec3 DugoutSteps(const DPlayer& player) {
    constexpr Vec3 nearEnd{25, 0, 5}, farEnd{30, 0, 10}, catcherEnd{18, 0, -10};
    // Spreads the men along the steps: a Value of 0.5 gives (27.5, 0, 7.5). The catcher has a
    // fixed spot of his own. The points are written for the first-base side and mirrored in x for
    // the other.
    Vec3 steps = player.DefenseRole() == ePP_C ? catcherEnd : Lerp(nearEnd, farEnd, Chance::look().Value());
    if (!Utility::Is1BDugOut(player.isHomeTeam())) steps.x = -steps.x;
    return steps;
}
}  // namespace

// Both sides of a duel deal the bases alike; the instructions may be the other side's to give.
void DFieldFormationManager::OnEvent(Event eType) {
    bool isHit = eType == Event::Batter_Hit || eType == Event::Batter_Hit_Rewind;
    // Must come before the new event is stored and the bases are dealt, since it is told to clear
    // the base owners as well.
    if (eType == Event::PitcherThrow_Ready) Reset(true, true);
    CurEvent = eType;
    SetupPitcherMoundCheckException();
    // A foul leaves before the hit deal, so the owners from before the pitch stay in place and the
    // event is handled as Hit_Foul from here on.
    if (isHit && Instance::INFO_CONTAINER().isFoul) return OnEvent(Event::Hit_Foul);

    if (eType == Event::PitcherThrow_Ready) DealBases();
    // The owners have to be dealt before Instruct, because OnBatterHit sends men by reading them.
    if (isHit) DealBasesForHit();
    // Runs before Instruct as well, so by the time OnBatterHit looks for idle men the pitcher
    // already has his reaction and isn't taken for one.
    if (eType == Event::Batter_Hit_Rewind) CheckPitcherHustleAtion(true);
    if (eType == Event::Batter_Hit_Pitcher_Reaction) {
        // An old record must go first: the coming check may return without storing a new one, and
        // the rewind would then replay the reaction to an earlier hit.
        PitcherRecordedAction.reset();
        CheckPitcherHustleAtion(false);
    }
    if (eType == Event::BaseDefenseFunction) IsAdditionalDefenseSituation = true;
    // The side that doesn't decide has still updated its bases above, which keeps the two books
    // alike; it just gives no orders.
    if (MayDecide()) Instruct(eType);
}

void DFieldFormationManager::Instruct(Event eType) {
    switch (eType) {
        case Event::PitcherThrow_Ready: return HoldRunner();
        case Event::Pitcher_Hold: return CoverPickOff();
        case Event::Pitcher_ThrowMotion_Start: return LeaveRunners();
        case Event::Runner_Steal: return CoverSteals();
        case Event::Steal_Defense: return Tell(Fielder(ePP_P), Kind::Avoid_Throw_Ball_Ready);
        case Event::Wild_Pitch: return CoverLooseBall(Plans::LooseBall().CatchPlayer(), false);
        case Event::NotOut: return CoverLooseBall(Fielder(ePP_C), true);
        case Event::Batter_Hit:
        case Event::Batter_Hit_Rewind: return OnBatterHit();
        case Event::Hit_Foul: return OnFoul();
        case Event::Hit_Ball_Expect_Done: return OnHitExpectDone();
        case Event::Hit_Ball_Catch:
        case Event::Hit_Ball_Catcher_Arrive_Position: return OnHitCatch();
        case Event::Outfielder_DivingMiss: return OnDivingMiss();
        case Event::Second_Relay_Setup: return OnSecondRelaySetup();
        case Event::Throw_Decision: return OnThrowDecision();
        case Event::Throw_Ball_Start: return OnThrowStart();
        case Event::Throw_Ball_After: return AfterThrow();
        case Event::Throw_Ball_Catch_Miss: return OnThrowMissed();
        case Event::Defender_Run_To_Base: return OnRunToBase();
        // The exchange uses the base up, so a later event can't act on it again.
        case Event::Runner_Reach_Base: return SetClearBase(std::exchange(ParameterBase, MBaseType::None));
        case Event::Runner_Start_To_Base: return OnRunnerStart();
        case Event::Inning_End: return LeaveField();
        default: return;
    }
}

void DFieldFormationManager::OnEventPlayer(Event eType, DPlayer* player, MBaseType Base, float startDelay) {
    if (!player) return;
    auto endAct = [&](Kind kind, Vec3 faces) {
        // Applies only while he is in an end motion, and the act is timed for the moment that
        // motion ends.
        if (DFieldFormationFunction::IsEndMotionPlay(*player))
            AddLocalBehaviour(player, kind, faces, player->EndMotionTime);
    };
    switch (eType) {
        case Event::BackupStop: return AddLocalBehaviour(player, Kind::Stop_Dash_To_Ball, player->FootStepPos(), Now());
        case Event::Catch_Miss_CatchPlayer:
            return AddFormationBehaviour(player, Kind::LoseBall_CatchAct, Plans::LooseBall().CatchPos(),
                                         Now() + startDelay);
        case Event::Hit_Catch_End_Act:
            // An infielder turns to the next likely play; an outfielder gets the origin, the point
            // OnFormationShift turns everyone toward.
            return endAct(Kind::Hit_Catch_End_Act, player->isInfielder() ? NextPlayFrom(Base) : Vec3(0));
        case Event::Throw_Catch_End_Act: return endAct(Kind::Throw_Catch_End_Act, NextPlayFrom(Base));
        case Event::Tag_End_Act: return endAct(Kind::Tag_End_Act, Utility::MoundPos);
        case Event::LoseBall_Catch_End_Act: return endAct(Kind::LoseBall_Catch_End_Act, Utility::MoundPos);
        default: return;
    }
}

void DFieldFormationManager::OnFormationShift(const FormationData& Data, bool bHomerunFormation, bool runnerOnFirst,
                                              bool runnerOnThird) {
    // Only the address is kept. HoldRunner and LeaveRunners read it during later events, so the
    // caller's data has to outlive them.
    CurFormationShiftData = &Data;
    Formation1BOnBase = Formation3BOnBase = false;
    for (auto role : fielderRoles) {
        DPlayer* player = Fielder(role);
        // In the home run formation the outfielders are left where they are.
        if (!player || (bHomerunFormation && !Utility::IsInFielder(role))) continue;
        Vec3 spot = FormationSpot(Data, role);
        // Two conditions put him at the bag: a runner on first, and a formation that asks for
        // holding him. The flag records that he really was placed there, and the later handlers
        // rely on it to know he has to leave again.
        if (role == ePP_1B && runnerOnFirst && Data.runner1B == 1) {
            spot = Data.positionFB;
            Formation1BOnBase = true;
        }
        if (role == ePP_3B && runnerOnThird && Data.runner3B == 1) {
            spot = Data.positionTB;
            Formation3BOnBase = true;
        }
        if (role == ePP_P) spot.y = FieldShape::moundHeight;
        player->SetPosition(spot);
        player->SetRotation(LookRotation(-Flat(spot)));
    }
}

// His delivery places the pitcher's feet; once he fields, the mound does.
void DFieldFormationManager::SetupPitcherMoundCheckException() {
    DPlayer* pitcher = Fielder(ePP_P);
    if (!pitcher) return;
    switch (CurEvent) {
        case Event::Pitcher_Hold:
        case Event::Steal_Defense:
        case Event::Wild_Pitch:
        case Event::Batter_Hit_Rewind: return pitcher->SetMoundCheckException(false);
        case Event::PitcherThrow_Ready:
        case Event::Pitcher_ThrowMotion_Start: return pitcher->SetMoundCheckException(true);
        default: return;
    }
}

void DFieldFormationManager::HoldRunner() {
    // The flag is set along with the formation pointer, so testing it first keeps the pointer from
    // being read before a formation has been set.
    if (Formation1BOnBase && Plans::HasRunner(ePP_RUNNER_1B))
        AddFormationBehaviour(GetBaseOwner(MBaseType::Base1), Kind::Base_Hold_Ready, CurFormationShiftData->positionFB,
                              0);
    PlayAct();
}

void DFieldFormationManager::CoverPickOff() {
    // Goes through the whole ready event again, which resets, deals the bases afresh and has the
    // runner on first held. The loop below then sends the other owners and leaves a first baseman
    // who is already holding.
    OnEvent(Event::PitcherThrow_Ready);
    for (auto base : {MBaseType::Base1, MBaseType::Base2, MBaseType::Base3})
        if (DPlayer* owner = GetBaseOwner(base); Doing(owner) != Kind::Base_Hold_Ready)
            Send(owner, Kind::Cover_To_Base, Utility::GetBasePos(base));
}

void DFieldFormationManager::LeaveRunners() {
    // The counterpart of HoldRunner: men placed at a bag by the formation go back to normal
    // positions once the delivery starts. The third baseman's target is his regular spot, not
    // positionTB, where he was standing.
    if (Formation1BOnBase && Plans::HasRunner(ePP_RUNNER_1B))
        Tell(GetBaseOwner(MBaseType::Base1), Kind::To_Defense_Position_1B);
    if (Formation3BOnBase && Plans::HasRunner(ePP_RUNNER_3B))
        Send(GetBaseOwner(MBaseType::Base3), Kind::Move_To_Defense_Position,
             FormationSpot(*CurFormationShiftData, ePP_3B));
}

void DFieldFormationManager::CoverSteals() {
    for (auto base : {MBaseType::Base2, MBaseType::Base3})
        if (auto* runner = AIFunc::GetBaseAheadRunner(base); runner && runner->isSteal())
            Send(GetBaseOwner(base), Kind::Cover_To_Base, Utility::GetBasePos(base));
}

void DFieldFormationManager::CoverLooseBall(const DPlayer* chaser, bool batterRuns) {
    // Has to run first, as the loop reads the marks it sets. On a wild pitch with a runner on
    // first, second and home are tough.
    SetupToughCoverNeedBase();
    for (auto base : homeToFirst) {
        // Called for every base, tough or not, so the chaser loses whatever he owned even where
        // nobody is sent. If the catcher chases, his second man takes home.
        DPlayer* owner = OwnerBut(base, chaser);
        // First isn't marked tough by a loose ball, so a running batter has to be asked for
        // separately.
        if (At(base).isTough || (batterRuns && base == MBaseType::Base1))
            GoNear(base, owner, Kind::Cover_Near_Base, Now());
    }
    if (!batterRuns) return;
    for (auto role : fielderRoles)
        if (role >= ePP_1B && Doing(Fielder(role)) == Kind::None) Tell(Fielder(role), Kind::Idle_Stand);
}

void DFieldFormationManager::OnThrowDecision() {
    // Clears the thrower's formation order, so it doesn't compete with the throw.
    Tell(Plans::Throw().Player(), Kind::None);
    if (DPlayer* receiver = Plans::Receive().Player()) ReadyReceiver(*receiver);
    bool fliesOverMound = Plans::Throw().Info.TargetBase == MBaseType::Base2;
    // A throw to second passes over the mound, so he ducks out of its way; for any other target he
    // can stand up.
    if (DPlayer* pitcher = Fielder(ePP_P); Doing(pitcher) == Kind::Avoid_Throw_Ball_Ready)
        Tell(pitcher, fliesOverMound ? Kind::Avoid_Throw_Ball : Kind::Idle_Stand);
}

void DFieldFormationManager::ReadyReceiver(DPlayer& receiver) {
    MBaseType base = Plans::Receive().Info.TargetBase;
    Vec3 target = Plans::Throw().Info.TargetPos;
    Kind doing = Doing(&receiver);
    // Comes before all other cases: a wide throw doesn't arrive where he is waiting, so even a man
    // already set at the base has to run for it.
    if (Plans::Receive().Info.IsThrowWide) return Send(&receiver, Kind::Cover_To_Base_Full_Speed, target);
    if (base == MBaseType::Relay) {
        if (doing != Kind::None && doing != Kind::Relay_Ready) Tell(&receiver, Kind::Relay_Ready);
    } else if (doing == Kind::Base_Ready) {
        Tell(&receiver, Kind::Base_Ready_Throw);
    } else if (doing == Kind::Approaching_Base) {
        // Reserved rather than sent at once, so that he finishes his approach and is ready from
        // the moment it ends.
        ReserveFormationBehaviour(&receiver, Kind::Base_Ready_Throw, target, GetFormationBehaviour(&receiver)->endTime);
    } else if (doing != Kind::Base_Hold_Ready && IsBase(base)) {
        Send(&receiver, Kind::Cover_To_Base_Full_Speed, target);
    }
}

MBaseType DFieldFormationManager::BaseNearerToThrower(const DPlayer& thrower) const {
    constexpr float worthSwapping = 2;
    for (auto base : homeToFirst) {
        DPlayer* owner = GetBaseOwner(base);
        if (!owner || base == Plans::Throw().Info.TargetBase) continue;
        Vec3 bag = Utility::GetBasePos(base);
        // The margin prevents swaps that gain little: a thrower 5 away from the bag takes over
        // only if its owner is more than 7 away. His own base can never qualify, as both distances
        // are then the same. The first base that passes wins, looking from home to first, not the
        // one with the largest gain.
        if (glm::distance(owner->FootStepPos(), bag) > glm::distance(thrower.FootStepPos(), bag) + worthSwapping)
            return base;
    }
    return MBaseType::None;
}

// The thrower is free now: he takes over a base that is nearer to him than to its owner.
void DFieldFormationManager::OnThrowStart() {
    auto& thrown = Plans::Throw();
    if (DPlayer* thrower = thrown.SetupDone ? thrown.Player() : nullptr) {
        if (MBaseType base = BaseNearerToThrower(*thrower); base != MBaseType::None) {
            // Read before the owner is told to stand and the base changes hands, so the thrower
            // carries on the kind of cover the owner had. At a base nobody was covering he becomes
            // owner but gets no order.
            CoverLevel level = At(base).level;
            Tell(GetBaseOwner(base), Kind::Idle_Stand);
            HandOver(base, thrower);
            if (level == CoverLevel::Near) GoNear(base, thrower, Kind::Cover_Near_Base, Now() + 1);
            if (level == CoverLevel::Fast || level == CoverLevel::On)
                AddFormationBehaviour(thrower, Kind::Cover_To_Base, Utility::GetBasePos(base), Now() + 1);
        } else if (!thrown.Info.IsHold) {
            // Without a base to take he relaxes one second after the throw's delay is over; when
            // he merely holds the ball, he isn't told anything.
            ReserveFormationBehaviour(thrower, Kind::Idle_Stand, thrower->FootStepPos(), thrown.Info.DelayEndTime + 1);
        }
    }
    // From his catch animation on the receive plan moves him, and a reserved behaviour must not
    // break into it.
    if (auto& receive = Plans::Receive(); receive.SetupDone)
        RemoveReserveFormationBehaviour(receive.Player(), receive.Info.CatchAnimationStartTime, false);
    // Whom it isn't meant for takes his arms down, and then has a moment to see where it goes.
    if (DPlayer* relayMan = GetBaseOwner(MBaseType::Relay); FliesPastRelay() && Doing(relayMan) == Kind::Relay_Ready)
        relayMan->SetTrigger(AniParam::Idle);
}

void DFieldFormationManager::AfterThrow() {
    DPlayer* relayMan = GetBaseOwner(MBaseType::Relay);
    if (FliesPastRelay() && Doing(relayMan) == Kind::Relay_Ready) Tell(relayMan, Kind::Idle_Stand);
    ReadyBackUps();
}

// If the receiver goes after the ball himself, the nearest man without a base takes his.
void DFieldFormationManager::OnThrowMissed() {
    constexpr float looksAfterBall = 2;
    DPlayer* receiver = Plans::Receive().Player();
    MBaseType base = GetOwnBase(receiver);
    Vec3 bag = Utility::GetBasePos(base);
    // Someone else picks the ball up, so the receiver keeps his base and turns back to it after
    // watching the ball for a moment.
    if (receiver != Plans::LooseBall().CatchPlayer())
        return AddFormationBehaviour(receiver, Kind::Near_Base_Ready, bag, Now() + looksAfterBall);
    if (base == MBaseType::None || base == MBaseType::Relay) return;

    DPlayer* nearest = nullptr;
    for (auto role : fielderRoles) {
        DPlayer* player = Fielder(role);
        // The relay man counts as having a base here and isn't drawn away. The receiver is skipped
        // too, since he still owns the base in question.
        if (!player || GetOwnBase(player) != MBaseType::None) continue;
        if (!nearest || glm::distance(player->FootStepPos(), bag) < glm::distance(nearest->FootStepPos(), bag))
            nearest = player;
    }
    if (!nearest) return;
    // He can't stay the substitute for another base while he looks after this one.
    RemoveFromSecondBase(nearest);
    SetBaseOwner(base, nearest);
    GoNear(base, nearest, Kind::Cover_Near_Base, Now());
}

// The owner makes way for the one who carries the ball there.
void DFieldFormationManager::OnRunToBase() {
    MBaseType base = Plans::RunToBase().Info.Base;
    DPlayer *carrier = Plans::RunToBase().Player(), *owner = GetBaseOwner(base);
    if (owner && owner != carrier) {
        // An owner at the base or about to arrive would be in the way and has to move; one further
        // off simply stops where he is.
        if (At(base).level > CoverLevel::None || Doing(owner) == Kind::Approaching_Base)
            Send(owner, Kind::Jog_Near_Base, PlaceToYield(base, *owner, *carrier));
        else
            Tell(owner, Kind::Idle_Stand);
        // The displaced owner stays in the book as second man, so he can step in again if the
        // carrier leaves the base.
        HandOver(base, carrier);
    }
    if (base == MBaseType::Base1) ReadyBackUps();
}

void DFieldFormationManager::OnRunnerStart() {
    // Taken before the early return, so a base named outside a base play isn't left over for a
    // later event.
    MBaseType base = std::exchange(ParameterBase, MBaseType::None);
    if (!IsAdditionalDefenseSituation || SetCoverNextBase(base, GetBaseOwner(base))) return;
    // The second man is tried when the owner can't go, and becomes owner only if he will really
    // cover; the old owner then takes the second slot.
    if (DPlayer* second = GetBaseOwner(base, true); SetCoverNextBase(base, second)) HandOver(base, second);
}

void DFieldFormationManager::ReadyBackUps() {
    for (auto role : {ePP_C, ePP_RF})
        if (Doing(Fielder(role)) == Kind::Base_BackUp_1B) Tell(Fielder(role), Kind::Base_BackUp_1B_Ready);
}

void DFieldFormationManager::LeaveField() {
    for (auto role : fielderRoles)
        if (DPlayer* player = Fielder(role))
            AddFormationBehaviour(player, Kind::Go_Dugout, DugoutSteps(*player), DugoutTime(*player));
}

// Whoever made the out enjoys it for a moment.
float DFieldFormationManager::DugoutTime(const DPlayer& player) const {
    // A time set beforehand is final: it is a point on the play clock, not a delay, and nothing is
    // added to it.
    if (player.goDugoutTime >= 0) return player.goDugoutTime;
    float delay = 0.5f;
    if (player.DefenseRole() == ePP_P && Instance::INFO_CONTAINER().hitResult == HitResult::StrikeOut) delay = 2;
    if (player.State == DEFENSE_STATE_TYPE::HitCatch) delay = Plans::Catch().IsToEndMotion() ? 1.5f : 1;
    // Later cases overrule earlier ones, so a man who caught the ball and then made the tag waits
    // 2.5. At time 10 that gives 12.5, or later if his end motion lasts longer, because nobody
    // leaves in the middle of one.
    if (Plans::Tag().Player() == &player && player.DefenseRole() == dManager.BallHavePlayer) delay = 2.5f;
    return std::max(Now() + delay, player.EndMotionTime);
}
}  // namespace Tavo::Mechanism
