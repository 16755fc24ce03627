#pragma once
#include "facts/missions/GrowthMission.h"
#include "missions/box/MissionUI.h"
#include "runtime/object/Record.h"

class GrowthMissionSeasonTabUI;
class GrowthMissionSlotUI;
class Image;
class Slider;
class Text;
class UnitScrollRectUI;

// The growth tab of the mission box: the seasons in a row, and the missions of one of them as a strip.
class GrowthMissionUI : public MissionUI {
public:
    using GrowthBase = Mission::Growth::GrowthBase;

    class GrowthSeasonTabsUI : public Record {
    public:
        void Apply(const Action<int>& onClickSeason);
        void Adjust(int shownSeasonTID);

    private:
        Ref<UnitScrollRectUI> uiScrollRect;
        Ref<SceneObject> sprite_Next;
        std::vector<Ref<GrowthMissionSeasonTabUI>> lstItem;

        FIELDS(Record, uiScrollRect, sprite_Next)
    };

    class GrowthSeasonUI : public Record {
    public:
        void Apply(int seasonTID, const Action<const GrowthBase&>& onClickSlot);
        void Adjust(const GrowthBase& touched);  // selects it; touched again, the season is described once more

    private:
        void Describe(const GrowthBase* selected);
        void SetSlider(int count, int target);

        Ref<UnitScrollRectUI> uiScrollRect;
        Ref<SceneObject> go_Mission, go_Season;
        Ref<Text> label_MissionNo, label_MissionDesc, label_SeasonName, label_SeasonDesc, label_Rate;
        Ref<Image> image_Season;
        Ref<Slider> slider_Rate;
        Row<MissionGrowGroupData> seasonData;
        int selMissionTID = 0;
        std::vector<Ref<GrowthMissionSlotUI>> lstItem;

        FIELDS(Record, uiScrollRect, go_Mission, go_Season, label_MissionNo, label_MissionDesc, label_SeasonName,
               label_SeasonDesc, label_Rate, image_Season, slider_Rate)
    };

    void Apply(int subTab) override;
    void Refresh() override;

private:
    void OnClickSeasonTab(int seasonTID);
    void OnClickSlot(const GrowthBase& mission) { uiSeason.Adjust(mission); }

    GrowthSeasonTabsUI uiTabs;
    GrowthSeasonUI uiSeason;
    int currSeason = 0;

    FIELDS(MissionUI, uiTabs, uiSeason)
};
