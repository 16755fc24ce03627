#include "modes/quickmatch/setup/QuickMatchTeamListUI.h"

#include "account/UserInfo.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/QuickMatch.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/TeamArt.h"

COMPONENT(QuickMatchTeamListItemUI)
COMPONENT(QuickMatchTeamListUI)

void QuickMatchTeamListItemUI::SetTeam(Row<QuickMatchTeamData> team, const Action<int>& onClickItem) {
    teamData = team;
    choice->onChosen = [=] { onClickItem(team->TID); };
    if (team->isMyClub) {
        UIUtil::SetImage(sprite_Emblem, Manage::Emblem::Utility::GetUserEmblem(UserInfo::Inst().emblemTID()));
        return UIUtil::SetText(text_Season, Texts::myClub);
    }
    auto season = TeamListTBL::GetData(team->teamTID);
    auto pictures = TeamResourceTBL::GetData(team->teamTID);
    UIUtil::SetImage(sprite_Emblem, Manage::Utility::GetSpriteTeamMark430(pictures ? pictures->emblem_430 : "S_T_001"));
    UIUtil::SetText(text_Season, season ? ToText(season->year()) : "");
}

bool QuickMatchTeamListItemUI::Select(int quickTeamTID) {
    const bool isSelected = teamData && teamData->TID == quickTeamTID;
    choice->Set(isSelected);
    return isSelected;
}

// A short list is repeated until it fills the ring.
void QuickMatchTeamListUI::Fill() {
    const auto& teams = DataCenter::QuickMatchManagerX::Get().teamListInfo;
    const Action<int> onClick = Bind(this, [this](int quickTeamTID) { onSelectTeam(quickTeamTID); });
    UIUtil::SetActive(ui_MyClubItem, bool(teams.GetMyClubData()));
    if (auto club = teams.GetMyClubData()) ui_MyClubItem->SetTeam(club, onClick);
    if (unit_Pools->Count() > 0 || teams.GetList(false).empty()) return;
    unit_Pools->content = ring;
    while (unit_Pools->Count() <= viewCount)
        for (auto& team : teams.GetList(false)) {
            auto item = unit_Pools->AddItem<QuickMatchTeamListItemUI>();
            item->scrollIndex = unit_Pools->Count() - 1;
            item->SetTeam(team, onClick);
        }
    infinityScrollTrigger->RefreshChild();
}

void QuickMatchTeamListUI::Apply(int selQuickTeamTID) {
    Fill();
    ui_MyClubItem->Select(selQuickTeamTID);
    const int count = unit_Pools->Count();
    int first = -1;
    for (int index = count - 1; index >= 0; --index)
        if (unit_Pools->FindItem<QuickMatchTeamListItemUI>(index)->Select(selQuickTeamTID)) first = index;
    selected = first;
}

// Not before the ring has started, which takes it back to its first page. The first time it glides the last step,
// which shows that it can be turned.
void QuickMatchTeamListUI::OnLateFrame() {
    if (selected < 0 || selected == centred) return;
    const bool glides = std::exchange(centred, selected) < 0;
    const int count = unit_Pools->Count();
    infinityScrollTrigger->ChangeIndex((selected - viewCount / 2 - glides + count) % count);
    if (glides) infinityScrollTrigger->NextScreen();
}
