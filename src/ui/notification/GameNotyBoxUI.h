#pragma once
#include "ui/notification/NotificationListUI.h"

class PopupFrameUI;

// All that is new as a popup, each with its sign.
class GameNotyBoxUI : public NotificationListUI {
public:
    static Ref<GameNotyBoxUI> Open();
    static bool IsActive();
    static void Close();

    void Init() override;
    void OnBackKey() override { CloseUI(); }

private:
    void AddItem(int position, const Notification::Data& gameNoti) override;
    void CloseUI();

    Ref<PopupFrameUI> frameUI;

    FIELDS(NotificationListUI, frameUI)
    METHODS(CloseUI)
};
