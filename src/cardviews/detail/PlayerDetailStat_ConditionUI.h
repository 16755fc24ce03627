#pragma once
#include <array>

#include "cards/ConditionState.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class Condition;
class Graphic;
class Image;
class LineGraph;
class PlayerBase;
class Text;
class UnitItemUI;

// A day of the week in the graph: its name, and the sign of its condition at the height of it.
class PlayerDetailStat_ConditionDayUI : public UIBase {
public:
    void Apply(int day, ConditionState state, bool isToday);

private:
    Ref<Graphic> image_Bg;
    Ref<Image> image_Point;
    Ref<Text> text_Day;
    Ref<SceneObject> go_Today;

    FIELDS(UIBase, image_Bg, image_Point, text_Day, go_Today)
};

// A player's good and bad days: the week as it comes by itself, and with what helped him today.
class PlayerDetailStat_ConditionGraphUI : public UIBase {
public:
    void Apply(const Condition& condition);  // one that has a week

private:
    Ref<LineGraph> prevSeries, currSeries;
    std::array<Ref<PlayerDetailStat_ConditionDayUI>, 7> uiDays;

    FIELDS(UIBase, prevSeries, currSeries, uiDays)
};

// The week of a card, and for its owner the item that lifts a bad day by a step.
class PlayerDetailStat_ConditionUI : public UIBase {
public:
    Action<Shared<PlayerBase>, int> onClickRecovery;  // with the UID of the item

    void Apply(const Shared<PlayerBase>& card, bool isMyCard);

private:
    void ShowItem(bool isMyCard);
    void OnClickRecovery();

    Shared<PlayerBase> pBase;

    Ref<UnitItemUI> item_Recovery;
    Ref<Text> text_ItemCount, text_State, text_Hint;
    Ref<Image> image_State;
    Ref<Button> button_Recovery;
    Ref<PlayerDetailStat_ConditionGraphUI> uiConditionGraph;
    Ref<SceneObject> go_AbleGraph, go_UnableGraph, go_ItemRecovery, go_UnalbeItemDesc;

    FIELDS(UIBase, item_Recovery, text_ItemCount, text_State, text_Hint, image_State, button_Recovery, uiConditionGraph,
           go_AbleGraph, go_UnableGraph, go_ItemRecovery, go_UnalbeItemDesc)
    METHODS(OnClickRecovery)
};
