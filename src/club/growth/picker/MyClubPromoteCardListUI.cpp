#include "club/growth/picker/MyClubPromoteCardListUI.h"

#include <algorithm>

#include "cards/PlayerBase.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/lineup/inven/InvenLineupCardSetUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Text.h"
#include "texts/PromotePicker.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubPromoteCardListUI)

namespace {
constexpr int cardsInRow = 3;

int WhyEmpty(const MyClubPromoteLineupUI::SetInfo& setInfo) {
    using enum MyClubPromoteLineupUI::AddFilter;
    constexpr int noCards[] = {Texts::inventoryEmptyCopiesInPacks, Texts::lineupIsEmpty,
                               Texts::nobodyOnFarm};  // by RosterType
    if (!setInfo.cardCount() && setInfo.curRosterType < RosterType::Max) return noCards[+setInfo.curRosterType];
    if (setInfo.posFilter != LineupUI::InvenFilter::None) return Texts::noCardHereFits;
    if (setInfo.HasFilter(IsTraining)) return Texts::noCardHereTrained;
    if (setInfo.HasFilter(IsHaveSkill)) return Texts::noCardHereHasSkill;
    return setInfo.HasFilter(IsSpare) ? Texts::allCardsLocked : Texts::noCardHereFits;
}
}  // namespace

void MyClubPromoteCardListUI::Apply(const MyClubPromoteLineupUI::SetInfo& setInfo) {
    filteredList = setInfo.GetPlayerList();
    selPlayers = setInfo.selPlayers;
    if (!selPlayers.empty())
        std::ranges::stable_partition(filteredList, [&](auto& card) { return card == selPlayers[0]; });
    Card::Utility::InActiveNewCardState(filteredList);

    // The automatic lineup may leave more cards in the inventory than it has places.
    slotCount = filteredList.empty() ? 0 : std::max(setInfo.slotCount(), int(filteredList.size()));
    unitScroll->ShowList<InvenLineupCardSetUI>((slotCount + cardsInRow - 1) / cardsInRow,
                                               Bind(this, &MyClubPromoteCardListUI::UpdateItems));
    UIUtil::SetActive(go_Empty, filteredList.empty());
    const int reason = WhyEmpty(setInfo);
    UIUtil::SetText(text_Empty, reason);
    UIUtil::SetActive(go_ToPacks, reason == Texts::inventoryEmptyCopiesInPacks);
}

void MyClubPromoteCardListUI::UpdateItems(InvenLineupCardSetUI& row, int realIndex) {
    row.Apply(filteredList, selPlayers, slotCount, realIndex * cardsInRow);
    row.object().name = Format("Row{0}", realIndex);
    // Free places only show the room that is left: they are pale, so that nobody taps them.
    constexpr float pale = 0.35f;
    for (int i = 0; i < cardsInRow; ++i) {
        auto place = row.GetCardItem(i);
        place->object().Get<CanvasGroup>()->SetAlpha(place->player() ? 1 : pale);
    }
    row.onSelectPlayer = row.onLongPress = onSelectPlayer;
}

void MyClubPromoteCardListUI::SetSelect(const PlayerList& selected) {
    selPlayers = selected;
    for (int i = 0; i < unitScroll->count(); ++i) unitScroll->FindItem<InvenLineupCardSetUI>(i)->SetSelect(selPlayers);
}

void MyClubPromoteCardListUI::RefreshScroll(const PlayerList& selected) {
    for (int i = 0; i < unitScroll->count(); ++i)
        for (int place = 0; place < cardsInRow; ++place)
            unitScroll->FindItem<InvenLineupCardSetUI>(i)->GetCardItem(place)->SetCard();
    SetSelect(selected);
}
