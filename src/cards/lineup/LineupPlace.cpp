/*
 * Numbers and names a card's place in the lineup and tells whether it suits him, with separate
 * rules for pitchers and batters. A batter whose position is Max is on the bench.
 */
#include "cards/lineup/LineupPlace.h"

#include "cards/PlayerBase.h"
#include "cards/lineup/CardFilter.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"

namespace LineupUI {
namespace {
constexpr int textBench = 990205;
}

int OrderNumber(const PlayerBase& card) {
    // Among pitchers only starters are numbered: an SP in slot 0 gets 1, a reliever 0.
    bool isInOrder = card.isPitcher() ? card.position() == PlayerPosition::SP : card.position() != PlayerPosition::Max;
    return isInOrder ? card.slotIndex() + 1 : 0;
}

std::string PlaceName(const PlayerBase& card) {
    if (card.isPitcher())
        return card.slotIndex() < rotationSize ? Manage::Utility::GetPositionName(card.position())
                                               : Manage::Utility::GetLineupPositionPitcherName(card.slotIndex());
    if (card.position() == PlayerPosition::Max) return Manage::Utility::GetString(textBench);
    return FilterName(FilterOf(card.position()));
}

bool IsOutOfPosition(const PlayerBase& card) {
    // DH suits every batter.
    return !card.isPitcher() && card.position() != PlayerPosition::DH && !card.IsPlayerablePosition(card.position());
}
}  // namespace LineupUI
