#pragma once
#include "match/flow/modules/SinglePlayModule.h"

namespace Match {
struct HighlightSimulData;

// The computer plays both sides, and only what is worth seeing comes to the field. MatchSimulatorHighlight decides what
// that is; how it ends is forced where it can be.
class SingleHighlightModule : public SinglePlayModule {
public:
    void Initialize(GameManager& gm) override;
    PlayModuleType GetModuleType() const override { return PlayModuleType::SingleHighlight; }
    float CalcTimeScale(GameStateType state) const override;
    float GetPlayTime(GameStateType state) const override;

protected:
    GameStateType AfterOpening(GameStateType state) const override;
    void OnEnterMatchInfo() override;
    void OnEnterBatterAdmission() override;
    void OnUpdateBatterAdmission() override {}
    void OnEnterReady2Hit() override;
    void OnUpdateReady2Hit() override;
    void OnEnterThrowStart() override;
    void OnUpdateTurnEnd() override;
    void OnEnterChangeInning() override;
    void OnUpdateChangeInning() override;
    void OnExitChangeInning() override;
    void OnExitChangeInningEnd() override {}

private:
    // A change of sides that nobody saw, and then one that is shown while the next batter waits.
    NESTED_ENUM(InningChangeSeq, Not, Doing, BatterAdmission)

    bool isContinue() const;
    bool FindNextAtBat();  // false when the game is over
    void TakeUp(const HighlightSimulData& atBat);
    void BringUpBatter();
    void LookFromTheMound();

    InningChangeSeq inningChangeDirection = InningChangeSeq::Not;
    bool hasBegun = false;
};
}  // namespace Match
