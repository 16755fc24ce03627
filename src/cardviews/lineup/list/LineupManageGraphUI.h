#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class Dropdown;
class TweenValue;
class UILabel;
class UISprite;

// A column that compares a rating with the lineup's average: what is above that stands out.
class LineupManageGraphItemUI : public UIBase {
public:
    void Apply(int value, int lineupAverage, int highOverall, bool isBatter, bool isAnimated);
    void PlayTween();

private:
    void ShowPart(float part);  // of the way up
    void ShowColors(bool isFinished);

    Ref<LayoutRect> rectUnder, rectOver;
    Ref<UISprite> barUnder, barOver;
    Ref<UILabel> txtValue;
    Ref<TweenValue> tween;
    int average = 0, current = 0, maximum = 100;
    bool isBatterMode = false;

    FIELDS(UIBase, rectUnder, rectOver, barUnder, barOver, txtValue, tween)
};

// The line of the average across all columns, and the choice of what they compare.
class LineupManageGraphUI : public UIBase {
public:
    void Apply(const LineupUI::SetInfo& info);
    void RefreshGraph(const LineupUI::SetInfo& info);

    Action<LineupUI::GraphType> onDropdownChanged;

private:
    void OnDropdownChanged(int index) { onDropdownChanged(LineupUI::GraphType(index)); }

    Ref<LineupManageGraphItemUI> graphItem;
    Ref<Dropdown> dropdownType;

    FIELDS(UIBase, graphItem, dropdownType)
    METHODS(OnDropdownChanged)
};
