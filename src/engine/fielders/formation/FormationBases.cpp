// Who owns which base.
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationManager.h"

namespace Tavo::Mechanism {
// Keeps the book of which fielder owns each base and which second man can step in for him. The
// deal before a pitch writes the four bases afresh; the deal after a hit moves the middle
// infielders, sometimes changes home as well, and marks where a throw is likely. From then on
// ownership changes hands through SetBaseOwner, so a man who takes a base gives up the relay
// point. The methods at the end turn the book into orders: an owner leaves the base a runner has
// reached, or goes near the one a runner is heading for.
DPlayer* DFieldFormationManager::GetBaseOwner(MBaseType base, bool bSecond) const {
    return bSecond ? At(base).second : At(base).owner;
}

MBaseType DFieldFormationManager::GetOwnBase(const DPlayer* player) const {
    // Searches upward from first base, so a man entered at two bases is reported at the lower one.
    // A null player skips the loop; otherwise he would match a base without an owner.
    for (int base = +MBaseType::Base1; player && base <= +MBaseType::Relay; ++base)
        if (covers[base].owner == player) return MBaseType(base);
    return MBaseType::None;
}

void DFieldFormationManager::SetBaseOwner(MBaseType base, DPlayer* player) {
    // The relay point is the one post given up here. If he owns another base, he stays in the book
    // there until someone else is entered for it.
    if (At(MBaseType::Relay).owner == player) At(MBaseType::Relay).owner = nullptr;
    At(base).owner = player;
}

MBaseType DFieldFormationManager::NearestBase(Vec3 position) {
    return std::ranges::min(firstToHome, {},
                            [&](MBaseType base) { return FlatDistance(position, Utility::GetBasePos(base)); });
}

// Its owner so far stays on as the second man.
void DFieldFormationManager::HandOver(MBaseType base, DPlayer* player) {
    At(base).second = At(base).owner;
    SetBaseOwner(base, player);
}

// The second man steps in for an owner who is after the ball. None when there is nobody left.
DPlayer* DFieldFormationManager::OwnerBut(MBaseType base, const DPlayer* busy) {
    Cover& cover = At(base);
    // With no busy man (null), an existing owner is returned unchanged. A busy owner loses the
    // base for good, not just for this call, and the second slot is empty afterwards, so a second
    // call can't find another substitute.
    if (cover.owner && cover.owner != busy) return cover.owner;
    if (!cover.second) return nullptr;
    SetBaseOwner(base, std::exchange(cover.second, nullptr));
    return cover.owner;
}

void DFieldFormationManager::RemoveFromSecondBase(const DPlayer* player) {
    for (auto& cover : covers)
        if (cover.owner && cover.second == player) return void(cover.second = nullptr);
}

void DFieldFormationManager::RecheckBaseOwner(const Behaviour& behaviour) {
    Kind kind = behaviour.actionType;
    // Ownership follows the order: whoever is sent to cover a base becomes its owner, and the base
    // is worked out from where his run ends. The earlier owner isn't kept as second man.
    if (kind != Kind::Cover_To_Base && kind != Kind::Cover_To_Base_Full_Speed && kind != Kind::Cover_Near_Base) return;
    MBaseType base = NearestBase(behaviour.endPos);
    SetBaseOwner(base, behaviour.Player);
    At(base).second = nullptr;
}

void DFieldFormationManager::DealBases() {
    auto deal = [&](MBaseType base, E_PLAYER_POSITION owner, E_PLAYER_POSITION second) {
        // Assigning a whole new Cover also puts level, onBaseTime and isTough back to their
        // defaults, so nothing from the last pitch survives at these four bases.
        At(base) = {Fielder(owner), Fielder(second)};
    };
    deal(MBaseType::Base1, ePP_1B, ePP_P);
    deal(MBaseType::Base2, ePP_2B, ePP_SS);
    deal(MBaseType::Base3, ePP_3B, ePP_SS);
    deal(MBaseType::BaseH, ePP_C, ePP_P);
}

// The middle infielder on the ball's side relays, the other one has second base.
void DFieldFormationManager::DealBasesForHit() {
    bool isToRight = Instance::INFO_CONTAINER().LRValue > 0;
    DPlayer* relayMan = Fielder(isToRight ? ePP_2B : ePP_SS);
    SetBaseOwner(MBaseType::Relay, relayMan);
    SetBaseOwner(MBaseType::Base2, Fielder(isToRight ? ePP_SS : ePP_2B));
    SetSecondaryBaseOwner(MBaseType::Base2, relayMan);
    SetupToughCoverNeedBase();

    // With nobody about to score, the catcher is free to back up first.
    if (!Plans::HasRunnerInScoringPosition() && At(MBaseType::Base1).isTough &&
        Plans::Catch().CatchPlayerRole() != ePP_1B) {
        SetBaseOwner(MBaseType::BaseH, Fielder(ePP_P));
        SetSecondaryBaseOwner(MBaseType::BaseH, Fielder(ePP_C));
    }
}

void DFieldFormationManager::SetupToughCoverNeedBase() {
    auto type = Instance::INFO_CONTAINER().hitBallCatchType;
    bool isInfieldBall = Plans::IsInfieldBall(type), isWildPitch = type == HITBALL_CATCH_TYPE::WildPitch;
    for (auto& cover : covers) cover.isTough = false;
    At(MBaseType::Base1).isTough = isInfieldBall;
    for (auto runner : runnerRoles) {
        if (!Plans::HasRunner(runner) || !(isInfieldBall || isWildPitch)) continue;
        // Maps each runner to the next base: one on first makes second tough, one on second makes
        // third tough, one on third makes home tough. This relies on both enums running in the
        // same order. First itself counts as tough only on an infield ball, when the batter has to
        // be thrown out there.
        At(MBaseType(+MBaseType::Base2 + +runner - +ePP_RUNNER_1B)).isTough = true;
        if (isWildPitch) At(MBaseType::BaseH).isTough = true;
    }
}

bool DFieldFormationManager::IsInBasePlay(const DPlayer& player) const {
    return player.DefenseRole() == dManager.BallHavePlayer || Plans::Needs(Plans::Throw(), player) ||
           Plans::Needs(Plans::Receive(), player) || Plans::Needs(Plans::RunToBase(), player) ||
           Plans::Needs(Plans::Tag(), player);
}

// The runner is in: its owner leaves him the base.
void DFieldFormationManager::SetClearBase(MBaseType base) {
    DPlayer* owner = GetBaseOwner(base);
    // An owner who is still on his way, or who has a part in the throw, catch, run or tag, must
    // not be drawn off the base.
    if (!owner || At(base).level != CoverLevel::On || IsInBasePlay(*owner)) return;
    if (Plans::Catch().isRunning() || Plans::LooseBall().isRunning()) return;
    ReserveFormationBehaviour(owner, Kind::Walk_Near_Base, Utility::GetBaseClearPos(base), Now() + 1);
}

// True when the base is covered, or he will see to it.
bool DFieldFormationManager::SetCoverNextBase(MBaseType base, DPlayer* player) {
    using enum FIELD_FORMATION_BEHAVIOUR;
    if (!player) return false;
    // Someone is already there or coming at speed, so the runner needs no new order. The test
    // comes after the null check: a missing player gives false even at a covered base.
    if (At(base).level >= CoverLevel::Fast) return true;

    float start = Now();
    switch (Doing(player)) {
        case None:
        case Look_Hit_Ball:
        case Idle_Stand:
        case Base_BackUp_1B:
        case Base_BackUp_1B_Ready:
        case Base_BackUp_HB:
        case Base_BackUp_HB_Ready:
        case Pitcher_1B_Cover_Try: break;
        case Look_Hit_Ball_Pitcher:
            if (dManager.holder()) break;  // there is no more to see
            [[fallthrough]];
        case Dash_To_Ball:
        case Stop_Dash_To_Ball:
        case Hustle_To_Ball:
        case Hustle_To_Ball_Action:
        case Hustle_LineDrive_Pitcher:
        // He finishes his run or look first; the cover then starts at the end of that behaviour,
        // or now if that has passed.
        case Hustle_To_Texas_Fly_Ball: start = std::max(start, GetFormationBehaviour(player)->endTime); break;
        default: return false;
    }
    auto& loose = Plans::LooseBall();
    bool isAfterBall = Plans::Needs(Plans::Catch(), *player) ||
                       ((loose.isRunning() || loose.OnJuggle) && loose.CatchPlayer() == player);
    // Tested after the switch because a man in an interruptible behaviour may still be part of a
    // plan. Returning false lets OnRunnerStart try the second man.
    if (base == MBaseType::Relay || isAfterBall || IsInBasePlay(*player)) return false;
    GoNear(base, player, Cover_Near_Base, start);
    return true;
}

void DFieldFormationManager::GoNear(MBaseType base, DPlayer* player, Kind kind, float start) {
    AddFormationBehaviour(player, kind, Utility::GetBaseNearPos(base), start);
}
}  // namespace Tavo::Mechanism
