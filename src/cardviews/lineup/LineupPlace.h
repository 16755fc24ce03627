#pragma once
#include <string>

#include "cards/PlayerBaseList.h"
#include "cards/PlayerPosition.h"
#include "runtime/object/Ref.h"

class PlayerBase;
class Roster;
class UILabel;

// Where a card of the lineup stands, in words.
namespace LineupUI {
constexpr int battingOrderSize = 9, rotationSize = 5;

// Max for all but the starting nine: on the benches of the league's teams batters keep their own positions.
PlayerPosition FieldPosition(const PlayerBase& card);
int OrderNumber(const PlayerBase& card);        // in the batting order or the rotation, from 1; 0 for all others
std::string PlaceName(const PlayerBase& card);  // "Shortstop", "Bench", "Starter", "RP2"
bool IsOutOfPosition(const PlayerBase& card);   // a fielder who stands where he can't play

// The lineup's players at that position, or its whole bullpen; the weakest first.
PlayerList PlayersAt(const Roster& roster, PlayerPosition position);
// By how much an overall is above or below that of another, in a text of the sign, the number and the other's name.
void ShowGain(const Ref<UILabel>& label, int gain, const PlayerBase& other, int stringID);
}  // namespace LineupUI
