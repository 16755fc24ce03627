#include "cardviews/lineup/LineupPlace.h"

#include <algorithm>

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/CardFilter.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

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

// Who closes games has his place in the bullpen like the others.
static PlayerPosition StaffOf(PlayerPosition position) {
    return position == PlayerPosition::CP ? PlayerPosition::RP : position;
}

PlayerList PlayersAt(const Roster& roster, PlayerPosition position) {
    PlayerList there = roster.GetMainRosterPlayers();
    std::erase_if(there, [=](auto& own) {
        return StaffOf(own->isPitcher() ? own->position() : FieldPosition(*own)) != StaffOf(position);
    });
    std::ranges::stable_sort(there, {}, [](auto& own) { return own->overall(); });
    return there;
}

void ShowGain(const Ref<UILabel>& label, int gain, const PlayerBase& other, int stringID) {
    using enum ColorUnit::State;
    UIUtil::SetText(label, stringID, gain > 0 ? "+" : gain < 0 ? "−" : "±", std::abs(gain), other.name());
    label->SetColorOption(gain > 0 ? Custom0 : gain < 0 ? Custom1 : Normal);
}
}  // namespace LineupUI
