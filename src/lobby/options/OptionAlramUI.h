#pragma once
#include "lobby/options/OptionPageUI.h"

class OptionSelectUI;

// What the game may tell while it isn't played, and while it is.
class OptionAlramUI : public OptionPageUI {
protected:
    void Refresh() override;

private:
    void OnAllPush(bool isOn);
    void OnNightPush(bool isOn);
    void OnAllGame(bool isOn);

    Ref<OptionSelectUI> uiNightPush;
    std::vector<Ref<OptionSelectUI>> uiGames;  // auction, championship, today

    FIELDS(OptionPageUI, uiNightPush, uiGames)
    METHODS(OnAllPush, OnNightPush, OnAllGame)
};
