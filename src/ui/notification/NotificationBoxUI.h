#pragma once
#include "lobby/notification/Notification.h"
#include "ui/UIBase.h"

class PopupFrameUI;
class Text;
class UnitScrollRectUI;
class UnitStringUI;

// The list of all that is new, each with a button that leads there.
class NotificationBoxUI : public UIBase {
public:
    static constexpr int RESC_ID = 1019, DEPTH_NO = 950;

    static Ref<NotificationBoxUI> Open();
    static bool IsActive();
    static void Close();

    void Init() override;
    bool Shuts() override;
    void Apply();

private:
    void OnClickClose();
    void OnCliceRemove();
    void OnItemAction() { SetActive(false); }
    void AddItem(int index, const Notification::Data& gameNoti);

    Ref<PopupFrameUI> ui_BoxFrame;
    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<UnitStringUI> unit_Strings;
    Ref<Text> label_Desc, label_None;

    FIELDS(UIBase, ui_BoxFrame, unit_Scroll, unit_Strings, label_Desc, label_None)
    METHODS(OnClickClose, OnCliceRemove)
};
