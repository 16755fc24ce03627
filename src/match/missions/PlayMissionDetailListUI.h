#pragma once
#include "facts/missions/play/PlayMissionTables.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UISprite;
class UnitItemUI;
class UnitPlayerUI;
class UnitScrollRectUI;
struct PlayMissionItem;

// A goal in the popup. That of a player has the parts that show him.
class PlayMissionDetailItemUI : public UIBase {
public:
    void Apply(int order, const PlayMissionItem& item);

private:
    void ApplyClear(const PlayMissionItem& item);
    void ApplyPlayer(const PlayMissionItem& item);

    Ref<UISprite> image_Bg;
    Ref<Text> text_Content, text_SubContent, text_Position_Name;
    Ref<UnitItemUI> rewardUI;
    Ref<SceneObject> group_Clear, group_Player;
    Ref<UnitPlayerUI> unitPlayer;
    Ref<Image> image_Grade_Icon;

    FIELDS(UIBase, image_Bg, text_Content, text_SubContent, text_Position_Name, rewardUI, group_Clear, group_Player,
           unitPlayer, image_Grade_Icon)
};

// The goals of one kind.
class PlayMissionDetailListUI : public UIBase {
public:
    void Apply(Mission::Play::ContentsType playType);

private:
    void ShowEmpty(Mission::Play::ContentsType playType);

    Mission::Play::MissionType missionType{};
    Ref<UnitScrollRectUI> scrollRectUI;
    Ref<SceneObject> group_Empty;
    Ref<Text> text_Empty;  // of the team's goals

    FIELDS(UIBase, missionType, scrollRectUI, group_Empty, text_Empty)
};
