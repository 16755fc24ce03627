#pragma once
#include <vector>

#include "ui/UIBase.h"

class AttendanceDayUI;
class UnitItemUI;
namespace Attendance {
struct Day;
}

// The days of a stamp card, and the prize for its last.
class AttendanceScheduleUI : public UIBase {
public:
    void Init() override;
    void Refresh(const std::vector<Attendance::Day>& days);
    Ref<AttendanceDayUI> GetDayUI(int day) const;  // from 1; none when the card doesn't show it

private:
    int dayMax = 0;
    Ref<SceneObject> group_List, dayUIPrefab;
    Ref<UnitItemUI> rewardUI;
    std::vector<Ref<AttendanceDayUI>> dayUIs;

    FIELDS(UIBase, dayMax, group_List, dayUIPrefab, rewardUI)
};
