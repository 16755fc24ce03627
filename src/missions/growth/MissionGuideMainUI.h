#pragma once
#include "facts/missions/GrowthMission.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class GrowthRewardUI;
class Image;
class Text;
class UISprite;

// The opened guide: a season between its unfinished neighbours, and the mission that the player has come to in it.
class MissionGuideMainUI : public UIBase {
public:
    void Apply(const Mission::Growth::GrowthSeason& season);

    Action<int> onChangePage;  // with the neighbour's id

private:
    void SeasonImage(const MissionGrowGroupData& season);
    void ArrowSetting();
    void UISetting(const Mission::Growth::GrowthBase& mission);
    void SwapTo(const Row<MissionGrowGroupData>& neighbour);
    void SwapLeftSeason() { SwapTo(lData); }
    void SwapRightSeason() { SwapTo(rData); }

    Ref<UISprite> image_Noti;
    Ref<Image> image_Mission_L, image_Mission_M, image_Mission_R;
    Ref<Text> Label_Season, Label_MissionNo, Label_MissionName, Label_MissionDesc;
    Ref<GrowthRewardUI> uiReward;
    Ref<Button> button_Arrow_L, button_Arrow_R, button_Move, button_Reward;
    Ref<SceneObject> group_Arrow, group_Notice_L, group_Notice_R;  // a reward waits on the page beside this one
    Row<MissionGrowGroupData> lData, rData;

    FIELDS(UIBase, image_Noti, image_Mission_L, image_Mission_M, image_Mission_R, Label_Season, Label_MissionNo,
           Label_MissionName, Label_MissionDesc, uiReward, button_Arrow_L, button_Arrow_R, button_Move, button_Reward,
           group_Arrow, group_Notice_L, group_Notice_R)
    METHODS(SwapLeftSeason, SwapRightSeason)
};
