#pragma once
#include "match/flow/modules/NetPlayModule.h"

namespace Match {
// The user only watches a match between two people: the computer has his team. The match goes on at the word of the
// main client, which this may be.
class NetViewModule : public NetPlayModule {
public:
    void Initialize(GameManager& gm) override;
    PlayModuleType GetModuleType() const override { return PlayModuleType::NetView; }
    void OnUpdate(GameStateType state) override;

protected:
    void OnUpdateReady2Hit() override;
    void OnUpdatePause() override;
};
}  // namespace Match
