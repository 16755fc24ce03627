/*
 * Declares the popup form of the news list, which supplies its own rows and its own ways to open
 * and close.
 */
#pragma once
#include "ui/notification/NotificationListUI.h"

class PopupFrameUI;

// The list of all that is new, as a popup.
class NotificationBoxUI : public NotificationListUI {
public:
    static Ref<NotificationBoxUI> Open();
    static bool IsActive();
    static void Close();

    void Init() override;
    // Closes without the cancel sound that OnClickClose plays.
    void OnBackKey() override { SetActive(false); }

private:
    void AddItem(int position, const Notification::Data& gameNoti) override;
    void OnClickClose();

    Ref<PopupFrameUI> ui_BoxFrame;

    FIELDS(NotificationListUI, ui_BoxFrame)
    METHODS(OnClickClose)
};
