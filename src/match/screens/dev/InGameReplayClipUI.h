#pragma once
#include "match/screens/GameStateUI.h"

class UnitScrollRectUI;

// Lists the clips that the replay of this half inning shows, and marks the one that is playing.
class InGameReplayClipUI : public UIBase, public Match::IGameStateUI {
public:
    void Open();
    void OnClose() { SetActive(false); }
    void OnEnter(Match::GameStateType state) override;

private:
    void ApplyScroll();
    void RefreshScroll();

    Ref<UnitScrollRectUI> unit_Scroll;

    FIELDS(UIBase, unit_Scroll)
    METHODS(OnClose)
};
