/*
 * Declares the panel that shows the user's incoming and outgoing player side by side under a title
 * naming the role.
 */
#pragma once
#include "match/screens/GameStateUI.h"

class Text;
class UnitCardUI;
class UnitTeamUI;

// Announces the user's new fielder or runner.
class GameRunnerChangeUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Ref<UnitTeamUI> unitTeam;
    Ref<Text> txtTitle;
    Ref<UnitCardUI> uiInCard, uiOutCard;

    FIELDS(StatePanel, unitTeam, txtTitle, uiInCard, uiOutCard)
};
