#pragma once
#include "lobby/options/OptionPageUI.h"

class CanvasGroup;
class Image;
class SelectButtonFrameUI;
class Text;

// What the game does by itself in a match, and how one bats and pitches.
class OptionGameOptionUI : public OptionPageUI {
public:
    void Init() override;

protected:
    void Refresh() override;

private:
    void OnCatcherLeading(bool isOn);
    void OnControl(bool isNew);
    void SetInGameGraphics(bool isNew);

    Ref<SelectButtonFrameUI> frame_InGameUI;
    Ref<CanvasGroup> group_InGameUI;
    Ref<Text> label_InGameUIDesc;
    Ref<Image> sprite_InGameUIDesc;

    FIELDS(OptionPageUI, frame_InGameUI, group_InGameUI, label_InGameUIDesc, sprite_InGameUIDesc)
    METHODS(OnCatcherLeading, OnControl)
};
