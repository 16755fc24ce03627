// The ball slips from his hand as he is about to throw.
#include "engine/core/CallBackManager.h"
#include "engine/defense/Plans.h"
#include "engine/defense/bases/DErrorJudgeManager.h"
#include "engine/defense/bases/DUserControlManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"

namespace Tavo::Mechanism {
namespace {
// In degrees from the line of the throw that he meant to make.
float SlipAngle(E_PLAYER_POSITION role) {
    // Added to the heading of the intended throw, so a third baseman throwing at heading 30 sees
    // the ball pop out at 90. A second baseman or centre fielder loses it straight behind him, and
    // the roles not listed drop it along the line of the throw.
    switch (role) {
        case ePP_2B:
        case ePP_CF: return 180;
        case ePP_3B:
        case ePP_RF: return 60;
        case ePP_SS:
        case ePP_LF: return -60;
        default: return 0;
    }
}
}  // namespace

void DefenseManager::Play_Throw_Juggle(const DBaseDefenseTimeInfo& play) {
    // Juggle_Action and the calls it schedules read their player, times and target from
    // throwing->Info, so the plan has to be filled first.
    throwing->Setup_Juggle(*play.Player, *play.Target, play.StartTime);
    Juggle_Action();
    Instance::CALLBACK_MANAGER().sender().OnSend_N_MATCH_DEFENDER_THROW(throwing->Info, throwCatch->Info);
}

void DefenseManager::Juggle_Action() {
    auto& plan = throwing->Info;
    // A throw that was already scheduled would otherwise still fire and launch the ball out of the
    // hand that is losing it.
    CancelThrowMotion();
    plan.Player->State = DEFENSE_STATE_TYPE::Juggle;
    loseBall->OnJuggle = true;
    formation->RemoveReserveFormationBehaviour(plan.Player, plan.Time, false);
    SetBallHavePlayer(plan.Player->DefenseRole());
    // The three calls carry no data. Each reads throwing->Info when it fires, so the plan has to
    // stay in place from the motion until the ball is loose.
    CallAt(plan.Time, "OnJuggle_Motion", &DefenseManager::OnJuggle_Motion);
    CallAt(plan.BallStartTime, "OnJuggle_Ball", &DefenseManager::OnJuggle_Ball);
    CallAt(plan.DelayEndTime, "OnJuggle_Catch", &DefenseManager::OnJuggle_Catch);
}

void DefenseManager::OnJuggle_Motion() {
    errorJudge->RecordBeforeError(throwing->Player());
    act->JuggleAct(*throwing->Player(), CurTime, throwing->Info.TargetPos);
}

void DefenseManager::OnJuggle_Ball() {
    constexpr float popAngle = 45, popForce = 15;
    DPlayer& player = *throwing->Player();
    Vec3 hand = player.ThrowHandPos();
    float heading = Heading(throwing->Info.TargetPos - player.FootStepPos()) + SlipAngle(player.DefenseRole());
    throwing->PlayDone = player.Juggled = true;
    // The order matters: the ball is released from the hand, then given its new flight, and the
    // fumble is set up last because it is worked out from Ball(), which must already be the popped
    // ball.
    Instance::BALL_MANAGER().OnLoseBall(hand);
    Instance::BALL_MANAGER().MakeHitBall(hand, popAngle, heading, popForce);
    loseBall->Setup_Fumble(player, Ball());
    Instance::CALLBACK_MANAGER().PlayCommentary(Mechanism_Commentary::Error);
}

void DefenseManager::OnJuggle_Catch() {
    userControl->Reset();
    OnHitCatchError_Action();
}
}  // namespace Tavo::Mechanism
