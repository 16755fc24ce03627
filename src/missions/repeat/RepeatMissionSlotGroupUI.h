#pragma once
#include "facts/missions/RepeatMission.h"
#include "ui/UIBase.h"

class UnitScrollRectUI;

// The missions of one term. The day's main mission stays on top while the others scroll.
class RepeatMissionSlotGroupUI : public UIBase {
public:
    void Apply(const std::vector<RepeatMission::Item>& missionList);

private:
    void OnInteractMission(const RepeatMission::Item& item);
    static void OnSceneMove(int moveID);

    Ref<UnitScrollRectUI> topScrollRect, bottomScrollRect;
    Ref<SceneObject> group_Top;

    FIELDS(UIBase, topScrollRect, bottomScrollRect, group_Top)
};
