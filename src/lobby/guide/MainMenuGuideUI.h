#pragma once
#include "ui/UIBase.h"

class GuidePartsUI;

// Tells a new player what is where. The first touch ends it, and does nothing else.
class MainMenuGuideUI : public UIBase {
public:
    static void Open(Action<> onClose = {});

    void OnBackKey() override { OnClose(); }

private:
    void Apply(Action<> newOnClose);
    void OnClose();

    Ref<GuidePartsUI> emblemUI, menuUI, friendUI, contentUI;
    Action<> onClose;

    FIELDS(UIBase, emblemUI, menuUI, friendUI, contentUI)
    METHODS(OnClose)
};
