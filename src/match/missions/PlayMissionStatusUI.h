#pragma once
#include "facts/missions/play/PlayMissionTables.h"
#include "ui/UIBase.h"

class FlipBookTrigger;
class Text;
class UnitPoolUI;
struct PlayMissionItem;

class PlayMissionStatusItemUI : public UIBase {
public:
    void Apply(PlayMissionItem& item, bool isDetail);

private:
    Ref<Text> text_Content, text_Desc, text_Reward;
    Ref<SceneObject> group_Clear, case_Detail;

    FIELDS(UIBase, text_Content, text_Desc, text_Reward, group_Clear, case_Detail)
};

// The goals of one kind, one after another in the same place.
class PlayMissionStatusUnitUI : public UIBase {
public:
    void Apply(bool isDetail, bool isPlayersTurn);

private:
    Mission::Play::MissionType missionType{};
    Ref<UnitPoolUI> itemPool;
    Ref<FlipBookTrigger> flipBookTrigger;

    FIELDS(UIBase, missionType, itemPool, flipBookTrigger)
};

// Before each pitch: the goal of the man who is up, or else those of the club. A tap makes it small.
class PlayMissionStatusUI : public UIBase {
public:
    void Apply();

private:
    void OnControl();

    std::vector<Ref<PlayMissionStatusUnitUI>> playMissionStatusUIs;
    bool isDetail = true;

    FIELDS(UIBase, playMissionStatusUIs)
    METHODS(OnControl)
};
