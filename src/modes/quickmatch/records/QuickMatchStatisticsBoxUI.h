#pragma once
#include "match/results/boxes/ResultBoxUI.h"
#include "runtime/base/Dates.h"

class Text;
class Toggle;
class UnitScrollRectUI;

// Which teams do best in quick matches: everybody's, or the player's own.
class QuickMatchStatisticsBoxUI : public ResultBoxUI {
public:
    static void Open(DateTime refreshTime);
    static void Close();

    void Init() override;

private:
    bool isBackKeyHeard() const override { return true; }
    void Apply();
    void ShowRefreshDate();
    void OnTab(bool isOn);

    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<Toggle> toggle_Total;
    Ref<Text> text_RefreshDate;
    Ref<SceneObject> go_Empty;
    DateTime refreshTime;

    FIELDS(ResultBoxUI, uiScrollRect, toggle_Total, text_RefreshDate, go_Empty)
    METHODS(OnTab)
};
