#pragma once
#include "facts/notification/Notification.h"
#include "ui/MainUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

OTHER_POPUPS(GameNotiMessageUI)

class Button;
class Text;
class UnitStringUI;

// All that is new, each with a way there. The screens that derive from it have their own rows, and say how they come
// and go.
class NotificationListUI : public UIBase {
public:
    void Init() override;
    void Apply();

protected:
    // They share one place: the one that was open before another goes.
    template <class T>
    static Ref<T> OpenAlone(const UIResc& resc) {
        if (!MainUI::GetUI<T>(UI::GameNotiMessageUI)) MainUI::RemoveUI(UI::GameNotiMessageUI);
        auto ui = MainUI::Open<T>(UI::GameNotiMessageUI, resc);
        if (ui) ui->Apply();
        return ui;
    }
    virtual void AddItem(int position, const Notification::Data& gameNoti) {}  // the first is 1
    template <class Item>
    Ref<Item> NewItem() {
        auto item = unit_Scroll->AddItem<Item>();
        if (!item) return {};
        item->Init();
        item->onAction = Bind(this, [this] { SetActive(false); });
        return item;
    }
    void OnCliceRemove();  // asks first

    Ref<UnitScrollRectUI> unit_Scroll;

private:
    Ref<UnitStringUI> unit_Strings;
    Ref<Text> label_Desc, label_None;
    Ref<Button> button_Remove;

    FIELDS(UIBase, unit_Scroll, unit_Strings, label_Desc, label_None, button_Remove)
    METHODS(OnCliceRemove)
};
