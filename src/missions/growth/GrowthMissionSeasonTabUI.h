#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class UILabel;
struct MissionGrowGroupData;

// A season of growth missions in the row of all of them.
class GrowthMissionSeasonTabUI : public UIBase {
public:
    void Apply(const Row<MissionGrowGroupData>& data);
    void Adjust(int shownSeasonTID);

    Action<int> onClickSeason;

private:
    void OnClickSeason();

    Ref<UILabel> label_Name;
    Ref<SceneObject> sprite_Line, go_Noti;
    Row<MissionGrowGroupData> seasonData;

    FIELDS(UIBase, label_Name, sprite_Line, go_Noti)
    METHODS(OnClickSeason)
};
