#pragma once
#include "ui/UIBase.h"

// Calls a newcomer to the plate before anything else asks for his attention: the last half inning, and he bats.
// What the day brings waits until he is back, or would rather look around.
class FirstGameUI : public UIBase {
public:
    static bool isDue();    // he hasn't answered yet
    static bool isAhead();  // he has played no game so far
    static void Play();     // the first game, or another one like his last, without a set-up
    bool Shuts() override;

    Action<> onLookAround;

private:
    void Answer();
    void OnClickPlay();
    void OnClickLookAround();

    FIELDS(UIBase)
    METHODS(OnClickPlay, OnClickLookAround)
};
