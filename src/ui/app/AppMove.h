#pragma once
#include "ui/Popup.h"

// Places of the game have numbers of eight digits, which tables, news and buttons name: a scene with a tab, or a popup.
// The first digit: 1 club, 2 quick match, 3 championship, 4 challenge, 5 today, 9 popups.
class AppMove {
public:
    // Takes the player there, or tells him that it is still locked. Nothing happens for a number without a place.
    static void Action(int moveID) { Action(moveID, -1); }
    static void Action(int moveID, int subTab);  // of a popup, in place of the one that its number names
    // Goes to that part of the game, or to a place within. While the service keeps it closed, the player hears its
    // reason instead.
    static void Enter(int contentsID, int moveID = 0);
    static void Open(const Popup& popup, int tab = 0, int subTab = 0);  // a popup, by whoever may not know it
    static const Popup* openBox();                                      // the last of them, while it is there
    // Who follows a friend: what is open would lie over where that leads, and a run of games would go on below.
    static void MakeWay();

    // How a popup opens at a tab: its own file tells, once.
    using Opener = void (*)(int tab, int subTab);
    static bool AddPopup(const Popup& popup, Opener open);
};
