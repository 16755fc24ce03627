#pragma once
#include "ui/UIBase.h"

class TeamDeckSlotMarkUI;
class TeamDeckStorageGroupItem;
class TeamDeckStorageItem;
class UILabel;
class UISprite;

// One grade of a deck on the way from its lowest to its highest, with the line to the next.
class TeamDeckGradeTreeUnitUI : public UIBase {
public:
    void Apply(const TeamDeckStorageItem& grade, bool isLast, bool isLastSatisfied);

private:
    Ref<UISprite> image_Bg_Default, image_Bar;
    Ref<SceneObject> case_Last;  // the top, reached
    Ref<UILabel> text_Grade;

    FIELDS(UIBase, image_Bg_Default, image_Bar, case_Last, text_Grade)
};

// A deck in the list, with all its grades.
class TeamDeckViewerListItemUI : public UIBase {
public:
    void Apply(const TeamDeckStorageGroupItem& shown, int order);
    void Refresh(const TeamDeckStorageGroupItem* selected);

    Action<const TeamDeckStorageGroupItem&> onClickSelf;

private:
    void ApplyGradeTree();
    void OnClickSelf();

    Ref<UISprite> image_Bg;
    Ref<UILabel> text_Name;
    Ref<SceneObject> image_Select, image_New;
    Ref<TeamDeckSlotMarkUI> slotMark;
    std::vector<Ref<TeamDeckGradeTreeUnitUI>> gradeTree;
    const TeamDeckStorageGroupItem* group = nullptr;

    FIELDS(UIBase, image_Bg, text_Name, image_Select, image_New, slotMark, gradeTree)
    METHODS(OnClickSelf)
};
