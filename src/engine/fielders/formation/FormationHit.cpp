// What those without the ball do when it is hit.
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationFunction.h"
#include "engine/fielders/formation/DFieldFormationManager.h"

namespace Tavo::Mechanism {
namespace {
// Decides how infielders, outfielders, pitcher and catcher move once the ball is hit and a
// teammate is to field it. OnBatterHit works in layers: tough bases get their men first,
// infielders still idle react to the ball, outfielders run toward it, and the back-up at first is
// settled last. Later events adjust those orders by looking at what each man is doing: when the
// flight is known, on the catch, on a diving miss and when the relay is set up again. The handlers
// lean on the catch plan and the base owners, so both have to be in place before the hit is
// handled.
bool PlaysOnOtherSide(const DPlayer& infielder) {
    auto role = infielder.DefenseRole();
    return Instance::INFO_CONTAINER().LRValue > 0 ? role == ePP_SS || role == ePP_3B : role == ePP_1B || role == ePP_2B;
}

bool IsPopUpBehindPitcher() {
    auto* arc = Plans::FirstArc();
    // With no catch plan or no first arc there is nothing to judge, and the pitcher then looks as
    // he would at a grounder.
    if (!Plans::Catch().SetupDone || !arc) return false;
    float depth = glm::length(arc->ImpactPos);
    return arc->GetMaxY() > DDefine::Pitcher_Fly_Look_Reaction_Min_Height &&
           depth > DDefine::Pitcher_Fly_Look_Reaction_Min_Dist && depth < DDefine::Pitcher_Fly_Look_Reaction_Max_Dist;
}

// Runners round second and third close before the base, so he waits for the throw behind it.
Vec3 ClearOfRunners(MBaseType base) {
    constexpr float behindBase = 1.5f;
    if (base != MBaseType::Base2 && base != MBaseType::Base3) return Utility::GetBaseNearPos(base);
    return Utility::ExtendVector(Utility::MoundPos, Utility::GetBasePos(base), behindBase);
}

bool IsLowBallTowardFirst() {
    constexpr float wide = 30, low = 20;
    auto& info = Instance::INFO_CONTAINER();
    // Both limits are exclusive: 35 to the side and 10 high counts, while exactly 30 to the side
    // doesn't.
    return !info.isFoul && info.LRValue > wide && info.LHValue < low;
}
}  // namespace

void DFieldFormationManager::OnBatterHit() {
    // OwnerBut runs for each base, so the man fielding the ball is replaced as owner everywhere,
    // though only tough bases get someone sent at once. These men no longer look idle to
    // SendInfielders.
    for (auto base : homeToFirst)
        if (DPlayer* owner = OwnerBut(base, Plans::Catch().CatchPlayer()); At(base).isTough)
            Send(owner, Kind::Cover_To_Base, Utility::GetBasePos(base));
    SendInfielders();
    SendOutfielders();
    // Has to follow SendOutfielders, which gives the right fielder a dash; in the other order the
    // dash would replace his back-up of first.
    BackUpFirst();
}

// Those whom no base needs at once try for the ball. On an infield ball the nearest of them backs up its fielder.
void DFieldFormationManager::SendInfielders() {
    // Idle means having no order, or merely going back to position after the runner was held. The
    // pitcher passes only if no reaction was chosen for him earlier.
    auto isIdle = [&](const DPlayer& player) {
        Kind doing = Doing(&player);
        return player.DefenseRole() > ePP_C && &player != Plans::Catch().CatchPlayer() &&
               (doing == Kind::None || doing == Kind::Move_To_Defense_Position ||
                doing == Kind::To_Defense_Position_1B);
    };
    auto wayToCatch = [](const DPlayer* player) {
        return glm::distance(player->FootStepPos(), Plans::Catch().CatchPos());
    };

    DPlayer* nearest = nullptr;
    for (auto base : {MBaseType::Relay, MBaseType::BaseH, MBaseType::Base3, MBaseType::Base2, MBaseType::Base1}) {
        DPlayer* owner = GetBaseOwner(base);
        if (!owner || !isIdle(*owner)) continue;
        // Every idle owner gets a reaction here, a hustle or just a look. The tests below rely on
        // it, since they ask again what he is doing.
        CheckHustleAction(*owner);
        if (Plans::IsFieldedInInfield()) {
            // With a positive LRValue the shortstop and third baseman are passed over as helpers;
            // otherwise it is the first and second basemen.
            if (PlaysOnOtherSide(*owner)) continue;
            if (base != MBaseType::BaseH && (!nearest || wayToCatch(owner) < wayToCatch(nearest))) nearest = owner;
        }
        if (base == MBaseType::Base1 && Doing(owner) == Kind::Look_Hit_Ball)
            Send(owner, Kind::Cover_To_Base, Utility::GetBasePos(base));
    }
    // A nearest man who already hustles or covers first keeps that order, and nobody else is sent
    // in his place.
    if (nearest && (Doing(nearest) == Kind::None || Doing(nearest) == Kind::Look_Hit_Ball)) DashToBall(*nearest);
}

void DFieldFormationManager::DashToBall(DPlayer& player) {
    constexpr float room = 5;
    Vec3 foot = player.FootStepPos(), catchPos = Plans::Catch().CatchPos();
    float time = Plans::Catch().MoveEndTime, way = player.Safe_Speed_By_Time(time) * time;
    // He stops short of the fielder. With 20 to go and 18 within reach, 20 is below 23, so he runs
    // 15 and the time is worked out anew for that way. With only 10 within reach he runs those 10
    // in the full time.
    if (float distance = glm::distance(foot, catchPos); distance < way + room) {
        way = distance < room ? distance : distance - room;
        time = way / player.Safe_Speed_By_Dist(way);
    }
    Vec3 target = Utility::GetAwayPosition(foot, catchPos, way);
    Send(&player, Kind::Dash_To_Ball, target);
    ReserveFormationBehaviour(&player, Kind::Stop_Dash_To_Ball, target, time);
}

void DFieldFormationManager::SendOutfielders() {
    constexpr float givesUpAfter = 2;
    auto type = Instance::INFO_CONTAINER().hitBallCatchType;
    for (auto role : outfield) {
        DPlayer* player = Fielder(role);
        if (!player || player == Plans::Catch().CatchPlayer()) continue;
        Send(player, Kind::Dash_To_Ball, DFieldFormationFunction::CalcOutfielderHustlePos(*player));
        // Nobody will catch this one, so they run for two seconds and give up. On other balls the
        // stop is timed to the end of the dash just given, which is why the behaviour is fetched
        // after Send.
        if (type == HITBALL_CATCH_TYPE::HomeRun || type == HITBALL_CATCH_TYPE::None)
            ReserveFormationBehaviour(player, Kind::Stop_Dash_To_Ball, player->FootStepPos(), Now() + givesUpAfter);
        else if (auto* dash = GetFormationBehaviour(player); dash && Plans::Catch().SetupDone)
            ReserveFormationBehaviour(player, Kind::Stop_Dash_To_Ball, Plans::Catch().CatchPos(), dash->endTime);
    }
}

// The catcher does it, unless he has a plate to guard.
void DFieldFormationManager::BackUpFirst() {
    if (!At(MBaseType::Base1).isTough) return;
    Vec3 behindFirst = Utility::GetBaseBackupPos(MBaseType::Base1);
    // With a runner on second or third the catcher must stay at home, so the right fielder comes
    // in, and only for a ball fielded in the infield. In the other case the catcher goes, unless
    // he is fielding the ball himself.
    if (Plans::HasRunnerInScoringPosition()) {
        if (Plans::IsFieldedInInfield()) Send(Fielder(ePP_RF), Kind::Base_BackUp_1B, behindFirst);
    } else if (Plans::Catch().CatchPlayer() != Fielder(ePP_C)) {
        AddFormationBehaviour(Fielder(ePP_C), Kind::Base_BackUp_1B, behindFirst, Now() + 1);
    }
}

void DFieldFormationManager::CheckPitcherHustleAtion(bool isRewind) {
    constexpr float withoutPlan = 1.5f;
    DPlayer* pitcher = Fielder(ePP_P);
    auto& plan = Plans::Catch();
    // A pitcher who fields the ball or is already on his way to a base must not be distracted by a
    // reaction.
    if (!pitcher || pitcher == plan.CatchPlayer() || Doing(pitcher) == Kind::Cover_To_Base) return;
    // Returns before anything is recorded. The rewind passes the same test again and so comes to
    // the same order.
    if (IsLowBallTowardFirst()) return GoNear(MBaseType::Base1, pitcher, Kind::Pitcher_1B_Cover_Try, Now());
    // Replays the first pass in full, with its original start time and parameter, so the motion
    // lines up with what was shown before.
    if (auto& first = PitcherRecordedAction; isRewind && first)
        return AddFormationBehaviour(pitcher, first->actionType, first->endPos, first->startTime, first->parameter);

    // A lunge is worked out in the first pass only. A rewind that has no record falls back to
    // looking at the catch position, or at where the ball is after 1.5 seconds if there is no
    // catch plan.
    if (auto lunge = isRewind ? std::nullopt : DFieldFormationFunction::CalcPitcherLinedriveHustle(*pitcher))
        Send(pitcher, Kind::Hustle_LineDrive_Pitcher, *lunge);
    else
        AddFormationBehaviour(pitcher, Kind::Look_Hit_Ball_Pitcher,
                              plan.SetupDone ? plan.CatchPos() : Plans::Ball().GetPosition(withoutPlan), Now(),
                              IsPopUpBehindPitcher() ? Behaviour::lookAtFly : Behaviour::lookAtGrounder);
    // Stores what he was actually given, lunge or look, for the rewind to repeat.
    if (!isRewind) PitcherRecordedAction = orders[+ePP_P].current;
}

void DFieldFormationManager::CheckHustleAction(DPlayer& player) {
    auto hustle = DFieldFormationFunction::CalcInfielderHustle(player);
    if (!hustle)
        Tell(&player, Kind::Look_Hit_Ball);
    else if (hustle->TexasFlyHustle)
        AddFormationBehaviour(&player, Kind::Hustle_To_Texas_Fly_Ball, hustle->hustlePos, hustle->ballTime);
    else if (Now() > std::max(0.0f, hustle->ballTime - DDefine::Hustle_Motion_Time))
        Send(&player, Kind::Hustle_To_Ball_Action, hustle->hustlePlayerPos);
    else
        AddFormationBehaviour(&player, Kind::Hustle_To_Ball, hustle->hustlePlayerPos, hustle->ballTime);
}

void DFieldFormationManager::OnFoul() {
    // Pitcher and catcher aren't told anything here, and the man going for the foul keeps his run.
    for (auto role : fielderRoles)
        if (role >= ePP_1B && role != Plans::Catch().CatchPlayerRole()) Tell(Fielder(role), Kind::Look_Hit_Ball);
}

void DFieldFormationManager::JogToBases(Kind insteadOf) {
    // Touches only owners still doing the given thing, so anyone with a more urgent order keeps
    // it.
    for (auto base : homeToFirst)
        if (DPlayer* owner = GetBaseOwner(base); Doing(owner) == insteadOf)
            Send(owner, Kind::Jog_Near_Base, ClearOfRunners(base));
}

// They have seen enough of the ball to know their jobs.
void DFieldFormationManager::OnHitExpectDone() {
    auto type = Instance::INFO_CONTAINER().hitBallCatchType;
    DPlayer *pitcher = Fielder(ePP_P), *relayMan = GetBaseOwner(MBaseType::Relay);
    // A pitcher without an order is given a look first, so that JogToBases below can pick him up
    // if he owns a base.
    if (pitcher != Plans::Catch().CatchPlayer() && Doing(pitcher) == Kind::None) Tell(pitcher, Kind::Look_Hit_Ball);
    bool isRelayManFree = Doing(relayMan) == Kind::Look_Hit_Ball;

    if (Plans::IsOutfieldBall(type)) {
        if (isRelayManFree) Tell(relayMan, Kind::Move_To_Relay);
        JogToBases(Kind::Look_Hit_Ball);
        // Sent after JogToBases, so for the pitcher backing up home wins over a jog to a base he
        // may own.
        if (Plans::HasRunnerInScoringPosition())
            Send(pitcher, Kind::Base_BackUp_HB, Utility::GetBaseBackupPos(MBaseType::BaseH));
    } else if (type == HITBALL_CATCH_TYPE::HomeRun && isRelayManFree) {
        // No positive time means the ball doesn't pass over the fence, and the relay man stays as
        // he is. Otherwise he lines up with the spot where it leaves.
        if (float leaves = Plans::Ball().GetOverFenceTime(); leaves > 0)
            Send(relayMan, Kind::Move_To_Relay,
                 DFieldFormationFunction::CalcRelayPos(*relayMan, DDefine::Default_Base_Cover_Delay, leaves,
                                                       Plans::Ball().GetPosition(leaves)));
    }
}

void DFieldFormationManager::OnHitCatch() {
    // The batter is as good as out on an easy fly, so men running to cover a base can slow down.
    if (Instance::INFO_CONTAINER().hitBallCatchType == HITBALL_CATCH_TYPE::EasyInfieldFly)
        JogToBases(Kind::Cover_To_Base);
    // After a missed dive the ball is still loose, so the outfielders keep running until
    // OnDivingMiss gives them new targets.
    if (Plans::Catch().IsOutFielderDivingFail()) return;
    for (auto role : outfield)
        if (Doing(Fielder(role)) == Kind::Dash_To_Ball) Tell(Fielder(role), Kind::Stop_Dash_To_Ball);
}

// All outfielders run after the ball, the diver once he is back on his feet.
void DFieldFormationManager::OnDivingMiss() {
    constexpr float beforePickUp = 0.5f, shortestRun = 0.1f, room = 2;
    auto& loose = Plans::LooseBall();
    for (auto role : outfield) {
        DPlayer* player = Fielder(role);
        if (!player || player == loose.CatchPlayer()) continue;
        float start = Now() + (player == Plans::Catch().CatchPlayer() ? DDefine::DivingMissDelay : 0);
        // They should arrive half a second before the pick-up. If that is due at 6 and it is now
        // 3, they have 2.5 seconds; the diver has less because he starts later. The minimum of 0.1
        // keeps the time positive when the ball is nearly reached.
        float duration = std::max(loose.Time() - beforePickUp - start, shortestRun);
        Vec3 foot = player->FootStepPos();
        // Limited by what he can run in that time and by staying 2 away from the ball, and never
        // below zero for someone already closer.
        float way = std::min(player->Safe_Speed_By_Time(duration) * duration,
                             std::max(FlatDistance(foot, loose.CatchPos()) - room, 0.0f));
        ReserveFormationBehaviour(player, Kind::Backup_OutField_Catch_Fail_Ball,
                                  Utility::GetAwayPosition(foot, loose.CatchPos(), way), start);
    }
    Tell(GetBaseOwner(MBaseType::Relay), Kind::Move_To_Relay);
}

// The relay man has gone after the ball himself. A neighbour who is better placed swaps jobs with him.
void DFieldFormationManager::OnSecondRelaySetup() {
    using enum FIELD_FORMATION_BEHAVIOUR;
    constexpr float shallowCentre = 70;
    DPlayer* relayMan = GetBaseOwner(MBaseType::Relay);
    // In the first pass, or with nobody at the relay point, there is no job to swap.
    if (!dManager.isAfterRewind || !relayMan) return;
    MBaseType target = DFieldFormationFunction::GetRelayTarget();
    Vec3 catchPos = Plans::Catch().CatchPos();

    auto assign = [&](DPlayer* player, Kind job) {
        if (!player) return;
        // The new job starts when his current behaviour allows it, not at once, and is given from
        // where he stands.
        AddFormationBehaviour(player, job, player->FootStepPos(),
                              DFieldFormationFunction::GetSecondPlayStartTime(GetFormationBehaviour(player)));
    };
    auto isNearer = [&](const DPlayer* player, Vec3 place) {
        return player && glm::distance(player->FootStepPos(), place) < glm::distance(relayMan->FootStepPos(), place);
    };
    auto offerRelay = [&](MBaseType base, Kind takeOverBase) {
        DPlayer* neighbour = GetBaseOwner(base);
        // A missing neighbour counts as not nearer, and so does one at equal distance, so in doubt
        // the relay man keeps the relay.
        if (!isNearer(neighbour, DFieldFormationFunction::BestRelayPos(target, catchPos)))
            return assign(relayMan, Second_Base_Cover_RELAY);
        assign(neighbour, Second_Base_Cover_RELAY);
        assign(relayMan, takeOverBase);
    };

    auto role = Plans::Catch().CatchPlayerRole();
    if (role == ePP_CF && target == MBaseType::BaseH && glm::length(catchPos) < shallowCentre) {
        DPlayer* atSecond = GetBaseOwner(MBaseType::Base2);
        // For a shallow ball to centre with the throw going home, the first baseman relays. Of the
        // other two, the one nearer to second covers it and the other takes first; at equal
        // distance the relay man gets second.
        bool keepsSecond = isNearer(atSecond, Utility::GetBasePos(MBaseType::Base2));
        assign(GetBaseOwner(MBaseType::Base1), Second_Base_Cover_RELAY);
        assign(keepsSecond ? relayMan : atSecond, Second_Base_Cover_1B);
        assign(keepsSecond ? atSecond : relayMan, Second_Base_Cover_2B);
    } else if (role == ePP_CF) {
        offerRelay(MBaseType::Base2, Second_Base_Cover_2B);
    } else if (role == ePP_RF) {
        offerRelay(MBaseType::Base1, Second_Base_Cover_1B);
    } else if (role == ePP_LF) {
        offerRelay(MBaseType::Base3, Second_Base_Cover_3B);
    }
}
}  // namespace Tavo::Mechanism
