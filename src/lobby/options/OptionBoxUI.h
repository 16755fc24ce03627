#pragma once
#include "runtime/base/Enum.h"
#include "ui/MainUI.h"

OTHER_POPUPS(OptionBoxUI)

class PageTrigger;
class TabFrameUI;

// The options of this player on this machine. Each change is kept and takes effect at once.
class OptionBoxUI : public UIBase {
public:
    NESTED_ENUM(Tab, Sound, Graphic, GameOption, Account, Alarm)

    static Ref<OptionBoxUI> Open(Tab tab = Tab::Sound);
    static bool IsActive() { return MainUI::IsActiveUI(UI::OptionBoxUI); }
    static void Close() { MainUI::InactiveUI(UI::OptionBoxUI); }

    void Init() override;
    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickTab(int tab);
    void OnClickClose();

    Ref<TabFrameUI> tabFrame;
    Ref<PageTrigger> pages;

    FIELDS(UIBase, tabFrame, pages)
    METHODS(OnClickClose)
};
