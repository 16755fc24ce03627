#pragma once
#include "ui/UIBase.h"

class ClipAnimation;
class UILabel;
class UnitItemUI;
namespace Attendance {
struct Day;
}

// One day of a stamp card.
class AttendanceDayUI : public UIBase {
public:
    void Apply(const Attendance::Day& day);
    void Attend(Action<> onEnd);  // presses its stamp

private:
    void OnStampAnimationEnd() { onStampAnimationEnd.Take()(); }

    Ref<UILabel> text_Day, text_NamexCount;
    Ref<SceneObject> image_RewardReady, group_Marking, go_Burst;
    Ref<ClipAnimation> animation_Stamp;
    Ref<UnitItemUI> rewardUI;
    Action<> onStampAnimationEnd;

    FIELDS(UIBase, text_Day, text_NamexCount, image_RewardReady, group_Marking, go_Burst, animation_Stamp, rewardUI)
};
