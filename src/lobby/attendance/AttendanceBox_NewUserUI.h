#pragma once
#include "lobby/attendance/AttendanceBoxUI.h"

class Text;

// The short card of a new player, or of one who is back. The usual one follows it.
class AttendanceBox_NewUserUI : public AttendanceBoxUI {
public:
    static void Open(bool newUser);
    static bool IsActive();

protected:
    void ClosePopup() override;

private:
    void Apply(bool newUser);

    Ref<SceneObject> goNewUser, goComebackUser;
    Ref<Text> text_TimeLeft, text_DaysLeft;

    FIELDS(AttendanceBoxUI, goNewUser, goComebackUser, text_TimeLeft, text_DaysLeft)
};
