#pragma once
#include <string>

#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class PlayerBase;
class Roster;
class UILabel;

// Whom of the lineup a player who isn't in it would better, and what that does to its team decks.
namespace LineupUI {
struct Swap {
    Shared<PlayerBase> rival;  // none where nobody plays his position
    int gain = 0;              // in overall, as he would play there; below 0 for a loss
    bool isOffered = false;    // he is better, and may join the lineup
    std::string deckChange;    // a team deck that goes with him who makes room
    bool isTeamWeaker = false;
};

// With what coach, equipment and team decks add in that one's place. Who plays already, or in a team that isn't made of
// the club's cards, stays as he is.
Shared<PlayerBase> InPlaceOf(const PlayerBase& own, const Shared<PlayerBase>& newCard);
// For the weakest whom no deck needs. Closers only take the place of closers where roles are kept.
Swap SwapFor(const Shared<PlayerBase>& newCard, const Roster& roster, bool keepsRoles = false);
// In a label with a colour for gains and one for losses. Where there is little room, decks go without their names.
enum class Names { Short, Full };
void ShowSwap(const Ref<UILabel>& label, const Swap& swap, Names decks = Names::Full);
}  // namespace LineupUI
