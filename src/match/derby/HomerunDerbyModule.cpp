#include "engine/actors/AniParamFunc.h"
#include "engine/core/Chance.h"
#include "engine/tables/BallDataTBL.h"
#include "facts/season/events/DerbyTurn.h"
#include "facts/season/events/HRDerby.h"
#include "facts/season/tables/SeasonHomerunDefineTBL.h"
#include "match/flow/GameModule.h"
#include "match/flow/modules/MatchParts.h"
#include "match/flow/modules/SinglePlayModule.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/BatAim.h"

namespace Match {
namespace {
// A duel of the derby. His opponent has batted already; now the player's man gets one straight pitch after the other,
// until he has hit more home runs or his time is up. Nothing else of a game is there: no count, no outs, no runners.
class HomerunDerbyModule : public SinglePlayModule {
public:
    PlayModuleType GetModuleType() const override { return PlayModuleType::HomerunDerby; }

    void Initialize(GameManager& gm) override {
        HRDerby* derby = Instance::dataMgr->hrDerby.get();
        duel = derby ? derby->GetPlayerRound() : nullptr;
        if (!duel || !duel->GetUserPlayer()) throw Error("the player has no duel in this derby");
        for (HRDerbyPlayerEx* side : {&own(), &rival()}) side->Reset();
        duel->isPlaying = false;
        ReckonTurn(*derby, *duel, rival());
        turn.emplace(own(), false);
        BatAim::nobodyAims = true;
        SinglePlayModule::Initialize(gm);
    }
    void Destroy() override { BatAim::nobodyAims = false; }

    void OnUpdate(GameStateType state) override {
        if (duel->isPlaying && isClockRunning(state)) turn->Pass(Clock::step / Clock::TimeScale());
        SinglePlayModule::OnUpdate(state);
    }

    bool isDecided() const override { return hasWon(); }

    float CalcTimeScale(GameStateType state) const override {
        constexpr float homeward = 1.6f;
        return state == GameStateType::Control ? homeward : SinglePlayModule::CalcTimeScale(state);
    }

    float GetPlayTime(GameStateType state) const override {
        switch (state) {
            case GameStateType::AirView: return 3;
            case GameStateType::ThrowWait: return 0.6f;
            case GameStateType::Hit: return isWatched ? 0.5f : 0.9f;
            case GameStateType::ThrowEnd: return 0.6f;
            case GameStateType::HomeRun: return 1.2f;
            case GameStateType::TurnEnd: return 0;
            default: return SinglePlayModule::GetPlayTime(state);
        }
    }

protected:
    GameStateType AfterOpening(GameStateType) const override { return GameStateType::BatterAdmission; }

    void OnEnterBatterAdmission() override {
        SendUp(*own().player);
        StepIntoTheBox();
        DirectByHand(batter(), IngameDirectionType::BatterAdmission_L, IngameDirectionType::BatterAdmission_R);
        gameSound().PlaySound(EffectSoundType::CrowdIdle);
        KeepCatcherOutOfPicture();
    }

    // He says when it begins. From then on the pitches come by themselves.
    void OnEnterThrowWait() override {
        if (duel->isPlaying) SinglePlayModule::OnEnterReady2Hit();
        duel->OnPlaying();
        pitcher().Rest();
        ThrowStraight();
        SinglePlayModule::OnEnterThrowWait();
    }
    void OnUpdateThrowWait() override {
        if (IsTimeUp(GameStateType::ThrowWait)) MoveOn(GameStateType::ThrowStart);
    }

    void OnEnterThrowStart() override {
        Engine::AniParamFunc::SetParameterBool(ePP_P, Engine::AniParam::bHomerunDerbyMode, true);
        SinglePlayModule::OnEnterThrowStart();
    }

    void OnEnterThrow() override {
        SinglePlayModule::OnEnterThrow();
        gameAct().batting.derbyPower = turn->Power();
    }

    void OnEnterThrowEnd() override {
        gameInfo().isSwing ? turn->Swing() : turn->LetGo();
        gameCamera().isActiveCatcherArm() ? Tell(DEFENSE_EVENT_TYPE::PitcherThrowEnd) : PutPitchAway();
    }
    void OnUpdateThrowEnd() override {
        if (IsTimeUp(GameStateType::ThrowEnd)) MoveOn(GameStateType::TurnEnd);
    }

    void OnEnterHit() override {
        turn->Swing();
        isWatched = MayGoOut();
        SinglePlayModule::OnEnterHit();
        if (isWatched && gameCamera().isBeyondTheMound()) gameCamera().ActiveCamera(CameraType::Batter_View_02);
    }

    // What may go out is followed; everything else is left to those who shag it.
    void OnUpdateHit() override {
        if (isWatched) gameCamera().FollowOffTheBat(ballMgr().GetBallPos());
        if (!IsTimeUp(GameStateType::Hit)) return;
        if (!isWatched) return MoveOn(GameStateType::TurnEnd);
        const float seen = ballMgr().ballPhysics.ActionTime;
        ActState::LaunchBattedBall();
        gameCamera().film.flight.GoOn(seen);
        gameCamera().ActiveCamera(CameraType::TraceCamera_02, false, ballMgr().ballObject);
        MoveOn(GameStateType::Control);
    }

    void OnUpdateControl() override {
        const Engine::BallPhysics& ball = ballMgr().ballPhysics;
        if (!ball.IsImpacted && ball.IsActive) return;
        if (gameInfo().hitResult() == HitResult::Homerun)
            gameMgr->SetGameState(GameStateType::HomeRun, true);
        else
            MoveOn(GameStateType::TurnEnd);
    }

    void OnEnterHomeRun() override {
        ballMgr().DestroyBall();
        gameCamera().SetTarget({});
        turn->HomeRun(gameInfo().impactDistance());
        gameSound().PlaySound(EffectSoundType::CallHomeRun);
        gameSound().PlaySound(EffectSoundType::CrowdCheerHomerun_Home);
    }
    void OnUpdateHomeRun() override {
        if (IsTimeUp(GameStateType::HomeRun)) MoveOn(GameStateType::TurnEnd);
    }

    void OnEnterTurnEnd() override {}
    void OnUpdateTurnEnd() override {
        if (!hasWon() && !turn->isOver()) return MoveOn(GameStateType::ThrowWait);
        if (own().totalCount != rival().totalCount) return gameMgr->SetGameState(GameStateType::GameEnd, true, true);
        Replay();
        MoveOn(GameStateType::Ready2Hit);
    }
    void OnExitTurnEnd() override {
        gameAct().Reset();
        gameInfo().ResetResult();
        Chance::NextTurn();
    }

    void OnEnterGameEnd() override {
        Instance::dataMgr->reportEnd.Take()();  // before the cheer, which he may not wait for
        AppSound::PlayBGMSound(hasWon() ? BGMSoundType::InGame_Win : BGMSoundType::InGame_Lose);
        using enum IngameDirectionType;
        hasWon() ? DirectByHand(batter(), DerbyWon_L, DerbyWon_R) : DirectByHand(batter(), StrikeOut_L, StrikeOut_R);
    }

private:
    HRDerbyPlayerEx& own() const { return *duel->GetUserPlayer(); }
    HRDerbyPlayerEx& rival() const { return *duel->GetAIPlayer(); }
    bool hasWon() const { return own().totalCount > rival().totalCount; }

    // It stands while all eyes are on a ball.
    bool isClockRunning(GameStateType state) const {
        using enum GameStateType;
        return (state >= ThrowWait && state <= Throw) || state == ThrowEnd || (state == Hit && !isWatched);
    }
    bool MayGoOut() const {
        constexpr float nearTheFence = 8;
        const Vec3 landing = ballMgr().ballPhysics.GetImpactPosition(0);
        return gameInfo().hitResult() == HitResult::Homerun ||
               (!gameInfo().isFoul() && MatchUtility::DistanceFromFenceToPosition(landing) < nearTheFence);
    }

    void SendUp(const HRDerbyPlayer& slugger) {
        if (const Player* player = attackTeam().FindBatter(slugger.cardTID()))
            attackTeam().SetBattingOrder(player->batterIdx());
    }

    void ThrowStraight() {
        constexpr float kmhPerMetreASecond = 3.6f;
        const int fastball = pitcher().playerAttribute->GetFirstPitchTID();
        const Box& zone = MatchUtility::strikeZoneSize();
        const Vec2 aim = zone.center() + MatchUtility::RandomInCircle() * Vec2(zone.size()) / 4.0f;
        const float way = Value(Common::Pitching_Distance) * BallDataTBL::GetBallData(fastball, true)->throwSpeedRatio;
        const auto speed = float(SeasonHomerunDefineTBL::GetData(SeasonHomerunDefine::BallSpeed));
        gameInfo().SetPitchInfo({.pitchTID = fastball,
                                 .pitchPos = aim,
                                 .indicatorPos = aim,
                                 .pitchRelease = PitchRelease::Normal,
                                 .ballReachTime = way * kmhPerMetreASecond / speed});
    }

    void Replay() {
        ReckonTurn(*Instance::dataMgr->hrDerby, *duel, rival(), ++replays);
        turn.emplace(own(), true);
        duel->isPlaying = false;
    }

    HRDerbyRound* duel = nullptr;
    std::optional<DerbyTurn> turn;
    int replays = 0;
    bool isWatched = false;  // the ball that he has hit
};

PLAY_MODULE(HomerunDerby)
}  // namespace
}  // namespace Match
