#pragma once
#include "match/flow/modules/BasePlayModule.h"

namespace Match {
// The user plays against the computer. Every other module that needs no second person follows the same road.
class SinglePlayModule : public BasePlayModule {
public:
    void Initialize(GameManager& gm) override;
    PlayModuleType GetModuleType() const override { return PlayModuleType::SinglePlay; }
    float CalcTimeScale(GameStateType state) const override;

protected:
    virtual GameStateType FirstState() const { return GameStateType::AirView; }
    GameStateType AfterOpening(GameStateType state) const override;
    GameStateType StartOfPlay() const override;

    void OnUpdateBatterAdmission() override;
    void OnUpdateReady2Hit() override;
    void OnUpdateThrowRelease() override;
    void OnUpdateThrowWait() override;
    void OnEnterThrow() override;
    void OnUpdateThrowEnd() override;
    void OnUpdateControl() override;
    void OnUpdateHomeRun() override;
    void OnEnterScore() override;
    void OnUpdateScore() override;
    void OnUpdateHomeRunDugout() override;
    void OnUpdateTurnEnd() override;
    void OnEnterChangeInningEnd() override;
    void OnUpdateChangeInningEnd() override;
    void OnEnterChangeModule() override;
    void OnUpdateChangeModule() override;

    void HandOverToComputer();  // both sides
    void CountRuns();
    GameStateType EndTurn();  // runners and batter move up; answers what comes next
};
}  // namespace Match
