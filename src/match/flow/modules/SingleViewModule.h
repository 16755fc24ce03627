#pragma once
#include "match/flow/modules/SinglePlayModule.h"

namespace Match {
// The computer plays both sides, and the user watches all of it.
class SingleViewModule : public SinglePlayModule {
public:
    void Initialize(GameManager& gm) override;
    PlayModuleType GetModuleType() const override { return PlayModuleType::SingleView; }
    float CalcTimeScale(GameStateType state) const override;

protected:
    GameStateType FirstState() const override { return GameStateType::MatchInfo; }
    void OnEnterMatchInfo() override;
    void OnEnterReady2Hit() override;
    void OnUpdateReady2Hit() override;
};
}  // namespace Match
