#pragma once
#include "engine/core/EngineTypes.h"
#include "match/screens/GameStateUI.h"

class Button;

// Where the fielder who has the ball should throw it.
class DefenserControlUI : public StatePanel {
public:
    void OnThrow(Match::MBaseType base);
    void OnRelay();  // to first, on a ball that an infielder plays
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Ref<Button> button_Relay;
    Match::MBaseType earlyOrder = Match::MBaseType::None;  // given while nobody has the ball

    FIELDS(StatePanel, button_Relay)
    METHODS(OnThrow, OnRelay)
};
