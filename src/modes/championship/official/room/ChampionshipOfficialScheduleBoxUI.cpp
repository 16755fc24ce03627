#include "modes/championship/official/room/ChampionshipOfficialScheduleBoxUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialScheduleBoxUI)
POPUP(ChampionshipOfficialScheduleBoxUI, 140, Popup::Page, 920, UIResc(2037))

namespace {
// The winners' rounds, once they are played; before, the player's own group.
int DivisionOfNow(const ChampionshipManager& championship) {
    const Championship::RoomInfo& room = *championship.roomInfo;
    if (!room.isDivision() || room.roundOf <= Championship::Constants::CHAMPIONS_ROUNDOF) return 0;
    auto own = championship.schedule.FindUserMatch(championship.userInfo->seedNo, 1);
    return own ? own->groupNo : 1;
}
}  // namespace

void ChampionshipOfficialScheduleBoxUI::Open() {
    auto box = MainUI::Open<ChampionshipOfficialScheduleBoxUI>(UI::ChampionshipOfficialScheduleBoxUI);
    if (!box) return;
    box->curDivisionNo = DivisionOfNow(ChampionshipManager::Inst());
    box->ui_Dropdown->SetValue(box->curDivisionNo);
    box->ApplySchedule();
}

void ChampionshipOfficialScheduleBoxUI::Init() {
    std::vector<std::string> groups;
    for (int division = 0; division <= Championship::Constants::DIVISION_COUNT; ++division)
        groups.push_back(Championship::Utility::GetGroupName(division));
    ui_Dropdown->SetOptions(groups);
    ChampionshipScheduleBoxUI::Init();
}

void ChampionshipOfficialScheduleBoxUI::ApplySchedule() {
    UIUtil::SetActive(go_Groups, ChampionshipManager::Inst().roomInfo->isDivision());
    ChampionshipScheduleBoxUI::ApplySchedule();
    ApplyTitle();
}

void ChampionshipOfficialScheduleBoxUI::ApplyTitle() {
    UIUtil::SetText(label_Title, Texts::bracketOf, Championship::Utility::GetGroupName(curDivisionNo));
    UIUtil::SetActive(go_ChampsGroup, curDivisionNo == 0);
}

void ChampionshipOfficialScheduleBoxUI::OnChangeDropdown(int index) {
    curDivisionNo = index;
    scheduleUI->SetScheduleTable(index);
    ApplyTitle();
}
