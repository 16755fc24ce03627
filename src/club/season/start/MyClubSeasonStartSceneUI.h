#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class SeasonLevelUI;
class SeasonLevels;
class Text;
class UnitScrollRectUI;
struct SeasonSettingDifficult;

// A level in the list, and what opens it while it is closed.
class MyClubSeasonStartSelectLevelItemUI : public UIBase {
public:
    void Apply(const SeasonSettingDifficult& levelData);
    void SetSelect(bool isSelected) { go_SelectGroup->SetActive(isSelected); }

    int level = 0;
    Action<int> onSelectItem;

private:
    void ApplyLock(const SeasonSettingDifficult& levelData);
    void OnClickItem();

    Ref<SeasonLevelUI> levelUI;
    Ref<SceneObject> go_SelectGroup, go_LockGroup, go_Won;
    Ref<Text> text_Lock;

    FIELDS(UIBase, levelUI, go_SelectGroup, go_LockGroup, go_Won, text_Lock)
    METHODS(OnClickItem)
};

// Where a season begins: the levels, and what the chosen one pays.
class MyClubSeasonStartSceneUI : public UIBase {
public:
    static int SuggestedLevel(const SeasonLevels& results);  // the one after the highest that he has won

    void Apply();

    Action<int> onSeasonStart;

private:
    void OnSelectItem(int level);
    void OnClickSelectLevel();

    Ref<UnitScrollRectUI> unit_LVScroll;
    Ref<SeasonLevelUI> levelUI;
    std::vector<Ref<MyClubSeasonStartSelectLevelItemUI>> items;
    int selectLevel = 1;

    FIELDS(UIBase, unit_LVScroll, levelUI)
    METHODS(OnClickSelectLevel)
};
