#include "match/flow/modules/MatchParts.h"

namespace Match {
void BasePlayModule::OnEnterChangeInning() {
    AppSound::PlayBGMSound(BGMSoundType::InGame_InningChange);
    Direct(IngameDirectionType::ChangeInning);
    gameSound().PlayCommentary(CommentarySituation::InningChange);
    Tell(OFFENSE_EVENT_TYPE::ChangeInning);
    Tell(JUDGE_EVENT_TYPE::InningEnd);
    gameInfo().ClearPitchingData();
    gameInfo().holdCount = 0;
}

void BasePlayModule::OnUpdateChangeInning() {
    if (IsTimeUp(GameStateType::ChangeInning)) MoveOn(GameStateType::ChangeInningEnd);
}

void BasePlayModule::OnExitChangeInning() {
    AppSound::StopBGMSound(BGMSoundType::InGame_InningChange);
    gameInfo().ChangeInning();
    gameMgr->ChangeInning(gameInfo().inningType(), false, false);
    ballMgr().Reset();
}

void BasePlayModule::OnExitChangeInningEnd() {
    Tell(DEFENSE_EVENT_TYPE::Clear);
    Tell(OFFENSE_EVENT_TYPE::ClearRunner);
    Engine::Instance::SetAllActorActive(false, false);
    TakeTheField();
    PlaceTieBreakers();
}

void BasePlayModule::OnEnterChangePlayer() {
    gameSound().PlaySound(EffectSoundType::InGamePlayerChange);
    gameSound().StopCheer();
    BringOnSubstitutes();
    const Change& change = gameAct().change;
    if (IsDefenseChangeFirst() && !change.defenseTeamChangeList.empty())
        ShowDefenseChange(change.defenseTeamChangeList.front());
    else if (!change.offenseTeamChangeList.empty())
        ShowOffenseChange(change.offenseTeamChangeList.front());
}

void BasePlayModule::BringOnSubstitutes() {
    ballMgr().Reset();
    Engine::Instance::SetActorActive(ePP_BATTER, false);
    Engine::Instance::SetAllActorActive(false, true);
    TakeTheField();
    playerMgr().CreateBatter();
    gameMgr->OnReset();
    GameRecorder::OnEnterAtBat(&batter(), &pitcher());
}

// Only one change is shown.
bool BasePlayModule::IsDefenseChangeFirst() const {
    return gameAct().change.offenseTeamChangeList.empty() || defenseTeam().isMyTeam();
}

void BasePlayModule::ShowDefenseChange(const ChangeInfo& change) {
    const E_PLAYER_POSITION role = change.inPlayer->actorPosition();
    gameAct().change.SetChangePlayerRole(false, role);
    if (role == ePP_C) return Direct(IngameDirectionType::ChangeCatcher);
    if (role != ePP_P) return Direct(IngameDirectionType::ChangeDefender, role);
    DirectByHand(*change.inPlayer, IngameDirectionType::ChangePitcher_L, IngameDirectionType::ChangePitcher_R);
    gameSound().PlayCommentary(CommentarySituation::PitcherChange);
}

void BasePlayModule::ShowOffenseChange(const ChangeInfo& change) {
    NoteOffenseChange(change);
    if (!change.inPlayer->isBatter())
        return Direct(IngameDirectionType::ChangeRunner, change.inPlayer->actorPosition());
    DirectByHand(*change.inPlayer, IngameDirectionType::ChangeBatter_L, IngameDirectionType::ChangeBatter_R);
    gameSound().PlayCommentary(CommentarySituation::BatterChange);
}

void BasePlayModule::NoteOffenseChange(const ChangeInfo& change) {
    GameRecorder::OnSituation(GameSituationType::CHANGE_OUT, change.outPlayer);
    GameRecorder::OnSituation(GameSituationType::CHANGE_IN, change.inPlayer);
    gameAct().change.SetChangePlayerRole(true, change.inPlayer->actorPosition());
    if (change.inPlayer->isBatter()) ShiftForBatter();
}

void BasePlayModule::OnUpdateChangePlayer() {
    if (IsTimeUp(GameStateType::ChangePlayer)) MoveOn(GameStateType::Ready2Hit);
}

void BasePlayModule::OnEnterPause() {
    ChangeManager& sheet = gameAct().change.manager;
    sheet.Clear();
    sheet.Start(attackTeam().isMyTeam());
    gameMgr->RefreshPlayerStatus();
}
}  // namespace Match
