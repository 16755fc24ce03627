/*
 * Picks the board that fits the bracket, fills it and hides the others, and keeps the tooltip in
 * step. Apply stores the data and SetScheduleTable draws from them, so a caller can change the
 * group without passing data again. Until data with a room have been applied, SetScheduleTable
 * does nothing.
 */
#include "modes/championship/bracket/ChampionshipScheduleUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "modes/championship/bracket/ChampionshipScehduleToolTipUI.h"
#include "modes/championship/bracket/ChampionshipScheduleListUI.h"
#include "modes/championship/bracket/ChampionshipScheduleMatchUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipScheduleUI)

Ref<ChampionshipScheduleUI> ChampionshipScheduleUI::Load(const Ref<SceneObject>& parent) {
    constexpr int bracketTemplate = 2031;
    return MakeUI<ChampionshipScheduleUI>(parent, UIResc(bracketTemplate));
}

int ChampionshipScheduleUI::BoardOf(const Championship::RoomInfo& room, int divisionNo) {
    using namespace Championship;
    if (!room.isDivision()) return Utility::GetRoundOf(room.totalRoundNo);
    // A group's board starts with the group's first round, hence the 1.
    return divisionNo < 1 ? Constants::CHAMPIONS_ROUNDOF
                          : Utility::GetCurrGroupRoundOf(1, room.totalRoundNo, Constants::DIVISION_COUNT);
}

void ChampionshipScheduleUI::Init() {
    for (auto& box : object().GetAllBelow<ChampionshipScheduleMatchUI>())
        box->onSelect = Bind(this, &ChampionshipScheduleUI::OnSelectMatch);
}

void ChampionshipScheduleUI::Apply(const Championship::ChampionshipData& data, int divisionNo) {
    champData = data;
    SetScheduleTable(divisionNo);
}

void ChampionshipScheduleUI::SetScheduleTable(int divisionNo) {
    if (!champData.roomInfo) return;
    // The boxes are about to get another group's matches, so an open panel would tell of a match
    // nobody tapped.
    if (shownDivision != divisionNo) {
        shownDivision = divisionNo;
        ui_ToolTip->Hide();
    }
    const int size = BoardOf(*champData.roomInfo, divisionNo);
    // A size other than these three hides every board.
    const std::pair<int, Ref<ChampionshipScheduleListUI>> boards[] = {
        {16, ui_RoundOf16}, {8, ui_RoundOf08}, {4, ui_RoundOf04}};
    for (auto& [teams, board] : boards) {
        board->SetActive(teams == size);
        if (teams == size) board->Apply(champData, divisionNo);
    }
    // Comes after the board, because the panel reads its match from the box that has just been
    // filled.
    ui_ToolTip->Refresh(champData, divisionNo);
}

void ChampionshipScheduleUI::OnSelectMatch(Ref<ChampionshipScheduleMatchUI> box) {
    ui_ToolTip->Show(champData, box, shownDivision);
}
