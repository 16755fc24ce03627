#include "club/creation/MyClubCreatePlayerListUI.h"

#include "cards/Roster.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Club.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(MyClubCreatePlayerListItemUI)
COMPONENT(MyClubCreatePlayerListUI)

std::string MyClubCreatePlayerListItemUI::LineupText(const PlayerBase& card) {
    using namespace Manage::Utility;
    constexpr int battingOrder = 9;
    if (card.isPitcher()) return GetLineupPositionPitcherName(card.slotIndex());
    if (card.slotIndex() >= battingOrder) return GetPositionName(card.position());
    return GetStringFormat(Texts::batsNumber, card.slotIndex() + 1);
}

void MyClubCreatePlayerListItemUI::Apply(const Shared<PlayerBase>& card, bool isOdd, Action<> onChosen) {
    auto kind = PlayerDefineKindTBL::GetData(card->cardKindTID());
    unitPlayer->Apply(card);
    UIUtil::SetText(text_Lineup, LineupText(*card));
    UIUtil::SetText(text_Team, Manage::Utility::GetTeamGroupName(card->teamGroupTID(), false, true));
    UIUtil::SetText(text_Kind, kind ? kind->name : "");
    UIUtil::SetActive(go_Stripe, isOdd);
    onSelect = std::move(onChosen);
}

void MyClubCreatePlayerListItemUI::Select() {
    toggle->SetOn(true);
    onSelect();  // a row that is used again may be on already
}

void MyClubCreatePlayerListItemUI::OnChange(bool on) {
    if (on) onSelect();
}

void MyClubCreatePlayerListUI::Apply(const Roster& roster) {
    pitchers = roster.GetMainRosterPitchers();
    batters = roster.GetMainRosterBatters();
    for (auto* cards : {&pitchers, &batters})
        std::ranges::sort(*cards, {}, [](auto& each) { return each->slotIndex(); });
    if (togPitcher->isOn())
        OnPitchers(true);
    else
        togPitcher->SetOn(true);
}

void MyClubCreatePlayerListUI::ShowList(const PlayerList& cards) {
    AppSound::PlayUISound(UIEffectSound::Select);
    unitScroll->Init();
    unitScroll->RemoveAll();
    for (bool isOdd = false; auto& player : cards) {
        unitScroll->AddItem<MyClubCreatePlayerListItemUI>()->Apply(
            player, isOdd, Bind(this, [this, player] { card->SetPlayer(player); }));
        isOdd = !isOdd;
    }
    if (!cards.empty()) unitScroll->FindItem<MyClubCreatePlayerListItemUI>(0)->Select();
    unitScroll->ResetPosition();
}

void MyClubCreatePlayerListUI::OnPitchers(bool on) {
    if (on && !pitchers.empty()) ShowList(pitchers);
}

void MyClubCreatePlayerListUI::OnBatters(bool on) {
    if (on) ShowList(batters);
}
