#pragma once
#include "ui/notification/NotificationListUI.h"

class RightSlideFrameUI;

// The same list on a panel that slides in from the right, over a screen that goes on.
class GameNotiMessageUI : public NotificationListUI {
public:
    static void Open();
    static bool IsActive();
    static void Close();

    void Init() override;
    void OnBackKey() override { CloseUI(); }

private:
    void AddItem(int position, const Notification::Data& gameNoti) override;
    void CloseUI();

    Ref<RightSlideFrameUI> frameUI;

    FIELDS(NotificationListUI, frameUI)
    METHODS(CloseUI)
};
