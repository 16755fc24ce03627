/*
 * Lists the given cards in a scrolling list, one row each with tag, year, name and position.
 */
#include "club/deck/setting/TeamDeckAppliedUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(TeamDeckAppliedListItemUI)
COMPONENT(TeamDeckAppliedUI)

void TeamDeckAppliedListItemUI::Apply(int order, const PlayerBase& card) {
    // Rows alternate between two backgrounds: orders 0 and 2 take Custom0, order 1 takes Custom1.
    image_Bg->SetColorOption(order % 2 == 0 ? ColorUnit::State::Custom0 : ColorUnit::State::Custom1);
    Manage::Utility::SetTagImage(image_Tag, card.cardKindTID());
    UIUtil::SetText(text_YearXPlayerName, Manage::Utility::GetPlayerYearNameText(card.cardTID()));
    // On the bench he has no position but his own.
    const PlayerPosition position = card.position() < PlayerPosition::Max ? card.position() : card.mainPosition();
    UIUtil::SetText(text_Position, Manage::Utility::GetPositionName(position));
}

void TeamDeckAppliedUI::Apply(const PlayerList& cards) {
    // The list is captured by copy, so filling a row after this call has returned doesn't depend
    // on the caller's own list.
    poolUI->ShowList<TeamDeckAppliedListItemUI>(int(cards.size()), [cards](TeamDeckAppliedListItemUI& row, int index) {
        row.Apply(index, *cards[size_t(index)]);
    });
}
