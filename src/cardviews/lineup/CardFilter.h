#pragma once
#include <functional>
#include <string>

#include "cards/PlayerPosition.h"
#include "cardviews/lineup/LineupUI.h"

// The position filter and the orders of every list of cards. A sort is a number: 0 is the overall, then come the four
// main ratings of those whom the filter keeps; without a filter the batters' four, then the pitchers'.
namespace LineupUI {
PlayerPosition PositionOf(InvenFilter filter);  // Max for one that keeps all
InvenFilter FilterOf(PlayerPosition position);
bool PassesFilter(const PlayerBase& card, InvenFilter filter);  // by his main position
std::string FilterName(InvenFilter filter);
std::vector<std::string> FilterNames();

int SortCount(InvenFilter filter);
int SortValue(const PlayerBase& card, InvenFilter filter, int sort);  // 0 for a sort that the filter doesn't offer
std::string SortName(InvenFilter filter, int sort);                   // "Overall", "Contact"
std::string SortOption(std::string_view name);                        // as a dropdown offers it
// The greatest value first; of equal ones the greater design, then the newer card.
void SortByValue(PlayerList& cards, const std::function<int(const PlayerBase&)>& value);
PlayerList FilterAndSort(PlayerList cards, InvenFilter filter, int sort);

// The same five ratings on a screen that shows either batters or pitchers.
int GetGraphStat(GraphType type, const PlayerBase& card, bool isBatter);
std::string GetGraphTypeName(GraphType type, bool isBatter);
}  // namespace LineupUI
