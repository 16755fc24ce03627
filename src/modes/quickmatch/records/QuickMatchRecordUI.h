#pragma once
#include "facts/quickmatch/QuickMatchMode.h"
#include "match/results/boxes/ResultBoxUI.h"

class Text;
class Toggle;
class UnitRecordUI;
class UnitScrollRectUI;

// How the player has done in each kind of quick match, and his latest games there.
class QuickMatchRecordUI : public ResultBoxUI {
public:
    static void Open();  // on the kind that he is playing
    static void Close();

    void Init() override;
    void OnSelectTab(bool isOn);

private:
    void ApplyTitle(QuickMatch::Mode mode);
    void ApplyHistory(QuickMatch::Mode mode);

    std::vector<Ref<Toggle>> toggle_mode;
    Ref<Text> text_WDL, text_WDLrate;
    Ref<UnitRecordUI> recBatter, recPitcher;
    Ref<UnitScrollRectUI> uiScrollRect;
    Ref<SceneObject> go_Empty;

    FIELDS(ResultBoxUI, toggle_mode, text_WDL, text_WDLrate, recBatter, recPitcher, uiScrollRect, go_Empty)
    METHODS(OnSelectTab)
};
