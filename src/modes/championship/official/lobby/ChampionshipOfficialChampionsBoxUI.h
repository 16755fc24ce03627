#pragma once
#include "facts/championship/data/ChampionshipResults.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UnitScrollRectUI;

// Who has won an official championship before.
class ChampionshipOfficialChampionsItemUI : public UIBase {
public:
    void Apply(const Championship::Champion& champion);

private:
    Ref<Text> label_Lineup, label_RoomName, label_Date, label_Level, label_UserName;
    Ref<Image> sprite_Emblem;

    FIELDS(UIBase, label_Lineup, label_RoomName, label_Date, label_Level, label_UserName, sprite_Emblem)
};

// All of them, in the service's order. It opens whenever the service tells.
class ChampionshipOfficialChampionsBoxUI : public UIBase {
public:
    static void Open(const std::vector<Championship::Champion>& champions);

    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickClose() { SetActive(false); }

    Ref<SceneObject> go_EmptyGroup, go_ValueGroup;
    Ref<UnitScrollRectUI> unit_Scroll;
    std::vector<Championship::Champion> lstChamps;

    FIELDS(UIBase, go_EmptyGroup, go_ValueGroup, unit_Scroll)
    METHODS(OnClickClose)
};
