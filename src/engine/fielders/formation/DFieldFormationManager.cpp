// How a behaviour waits, becomes current, is played, and what follows it.
#include "engine/fielders/formation/DFieldFormationManager.h"

#include <bitset>

#include "engine/core/CallBackManager.h"
#include "engine/core/DInvokeManager.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationFunction.h"

namespace Tavo::Mechanism {
namespace {
const DFieldFormationBehaviour* IfAny(const std::optional<DFieldFormationBehaviour>& order) {
    return order ? &*order : nullptr;
}
}  // namespace

// Without ResetBaseOwner the owners keep their bases, but level and arrival time start afresh.
// Orders go for everybody, waiting ones too.
void DFieldFormationManager::Reset(bool ResetBaseOwner, bool ResetReceivedPacket) {
    for (auto& cover : covers) cover = ResetBaseOwner ? Cover{} : Cover{cover.owner, cover.second};
    orders = {};
    if (ResetReceivedPacket) ReceivedPacket.clear();
    ParameterBase = MBaseType::None;
    CurEvent = Event::None;
    Set_Behaviour_ByHost = IsAdditionalDefenseSituation = false;
}

// Promotion goes before PlayAct, so a reservation that comes due is played in the same step.
// thisPlayerOnly limits just the promotion: the others' unplayed acts are still played.
void DFieldFormationManager::Update(float CurTime, DPlayer* thisPlayerOnly) {
    PlayAct_Local(CurTime);
    if (MayDecide()) PromoteReservations(CurTime, thisPlayerOnly);
    PlayAct();
    Update_ReceivedPacket(CurTime);
}

// Moves the times to a clock that restarts at CurTime: with 10, a start at 12.5 becomes 2.5. A
// reservation's end needs no shift, as promotion builds a new behaviour that works out its own.
void DFieldFormationManager::ReCalcCurTime(float CurTime) {
    for (auto& [current, reserved, local] : orders) {
        if (current) {
            current->startTime -= CurTime;
            current->endTime -= CurTime;
        }
        if (reserved) reserved->startTime -= CurTime;
        if (local) local->startTime -= CurTime;
    }
}

bool DFieldFormationManager::IsFormationHost() const {
    return dManager.IsMyClientControl() || dManager.IsReplayPlaying();
}

float DFieldFormationManager::Now() const { return dManager.CurTime; }
DPlayer* DFieldFormationManager::Fielder(E_PLAYER_POSITION role) const { return dManager.GetDPlayer(role); }

// One who has meanwhile left for the bat or the bench has none that count.
size_t DFieldFormationManager::SlotOf(const DPlayer* player) {
    // Slot 0 stands for nobody. The methods below that fill a slot refuse it, so lookups for null
    // or for a non-defender find nothing.
    return player && Utility::IsDefenser(player->DefenseRole()) ? +player->DefenseRole() : 0;
}

// The pointer leads into the slot itself, so don't keep it across a call that gives, clears or
// resets orders. Null means that he has none.
const DFieldFormationBehaviour* DFieldFormationManager::GetFormationBehaviour(const DPlayer* player) const {
    return IfAny(orders[SlotOf(player)].current);
}

const DFieldFormationBehaviour* DFieldFormationManager::GetReserveFormationBehaviour(const DPlayer* player) const {
    return IfAny(orders[SlotOf(player)].reserved);
}

FIELD_FORMATION_BEHAVIOUR DFieldFormationManager::Doing(const DPlayer* player) const {
    auto* behaviour = GetFormationBehaviour(player);
    return behaviour ? behaviour->actionType : Kind::None;
}

void DFieldFormationManager::AddFormationBehaviour(DPlayer* player, Kind kind, Vec3 target, float startTime,
                                                   int parameter) {
    if (!MayDecide() || !SlotOf(player)) return;
    auto& his = orders[SlotOf(player)];
    // Both go first, so a new order also cancels what was to follow the old one. Kind::None just
    // clears; his local act isn't touched.
    his.current.reset();
    his.reserved.reset();
    if (kind == Kind::None) return;
    auto& behaviour = his.current.emplace(*player, kind, target, startTime, parameter);
    // Goes before OnSecondCoverSetup, which may give him another base: the level of the old one
    // has to be cleared while he still owns it.
    OnAfterBehavSetup(behaviour);
    OnSecondCoverSetup(behaviour);
}

void DFieldFormationManager::Tell(DPlayer* player, Kind kind) {
    if (player) Send(player, kind, player->FootStepPos());
}

void DFieldFormationManager::ReserveFormationBehaviour(DPlayer* player, Kind kind, Vec3 target, float startTime) {
    if (!MayDecide() || !SlotOf(player)) return;
    auto& reserved = orders[SlotOf(player)].reserved;
    reserved.reset();
    if (kind != Kind::None) reserved.emplace(*player, kind, target, startTime);
}

// There is no MayDecide check here, so a side that may not decide can add local acts too. They sit
// beside current and reserved and replace neither.
void DFieldFormationManager::AddLocalBehaviour(DPlayer* player, Kind kind, Vec3 target, float startTime) {
    if (SlotOf(player) && kind != Kind::None) orders[SlotOf(player)].local.emplace(*player, kind, target, startTime);
}

void DFieldFormationManager::RemoveReserveFormationBehaviour(DPlayer* player, float fTime, bool noUpdate) {
    if (!MayDecide() || !player) return;
    // What is due by now gets promoted first, or it could be cancelled below. Afterwards fTime is
    // a deadline: with 5, a reservation for 6 is dropped, while one for 4 stays and plays only if
    // it is promoted before 5.
    if (!noUpdate) Update(Now(), player);
    auto& reserved = orders[SlotOf(player)].reserved;
    if (!reserved) return;
    reserved->NeverPlayAfter = fTime;
    if (fTime < reserved->startTime) reserved.reset();
}

void DFieldFormationManager::RemoveReserveCatchEndBehaviour(DPlayer* player) {
    if (auto& local = orders[SlotOf(player)].local; local && local->IsEndAct()) local->needPlayAction = false;
}

void DFieldFormationManager::OnAfterBehavSetup(Behaviour& behaviour) {
    using enum FIELD_FORMATION_BEHAVIOUR;
    DPlayer* player = behaviour.Player;
    Vec3 endPos = behaviour.endPos;
    float end = behaviour.endTime;
    // Stands in when he owns no base, so the cases below can write to base without asking.
    Cover nowhere;
    Cover& base = GetOwnBase(player) == MBaseType::None ? nowhere : At(GetOwnBase(player));
    auto then = [&](Kind next) { ReserveFormationBehaviour(player, next, endPos, end); };
    auto arrives = [&](CoverLevel level, Kind next) {
        base.level = level;
        base.onBaseTime = end;
        then(next);
    };
    bool receives = Plans::Needs(Plans::Receive(), *player);

    // Cleared first, so a kind that sets no level below leaves his base uncovered.
    base.level = CoverLevel::None;
    switch (behaviour.actionType) {
        case Look_Hit_Ball_Pitcher:
        case Hustle_LineDrive_Pitcher: return FollowReaction(behaviour, end);
        case Stop_Dash_To_Ball: return FollowReaction(behaviour, behaviour.startTime + 1);
        case Pitcher_1B_Cover_Try:
        case Avoid_Throw_Ball: return then(Idle_Stand);
        case Dash_To_Ball: {
            // He chases until the ball has gone as far from home as his own end point, or until
            // LiveTime if no positive time comes back.
            float ballPasses = Plans::Ball().Calc_Distance_Time(glm::length(endPos));
            return ReserveFormationBehaviour(player, Stop_Dash_To_Ball, endPos,
                                             ballPasses > 0 ? ballPasses : Plans::Ball().LiveTime);
        }
        // The level is Fast during the run, None during Approaching_Base, and On with Base_Ready.
        // If the run ends at 3 and Approaching_Base_Time were 0.5, onBaseTime would be 3.5.
        case Cover_To_Base:
            base.level = CoverLevel::Fast;
            base.onBaseTime = end + DDefine::Approaching_Base_Time;
            // He may own two bases: he steps onto the one that he has run to.
            return ReserveFormationBehaviour(player, Approaching_Base, Utility::GetBasePos(NearestBase(endPos)), end);
        case Cover_To_Base_Full_Speed:
            return arrives(CoverLevel::Fast,
                           receives && !Plans::Receive().Info.IsRunCatch ? Base_Ready_Throw : Base_Ready);
        case Approaching_Base: return arrives(CoverLevel::None, receives ? None : Base_Ready);
        case Cover_Near_Base: return arrives(CoverLevel::Fast, Near_Base_Ready);
        case Jog_Near_Base: return arrives(CoverLevel::Slow, Near_Base_Ready);
        case Move_To_Relay: return arrives(CoverLevel::Fast, Relay_Ready);
        case Base_Ready:
        case Base_Ready_Throw:
        case Base_Hold_Ready: base.level = CoverLevel::On; return;
        case Near_Base_Ready: base.level = CoverLevel::Near; return;
        case Move_To_Defense_Position: return then(Ready_Defense_Position);
        case Hustle_To_Ball:
        case Hustle_To_Ball_Action:
        case Hustle_To_Texas_Fly_Ball: return FollowHustle(behaviour);
        case Base_BackUp_1B: return then(Base_BackUp_1B_Ready);
        case Base_BackUp_HB: return then(Base_BackUp_HB_Ready);
        case Backup_OutField_Catch_Fail_Ball: return then(Stop_Dash_To_Ball);
        case LoseBall_CatchAct: behaviour.endTime = Plans::LooseBall().Time(); return;
        default: return;
    }
}

bool DFieldFormationManager::HasToRelay(const DPlayer* player) const {
    return player == GetBaseOwner(MBaseType::Relay) && !Plans::IsFieldedInInfield();
}

void DFieldFormationManager::FollowReaction(const Behaviour& behaviour, float idleTime) {
    // The relay man doesn't wait for idleTime: he is due to leave 1 second after the reaction
    // began.
    DPlayer* player = behaviour.Player;
    if (HasToRelay(player))
        ReserveFormationBehaviour(player, Kind::Move_To_Relay, player->FootStepPos(), behaviour.startTime + 1);
    else
        ReserveFormationBehaviour(player, Kind::Idle_Stand, behaviour.endPos, idleTime);
}

// When the relay man goes after the ball, the jobs are dealt anew before the outfielder has it.
void DFieldFormationManager::FollowHustle(const Behaviour& behaviour) {
    constexpr float beforeCatch = 2, latestAfterLunge = 2;
    if (!HasToRelay(behaviour.Player)) {
        float rest = behaviour.actionType == Kind::Hustle_To_Texas_Fly_Ball ? 1 : 2;
        return ReserveFormationBehaviour(behaviour.Player, Kind::Idle_Stand, behaviour.endPos,
                                         behaviour.endTime + rest);
    }
    // The earliest limit wins: an end at 4 and a catch at 5 give 3, and Hustle_To_Ball cuts that
    // to 2. He gets no reservation here, so what he does next is left to the event.
    float delay = behaviour.endTime;
    if (Plans::Catch().SetupDone) delay = std::min(delay, Plans::Catch().Time() - beforeCatch);
    if (behaviour.actionType == Kind::Hustle_To_Ball) delay = std::min(delay, latestAfterLunge);
    DInvokeManager::Invoke(
        "OnSecondRelaySetup", [this] { OnEvent(Event::Second_Relay_Setup); }, delay);
}

void DFieldFormationManager::OnSecondCoverSetup(const Behaviour& behaviour) {
    Kind kind = behaviour.actionType;
    if (kind < Kind::Second_Base_Cover_1B || kind > Kind::Second_Base_Cover_RELAY) return;
    DPlayer* player = behaviour.Player;
    // The offset from Second_Base_Cover_1B is added to Base1, so these kinds have to be declared
    // in the same order as the bases, without gaps.
    auto base = MBaseType(+MBaseType::Base1 + +kind - +Kind::Second_Base_Cover_1B);
    SetBaseOwner(base, player);
    if (base == MBaseType::Relay)
        ReserveFormationBehaviour(player, Kind::Move_To_Relay, player->FootStepPos(), behaviour.startTime);
    else
        ReserveFormationBehaviour(player, Kind::Cover_Near_Base, Utility::GetBaseNearPos(base), behaviour.startTime);
}

void DFieldFormationManager::PromoteReservations(float CurTime, DPlayer* thisPlayerOnly) {
    for (auto& his : orders) {
        if (!his.reserved || his.reserved->startTime >= CurTime) continue;
        if (thisPlayerOnly && his.reserved->Player != thisPlayerOnly) continue;
        // Taken out of the slot first, as AddFormationBehaviour clears it and may reserve the next
        // step there. The planned start is passed on, so a step due at 3.00 and promoted at 3.02
        // still counts from 3.00 and delays don't add up along a chain.
        Behaviour due = *std::exchange(his.reserved, std::nullopt);
        if (due.NeverPlayAfter > CurTime) AddFormationBehaviour(due.Player, due.actionType, due.endPos, due.startTime);
    }
}

void DFieldFormationManager::PlayAct() {
    for (auto& his : orders) {
        if (!his.current || !his.current->needPlayAction || !MayDecide()) continue;
        // Cleared before the act, so the order is played once and a new one that the act might
        // bring about keeps its own flag.
        his.current->needPlayAction = false;
        if (Set_Behaviour_ByHost) Instance::CALLBACK_MANAGER().sender().OnSend_N_MATCH_FORMATION_BEHAV(*his.current);
        dManager.ACT_MANAGER().FieldFormationAct(*his.current);
    }
}

void DFieldFormationManager::PlayAct_Local(float CurTime) {
    for (auto& his : orders) {
        auto& local = his.local;
        if (!local || !local->needPlayAction || (local->IsEndAct() && CurTime < local->startTime)) continue;
        // Cleared even if IsEndMotionPlay then says no: an end act that comes due while a plan
        // still needs him is dropped, not put off. Other kinds are played at once, whatever their
        // start.
        local->needPlayAction = false;
        if (!local->IsEndAct() || DFieldFormationFunction::IsEndMotionPlay(*local->Player))
            dManager.ACT_MANAGER().FieldFormationAct(*local);
    }
}

void DFieldFormationManager::ReceiveFormationBehaviour(const EventFormationBehav& info) {
    constexpr size_t mostWaiting = 200;  // more than any play has
    if (ReceivedPacket.size() < mostWaiting) ReceivedPacket.push_back(info);
}

// One a step for each fielder, in the order of their arrival. A hustle's start is the moment at which it ends.
void DFieldFormationManager::Update_ReceivedPacket(float CurTime) {
    if (ReceivedPacket.empty() || MayDecide()) return;
    if (!dManager.isAfterRewind && !Instance::INFO_CONTAINER().StealOrHoldOrWildPitch) return;
    std::bitset<256> handled;
    for (size_t i = 0; i < ReceivedPacket.size();) {
        EventFormationBehav info = ReceivedPacket[i];
        // A packet that isn't due doesn't mark its fielder, so a later one of his that is due may
        // be played before it.
        if (handled[info.defenseRole] || (Kind(info.actionType) != Kind::Hustle_To_Ball && CurTime < info.startTime)) {
            ++i;
            continue;
        }
        handled[info.defenseRole] = true;
        // The next packet moves into this place, so i stays as it is. info is a copy and outlives
        // the erase.
        ReceivedPacket.erase(ReceivedPacket.begin() + i);
        PlayReceiveFormationBehav(info);
    }
}

void DFieldFormationManager::PlayReceiveFormationBehav(const EventFormationBehav& info) {
    DPlayer* player = Fielder(E_PLAYER_POSITION(info.defenseRole));
    if (!player) return;
    Vec3 endPos{info.posX, 0, info.posZ};
    Kind kind = Kind(info.actionType);
    // Both sides saw the ball leave the bat, and so the same reaction of the pitcher.
    bool isReaction = PitcherRecordedAction && PitcherRecordedAction->actionType == kind;
    // The constructor works out its own end, which the sender's times and place then replace, so
    // both sides agree. The behaviour is played straight away and isn't kept in orders.
    Behaviour behaviour(*player, kind, endPos, info.startTime, isReaction ? PitcherRecordedAction->parameter : 0);
    behaviour.startTime = info.startTime;
    behaviour.endTime = info.endTime;
    behaviour.endPos = endPos;
    RecheckBaseOwner(behaviour);
    // When MayDecide is false this just sets the owner, as ReserveFormationBehaviour then refuses
    // the follow-up.
    OnSecondCoverSetup(behaviour);
    dManager.ACT_MANAGER().FieldFormationAct(behaviour);
}
}  // namespace Tavo::Mechanism
