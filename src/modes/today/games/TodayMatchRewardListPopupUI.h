#pragma once
#include "ui/UIBase.h"

class ColorSetter;
class Text;
class UnitItemUI;
class UnitPoolUI;
struct TodayModeLivePredictRewardData;

// What right calls pay, by their number. All have to be right.
class TodayMatchRewardListPopupUI : public UIBase {
public:
    static void Open();
    static void Close();

    void OnBackKey() override { Close(); }

private:
    void Apply();
    void OnClose() { Close(); }

    Ref<UnitPoolUI> rows;
    Ref<Text> label_predictCount;

    FIELDS(UIBase, rows, label_predictCount)
    METHODS(OnClose)
};

class TodayMatchRewardLisItemUI : public UIBase {
public:
    void Apply(const TodayModeLivePredictRewardData& row, bool isCurrent);

private:
    Ref<Text> label_Mission, label_ResultRate;
    Ref<UnitItemUI> itemUI;
    Ref<SceneObject> sprite_Active;

    FIELDS(UIBase, label_Mission, label_ResultRate, itemUI, sprite_Active)
};
