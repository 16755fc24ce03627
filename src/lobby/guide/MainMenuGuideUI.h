#pragma once
#include "ui/UIBase.h"

class GuidePartsUI;

// Tells a new player what is where. The first touch ends it, and does nothing else.
class MainMenuGuideUI : public UIBase {
public:
    static void Open(Action<> onClose = {});

    bool Shuts() override {
        OnClose();
        return true;
    }

private:
    void Apply(Action<> newOnClose);
    void OnClose();

    Ref<GuidePartsUI> emblemUI, menuUI, friendUI, contentUI;
    Action<> onClose;

    FIELDS(UIBase, emblemUI, menuUI, friendUI, contentUI)
    METHODS(OnClose)
};
