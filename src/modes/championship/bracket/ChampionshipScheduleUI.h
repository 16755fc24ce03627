#pragma once
#include "facts/championship/data/ChampionshipData.h"
#include "ui/UIManager.h"

class ChampionshipScehduleToolTipUI;
class ChampionshipScheduleListUI;
class ChampionshipScheduleMatchUI;

// The bracket of a championship, on the board that fits it. Of a large one it shows a group, or the winners' rounds.
//
//     scheduleUI = ChampionshipScheduleUI::Load(place);  // 1216 × 540
//     scheduleUI->Apply({champMgr.roomInfo, champMgr.schedule, champMgr.memberList}, divisionNo);
//
// It keeps nothing up to date: apply it again when the schedule or the members change.
class ChampionshipScheduleUI : public UIBase {
public:
    static Ref<ChampionshipScheduleUI> Load(const Ref<SceneObject>& parent);
    static int BoardOf(const Championship::RoomInfo& room, int divisionNo);  // so many teams are on it

    void Init() override;
    void Apply(const Championship::ChampionshipData& data, int divisionNo = 0);
    void SetScheduleTable(int divisionNo);  // 1 to 8 for a group, 0 for the winners' rounds or all of a small bracket

private:
    void OnSelectMatch(Ref<ChampionshipScheduleMatchUI> box);

    Ref<ChampionshipScheduleListUI> ui_RoundOf16, ui_RoundOf08, ui_RoundOf04;
    Ref<ChampionshipScehduleToolTipUI> ui_ToolTip;
    Championship::ChampionshipData champData;
    int shownDivision = 0;

    FIELDS(UIBase, ui_RoundOf16, ui_RoundOf08, ui_RoundOf04, ui_ToolTip)
};
