#include "engine/core/Chance.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/batter/BatterMotion.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/flow/modules/MatchParts.h"
#include "match/missions/GameMission.h"
#include "match/presentation/players/TagCall.h"
#include "match/rules/PlayerAttribute.h"
#include "match/stadium/StadiumManager.h"

namespace Match {
namespace {
// Always for a home run that ties the game or takes the lead, and half the time while the game is close.
bool DoesBenchCelebrate(int runs, int newLead) {
    if (newLead < -3 || newLead > 5) return false;
    return ActState::DoesTurnGame(runs, newLead) || Chance::look().Chance(0.5f);
}

// On a fair ball he was only off early, and a walk would have taken him there as well.
void LetStealersCheer(const GameInfo& game) {
    const HitResult result = game.hitResult();
    const bool isBattersDoing = game.isHit() || result == HitResult::Balls || result == HitResult::HitByPitch;
    if (isBattersDoing || game.outCount() >= 3) return;
    for (Engine::RunnerAI* runner : Engine::Instance::OFFENSE_MANAGER().onBase())
        if (runner->isStealFlagged() && runner->isAlive() && runner->isBaseReach() &&
            runner->currentBase > runner->startBase())
            runner->batterMotion->CheerForSteal();
}
}  // namespace

GameStateType BasePlayModule::AfterPlay() {
    return AIFunc::GetRunnerCount(Engine::RunnerCountType::score) > 0 ? GameStateType::Score : GameStateType::TurnEnd;
}

bool BasePlayModule::isWalkOff() const {
    const GameInfo& game = gameInfo();
    return game.hitResult() != HitResult::Homerun && game.inning() >= lastRegularInning && isHomeAtBat() &&
           game.defenseLead() < 0;
}

void BasePlayModule::OnEnterHomeRun() {
    if (CallHomeRun()) ActState::OnDirectionHomerun();
}

bool BasePlayModule::CallHomeRun() {
    GameInfo& game = gameInfo();
    const int runners = AIFunc::GetRunnerCount(Engine::RunnerCountType::normal);
    game.SetTurnResult(TurnResult(+TurnResult::SoloHomerun + runners));
    gameInterface().OnTurnResult({game.turnResult(), &batter()});
    gameSound().PlaySound(EffectSoundType::CallHomeRun);
    gameSound().PlaySound(isHomeAtBat() ? EffectSoundType::CrowdCheerHomerun_Home
                                        : EffectSoundType::CrowdCheerHomerun_Away);
    gameSound().PlayCommentary(CommentarySituation::HomerunCalled);
    Tell(OFFENSE_EVENT_TYPE::ChangeBatter2Runner);
    Tell(OFFENSE_EVENT_TYPE::HomeRun);
    Tell(DEFENSE_EVENT_TYPE::HomeRun);
    Tell(JUDGE_EVENT_TYPE::HomeRun);

    const int runs = runners + 1, newLead = runs - game.defenseLead();
    if (game.inning() >= lastRegularInning && isHomeAtBat() && newLead > 0) {
        MoveOn(GameStateType::GoodBye_HomeRun);
        return false;
    }
    hrDugoutDirection = DoesBenchCelebrate(runs, newLead);
    return true;
}

void BasePlayModule::OnEnterScore() {
    const HitResult result = gameInfo().hitResult();
    if (isWalkOff()) CallPlay();  // the play was cut short before it had its name
    ReplayCommand::GameState(GameStateType::Score);
    gameSound().PlaySound(EffectSoundType::Score);
    if (result != HitResult::Homerun && result != HitResult::GroundDouble)
        gameSound().PlayCommentary(defenseTeam().isMyTeam() ? CommentarySituation::LostPoint
                                                            : CommentarySituation::GainPoint);
    if (hrDugoutDirection)
        OnDirectionHomerunDugout();
    else if (result == HitResult::Homerun)
        gameMgr->gameDirection->GoToLast();
    else if (!isWalkOff() && !ActState::IsRunForcedIn())
        PlateWatch::ShowLastRun();
}

void BasePlayModule::OnDirectionHomerunDugout() {
    gameMgr->stadiumMgr->SetDugoutActive(false);
    Direct(IngameDirectionType::Dugout_Homerun_Team_Ceremony);
}

void BasePlayModule::OnRestoreGamePlayDugout() {
    Engine::Instance::SetAllActorActive(false, false);
    playerMgr().CreatePitcher();
    playerMgr().CreateDefender();
    gameMgr->stadiumMgr->SetDugoutActive(true);
    hrDugoutDirection = false;
}

void BasePlayModule::OnEnterTurnEnd() {
    GameInfo& game = gameInfo();
    ReplayCommand::GameState(GameStateType::TurnEnd);
    LetStealersCheer(game);
    OnRecording();
    gameMgr->gameMission->Update(*gameMgr, false);
    game.ProcessTurnEnd();
    ActState::AddPlayPattern();
    if (game.hitResult() != HitResult::None) game.AddPitchingData(game.pitchInfo().pitchPos);
    ReplayCommand::Type(ReplayCommandType::RecEnd);
}

void BasePlayModule::OnExitTurnEnd() {
    TagCall::Finish();
    gameAct().Reset();
    gameInfo().ResetResult();
    isPlayCalled = false;
    gameMgr->gameRecorder->ChangeScore();
    GameKeeper::OnSend_INGAME_TURNEND();
    pitcher().playerAttribute->RefreshAttributes();
    if (hrDugoutDirection) OnRestoreGamePlayDugout();
    Chance::NextTurn();
}
}  // namespace Match
