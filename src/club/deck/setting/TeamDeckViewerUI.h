#pragma once
#include "ui/UIBase.h"

class TeamDeckStorageGroupItem;
class TeamDeckViewerListItemUI;
class Text;
class Toggle;
class UnitScrollRectUI;

// The club's list of decks: those of one category, or only the satisfied among them. After each change the first is
// chosen; an empty list chooses nothing.
class TeamDeckViewerUI : public UIBase {
public:
    void Apply();  // all of them
    void Filter(int categoryTID);

    Action<const TeamDeckStorageGroupItem&> onClickItem;

private:
    void RefreshList();
    void FillRow(TeamDeckViewerListItemUI& row, int index);
    void Select(const TeamDeckStorageGroupItem& group);
    void OnToggleOption(bool);

    Ref<UnitScrollRectUI> listUI;
    Ref<Text> text_Head_Title;
    Ref<Toggle> toggle_Option;
    Ref<SceneObject> go_Empty;
    int category = 0;
    std::vector<const TeamDeckStorageGroupItem*> viewItems;
    const TeamDeckStorageGroupItem* selected = nullptr;

    FIELDS(UIBase, listUI, text_Head_Title, toggle_Option, go_Empty)
    METHODS(OnToggleOption)
};
