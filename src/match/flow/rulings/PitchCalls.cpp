// The call on a pitch that wasn't put in play.
#include "engine/actors/AniParamFunc.h"
#include "engine/offense/AIFunc.h"
#include "match/data/Team.h"
#include "match/flow/rulings/ActState.h"
#include "match/flow/rulings/Cues.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/rules/GameAct.h"

namespace Match::ActState {
namespace {
bool HasTakenThePitch() { return Info().swingType() == batter_swing::none; }

// Soon enough for the pitcher to have it before he may throw again.
void LetCatcherThrowBack() {
    constexpr float hurried = 4;
    Engine::Actor* catcher = Engine::Instance::GetActor(ePP_C);
    Engine::AniParamFunc::SetFloat(catcher, Engine::AniParam::CatcherCatchEndMotionSpeed, hurried);
    Engine::AniParamFunc::SetBool(catcher, Engine::AniParam::bCatcherCatchEnd, true);
}

void CallOffStealsAndLeads() {
    Game().gameAct->steal.OnResetRunner();
    Game().gameAct->overLead.OnResetRunner();
}

void CutToBatter(IngameDirectionType left, IngameDirectionType right) {
    Cut(Instance::attackTeam().curBatter()->isLeftHand ? left : right, ePP_BATTER);
}

void CallStrike() {
    using enum CommentarySituation;
    if (HasTakenThePitch()) Tell(OFFENSE_EVENT_TYPE::BatterHitCancel);
    Info().IncStrikeCount();
    RuleTurn(TurnResult::Strike);
    Comment(IsWildWithMenOn() ? WildPitch : Info().isSwing ? SwingStrike : Strike);
    Sound(EffectSoundType::CatcherCatch);
    Sound(Info().strikeCount() == 1 ? EffectSoundType::CallStrike : EffectSoundType::CallStrike2);
    LetCatcherThrowBack();
}

void CallBall() {
    if (HasTakenThePitch()) {
        Tell(OFFENSE_EVENT_TYPE::BatterHitCancel);
        Tell(JUDGE_EVENT_TYPE::TurnResult);
    }
    Comment(Info().isWildPitch() ? CommentarySituation::WildPitch : CommentarySituation::Ball);
    Sound(EffectSoundType::CatcherCatch);
    Sound(EffectSoundType(+EffectSoundType::CallBall + Info().ballCount()));
    Info().IncBallCount();
    RuleTurn(TurnResult::Ball);
    if (Game().gameCamera().isActiveCatcherArm()) LetCatcherThrowBack();
}

void CallHitByPitch() {
    Comment(CommentarySituation::HitByPitch);
    Game().gameSound->StopCheer();
    Sound(EffectSoundType::HitByPitch);
    Sound(EffectSoundType::CallHitByPitch);
    // The runners must hear of it while it is still known who was stealing: he has to go back.
    Tell(OFFENSE_EVENT_TYPE::HitByPitch);
    CallOffStealsAndLeads();
    RuleTurn(TurnResult::HitByPitch);
    CutToBatter(IngameDirectionType::HitByPitch_L, IngameDirectionType::HitByPitch_R);
    Game().PlayVibrate();
}

void CallWalk() {
    Sound(EffectSoundType::CatcherCatch);
    if (Info().isIBB) {
        CallOffStealsAndLeads();
        Info().SetTurnResult(TurnResult::IntentionalWalk);
        CutToBatter(IngameDirectionType::IntentionalWalk_L, IngameDirectionType::IntentionalWalk_R);
    } else {
        Comment(CommentarySituation::BaseOnBalls);
        Info().SetTurnResult(TurnResult::BaseOnBalls);
        Sound(EffectSoundType::CallBaseOnBalls);
        CutToBatter(IngameDirectionType::Balls_L, IngameDirectionType::Balls_R);
    }
    Tell(OFFENSE_EVENT_TYPE::BaseOnBalls);
    ReportTurn();
    if (Game().gameCamera().isActiveCatcherArm()) LetCatcherThrowBack();
}

void CallStrikeOut() {
    Comment(Info().isSwing ? CommentarySituation::SwingOut : CommentarySituation::StrikeOut);
    Sound(EffectSoundType::CatcherCatch);
    Sound(EffectSoundType::CallStrikeOut);
    OnJudgeRunnerOut(ePP_BATTER, true, false);
    const Team& fielding = Instance::defenseTeam();
    RuleTurn(TurnResult::StrikeOut, fielding.isMyTeam() ? fielding.pitcher() : nullptr);
    Tell(OFFENSE_EVENT_TYPE::StrikeOut);
}
}  // namespace

bool IsWildWithMenOn() { return Info().isWildPitch() && Engine::AIFunc::GetRunnerCount(RunnerCountType::normal) > 0; }

bool IsRunForcedIn() {
    const bool isFreePass = Info().hitResult() == HitResult::Balls || Info().hitResult() == HitResult::HitByPitch;
    return isFreePass && Engine::AIFunc::GetRunnerCount(RunnerCountType::score) > 0;
}

void OnThrowEnd() {
    Tell(OFFENSE_EVENT_TYPE::ThrowEnd);
    switch (Info().hitResult()) {
        case HitResult::Strike: CallStrike(); break;
        case HitResult::Ball: CallBall(); break;
        case HitResult::HitByPitch: CallHitByPitch(); break;
        case HitResult::Balls: CallWalk(); break;
        case HitResult::StrikeOut: CallStrikeOut(); break;
        default: break;
    }
    RefreshScoreBoard();
}
}  // namespace Match::ActState
