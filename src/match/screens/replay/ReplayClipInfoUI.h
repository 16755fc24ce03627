#pragma once
#include "match/replay/Clip.h"
#include "match/screens/GameStateUI.h"
#include "runtime/object/Shared.h"

class Text;

// For developers: what the clip that plays is about, and how it will end.
class ReplayClipInfoUI : public StatePanel {
public:
    void Apply(const Shared<Replay::Clip>& clip);

protected:
    bool IsShownIn(State state) const override { return Match::IsAnyOf(state, State::Ready2Hit, State::ThrowWait); }
    void Apply(State state) override;

private:
    Ref<Text> txt_clip;

    FIELDS(StatePanel, txt_clip)
};
