#include "engine/actors/Actor.h"
#include "match/flow/modules/MatchParts.h"
#include "match/missions/GameMission.h"

namespace Match {
static bool HasTeamDecks() {
    const DataManager& match = *Instance::dataMgr;
    return match.gameMode != GameMode::Today && !match.gameContents.isMyClubPreMatch;
}

void BasePlayModule::OnUpdateOpening(GameStateType state) {
    if (!IsTimeUp(state)) return;
    if (const GameStateType next = AfterOpening(state); next != GameStateType::None) MoveOn(next);
}

GameStateType BasePlayModule::AfterOpening(GameStateType state) const {
    using enum GameStateType;
    switch (state) {
        case AirView: return MatchInfo;
        case MatchInfo: return StadiumInfo;
        case StadiumInfo: return CasterInfo;
        case CasterInfo: return WeatherInfo;
        case WeatherInfo: return HasTeamDecks() ? TeamDeck : DefenseLineupInfo;
        case PreviousInfo:
        case TeamDeck: return DefenseLineupInfo;
        case DefenseLineupInfo: return PitcherAdmission;
        case PitcherAdmission: return AttackLineupInfo;
        case AttackLineupInfo: return Instance::gameMgr->gameMission->isShown() ? MissionGamePlayInfo : StartOfPlay();
        case MissionGamePlayInfo: return StartOfPlay();
        case HighlightAwayLineup: return HighlightAwayPitcher;
        case HighlightAwayPitcher: return HighlightHomeLineup;
        case HighlightHomeLineup: return HighlightHomePitcher;
        case HighlightHomePitcher: return BatterAdmission;
        default: return None;
    }
}

void BasePlayModule::OnEnterWait() { Direct(IngameDirectionType::Wait_01); }

void BasePlayModule::OnEnterAirView() {
    AppSound::PlayBGMSound(BGMSoundType::InGame_Start);
    gameSound().PlaySound(EffectSoundType::CrowdIdle);
    GameRecorder::OnGameStart();
    PrepareFirstPitch();
    Direct(IngameDirectionType::AirView);
}

void BasePlayModule::OnEnterMatchInfo() {
    Direct(IngameDirectionType::Start);
    gameSound().PlayCommentary(CommentarySituation::Openning);
}

void BasePlayModule::OnEnterPitcherAdmission() {
    DirectByHand(pitcher(), IngameDirectionType::PitcherAdmission_L, IngameDirectionType::PitcherAdmission_R);
    gameSound().PlaySound(EffectSoundType::CrowdIdle);
}

void BasePlayModule::OnEnterAttackLineupInfo() {
    constexpr Vec3 onDeck{-3.4f, 0, -8.6f};
    playerMgr().CreateBatter();
    const Engine::Actor* leadOff = Engine::Instance::GetActor(ePP_BATTER);
    if (!leadOff || !leadOff->model) return;
    leadOff->model->SetPosition(onDeck);
    DirectByHand(batter(), IngameDirectionType::Lineup_Att_L, IngameDirectionType::Lineup_Att_R);
}

void BasePlayModule::OnEnterHighlightLineup(InningType half) {
    gameInfo().SetInningType(half);
    Tell(DEFENSE_EVENT_TYPE::Clear);
    Tell(OFFENSE_EVENT_TYPE::ClearRunner);
    TakeTheField();
    Tell(JUDGE_EVENT_TYPE::Setup);
    gameMgr->OnReset();
    Direct(IngameDirectionType::Start);
}

void BasePlayModule::OnEnterHighlightPitcher() {
    Engine::Utility::ResetPosition(pitcher().actor);
    DirectByHand(pitcher(), IngameDirectionType::PitcherAdmission_L, IngameDirectionType::PitcherAdmission_R);
}

void BasePlayModule::TakeTheField() {
    playerMgr().CreatePitcher();
    playerMgr().CreateDefender();
    Tell(DEFENSE_EVENT_TYPE::Setup);
}

void BasePlayModule::PrepareFirstPitch() {
    TakeTheField();
    gameMgr->OnReset();
    gameMgr->RefreshPlayerStatus();
    gameMgr->RefreshPlayerRecord();
}

void BasePlayModule::PlaceTieBreakers() {
    if (gameInfo().isTieBreaking) ActState::SetTieBreakingRunner();
}
}  // namespace Match
