#pragma once
#include <string>

#include "tools/matches/Turn.h"

// A turn in words.
namespace Match::PlayByPlay {
std::string Position(E_PLAYER_POSITION role);  // "SS"
std::string Tell(const Turn& turn);
// How the batter was booked for a batted ball: out, single, double, triple, homerun or foul.
std::string_view Booked(const Turn& turn);
}  // namespace Match::PlayByPlay
