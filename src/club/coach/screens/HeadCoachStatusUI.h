#pragma once
#include "ui/UIBase.h"

class BuffStatTableUI;
class Text;
class Toggle;

namespace MyClub {
class TeamHeadCoach;
}

// What a coach adds to batters and pitchers: a page for those of his club, and one for all others.
class HeadCoachStatusUI : public UIBase {
public:
    void Apply(const MyClub::TeamHeadCoach& coach);  // one of the club's two, which outlive it
    void Reset();                                    // back to the first page

private:
    void SetStat();

    Ref<BuffStatTableUI> batterStatUI, pitcherStatUI;
    Ref<Toggle> toggle_Preffer;
    Ref<Text> text_Current_Page;
    const MyClub::TeamHeadCoach* currCoachInfo = nullptr;

    FIELDS(UIBase, batterStatUI, pitcherStatUI, toggle_Preffer, text_Current_Page)
    METHODS(SetStat)
};
