#pragma once
#include "facts/missions/GrowthMission.h"
#include "ui/UIBase.h"

class Image;

// Tells a new player what the guide's small button is for.
class MissionGuideTutorialUI : public UIBase {
public:
    void Open(const Mission::Growth::GrowthSeason& season);
    void OnBackKey() override { OnTutorialClose(); }

private:
    void OnTutorialClose();

    Ref<Image> image_Mission;

    FIELDS(UIBase, image_Mission)
    METHODS(OnTutorialClose)
};
