#include "match/flow/GameModule.h"
#include "match/flow/modules/MatchParts.h"
#include "match/presentation/players/TagCall.h"
#include "match/replay/ReplayManager.h"

namespace Match {
// The best plays of a match that is over, as a short film. Nothing is decided in it: what was recorded leads on, and
// afterwards the match stands as it did before.
class SingleHighlightReplayModule : public BasePlayModule {
public:
    PlayModuleType GetModuleType() const override { return PlayModuleType::SingleHighlightReplay; }

    void Initialize(GameManager& gm) override {
        BasePlayModule::Initialize(gm);
        gameInfo().mainClient = false;
        gm.awayTeam->controlType = gm.homeTeam->controlType = ControlType::AI;
        auto& field = Engine::Instance::INFO_CONTAINER();
        field.DefenseControlType = field.OffenseControlType = MControlType::Replay_Playing;
        gameCamera().isLock = false;
        gameSound().MuteAllSound(false);
        AppSound::PlayBGMSound(BGMSoundType::HighlightReplay);
        clipIndexes = replays().GetClipIndex_Highlight(true);
        gm.ResetForReplay(*Instance::dataMgr);
        gm.SetGameState(clipIndexes.empty() ? GameStateType::ReplaySkipEnd : GameStateType::MatchInfo);
    }

    void Destroy() override { AppSound::StopBGMSound(BGMSoundType::HighlightReplay); }

    float CalcTimeScale(GameStateType state) const override { return SpeedOf(GameSpeedType::AutoPlay_Speed, state); }

    float GetPlayTime(GameStateType state) const override {
        constexpr float lookBack = 1.5f;  // before the next play begins
        return state == GameStateType::TurnEnd ? lookBack : BasePlayModule::GetPlayTime(state);
    }

    void OnUpdate(GameStateType state) override {
        Cue();
        BasePlayModule::OnUpdate(gameMgr->GetGameState());
        Cue();
    }

protected:
    GameStateType AfterOpening(GameStateType state) const override {
        if (state == GameStateType::MatchInfo) return GameStateType::HighlightAwayLineup;
        return state == GameStateType::HighlightHomePitcher ? GameStateType::ReplayStart
                                                            : BasePlayModule::AfterOpening(state);
    }

    void OnEnterMatchInfo() override {
        gameSound().Initialize(false);  // highlights have their own commentator
        PrepareFirstPitch();
        BasePlayModule::OnEnterMatchInfo();
    }

    void OnEnterReplayStart() override {
        player().SetPlayClip(replays().GetClip(clipIndexes.at(currClipIndex)));
        player().OnReplayStart();
        gameMgr->SetGameState(player().IsChangeInning() ? GameStateType::ReplayInning : player().GetNextState());
    }

    void OnEnterReplayInning() override {
        Direct(IngameDirectionType::Start);
        gameSound().PlayCommentary(CommentarySituation::BatterAdmission);
    }

    void OnUpdateReplayInning() override {
        if (IsTimeUp(GameStateType::ReplayInning)) MoveOn(player().GetNextState());
    }

    // Always the same two views, whichever the user plays with.
    void OnEnterReady2Hit() override {
        BasePlayModule::OnEnterReady2Hit();
        if (attackTeam().isMyTeam())
            gameCamera().ActiveCamera(CameraType::Batter_View_01, batter().isLeftHand);
        else
            gameCamera().ActiveCamera(CameraType::Pitcher_View_01, pitcher().isLeftHand);
        TakeMarks();
    }

    void OnUpdateReady2Hit() override { player().OnPitchingEvent(); }

    void OnEnterThrowStart() override {
        gameAct().batting.ResetBattingAI();
        BasePlayModule::OnEnterThrowStart();
        if (gameInfo().isIBB) player().OnInvokeEvent();  // no pitch will be thrown
    }

    void OnEnterThrow() override {
        player().OnInvokeEvent();
        BasePlayModule::OnEnterThrow();
    }

    void OnUpdateThrow() override {
        if (!FlyPitch() && !gameInfo().isHit()) PutPitchAway();
    }

    // A walk-off ends the play in the step in which the runner arrives, so he isn't asked.
    void OnEnterScore() override {
        gameInfo().AddScore(player().playClip->point.earnScore);
        BasePlayModule::OnEnterScore();
    }

    void OnEnterTurnEnd() override {
        gameInfo().ProcessTurnEnd();
        ++currClipIndex;
    }

    void OnUpdateTurnEnd() override {
        if (!IsTimeUp(GameStateType::TurnEnd)) return;
        if (currClipIndex < clipIndexes.size()) return MoveOn(GameStateType::ReplayStart);
        BackToMatch();
        timer.SetActive(false);
        gameMgr->SetGameState(GameStateType::GameEnd, true, true);
    }

    void OnExitTurnEnd() override {
        TagCall::Finish();
        gameAct().Reset();
        gameInfo().ResetResult();
        if (hrDugoutDirection) OnRestoreGamePlayDugout();
    }

    void OnEnterGameEnd() override {
        AppSound::StopBGMSound(BGMSoundType::HighlightReplay);
        OnPlayMatchEndSound(false);
        Direct(IngameDirectionType::GameEnd);
    }

    void OnEnterReplaySkipEnd() override {
        TagCall::Finish();
        BackToMatch();
        BasePlayModule::OnEnterReplaySkipEnd();
    }

private:
    static DataCenter::ReplayManager& replays() { return *DataCenter::Inst::replayMgr; }
    static ReplayPlayer& player() { return replays().replayPlayer; }

    // The recorded events wait until what is only shown has been seen.
    void Cue() {
        const GameStateType state = gameMgr->GetGameState();
        const bool isOnlyShown = !ReplayExporter::IsPlaying(state) && state != GameStateType::Hit;
        if (!isOnlyShown || IsTimeUp(state)) player().Update(state);
    }

    void BackToMatch() {
        replays().keepData.Setting(*gameMgr);
        player().Clear();
    }

    std::vector<int> clipIndexes;  // in the order of the match
    size_t currClipIndex = 0;
};

PLAY_MODULE(SingleHighlightReplay)
}  // namespace Match
