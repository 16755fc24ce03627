#include "ui/alarm/Stamping.h"

#include "net/Packet.h"
#include "ui/MainUI.h"

bool Welcome::isStamping() {
    using enum Net::PROTOCOL_TYPE;
    constexpr std::array requests{R_ATTENDANCE_INFO, R_ATTENDANCE_INFO_NEW_USER, R_ATTENDANCE_INFO_COMEBACK_USER};
    return std::ranges::any_of(requests, [](auto request) { return Packet::IsLock(request); }) ||
           MainUI::IsActiveUI(UI::AttendanceBox_NewUserUI) || MainUI::IsActiveUI(UI::AttendanceBoxUI);
}
