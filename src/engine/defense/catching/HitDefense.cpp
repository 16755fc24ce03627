#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/ball/BallManager.h"
#include "engine/core/CallBackManager.h"
#include "engine/core/DInvokeManager.h"
#include "engine/core/EventManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/bases/DErrorJudgeManager.h"
#include "engine/defense/bases/DRunToBaseManager.h"
#include "engine/defense/bases/DUserControlManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/defense/catching/DHitCatchTables.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/defense/throwing/DThrowCatchManager.h"
#include "engine/defense/throwing/DThrowManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"

// A hit is played twice. The first pass only shows it, from behind the plate; then everybody goes back to where he
// stood, and the second pass counts.
namespace Tavo::Mechanism {
namespace {
// Nobody catches anything without a body.
DPlayer* WhoGloves(const DHitCatchInfo& plan) { return plan.Player && plan.Player->model() ? plan.Player : nullptr; }

void SetCatchEnd(const DHitCatchInfo& plan) {
    if (plan.MotionInfo) plan.Player->SetParameter(AniParam::CatchEndType, +plan.MotionInfo->CatchEndType);
}

void PutBackToHit(DPlayer& player, bool isShown) {
    player.SetPosition_Force(player.GetRecordPosition(DEFENSE_REWIND_TIMING::Timing_Ball_Hit));
    player.SetRotation(player.GetRecordRotation(DEFENSE_REWIND_TIMING::Timing_Ball_Hit));
    player.SetParameterBool(AniParam::PRewind, isShown);
}

// The ball squirts away at knee height.
Vec3 KnockLoose(Vec3 point, float heading, float force) {
    constexpr float knee = 0.5f, rise = 10;
    point.y = knee;
    Instance::BALL_MANAGER().OnLoseBall(point);
    Instance::BALL_MANAGER().MakeHitBall(point, rise, heading, force);
    return point;
}

// From the ball's line: back to the plate off the pitcher, toward second base off those beside it.
float FumbleDeflection(E_PLAYER_POSITION role) {
    switch (role) {
        case ePP_P: return 180;
        case ePP_2B: return -90;
        case ePP_SS: return 90;
        default: return 0;
    }
}
}  // namespace

void DefenseManager::OnHit() {
    InfoContainer& info = Instance::INFO_CONTAINER();
    formation->Set_Behaviour_ByHost = false;
    FirstDefenseAfterCatchDone = info.StealOrHoldOrWildPitch = info.NotOutSituation = false;
    SetBallHavePlayer(ePP_NONE);
    if (DPlayer* catcher = GetDPlayer(ePP_C)) catcher->SetReady(Stance::Own, false);
    for (DPlayer* player : DefensePlayer)
        if (player) player->RecordPosition(DEFENSE_REWIND_TIMING::Timing_Ball_Hit);
    RestartClock();
}

void DefenseManager::OnHitDefenseSetup() {
    InfoContainer& info = Instance::INFO_CONTAINER();
    if (IsReplayPlaying() && info.OffenseControlType == MControlType::Replay_Playing) return;
    if (!PlanHitCatch()) return formation->OnEvent(FIELD_FORMATION_EVENT::Batter_Hit);

    OnHitActionStart(false);
    formation->OnEvent(FIELD_FORMATION_EVENT::Batter_Hit);
    timeExpect->ExpectTime_Simple(hitCatch->CatchPlayer());
    if (hitCatch->IsFly() && !hitCatch->IsCatchFail()) info.hitResult = HitResult::FlyOut;
    info.hitCatchPlayer = hitCatch->CatchPlayerRole();
}

// False when nobody goes for the ball.
bool DefenseManager::PlanHitCatch() {
    InfoContainer& info = Instance::INFO_CONTAINER();
    if (info.hitResult == HitResult::BuntOut || info.hitResult == HitResult::Homerun) {
        auto type = info.hitResult == HitResult::Homerun ? HITBALL_CATCH_TYPE::HomeRun : HITBALL_CATCH_TYPE::None;
        info.SetHitBallCatchType(type, type);
        return false;
    }
    if (info.hitResult == HitResult::Foul) {
        hitCatch->OnHit_Foul(Ball());
        if (!hitCatch->SetupDone) return false;
    } else {
        hitCatch->OnHit(Ball());
    }
    HITBALL_CATCH_TYPE type = AIFunc::Decide_Hit_Catch_Type();
    info.SetHitBallCatchType(type, AIFunc::Hit_Catch_Type_First_Decision(type));

    // A ball that would hop over the fence stays in play if somebody gets to it first.
    if (hitCatch->SetupDone && info.hitResult == HitResult::GroundDouble) {
        if (Utility::IsFloor(hitCatch->CatchPos()))
            info.hitResult = HitResult::GroundBall;
        else
            hitCatch->Reset();
    }
    return hitCatch->SetupDone;
}

void DefenseManager::OnHitActionStart(bool InvokeCatchFunction) {
    CurTime = 0;
    DPlayer& player = *hitCatch->CatchPlayer();
    hitCatch->MoveEndTime = act->CatchAct(player, CurTime, Ball(), hitCatch->Info);
    player.State = DEFENSE_STATE_TYPE::HitCatch;

    float time = hitCatch->Time();
    if (!InvokeCatchFunction) return CallAt(time, "OnTempCatch", &DefenseManager::OnBeforeRewindCatch);
    if (hitCatch->IsFumble()) {
        CallAt(time, "OnHitCatchError", &DefenseManager::OnHitCatchError);
        CallAt(time + DDefine::LoseBallDelay, "OnHitCatchError_Action", &DefenseManager::OnHitCatchError_Action);
    } else if (hitCatch->IsOutFielderDivingFail()) {
        CallAt(time, "OnHitCatchDivingFail", &DefenseManager::OnHitCatchDivingFail);
    } else {
        CallAt(time, "OnHitCatch", &DefenseManager::OnHitCatch);
        CallAt(player.CatchDelayEndTime, "OnHitCatchEnd", &DefenseManager::OnHitCatchEnd);
    }
    CallAt(hitCatch->MoveEndTime, "OnCatchMoveDone", &DefenseManager::OnCatchMoveDone);
}

void DefenseManager::OnRewind(DEFENSE_REWIND_TIMING timing) {
    constexpr float readsTheBall = 0.5f;
    if (timing != DEFENSE_REWIND_TIMING::Timing_Ball_Hit) return;
    isAfterRewind = true;
    CurTime = 0;
    throwing->Reset();
    throwCatch->Reset();
    runToBase->Reset();
    timeExpect->Reset();
    userControl->ReservedBase = MBaseType::None;
    formation->Reset(false, false);
    formation->Set_Behaviour_ByHost = true;
    loseBall->Reset();
    hitCatch->PlayDone = false;
    DInvokeManager::Reset();

    RewindFielders();
    formation->OnEvent(FIELD_FORMATION_EVENT::Batter_Hit_Rewind);
    formation->Update(CurTime);
    CallAt(readsTheBall, "OnHitExpectDone", &DefenseManager::OnHitExpectDone);

    HitResult result = Instance::INFO_CONTAINER().hitResult;
    if (result == HitResult::BuntOut || result == HitResult::Homerun || result == HitResult::GroundDouble) return;
    if (!hitCatch->SetupDone || (result == HitResult::Foul && !hitCatch->IsFly())) return;
    OnHitActionStart(true);
    timeExpect->ExpectTime_Simple(hitCatch->CatchPlayer());
    SetupHitCommentary();
}

void DefenseManager::RewindFielders() {
    bool isShown = !Utility::IsNoRewind();
    for (DPlayer* player : DefensePlayer) {
        if (!player) continue;
        player->ClearNotStartAct(D_ACT_TYPE::None, -1);
        if (player->DefenseRole() != ePP_P) {
            AniParamFunc::ClearTriggers(player->GetActor());
            player->SetParameterBool(AniParam::ShouldRotate_OnExit, false);
            player->SetReady(Stance::Own, true);
            PutBackToHit(*player, isShown);
        } else if (isShown) {  // else he finishes his delivery
            if (auto& animation = player->GetActor()->actorAnim)
                animation->ForcePlayAnimation("DEFENDER.DEFENSE.READY.Infielder_Defense_Wait1");
            PutBackToHit(*player, isShown);
        }
    }
}

// A hit is called as it gets through the infield, but not before it has fallen.
void DefenseManager::SetupHitCommentary() {
    if (hitCatch->CatchPlayer()->isInfielder() || hitCatch->IsFly()) return;
    float time = hitCatch->Time();
    if (float through = Ball().Calc_Distance_Time(DDefine::Infielder_Catch_Max_Dist); through > 0)
        time = std::min(time, through);
    CallAt(std::max(time, Ball().GetImpactTime(0)), "HitCommentary", &DefenseManager::HitCommentary);
}

void DefenseManager::HitCommentary() { Instance::CALLBACK_MANAGER().PlayCommentary(Mechanism_Commentary::Hit); }

void DefenseManager::OnCatchMoveDone() { formation->OnEvent(FIELD_FORMATION_EVENT::Hit_Ball_Catcher_Arrive_Position); }

void DefenseManager::OnHitExpectDone() { formation->OnEvent(FIELD_FORMATION_EVENT::Hit_Ball_Expect_Done); }

void DefenseManager::OnBeforeRewindCatch() {
    DPlayer* player = hitCatch->CatchPlayer();
    if (!player) return;
    AttachBall(player->DefenseRole(), BallAttachType::Glove);
    SetCatchEnd(hitCatch->Info);
    if (!hitCatch->IsToEndMotion()) formation->OnEventPlayer(FIELD_FORMATION_EVENT::Hit_Catch_End_Act, player);
}

void DefenseManager::OnHitCatch() {
    DPlayer* player = WhoGloves(hitCatch->Info);
    if (!player) return;
    CallBackManager& match = Instance::CALLBACK_MANAGER();
    player->StopHeadLookAt();
    SetBallHavePlayer(player->DefenseRole());
    PlayReserve();
    AttachBall(player->DefenseRole(), BallAttachType::Glove);
    auto type = hitCatch->CatchType();
    if (type >= DEFENSE_HIT_CATCH_TYPE::Fly_Easy && type <= DEFENSE_HIT_CATCH_TYPE::Fly_Linedrive)
        match.OnJudgeReport(AI_REPORT::eAR_FLY_CATCH, player->DefenseRole(), MBaseType::None);

    SetCatchEnd(hitCatch->Info);
    bool isInningOver = Instance::INFO_CONTAINER().outCount >= 3;
    if (hitCatch->IsToEndMotion()) {
        FirstDefenseAfterCatchDone = true;
        Play_Rounding(player, CurTime + DDefine::Default_Rounding_Start_Delay);
    } else if (!isInningOver) {
        formation->OnEventPlayer(FIELD_FORMATION_EVENT::Hit_Catch_End_Act, player);
    }
    formation->OnEvent(isInningOver ? FIELD_FORMATION_EVENT::Inning_End : FIELD_FORMATION_EVENT::Hit_Ball_Catch);
    BaseDefenseBeforeCatchDelay();

    bool isNice = hitCatch->IsDivingCatchMotion() || (hitCatch->IsLinedrive() && hitCatch->IsFly());
    match.PlayCommentary(isNice ? Mechanism_Commentary::NiceCatch : Mechanism_Commentary::HitCatch);
    if (hitCatch->IsFly()) match.PlayEffectSound(Mechanism_Effect_Sound::DefenseCatch);
}

void DefenseManager::OnHitCatchEnd() {
    hitCatch->PlayDone = true;
    if (throwing->SetupDone) return;
    PlayReserve();
    BaseDefense();
}

void DefenseManager::OnHitCatchError() {
    constexpr float force = 40;
    DPlayer* player = WhoGloves(hitCatch->Info);
    if (!player) return;
    errorJudge->RecordBeforeError(player);
    player->Fumbled = true;
    hitCatch->PlayDone = true;
    KnockLoose(Instance::BALL_MANAGER().GetBallPos(),
               Heading(hitCatch->CatchPos()) + FumbleDeflection(player->DefenseRole()), force);
    loseBall->Setup_Fumble(*player, Ball());
    Instance::CALLBACK_MANAGER().PlayCommentary(Mechanism_Commentary::Error);
    Instance::CALLBACK_MANAGER().PlayEffectSound(Mechanism_Effect_Sound::CatchMiss);
}

void DefenseManager::OnHitCatchError_Action() {
    DPlayer* player = loseBall->CatchPlayer();
    if (!player) return;
    Instance::INFO_CONTAINER().SetHitBallCatchType(player->isInfielder() ? HITBALL_CATCH_TYPE::HardInfieldGround
                                                                         : HITBALL_CATCH_TYPE::OutfieldHit_Long);
    GoForLoseBall();
    errorJudge->Judge(player);
}

void DefenseManager::OnHitCatchDivingFail() {
    constexpr float force = 100;
    DPlayer* diver = WhoGloves(hitCatch->Info);
    if (!diver) return;
    errorJudge->EndHit();
    errorJudge->Charge(*diver);
    diver->Fumbled = true;
    hitCatch->PlayDone = true;
    Vec3 missedAt = KnockLoose(hitCatch->CatchPos(), Instance::INFO_CONTAINER().LRValue, force);

    auto delayOf = [&](const DPlayer* player) { return player == diver ? DDefine::DivingMissDelay : 0; };
    auto race = [&](const DPlayer* player) {
        return std::pair{DLoseBallCatchFunc::CalcLoseBallCatchTime(*player, Ball(), delayOf(player)),
                         glm::distance(player->FootStepPos(), missedAt)};
    };
    DPlayer* chaser = nullptr;
    for (E_PLAYER_POSITION role : {ePP_LF, ePP_CF, ePP_RF})
        if (DPlayer* player = GetDPlayer(role); player && (!chaser || race(player) < race(chaser))) chaser = player;
    if (!chaser) chaser = diver;

    loseBall->Setup_CatchMiss(*chaser, Ball(), delayOf(chaser));
    formation->OnEventPlayer(FIELD_FORMATION_EVENT::Catch_Miss_CatchPlayer, chaser, MBaseType::None, delayOf(chaser));
    formation->OnEvent(FIELD_FORMATION_EVENT::Outfielder_DivingMiss);
    Instance::INFO_CONTAINER().SetHitBallCatchType(HITBALL_CATCH_TYPE::OutfieldHit_Long);
}

void DefenseManager::OnLoseBallCatch_Action() {
    userControl->ReservedBase = MBaseType::None;
    if (loseBall->CatchPlayer()) GoForLoseBall();
}

void DefenseManager::GoForLoseBall() {
    DPlayer& player = *loseBall->CatchPlayer();
    act->CatchAct(player, CurTime, Ball(), loseBall->Info);
    player.State = DEFENSE_STATE_TYPE::LoseBallCatch;
    timeExpect->ExpectTime_Simple(&player);
    CallAt(std::max(loseBall->Time(), CurTime), "OnLoseBallCatch", &DefenseManager::OnLoseBallCatch);
}

void DefenseManager::OnLoseBallCatch() {
    FirstDefenseAfterCatchDone = false;
    DPlayer* player = WhoGloves(loseBall->Info);
    if (!player) return;
    player->StopHeadLookAt();
    SetBallHavePlayer(player->DefenseRole());
    AttachBall(player->DefenseRole(), BallAttachType::Glove);
    SetCatchEnd(loseBall->Info);
    loseBall->PlayDone = true;
    errorJudge->Reset();
    formation->OnEventPlayer(FIELD_FORMATION_EVENT::LoseBall_Catch_End_Act, player);
    PlayReserve();
    BaseDefense();
}
}  // namespace Tavo::Mechanism
