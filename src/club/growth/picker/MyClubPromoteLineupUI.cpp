#include "club/growth/picker/MyClubPromoteLineupUI.h"

#include <algorithm>

#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cardviews/lineup/CardFilter.h"
#include "cardviews/lineup/inven/InvenLineupTopUI.h"
#include "club/growth/picker/MyClubPromoteCardListUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteLineupUI)

namespace {
constexpr RosterType rosterOfTab[] = {RosterType::Lineup, RosterType::Storage, RosterType::Inven};

// An upgrade counts for more than a training.
int Readiness(const PlayerBase& card) {
    return card.myClubInfo ? 2 * card.myClubInfo->isAbleUpgrade() + card.myClubInfo->isAbleTraining() : 0;
}
}  // namespace

bool MyClubPromoteLineupUI::SetInfo::IsSelected(const PlayerBase& card) const {
    return std::ranges::any_of(selPlayers, [&](auto& other) { return other->cardUID == card.cardUID; });
}

void MyClubPromoteLineupUI::SetInfo::SelectPlayer(const Shared<PlayerBase>& card, bool release) {
    if (!card) return;
    if (IsSelected(*card)) {
        if (release) ReleasePlayer(*card);
        return;
    }
    if (!isMultiSelect) ClearSelectPlayer();
    selPlayers.push_back(card);
}

void MyClubPromoteLineupUI::SetInfo::ReleasePlayer(const PlayerBase& card) {
    std::erase_if(selPlayers, [cardUID = card.cardUID](auto& other) { return other->cardUID == cardUID; });
}

int MyClubPromoteLineupUI::SetInfo::cardCount() const {
    return teamRoster && curRosterType < RosterType::Max ? teamRoster->GetCount(curRosterType) : 0;
}

int MyClubPromoteLineupUI::SetInfo::slotCount() const {
    return teamRoster && curRosterType < RosterType::Max ? cardCount() + teamRoster->GetRemainCount(curRosterType) : 0;
}

bool MyClubPromoteLineupUI::SetInfo::Filtering(const PlayerBase& card) const {
    using enum AddFilter;
    auto& club = card.myClubInfo;
    if (HasFilter(IsAbleTraining) && !Readiness(card)) return false;
    if (HasFilter(IsHaveSkill) && !(club && club->attribute.isAttribute())) return false;
    if (HasFilter(IsTraining) && !(club && club->training.count > 0)) return false;
    if (HasFilter(IsSpare) && (card.isLock || curRosterType != RosterType::Inven)) return false;
    return LineupUI::PassesFilter(card, posFilter);
}

PlayerList MyClubPromoteLineupUI::SetInfo::GetPlayerList() const {
    if (!cardCount()) return {};
    auto cards = teamRoster->GetPlayers(curRosterType);
    std::erase_if(cards, [this](auto& card) { return !Filtering(*card); });
    constexpr int overAnyRating = 10'000;
    int weight = sortType == SortType::Training ? overAnyRating : sortType == SortType::TPChange ? -overAnyRating : 0;
    LineupUI::SortByValue(cards, [&](const PlayerBase& card) {
        return (weight ? weight * Readiness(card) : 0) + LineupUI::SortValue(card, posFilter, statSort);
    });
    return cards;
}

void MyClubPromoteLineupUI::Init() {
    uiTop->onFilter = Bind(this, &MyClubPromoteLineupUI::OnPosSortList);
    uiTop->onStatSort = Bind(this, &MyClubPromoteLineupUI::OnStatSortList);
    uiCardList->onSelectPlayer = Bind(this, &MyClubPromoteLineupUI::OnSelectPlayer);
    for (int i = 0; auto& tab : toggle_Rosters)
        tab->onChange.Add(Bind(this, [this, type = rosterOfTab[i++]](bool isOn) {
            if (isOn) OnChangeRoster(type);
        }));
}

void MyClubPromoteLineupUI::Apply() {
    for (int i = 0; auto& tab : toggle_Rosters) {
        auto type = rosterOfTab[i++];
        UIUtil::SetActive(tab, type == RosterType::Inven || !setInfo.HasFilter(AddFilter::IsSpare));
        if (type == setInfo.curRosterType) tab->SetOn(true);
    }
    uiTop->Apply(setInfo.posFilter, setInfo.statSort);
    uiTop->SetCount(setInfo.cardCount(), setInfo.slotCount());
    uiCardList->Apply(setInfo);
}

void MyClubPromoteLineupUI::Apply(const Shared<Roster>& roster, RosterType startRoster, bool isMulti,
                                  std::initializer_list<AddFilter> filters, const Shared<PlayerBase>& selPlayer) {
    setInfo.Restart();
    setInfo.teamRoster = roster;
    setInfo.curRosterType = startRoster == RosterType::Max ? RosterType::Lineup : startRoster;
    setInfo.isMultiSelect = isMulti;
    for (auto filter : filters) setInfo.AddFilterType(filter);
    setInfo.SelectPlayer(selPlayer, false);
    Apply();
}

void MyClubPromoteLineupUI::Refresh() { uiCardList->RefreshScroll(setInfo.selPlayers); }

Shared<PlayerBase> MyClubPromoteLineupUI::selected() const {
    return setInfo.selPlayers.empty() ? nullptr : setInfo.selPlayers.front();
}

void MyClubPromoteLineupUI::OnSelectPlayer(const Shared<PlayerBase>& card) {
    if (!card) return;
    setInfo.SelectPlayer(card, true);
    uiCardList->SetSelect(setInfo.selPlayers);
    AppSound::PlayUISound(setInfo.IsSelected(*card) ? UIEffectSound::Select : UIEffectSound::UnSelect);
    onSelectPlayer(setInfo.selPlayers);
}

void MyClubPromoteLineupUI::OnChangeRoster(RosterType type) {
    if (type == setInfo.curRosterType) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    setInfo.curRosterType = type;
    setInfo.ClearSelectPlayer();
    Apply();
    onChangeRoster();
}

void MyClubPromoteLineupUI::OnPosSortList(LineupUI::InvenFilter filter) {
    setInfo.posFilter = filter;
    setInfo.statSort = 0;
    setInfo.ClearSelectPlayer();
    Apply();
    onFilterPlayer();
}

void MyClubPromoteLineupUI::OnStatSortList(int sort) {
    setInfo.statSort = sort;
    uiCardList->Apply(setInfo);
}
