#pragma once
#include <array>

#include "club/condition/ConditionUpOrder.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Image;
class PlayerCard_Normal;
class Text;
class UnitItemUI;
class UnitPoolUI;

// One of the conditions, to choose: those who feel like it, or where they are to be lifted.
class ConditionSlotUI : public UIBase {
public:
    void Apply(ConditionState condition, Action<> onClick);
    void SetChosen(bool isChosen);
    void SetCount(int count);

private:
    Ref<Button> button_Action;
    Ref<Image> image_Condition;
    Ref<Text> text_Name, text_Count;
    Ref<SceneObject> go_Chosen;

    FIELDS(UIBase, button_Action, image_Condition, text_Name, text_Count, go_Chosen)
};

// Lifts the day of several players of the club's lineup at once. It stays open for more.
class MyClubConditionUpBoxUI : public UIBase {
public:
    static Ref<MyClubConditionUpBoxUI> Open();
    static void Close();

    void Init() override;
    void OnBackKey() override { Closed(); }

private:
    static constexpr size_t slots = 4;  // groups from Worst to Good, targets from Bad to Best

    void Apply();
    void SetList(UnitPoolUI& list, PlayerList players);
    void ShowLifted(const std::vector<int>& cardUIDs);
    void ShowOrder();
    int Hint() const;
    std::string Question() const;

    void OnClickCard(const Shared<PlayerBase>& card);
    void OnClickTarget(ConditionState group);
    void OnClickCondition(ConditionState target);
    void OnClickConditionUp();
    void Closed();

    ConditionUpOrder order;
    int itemUID = 0;
    std::array<bool, slots> isGroupChosen{};
    std::vector<Ref<PlayerCard_Normal>> cards;

    Ref<UnitPoolUI> uiPitcherList, uiBatterList;
    std::array<Ref<ConditionSlotUI>, slots> uiTargets, uiSlots;
    Ref<UnitItemUI> uiItem;
    Ref<Button> button_Up;
    Ref<Text> text_UseItemCount, text_HaveItemCount, text_Hint;

    FIELDS(UIBase, uiPitcherList, uiBatterList, uiTargets, uiSlots, uiItem, button_Up, text_UseItemCount,
           text_HaveItemCount, text_Hint)
    METHODS(OnClickConditionUp, Closed)
};
