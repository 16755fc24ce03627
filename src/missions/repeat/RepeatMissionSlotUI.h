#pragma once
#include "facts/missions/RepeatMission.h"
#include "runtime/object/Event.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Slider;
class Text;

// One repeated mission: what to do, how far it is, and what it pays.
class RepeatMissionSlotUI : public UIBase {
public:
    class RewardUI : public Record {
    public:
        bool Apply(const MissionRewardItem& reward) const;  // false for an item without a picture

        Ref<SceneObject> go_Reward;
        Ref<Image> icon_Item;
        Ref<Text> text_Count;

        FIELDS(Record, go_Reward, icon_Item, text_Count)
    };

    // It hides when the game doesn't know the mission or its reward.
    void Apply(const RepeatMission::Item& mission, int slotOrder, Action<const RepeatMission::Item&> onInteract);

private:
    void ApplyBG(int slotOrder);
    void ApplyProgress();
    void ApplyInteractionButton();
    bool ApplyRewardUIs();
    void OnClickInteractionButton();

    Ref<SceneObject> image_BG, image_MainBG, image_Mask_Complete, group_taskNotice, text_completedTask;
    Ref<Text> text_Title, text_Detail, text_Progress, text_taskCount;
    Ref<Slider> slider_Progress;
    Ref<Button> button_Move, button_Receive;
    std::vector<RewardUI> rewardUIs;
    RepeatMission::Item missionBase;
    Action<const RepeatMission::Item&> interactMission;

    FIELDS(UIBase, image_BG, image_MainBG, image_Mask_Complete, group_taskNotice, text_completedTask, text_Title,
           text_Detail, text_Progress, text_taskCount, slider_Progress, button_Move, button_Receive, rewardUIs)
    METHODS(OnClickInteractionButton)
};
