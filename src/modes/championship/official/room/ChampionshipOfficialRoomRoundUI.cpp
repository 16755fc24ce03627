#include "modes/championship/official/room/ChampionshipOfficialRoomRoundUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "modes/championship/custom/room/ChampionshipRoomRoundPageUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitChoiceUI.h"

COMPONENT(ChampionshipOfficialRoomRoundUI)

using namespace Championship::Utility;

void ChampionshipOfficialRoomRoundUI::Init() {
    ui_Matches->Init();
    ui_Matches->onUserDetail = Bind(this, [this](int accountID) { onUserDetail(accountID); });
    for (size_t i = 0; i < toggle_Tabs.size(); ++i) {
        toggle_Tabs[i]->SetName(GetGroupName(int(i) + 1));
        toggle_Tabs[i]->onChosen = Bind(this, [this, i] { OnChangePage(int(i) + 1); });
    }
}

void ChampionshipOfficialRoomRoundUI::Apply(const Championship::RoomInfo& room, const Championship::UserList& users,
                                            const Shared<Championship::Round>& round, bool isNew) {
    userList = users;
    roundInfo = round;
    const auto own = round->FindUserMatch(ChampionshipManager::Inst().userInfo->seedNo);
    const bool hasGroups = room.isDivision() && room.roundOf > Championship::Constants::CHAMPIONS_ROUNDOF;
    if (!hasGroups)
        tabIndex = 0;
    else if (isNew || tabIndex < 1)
        tabIndex = own ? own->groupNo : 1;
    UIUtil::SetActive(go_DivisionTab, hasGroups);
    UIUtil::SetActive(label_ChampsTab, !hasGroups);
    RefreshTab(room, own ? own->groupNo : 0);
    ApplyList(isNew);
}

void ChampionshipOfficialRoomRoundUI::RefreshTab(const Championship::RoomInfo& room, int ownDivision) {
    UIUtil::SetText(label_ChampsTab, room.isDivision() ? GetGroupName(0) : GetRoundName(room.roundOf, false));
    for (int i = 0; i < int(toggle_Tabs.size()); ++i) {
        toggle_Tabs[size_t(i)]->Set(tabIndex == i + 1);
        UIUtil::SetActive(go_MyGroup[size_t(i)], ownDivision == i + 1);
    }
}

void ChampionshipOfficialRoomRoundUI::OnChangePage(int divisionNo) {
    tabIndex = divisionNo;
    for (int i = 0; i < int(toggle_Tabs.size()); ++i) toggle_Tabs[size_t(i)]->Set(tabIndex == i + 1);
    ApplyList(true);
}

void ChampionshipOfficialRoomRoundUI::ApplyList(bool isNew) {
    auto shown = MakeShared<Championship::Round>(*roundInfo);
    if (tabIndex > 0) shown->matches = roundInfo->GetDivisionMatches(tabIndex);
    ui_Matches->Apply(userList, shown, isNew);
}
