#pragma once
#include "match/screens/GameStateUI.h"

class Text;

namespace Match {
class Team;
}

// Announces the highlights of a game that was simulated.
class GameHighlightIntroUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    static void SetTeam(const Ref<Text>& label, const Match::Team& team);

    Ref<Text> label_AWAY, label_HOME, label_MODE;

    FIELDS(StatePanel, label_AWAY, label_HOME, label_MODE)
};
