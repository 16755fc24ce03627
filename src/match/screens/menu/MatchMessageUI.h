#pragma once
#include "match/screens/GameStateUI.h"

class Text;

// Says whose turn it is, until it is touched or the match moves on.
class MatchMessageUI : public StatePanel {
public:
    NESTED_ENUM(Kind, Batting = 1, Pitching)

    void Open(Kind kind);

protected:
    bool IsShownIn(State) const override { return false; }

private:
    void OnClose() { SetActive(false); }

    Ref<Text> txt_Title, txt_Message;

    FIELDS(StatePanel, txt_Title, txt_Message)
    METHODS(OnClose)
};
