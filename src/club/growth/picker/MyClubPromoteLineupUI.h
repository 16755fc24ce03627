#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class InvenLineupTopUI;
class MyClubPromoteCardListUI;
class Toggle;

// Where the screens of training pick their cards: one list of the club at a time, filtered and in order.
//
//     uiLineup->Apply(roster, RosterType::Lineup, false, {MyClubPromoteLineupUI::AddFilter::IsHaveSkill});
class MyClubPromoteLineupUI : public UIBase {
public:
    // Spare cards are those that may be given up: unlocked, in the inventory. No other list is offered then.
    enum class AddFilter { IsAbleTraining, IsHaveSkill, IsTraining, IsSpare, Max };
    enum class SortType { Default, Training, TPChange };  // cards that can grow now come first, or last

    struct SetInfo {
        void Reset() { *this = {}; }
        void Restart() { *this = {.teamRoster = teamRoster, .sortType = sortType}; }
        void AddFilterType(AddFilter filter) { addFilter |= 1u << unsigned(filter); }
        bool HasFilter(AddFilter filter) const { return addFilter & 1u << unsigned(filter); }

        bool IsSelected(const PlayerBase& card) const;
        void SelectPlayer(const Shared<PlayerBase>& card, bool release);  // release: a selected one is let go
        void ReleasePlayer(const PlayerBase& card);
        void ClearSelectPlayer() { selPlayers.clear(); }

        PlayerList GetPlayerList() const;
        int cardCount() const;
        int slotCount() const;
        bool Filtering(const PlayerBase& card) const;

        Shared<Roster> teamRoster;
        RosterType curRosterType = RosterType::Lineup;
        LineupUI::InvenFilter posFilter = LineupUI::InvenFilter::None;
        int statSort = 0;
        PlayerList selPlayers;  // in the order they were picked
        bool isMultiSelect = false;
        unsigned addFilter = 0;
        SortType sortType = SortType::Default;
    };

    void Init() override;
    void Apply();  // as setInfo says
    // Afresh, but for the sort type. Max is the lineup.
    void Apply(const Shared<Roster>& roster, RosterType startRoster, bool isMulti,
               std::initializer_list<AddFilter> filters = {}, const Shared<PlayerBase>& selPlayer = {});
    void Refresh();  // the cards or the selection have changed; the list stays where it is

    const PlayerList& GetSelectList() const { return setInfo.selPlayers; }
    Shared<PlayerBase> selected() const;  // the first, or none

    SetInfo setInfo;
    Action<const PlayerList&> onSelectPlayer;
    Action<> onChangeRoster, onFilterPlayer;

private:
    void OnSelectPlayer(const Shared<PlayerBase>& card);
    void OnChangeRoster(RosterType type);
    void OnPosSortList(LineupUI::InvenFilter filter);
    void OnStatSortList(int sort);

    Ref<InvenLineupTopUI> uiTop;
    Ref<MyClubPromoteCardListUI> uiCardList;
    std::vector<Ref<Toggle>> toggle_Rosters;

    FIELDS(UIBase, uiTop, uiCardList, toggle_Rosters)
};
