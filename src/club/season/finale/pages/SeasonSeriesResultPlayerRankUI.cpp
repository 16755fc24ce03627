/*
 * Shows the leaders in one title at a time, for pitchers or batters. Apply sets the side, names
 * the tabs and opens the first; OnTabChange loads that title's leaders into the rows and selects
 * the top one; OnPlayerChange marks the row and shows the card. isBatter and curPageNo carry the
 * state between these calls, and the titles are fetched anew from isBatter each time, so it must
 * be set first.
 */
#include "club/season/finale/pages/SeasonSeriesResultPlayerRankUI.h"

#include "cards/records/RecordUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/awards/AwardRace.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonSeriesResultPlayerRankItemUI)
COMPONENT(SeasonSeriesResultPlayerRankUI)

using MyClub::Utility::scheduleMgr;

static auto TitlesOf(bool isBatter) {
    using MyClub::Season::AwardPage;
    return MyClub::Season::AwardRace::TitlesOf(isBatter ? AwardPage::Batter : AwardPage::Pitcher);
}

// A row takes null when there are fewer leaders than rows. It hides then, as it does when the
// player cannot be found, and playerBase is null in both cases.
void SeasonSeriesResultPlayerRankItemUI::Apply(const MyClub::Season::TopRankerInfo* ranker) {
    playerBase = ranker ? scheduleMgr().teamMgr.FindPlayer(ranker->record->teamTID, ranker->record->uniqueID) : nullptr;
    SetActive(bool(playerBase));
    if (!playerBase) return;
    UIUtil::SetText(text_Rank, ToText(ranker->ranking));
    UIUtil::SetActive(go_MyPlayer, ranker->isUserTeam);
    unit_Player->Apply(playerBase);
    unit_Team->Apply(ranker->record->teamTID);
    unit_Record->SetType(ranker->recType, 0);
    unit_Record->Apply(ranker->record.get());
}

void SeasonSeriesResultPlayerRankItemUI::SetSelect(bool isSelected) { UIUtil::SetActive(go_Select, isSelected); }

void SeasonSeriesResultPlayerRankUI::Init() {
    for (int tab = 0; tab < int(tabItems.size()); ++tab)
        tabItems[size_t(tab)]->onChange.Add(Bind(this, [this, tab](bool isOn) {
            // Ignores the tab that goes off, and the one already current. OnTabChange sets
            // curPageNo before it switches the tab on, so a change event from that does not start
            // it again.
            if (isOn && tab != curPageNo) OnTabChange(tab);
        }));
    for (auto& row : rankItems) row->onSelectItem = Bind(this, &SeasonSeriesResultPlayerRankUI::OnPlayerChange);
}

void SeasonSeriesResultPlayerRankUI::Apply(bool forBatters) {
    isBatter = forBatters;
    UIUtil::SetText(text_Title, isBatter ? Texts::battingLeaders : Texts::pitchingLeaders);
    const auto titles = TitlesOf(isBatter);
    for (size_t tab = 0; tab < tabItems.size(); ++tab) {
        // Tabs beyond the number of titles are hidden: with 6 tabs and 4 titles, tabs 4 and 5 go.
        UIUtil::SetActive(tabItems[tab], tab < titles.size());
        if (tab < titles.size())
            UIUtil::SetButtonName(tabItems[tab], Manage::Record::Utility::GetRecordName(titles[tab]));
    }
    // Called directly, because the tab handler would skip tab 0 if it was current before, and the
    // rows would still show the other side's leaders.
    OnTabChange(0);
}

void SeasonSeriesResultPlayerRankUI::OnTabChange(int tab) {
    const auto titles = TitlesOf(isBatter);
    const int last = int(titles.size()) - 1;
    // Keeps the tab within the titles: with 4 of them last is 3, so 4 becomes 3 and -1 becomes 0.
    // There must be at least one title, and a tab for each.
    curPageNo = std::clamp(tab, 0, last);
    tabItems[size_t(curPageNo)]->SetOn(true);
    UIUtil::SetButtonEnabled(button_Prev, curPageNo > 0);
    UIUtil::SetButtonEnabled(button_Next, curPageNo < last);
    // Asks for no more leaders than there are rows to show them.
    const auto leaders = scheduleMgr().playerRecRanking().GetTopPlayers(titles[size_t(curPageNo)], rankItems.size());
    for (size_t row = 0; row < rankItems.size(); ++row)
        rankItems[row]->Apply(row < leaders.size() ? &leaders[row] : nullptr);
    UIUtil::SetActive(go_Nobody, leaders.empty());
    // The rows are filled by now, so the first holds the new leader, or null if it is hidden.
    // There must be at least one row.
    OnPlayerChange(rankItems.front()->playerBase);
}

void SeasonSeriesResultPlayerRankUI::OnPlayerChange(Shared<PlayerBase> player) {
    // Players are compared by pointer. A null player matches the rows without one, but those are
    // hidden.
    for (auto& row : rankItems) row->SetSelect(row->playerBase == player);
    cardUI->Apply(player);
}
