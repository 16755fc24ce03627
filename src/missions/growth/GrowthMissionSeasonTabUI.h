#pragma once
#include "facts/missions/MissionTables.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class UILabel;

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
