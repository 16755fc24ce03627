#pragma once
#include <array>
#include <optional>
#include <vector>

#include "engine/core/EngineTypes.h"
#include "engine/fielders/formation/DFieldFormationBehaviour.h"

struct FormationData;

namespace Tavo::Mechanism {
class DefenseManager;

// While one fielder plays the ball, this tells the eight others what to do, and keeps the book of who owns which base.
// Whatever takes a fielder ignores a missing one.
class DFieldFormationManager {
public:
    using Event = FIELD_FORMATION_EVENT;
    using Kind = FIELD_FORMATION_BEHAVIOUR;
    using Behaviour = DFieldFormationBehaviour;
    using CoverLevel = DEFENSE_BASE_COVER_LEVEL;

    explicit DFieldFormationManager(DefenseManager& manager) : dManager(manager) {}

    void Reset(bool ResetBaseOwner, bool ResetReceivedPacket);
    void Update(float CurTime, DPlayer* thisPlayerOnly = nullptr);
    void ReCalcCurTime(float CurTime);  // the play clock goes from that value back to 0

    // What happens
    void OnEvent(Event eType);
    void OnEventPlayer(Event eType, DPlayer* player, MBaseType Base = MBaseType::None, float startDelay = 0);
    void OnFormationShift(const FormationData& Data, bool bHomerunFormation, bool runnerOnFirst, bool runnerOnThird);
    Event CurEvent = Event::None;
    MBaseType ParameterBase = MBaseType::None;  // of the next Runner_Reach_Base or Runner_Start_To_Base
    bool IsAdditionalDefenseSituation = false;  // a base play is under way
    bool Formation1BOnBase = false, Formation3BOnBase = false;

    // Each fielder has a current behaviour, one reserved for later, and one that ends his own action.
    void AddFormationBehaviour(DPlayer* player, Kind kind, Vec3 target, float startTime,
                               int parameter = Behaviour::noMotion);
    void ReserveFormationBehaviour(DPlayer* player, Kind kind, Vec3 target, float startTime);
    void AddLocalBehaviour(DPlayer* player, Kind kind, Vec3 target, float startTime);
    // A plan takes him from that time on.
    void RemoveReserveFormationBehaviour(DPlayer* player, float fTime, bool noUpdate);
    void RemoveReserveCatchEndBehaviour(DPlayer* player);
    Kind Doing(const DPlayer* player) const;
    const Behaviour* GetFormationBehaviour(const DPlayer* player) const;
    const Behaviour* GetReserveFormationBehaviour(const DPlayer* player) const;

    // The bases. The relay point is owned like one.
    DPlayer* GetBaseOwner(MBaseType base, bool bSecond = false) const;
    MBaseType GetOwnBase(const DPlayer* player) const;
    static MBaseType NearestBase(Vec3 position);
    void SetBaseOwner(MBaseType base, DPlayer* player);
    void SetSecondaryBaseOwner(MBaseType base, DPlayer* player) { At(base).second = player; }

    // In a duel only one side decides while this is on; the other plays what it hears.
    bool Set_Behaviour_ByHost = false;
    bool IsFormationHost() const;
    void ReceiveFormationBehaviour(const EventFormationBehav& info);

private:
    struct Cover {
        DPlayer *owner = nullptr, *second = nullptr;
        CoverLevel level = CoverLevel::None;
        float onBaseTime = std::numeric_limits<float>::max();
        bool isTough = false;  // a throw is to be expected
    };
    struct Orders {
        std::optional<Behaviour> current, reserved, local;
    };

    static constexpr MBaseType homeToFirst[] = {MBaseType::BaseH, MBaseType::Base3, MBaseType::Base2, MBaseType::Base1};
    static constexpr E_PLAYER_POSITION outfield[] = {ePP_LF, ePP_CF, ePP_RF};

    // Behaviours
    bool MayDecide() const { return !Set_Behaviour_ByHost || IsFormationHost(); }
    float Now() const;
    DPlayer* Fielder(E_PLAYER_POSITION role) const;
    static size_t SlotOf(const DPlayer* player);
    void Send(DPlayer* player, Kind kind, Vec3 target) { AddFormationBehaviour(player, kind, target, Now()); }
    void Tell(DPlayer* player, Kind kind);  // now, where he stands
    void OnAfterBehavSetup(Behaviour& behaviour);
    bool HasToRelay(const DPlayer* player) const;
    void FollowReaction(const Behaviour& behaviour, float idleTime);
    void FollowHustle(const Behaviour& behaviour);
    void OnSecondCoverSetup(const Behaviour& behaviour);
    void PromoteReservations(float CurTime, DPlayer* thisPlayerOnly);
    void PlayAct();
    void PlayAct_Local(float CurTime);
    void Update_ReceivedPacket(float CurTime);
    void PlayReceiveFormationBehav(const EventFormationBehav& info);

    // Bases
    Cover& At(MBaseType base) { return covers[base <= MBaseType::Relay ? +base : 0]; }
    const Cover& At(MBaseType base) const { return covers[base <= MBaseType::Relay ? +base : 0]; }
    void HandOver(MBaseType base, DPlayer* player);
    DPlayer* OwnerBut(MBaseType base, const DPlayer* busy);
    void RemoveFromSecondBase(const DPlayer* player);
    void RecheckBaseOwner(const Behaviour& behaviour);
    void SetupToughCoverNeedBase();
    void SetClearBase(MBaseType base);
    bool SetCoverNextBase(MBaseType base, DPlayer* player);
    bool IsInBasePlay(const DPlayer& player) const;

    // Events around the pitch and the throws
    void DealBases();
    void GoNear(MBaseType base, DPlayer* player, Kind kind, float start);
    void Instruct(Event eType);
    void SetupPitcherMoundCheckException();
    void HoldRunner();
    void CoverPickOff();
    void LeaveRunners();
    void CoverSteals();
    void CoverLooseBall(const DPlayer* chaser, bool batterRuns);
    void OnThrowDecision();
    void ReadyReceiver(DPlayer& receiver);
    MBaseType BaseNearerToThrower(const DPlayer& thrower) const;
    void OnThrowStart();
    void AfterThrow();
    void OnThrowMissed();
    void OnRunToBase();
    void OnRunnerStart();
    void ReadyBackUps();
    void LeaveField();
    float DugoutTime(const DPlayer& player) const;

    // Events of a batted ball
    void DealBasesForHit();
    void OnBatterHit();
    void SendInfielders();
    void DashToBall(DPlayer& player);
    void SendOutfielders();
    void BackUpFirst();
    void CheckPitcherHustleAtion(bool isRewind);
    void CheckHustleAction(DPlayer& player);
    void OnFoul();
    void JogToBases(Kind insteadOf);
    void OnHitExpectDone();
    void OnHitCatch();
    void OnDivingMiss();
    void OnSecondRelaySetup();

    DefenseManager& dManager;
    std::array<Cover, +MBaseType::Relay + 1> covers;  // the first stands for no base
    std::array<Orders, +ePP_DEF_MAX + 1> orders;      // by role
    const FormationData* CurFormationShiftData = nullptr;
    std::optional<Behaviour> PitcherRecordedAction;   // both passes of a hit show the same reaction
    std::vector<EventFormationBehav> ReceivedPacket;  // not yet played
};
}  // namespace Tavo::Mechanism
