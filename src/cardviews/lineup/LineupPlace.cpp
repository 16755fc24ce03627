#include "cardviews/lineup/LineupPlace.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/CardFilter.h"
#include "texts/Lineup.h"

namespace LineupUI {
PlayerPosition FieldPosition(const PlayerBase& card) {
    return !card.isPitcher() && card.slotIndex() < battingOrderSize ? card.position() : PlayerPosition::Max;
}

int OrderNumber(const PlayerBase& card) {
    bool isInOrder = card.isPitcher() ? card.slotIndex() < rotationSize : FieldPosition(card) != PlayerPosition::Max;
    return isInOrder ? card.slotIndex() + 1 : 0;
}

std::string PlaceName(const PlayerBase& card) {
    using namespace Manage::Utility;
    if (card.isPitcher())
        return card.slotIndex() < rotationSize ? GetPositionName(card.position())
                                               : GetLineupPositionPitcherName(card.slotIndex());
    PlayerPosition position = FieldPosition(card);
    return position == PlayerPosition::Max ? GetString(Texts::bench) : FilterName(FilterOf(position));
}

bool IsOutOfPosition(const PlayerBase& card) {
    PlayerPosition position = FieldPosition(card);
    return position != PlayerPosition::DH && !card.IsPlayerablePosition(position);
}
}  // namespace LineupUI
