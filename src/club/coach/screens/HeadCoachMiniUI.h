#pragma once
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class CanvasGroup;
class CoachCard;
class HeadCoachMiniAdjustUI;
class Text;

namespace MyClub {
class TeamHeadCoach;
}

// The coach of any team, to look at: his card, his contract and his effect.
class HeadCoachMiniUI : public UIBase {
public:
    void Apply(const MyClub::TeamHeadCoach& coach, bool isMyTeam);

    Action<> onExpireCoach;

protected:
    void OnFrame() override;

private:
    void SetRemainTimer();

    Ref<CoachCard> uiCard;
    Ref<HeadCoachMiniAdjustUI> uiStatAdjust;
    Ref<CanvasGroup> cg_Stat;
    Ref<Text> text_Empty, text_Hint, text_RemainTime;
    Ref<SceneObject> go_Empty, go_coachBase;
    Countdown contract;

    FIELDS(UIBase, uiCard, uiStatAdjust, cg_Stat, text_Empty, text_Hint, text_RemainTime, go_Empty, go_coachBase)
};
