#pragma once
#include "facts/missions/GrowthMission.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class GrowthRewardUI;
class Image;
class Text;

// One growth mission in the strip of its season: what it asks, what it pays, and what there is to do about it.
class GrowthMissionSlotUI : public UIBase {
public:
    using GrowthBase = Mission::Growth::GrowthBase;

    void Apply(const GrowthBase& mission, bool isLastMission);
    void Adjust(int selectedTID);

    Action<const GrowthBase&> onClickSlot, onClickAction;

private:
    void SetState();
    void SetButtonDesc();
    void OnClickSlot();
    void OnClickAction();

    Ref<Text> label_Name, label_ButtonDesc;
    Ref<GrowthRewardUI> uiReward;
    Ref<Image> sprite_Bg_Reward, sprite_Light;
    Ref<SceneObject> sprite_Next, sprite_Block, sprite_ExpReward, go_Complete, go_Bg_Line;
    Ref<Button> button_Action;
    GrowthBase data;

    FIELDS(UIBase, label_Name, label_ButtonDesc, uiReward, sprite_Bg_Reward, sprite_Light, sprite_Next, sprite_Block,
           sprite_ExpReward, go_Complete, go_Bg_Line, button_Action)
    METHODS(OnClickSlot, OnClickAction)
};
