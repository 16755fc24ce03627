#pragma once
#include "match/screens/GameStateUI.h"

class GameHighlightInningUI;
enum class MsgID : int;

// Over the replay of a match's best plays: where the game stood, and the way out.
class HighlightReplayUI : public StateScreen {
public:
    NESTED_ENUM(ReplayUI, ClipInfo, Inning, Skip, Max)

    void Init() override;
    void OnEnter(State state) override;

private:
    void OnSkip();
    void OnSkipAnswer(MsgID answer);

    Ref<GameHighlightInningUI> inningUI;

    FIELDS(StateScreen)
};
