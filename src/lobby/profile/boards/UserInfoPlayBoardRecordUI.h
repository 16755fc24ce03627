#pragma once
#include "ui/UIBase.h"

class Slider;
class Text;

// How often somebody won in one kind of match. Ladders and seasons add where that put him.
class UserInfoPlayBoardRecordUI : public UIBase {
public:
    // Draws don't count.
    static float WinRate(int win, int lose) { return win ? float(win) / float(win + lose) : 0; }

    void Apply(int win, int draw, int lose);

private:
    Ref<Text> txtWLD, txtWinRate;
    Ref<Slider> winRateGauge;

    FIELDS(UIBase, txtWLD, txtWinRate, winRateGauge)
};
