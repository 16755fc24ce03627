#pragma once
#include <string>

#include "runtime/object/Shared.h"

class IRecord;
struct Sprite;

namespace Match {
class Player;
class Team;

// What the panels before a pitch have in common.
namespace Introductions {
bool HasOwnSeason();  // players are known by what they did in this game, and not by the year of their card
const IRecord* RecordOf(const Player& player, bool isPitching);
Shared<Sprite> LargeMarkOf(int teamTID);
std::string StadiumName();
}  // namespace Introductions
}  // namespace Match
