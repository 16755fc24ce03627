#pragma once
#include "lobby/options/OptionPageUI.h"
#include "runtime/base/Math.h"

class DropdownEx;
class Text;

// How large and how finely the game is drawn.
class OptionGraphicUI : public OptionPageUI {
protected:
    void Refresh() override;
    void OnLateFrame() override;

private:
    void OnGraphicQuality(int index);
    void OnResolution();
    void OnPowerSaving(bool isOn);

    Ref<OptionItemUI> uiFullScreen;
    Ref<Text> label_Resolution;
    Ref<DropdownEx> dropdown_GraphicQuality;
    IntPair shownSize{0};

    FIELDS(OptionPageUI, uiFullScreen, label_Resolution, dropdown_GraphicQuality)
    METHODS(OnGraphicQuality, OnResolution, OnPowerSaving)
};
