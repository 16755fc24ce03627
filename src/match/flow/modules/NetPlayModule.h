#pragma once
#include "match/flow/modules/BasePlayModule.h"
#include "protocol/packets/MatchStatus.h"

namespace Match {
class MatchProtocol;

// The user plays against another person. The match server begins each step, and this tells it when one has been played
// out here.
class NetPlayModule : public BasePlayModule {
public:
    void Initialize(GameManager& gm) override;
    PlayModuleType GetModuleType() const override { return PlayModuleType::NetPlay; }
    float CalcTimeScale(GameStateType state) const override;
    void OnUpdate(GameStateType state) override;

protected:
    void OnUpdateOpening(GameStateType state) override;
    GameStateType StartOfPlay() const override { return GameStateType::NetPlayWait; }
    void OnEnterNetPlayWait() override;
    void OnEnterMissionGamePlayInfo() override;

    void OnUpdateBatterAdmission() override;
    void OnEnterReady2Hit() override;
    void OnUpdateReady2Hit() override;
    void OnEnterThrowRelease() override;
    void OnUpdateThrowRelease() override;
    void OnUpdateThrowWait() override;
    void OnEnterThrowEnd() override;
    void OnUpdateThrowEnd() override;

    void OnEnterHit() override;
    void OnUpdateControl() override;
    void OnUpdateHomeRun() override;
    void OnUpdateHomeRunDugout() override;
    void OnUpdateScore() override;
    void OnEnterTurnEnd() override;
    void OnUpdateTurnEnd() override;
    void OnExitTurnEnd() override;
    void OnUpdateCeremony(GameStateType state) override;

    void OnEnterChangeInningEnd() override;
    void OnUpdateChangeInningEnd() override;
    void OnEnterChangePlayer() override;
    void OnUpdateChangePlayer() override;
    void OnUpdatePause() override;

    MatchProtocol& matchProtocol() const;
    void Report(Net::MatchStatus done);  // once: no update handler runs until the server has begun the next step
    void ReportWhenTimeIsUp(GameStateType state, Net::MatchStatus done);
    void CallPitch();  // the computer's choice
    static float ActionTime();
    bool HasPauseRunOut();

private:
    void WatchHands();
    void PlayWaitingCamera();
    void CountDownToPitch();

    float touchTime = 0;  // seconds since the user last gave a sign
    int seenPresses = 0;
    Vec2 seenPointer{0};
};
}  // namespace Match
