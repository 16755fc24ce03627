#include "engine/actors/AniParamFunc.h"
#include "engine/core/Chance.h"
#include "foundation/settings/GameSetting.h"
#include "match/flow/modules/MatchParts.h"
#include "match/flow/modules/SingleViewModule.h"
#include "match/replay/HLDefineTBL.h"
#include "match/replay/ReplayManager.h"

namespace Match {
// Auto play: the same ball game at speed and in silence, with nothing shown between its plays.
class SingleSimulationModule : public SingleViewModule {
public:
    PlayModuleType GetModuleType() const override { return PlayModuleType::SingleSimulation; }

    void Initialize(GameManager& gm) override {
        SingleViewModule::Initialize(gm);
        gameCamera().isLock = true;
        gameCamera().ActiveSimulationCamera();
        AppSound::PlayBGMSound(BGMSoundType::HighlightSimul);
    }

    void Destroy() override { RestoreSound(); }

    float CalcTimeScale(GameStateType state) const override {
        using enum GameStateType;
        if (state == AirView || state == SimulatingIntro || state == SimulatingEnd || state == GameExit) return 1;
        return HLDefineTBL::GetData(HLDefineType(+HLDefineType::SIMUL_PLAY_SPEED + +GameSetting::simulSpeedType));
    }

    float GetPlayTime(GameStateType state) const override {
        using enum GameStateType;
        switch (state) {
            case AirView:
            case PitcherAdmission:
            case BatterAdmission:
            case ThrowEnd:
            case HomeRun:
            case Score:
            case TurnEnd: return 0;
            case ChangeInning:  // the score can be read, whatever the speed
            case GameEnd: return HLDefineTBL::GetData(HLDefineType::SIMUL_RESULT_VIEW_TIME) * Clock::TimeScale();
            case SimulatingEnd:  // nobody is on the field for one who comes back only for the highlights
                return hasEndedHere ? HLDefineTBL::GetData(HLDefineType::SIMUL_2_REPLAY_TIME) : 0;
            default: return SingleViewModule::GetPlayTime(state);
        }
    }

protected:
    GameStateType FirstState() const override { return GameStateType::AirView; }

    GameStateType AfterOpening(GameStateType state) const override {
        if (state == GameStateType::AirView) return GameStateType::SimulatingIntro;
        return state == GameStateType::PitcherAdmission ? GameStateType::Ready2Hit
                                                        : SingleViewModule::AfterOpening(state);
    }

    void OnEnterAirView() override { GameRecorder::OnGameStart(); }

    void OnEnterSimulatingIntro() override {
        gameSound().MuteAllSound(true);
        PrepareFirstPitch();
    }

    void OnUpdateSimulatingIntro() override { MoveOn(GameStateType::ChangeModule); }

    void OnEnterBatterAdmission() override {
        gameSound().MuteAllSound(true);
        if (!CallNextBatter()) return;
        StepIntoTheBox();
        gameInfo().holdCount = 0;
        ShiftForBatter();
        if (HLDefineTBL::GetData(HLDefineType::USE_RANDOM_BALLCOUNT) == 1) SkipIntoTheCount();
    }

    void OnEnterReady2Hit() override {
        gameSound().MuteAllSound(true);
        SingleViewModule::OnEnterReady2Hit();
        if (gameAct().change.manager.IsChanged()) timer.SetActive(false);
    }

    void OnEnterThrowStart() override {
        Engine::AniParamFunc::SetParameterTrigger(ePP_P, Engine::AniParam::PitcherWait, false);
        SingleViewModule::OnEnterThrowStart();
    }

    void OnEnterThrowEnd() override {
        RuleOnPitch(false);
        ReplayCommand::Type(ReplayCommandType::Insert_ThrowEnd);
    }
    void OnUpdateHit() override { FollowBattedBall(); }

    void OnEnterHold() override {
        if (!gameInfo().isSteal()) return;
        enableStealCam = true;
        gameMgr->SetGameState(GameStateType::Control);
    }

    void OnEnterHomeRun() override { CallHomeRun(); }
    void OnEnterScore() override {
        ReplayCommand::GameState(GameStateType::Score);
        CountRuns();
    }
    void OnUpdateScore() override {
        if (IsTimeUp(GameStateType::Score)) MoveOn(GameStateType::TurnEnd);
    }

    void OnUpdateTurnEnd() override {
        const GameStateType next = EndTurn();
        if (next == GameStateType::GameEnd) return gameMgr->SetGameState(next, true, true);
        MoveOn(next);
    }

    void OnEnterChangeInning() override {
        Tell(OFFENSE_EVENT_TYPE::ChangeInning);
        gameInfo().ClearPitchingData();
    }

    void OnEnterChangePlayer() override {
        BringOnSubstitutes();
        Change& change = gameAct().change;
        if (IsDefenseChangeFirst() && !change.defenseTeamChangeList.empty())
            change.SetChangePlayerRole(false, change.defenseTeamChangeList.back().inPlayer->actorPosition());
        if (!change.offenseTeamChangeList.empty()) return NoteOffenseChange(change.offenseTeamChangeList.front());
        change.Clear();
        MoveOn(GameStateType::Ready2Hit);
    }

    void OnEnterGameEnd() override {
        hasEndedHere = true;
        gameSound().MuteAllSound(false);
        CloseTheBooks();
    }

    void OnUpdateGameEnd() override {
        if (IsTimeUp(GameStateType::GameEnd)) MoveOn(GameStateType::SimulatingEnd);
    }

    void OnEnterSimulatingEnd() override {
        RestoreSound();
        Clock::SetTimeScale(1);
        hasHighlights = PrepareHighlights();
    }

    void OnUpdateSimulatingEnd() override {
        if (!hasHighlights) return MoveOn(GameStateType::GameExit, true);
        if (IsTimeUp(GameStateType::SimulatingEnd)) gameMgr->ChangeModule(PlayModuleType::SingleHighlightReplay, true);
    }

private:
    // The match is over and reported. What comes now only shows it.
    bool PrepareHighlights() const {
        const auto& replays = DataCenter::Inst::replayMgr;
        if (!replays || !replays->isReelDue()) return false;
        replays->CalcPoints();
        replays->keepData.Save(*gameMgr);
        return !replays->GetClipIndex_Highlight(true).empty();
    }

    void SkipIntoTheCount() {
        const int balls = Chance::rules().Int(0, 4), strikes = Chance::rules().Int(0, 3);
        gameInfo().SetBallCount(balls);
        gameInfo().SetStrikeCount(strikes);
        pitcher().IncPitchCount(balls + strikes);
    }

    void RestoreSound() {
        gameSound().MuteAllSound(false);
        AppSound::StopBGMSound(BGMSoundType::HighlightSimul);
    }

    bool hasEndedHere = false, hasHighlights = false;
};

PLAY_MODULE(SingleSimulation)
}  // namespace Match
