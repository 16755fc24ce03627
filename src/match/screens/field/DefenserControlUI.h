#pragma once
#include "engine/core/EngineTypes.h"
#include "match/screens/GameStateUI.h"

class Button;

// Where the fielder who has the ball should throw it. Gold are the bases where that puts somebody out.
class DefenserControlUI : public StatePanel {
public:
    void OnThrow(Match::MBaseType base);
    void OnRelay();  // to first, on a ball that an infielder plays
    void OnUpdate(State state) override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void ShowOuts();
    static void Light(const Ref<Button>& base, bool isOut);

    Ref<Button> button_Relay;
    std::array<Ref<Button>, 4> button_Bases;  // from first to home
    std::array<bool, 4> isLit{};
    Match::MBaseType earlyOrder = Match::MBaseType::None;  // given while nobody has the ball

    FIELDS(StatePanel, button_Relay, button_Bases)
    METHODS(OnThrow, OnRelay)
};
