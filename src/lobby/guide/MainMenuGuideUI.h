#pragma once
#include "ui/UIBase.h"

class GuidePartsUI;

// Tells a new player what is where. It is in nobody's way: the first touch goes where it was meant, and ends it.
class MainMenuGuideUI : public UIBase {
public:
    static void Open(Action<> onClose = {});

    bool Shuts() override { return OnClose(), true; }

protected:
    void OnFrame() override;

private:
    void Apply(Action<> newOnClose);
    void OnClose();

    Ref<GuidePartsUI> emblemUI, menuUI, friendUI, contentUI;
    Action<> onClose;
    bool isCovered = false;

    FIELDS(UIBase, emblemUI, menuUI, friendUI, contentUI)
};
