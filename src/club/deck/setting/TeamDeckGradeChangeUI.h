#pragma once
#include "ui/UIBase.h"

class TeamDeckSlotMarkUI;
class TeamDeckStorageGroupItem;
class TeamDeckStorageItem;
class UISprite;
class UnitPoolUI;

// One grade of a deck: out of reach, ready, or in force.
class TeamDeckGradeChangeItemUI : public UIBase {
public:
    void Apply(const TeamDeckStorageItem& deck, Action<> onChosen);
    void SetChosen(bool isChosen);

private:
    void OnClick();

    Ref<UISprite> image_Grade;
    Ref<SceneObject> case_NoItem, case_NoEquiped, case_Equiped, go_Chosen;
    Ref<TeamDeckSlotMarkUI> slotMark;
    Action<> onClickSelf;

    FIELDS(UIBase, image_Grade, case_NoItem, case_NoEquiped, case_Equiped, go_Chosen, slotMark)
    METHODS(OnClick)
};

// The grades of a deck side by side, one of them current.
class TeamDeckGradeChangeUI : public UIBase {
public:
    void Apply(const TeamDeckStorageGroupItem& group);

    const TeamDeckStorageItem* currItem = nullptr;
    Action<> onChangeGrade;

private:
    void Choose(const TeamDeckStorageItem& deck);

    Ref<UnitPoolUI> poolUI;
    const TeamDeckStorageGroupItem* groupItem = nullptr;

    FIELDS(UIBase, poolUI)
};
