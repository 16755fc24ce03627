#pragma once
#include "lobby/panels/MainMenuPanelUI.h"

// What the lobby does: its request for news, and the ways into the modes.
class MainMenuFunction {
public:
    static void ActiveOthers();       // what lies over the lobby
    static void RequestServerData();  // all that the lobby shows
    static void ApplyServerData();    // draws the lobby once enough of it has come
    static void GiveUpServerData();   // draws it with what there is
    static void EnterContents(MainMenuPanelUI::Contents content, int index);

private:
    static void ShowServerData();
};
