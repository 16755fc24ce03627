#include "lobby/attendance/AttendanceScheduleUI.h"

#include "facts/lobby/AttendanceManager.h"
#include "lobby/attendance/AttendanceDayUI.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(AttendanceScheduleUI)

void AttendanceScheduleUI::Init() {
    for (int day = int(dayUIs.size()) + 1; day <= dayMax; ++day) {
        dayUIs.push_back(MakeUIWithPrefab<AttendanceDayUI>(group_List, dayUIPrefab));
        dayUIs.back()->object().name = Format("Day{0}", day);
    }
}

void AttendanceScheduleUI::Refresh(const std::vector<Attendance::Day>& days) {
    for (size_t i = 0; i < dayUIs.size(); ++i) {
        dayUIs[i]->SetActive(i < days.size());
        if (i < days.size()) dayUIs[i]->Apply(days[i]);
    }
    bool hasLastDay = dayMax > 0 && int(days.size()) >= dayMax;
    UIUtil::SetActive(rewardUI, hasLastDay);
    if (!hasLastDay) return;
    auto& prize = days[size_t(dayMax - 1)].reward;
    rewardUI->Apply(prize.itemTID, prize.itemCount, UnitItemUI::NameType::NAMExCOUNT);
}

Ref<AttendanceDayUI> AttendanceScheduleUI::GetDayUI(int day) const {
    if (day < 1 || day > int(dayUIs.size()) || !dayUIs[size_t(day - 1)]->isActive()) return {};
    return dayUIs[size_t(day - 1)];
}
