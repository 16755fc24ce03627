#pragma once
#include <algorithm>
#include <bit>

#include "runtime/base/Random.h"

// Small sums that screens do.
namespace Manage::Utility {
constexpr bool IsPowTwo(int value) { return value && (value & (value - 1)) == 0; }
constexpr int PowTwo(int value) { return value < 2 ? 0 : std::bit_width(unsigned(value)) - 1; }
constexpr int PowTwoEx(int value) { return value < 2 ? 0 : std::bit_width(unsigned(value - 1)); }  // rounded up

constexpr float Division(int a, int b) { return a < 1 || b < 1 ? 0 : float(a) / float(b); }
constexpr double ThousandToHundredRate(int value) { return value * 0.01; }

// Round and round
constexpr int NextIndex(int current, int max, int min) { return current >= max ? min : current + 1; }
constexpr int PrevIndex(int current, int max, int min) { return current <= min ? max : current - 1; }

template <class List>
int GetWeightRandom(const List& weights) {  // -1 when nothing weighs anything
    return Random::Stream("weights").Pick(weights);
}

// Where a list has to be scrolled to, from 0 to 1, to begin with that item.
constexpr float ScrollByIndex(int count, int index, float itemWidth, float viewWidth, float spacing) {
    float step = itemWidth + spacing, hidden = step * float(count) - viewWidth;
    return hidden > 0 ? std::min(step / hidden * float(index), 1.0f) : 0;
}
}  // namespace Manage::Utility
