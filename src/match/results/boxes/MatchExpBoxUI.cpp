/*
 * Lists the experience that cards gained in a match, split by two pairs of tabs: lineup or
 * storage, batters or pitchers. Open stores the gains, sets both tabs to their first choice and
 * calls Refresh, which rebuilds the rows from what Listed returns. Tab changes come in through
 * OnMainTab and OnSubTab and end in the same Refresh.
 */
#include "match/results/boxes/MatchExpBoxUI.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/utility/PlayerUtility.h"
#include "foundation/resources/UIResc.h"
#include "match/results/boxes/MatchExpListItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MatchExpBoxUI)
POPUP(MatchExpBoxUI, 99, Popup::Page, 920, UIResc(9000))

// Whoever sits on the bench or is with the farm stands there by what he plays best.
static PlayerPosition PositionIn(RosterType roster, const PlayerBase& card) {
    // A lineup card whose position is Max has no place in the field and falls back to its main
    // position.
    const bool isFielded = roster == RosterType::Lineup && card.position() != PlayerPosition::Max;
    return isFielded ? card.position() : card.mainPosition();
}

void MatchExpBoxUI::Open(const Match::GameReward& reward) {
    auto box = MainUI::Open<MatchExpBoxUI>(UI::MatchExpBoxUI);
    if (!box) return;
    // Stored before the tabs are set, because their handlers may call Refresh, which reads the
    // gains.
    box->gains = reward.addExpList;
    box->toggle_Lineup->SetOn(true);
    box->toggle_Batter->SetOn(true);
    UIUtil::SetActive(box->go_SeasonText, false);
    // Called outright, so the list does not depend on the tabs having raised a change.
    box->Refresh();
}

void MatchExpBoxUI::Close() { MainUI::InactiveUI(UI::MatchExpBoxUI); }
bool MatchExpBoxUI::IsActive() { return MainUI::IsActiveUI(UI::MatchExpBoxUI); }

// Works on a box that is already there. Open hides this text, so call it after Open.
void MatchExpBoxUI::SetSeasonRewardText() {
    if (auto box = MainUI::GetUI<MatchExpBoxUI>(UI::MatchExpBoxUI)) UIUtil::SetActive(box->go_SeasonText, true);
}

MatchExpBoxUI::Gains MatchExpBoxUI::Listed(Gains gains, RosterType roster, bool isPitchers) {
    // Entries without a card go first, which lets the sort below and Refresh dereference pBase
    // unchecked. The list is a copy, so the box keeps all gains for the other tabs.
    std::erase_if(gains, [&](auto& gain) {
        return !gain.pBase || !gain.pBase->IsIncludeToRoster(+roster) ||
               Manage::Utility::IsPitcherPosition(PositionIn(roster, *gain.pBase)) != isPitchers;
    });
    // Tuples compare from left to right, largest first: (true, 5, 0) comes before (false, 50,
    // 900). A card without club info counts as unable to train with 0 experience, and equal cards
    // keep their order.
    std::ranges::stable_sort(gains, std::greater(), [](auto& gain) {
        auto& club = gain.pBase->myClubInfo;
        return std::tuple(club && club->isAbleTraining(), gain.addExp, club ? club->training.exp : 0);
    });
    return gains;
}

void MatchExpBoxUI::Init() { unit_Scroll->Init(); }

void MatchExpBoxUI::Refresh() {
    RosterType roster = toggle_Lineup->isOn() ? RosterType::Lineup : RosterType::Storage;
    unit_Scroll->RemoveAll();
    for (int index = 0; auto& gain : Listed(gains, roster, !toggle_Batter->isOn()))
        unit_Scroll->AddItem<MatchExpListItemUI>()->Apply(index++, gain, PositionIn(roster, *gain.pBase));
    unit_Scroll->ResetPosition();
    UIUtil::SetActive(go_Empty, unit_Scroll->count() == 0);
}

// Changing the main tab leads back to the batters. If that tab is already on, setting it again
// would change nothing, so the handler is called directly. The tab being switched off is ignored.
void MatchExpBoxUI::OnMainTab(bool isOn) {
    if (!isOn) return;
    if (toggle_Batter->isOn())
        OnSubTab(true);
    else
        toggle_Batter->SetOn(true);
}

void MatchExpBoxUI::OnSubTab(bool isOn) {
    if (!isOn) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    Refresh();
}
