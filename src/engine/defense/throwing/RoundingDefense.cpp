// After the last play of a turn the ball goes around the horn, and back to the pitcher.
#include "engine/core/CallBackManager.h"
#include "engine/core/Option.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"

namespace Tavo::Mechanism {
namespace {
// The alternative is tried when the target is still busy or stands too close to the rounder.
struct HornPartners {
    E_PLAYER_POSITION target, alternative;
};

// A missing fielder gets DPlayer::never as his distance, so callers can compare two ways without
// testing for null.
float WayTo(const DPlayer& from, const DPlayer* to) {
    return to ? glm::distance(from.FootStepPos(), to->FootStepPos()) : DPlayer::never;
}

// On the first leg an infielder passes the ball along, and when it came to him by a rounding throw
// (again) he gives it back to the pitcher. So second base goes to short at first, but to the
// pitcher the next time. The catcher picks the pitcher either way, and a pitcher who has it again
// has ePP_NONE as his target.
HornPartners PartnersOf(const DPlayer& rounder, bool again) {
    switch (rounder.DefenseRole()) {
        case ePP_P: return {again ? ePP_NONE : ePP_2B, ePP_SS};
        case ePP_C: return {ePP_P, ePP_3B};
        case ePP_1B: return {again ? ePP_P : ePP_2B, ePP_SS};
        case ePP_2B: return {again ? ePP_P : ePP_SS, ePP_3B};
        case ePP_3B: return {again ? ePP_P : ePP_SS, ePP_2B};
        case ePP_SS: return {again ? ePP_P : ePP_3B, ePP_2B};
        default: {
            auto& defense = Instance::DEFENSE_MANAGER();
            // An outfielder throws to the nearer of the two middle infielders and keeps the other
            // as the alternative. An equal distance goes to second base.
            bool isShortNearer =
                WayTo(rounder, defense.GetDPlayer(ePP_SS)) < WayTo(rounder, defense.GetDPlayer(ePP_2B));
            return isShortNearer ? HornPartners{ePP_SS, ePP_2B} : HornPartners{ePP_2B, ePP_SS};
        }
    }
}

DPlayer* RoundingReceiver(const DPlayer& rounder, float startTime, bool again) {
    constexpr float tooNear = 10;
    auto& defense = Instance::DEFENSE_MANAGER();
    auto partners = PartnersOf(rounder, again);
    // After a steal, hold or wild pitch the ball goes straight to the pitcher, whatever the table
    // says. If the pitcher is the rounder himself, the next line ends the rounding.
    DPlayer* target = defense.GetDPlayer(Instance::INFO_CONTAINER().StealOrHoldOrWildPitch ? ePP_P : partners.target);
    if (!target || target == &rounder) return nullptr;
    // The target must have finished his motion by the start of the throw and stand more than 10
    // away. The alternative is tested for distance alone.
    if (target->EndMotionTime <= startTime && WayTo(rounder, target) > tooNear) return target;
    DPlayer* alternative = defense.GetDPlayer(partners.alternative);
    return WayTo(rounder, alternative) > tooNear ? alternative : nullptr;
}
}  // namespace

void DefenseManager::Play_Rounding(DPlayer* roundingPlayer, float StartTime) {
    constexpr float turnsAround = 0.3f;
    // Nothing goes around after the third out, and only the client in control plans the throw,
    // which it then reports at the end of this method.
    if (!roundingPlayer || !IsMyClientControl() || Instance::INFO_CONTAINER().outCount > 2) return;
    if (Instance::OPTION().GetFlag(Option::Flag::Disable_Rounding)) return;
    DPlayer& rounder = *roundingPlayer;
    // A start time set on the player overrides the one passed in, but never lies in the past: with
    // 11.5 set and the clock at 12, he starts at 12.
    if (rounder.roundingStartTime > 0) StartTime = std::max(rounder.roundingStartTime, CurTime);
    // Tells whether the ball he holds came by a rounding throw. It is read before throwCatch is
    // set up for the next catch further down.
    bool again = throwCatch->Info.IsRounding;
    DPlayer* receiver = RoundingReceiver(rounder, StartTime, again);
    if (!receiver) return;
    auto side = DPlayerFunc::CalcDirection_Narrow_Side(rounder.forwardVector(), rounder.isLeftHand(),
                                                       receiver->FootStepPos() - rounder.FootStepPos());
    // A receiver behind his back costs him 0.3 seconds to turn, but only when he is passing on a
    // rounding throw.
    if (again && side.dir == DEFENSE_DIRECTION::Back) StartTime += turnsAround;

    throwing->Setup_Rounding(rounder, *receiver, StartTime, again);
    // Has to come before the receiver's setup, because it stores the release time in
    // InvokedThrowStartTIme, which that setup takes.
    Throw_Action();
    throwCatch->Setup_Rounding(*receiver, rounder, InvokedThrowStartTIme);
    act->RoundingReadyAct(StartTime, *receiver, rounder);
    for (DPlayer* player : {&rounder, receiver}) formation->RemoveReserveFormationBehaviour(player, StartTime, false);
    auto* motion = throwing->Info.MotionInfo;
    Instance::CALLBACK_MANAGER().sender().OnSend_N_MATCH_DEFENDER_THROW_ROUNDING(
        {rounder.DefenseRole(), receiver->DefenseRole(), StartTime, motion ? motion->ParameterValue : 0});
}

void DefenseManager::CancelRoundingCatch() {
    // Play_Throw calls this before it plans a real throw, while throwCatch still names the fielder
    // who was getting ready for the rounding ball.
    if (throwCatch->Info.IsRounding) throwCatch->Player()->RemoveActAnimation(AniParam::RoundingReady);
}
}  // namespace Tavo::Mechanism
