#pragma once
#include "cards/PlayerStat.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class PlayerBase;
class PlayerCard_Large;
class Text;
class UILabel;
class UnitPoolUI;

// What training has added to the two details of one rating.
class MyClubPromoteResetItemUI : public Component {
public:
    void Apply(PlayerBase& card, PlayerStat stat);

    Ref<UILabel> label_MainStat;
    std::vector<Ref<Text>> label_SubStatNames;
    std::vector<Ref<UILabel>> label_SubStatValues;

    FIELDS(Component, label_MainStat, label_SubStatNames, label_SubStatValues)
};

// All that a reset would take from a card, and what it costs.
class MyClubPromoteResetUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);  // or none

    Action<Shared<PlayerBase>> onReset;

private:
    void ApplyTraining();
    void ApplyItem();
    void OnClickReset();

    Shared<PlayerBase> selPlayer;
    Ref<PlayerCard_Large> cardUI;
    Ref<UnitPoolUI> unit_Pool;
    Ref<SceneObject> go_EmptyGroup, go_SelectGroup, go_Item;
    std::vector<Ref<MyClubPromoteResetItemUI>> ui_Stats;
    Ref<Button> button_Reset;
    Ref<Text> label_TrainingCount, label_ItemName, label_ItemCount;

    FIELDS(UIBase, cardUI, unit_Pool, go_EmptyGroup, go_SelectGroup, go_Item, ui_Stats, button_Reset,
           label_TrainingCount, label_ItemName, label_ItemCount)
    METHODS(OnClickReset)
};
