#pragma once
#include "facts/lobby/AttendanceManager.h"
#include "ui/UIBase.h"

class AttendanceScheduleUI;
class Button;

// The stamp card. A tap presses today's stamp, a message tells what it brought, and the next tap closes the card.
class AttendanceBoxUI : public UIBase {
public:
    static void Open();

    void Init() override;
    void OnBackKey() override {}

protected:
    void Show(AttendanceManager::Type newType);
    AttendanceManager::AttendanceData& data() const;
    void Hide();
    virtual void ClosePopup();

private:
    void OnClickScreen();
    void OnStampAnimationEnd();
    void OnActionStampAnimationEnd();
    void OnRewardSeen();
    void SetTouchToClose(bool value);

    Ref<Button> button_Screen;
    Ref<AttendanceScheduleUI> scheduleUI;
    Ref<SceneObject> go_StampHint, go_CloseHint;
    AttendanceManager::Type type = AttendanceManager::Type::Normal;
    bool touchToClose = false;

    FIELDS(UIBase, button_Screen, scheduleUI, go_StampHint, go_CloseHint)
    METHODS(OnClickScreen)
};
