#pragma once
#include "lobby/notification/Notification.h"
#include "ui/MainUI.h"

class Button;
class Text;
class UnitScrollRectUI;
class UnitStringUI;

// All that is new, each with a button that leads there. The screens that derive from it say how they come and go.
class NotificationListUI : public UIBase {
public:
    void Init() override;
    void Apply();

protected:
    // They share one place: the one that was open before another goes.
    template <class T>
    static Ref<T> OpenAlone(const UIResc& resc) {
        constexpr int depth = 950;
        if (!MainUI::GetUI<T>(UI::GameNotiMessageUI)) MainUI::RemoveUI(UI::GameNotiMessageUI);
        auto ui = MainUI::ActiveUI<T>(UI::GameNotiMessageUI, resc, depth);
        if (ui) ui->Apply();
        return ui;
    }
    void OnCliceRemove();  // asks first

private:
    void AddItem(int index, const Notification::Data& gameNoti);

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<UnitStringUI> unit_Strings;
    Ref<Text> label_Desc, label_None;
    Ref<Button> button_Remove;

    FIELDS(UIBase, unit_Scroll, unit_Strings, label_Desc, label_None, button_Remove)
    METHODS(OnCliceRemove)
};
