#include "lobby/attendance/AttendanceBox_NewUserUI.h"

#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Gifts.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(AttendanceBox_NewUserUI)
POPUP(AttendanceBox_NewUserUI, 18, Popup::Show, 990, UIResc(1052))

void AttendanceBox_NewUserUI::Open(bool newUser) {
    if (auto box = MainUI::Open<AttendanceBox_NewUserUI>(UI::AttendanceBox_NewUserUI)) box->Apply(newUser);
}

bool AttendanceBox_NewUserUI::IsActive() { return MainUI::IsActiveUI(UI::AttendanceBox_NewUserUI); }

void AttendanceBox_NewUserUI::Apply(bool newUser) {
    Show(newUser ? AttendanceManager::Type::NewUser : AttendanceManager::Type::ComeBackUser);
    UIUtil::SetActive(goNewUser, newUser);
    UIUtil::SetActive(goComebackUser, !newUser);
    UIUtil::SetText(text_TimeLeft, Manage::Utility::ToExpireTimerString(data().limitTime));
    UIUtil::SetText(text_DaysLeft, Texts::giftsStillToCome, int(data().days.size()) - data().lastMarkingDay());
}

// The usual card follows where it was asked for.
void AttendanceBox_NewUserUI::ClosePopup() {
    if (!DataCenter::Inst::attendanceMgr->GetAttendanceData(AttendanceManager::Type::Normal).isValid())
        return AttendanceBoxUI::ClosePopup();
    Hide();
    AttendanceBoxUI::Open();
}
