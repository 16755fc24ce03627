#pragma once
#include "facts/missions/GrowthMission.h"
#include "ui/UIBase.h"

class Image;
class Text;

// A picture of how a growth mission is done. It shows once, when the mission first sends the player to its place.
class GrowthMissionGuideUI : public UIBase {
public:
    static void LeadTo(const Mission::Growth::GrowthBase& data);  // to its place, and there On
    static void On(const Mission::Growth::GrowthBase& data);
    static bool IsLoaded(const MissionGrowData& mission);  // it was shown on this machine

    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(const MissionGrowData& mission);
    void OnClickClose() { SetActive(false); }

    Ref<Image> sprite_Desc;
    Ref<Text> label_Name, label_Desc;

    FIELDS(UIBase, sprite_Desc, label_Name, label_Desc)
    METHODS(OnClickClose)
};
