#pragma once
#include <cstdint>

// Tables and packets count chances in millionths of a percent.
namespace MyClub::Odds {
constexpr int onePercent = 1'000'000;
constexpr int certain = 100 * onePercent;

constexpr int WholePercent(int64_t odds) { return odds < 1 ? 0 : int(odds / onePercent); }
}  // namespace MyClub::Odds
