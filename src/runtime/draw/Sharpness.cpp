#include "runtime/draw/Sharpness.h"

#include <algorithm>

namespace {
constexpr double longest = 0.030;  // for thirty pictures a second, the rest being the game's
constexpr double room = 0.8;       // it grows finer only when that much of the time would do
constexpr int mostPatience = 3600;
}  // namespace

// One long picture says nothing: a shader was compiled, or another program had its moment.
double Sharpness::Usually() const {
    auto sorted = took;
    std::ranges::nth_element(sorted, sorted.begin() + sorted.size() / 2);
    return sorted[sorted.size() / 2];
}

double Sharpness::WouldTake(size_t other) const {
    const double more = shares[other] / shares[step];
    return Usually() * more * more;
}

// What had to be taken back is tried again later and later, so that the picture doesn't swing.
void Sharpness::Change(size_t to) {
    const bool isFiner = to < step;
    if (wasFiner) patience = isFiner ? leastPatience : std::min(patience * 2, mostPatience);
    wasFiner = isFiner;
    step = to;
    pictures = roomy = 0;
}

void Sharpness::PictureTook(double seconds) {
    took[size_t(pictures++) % took.size()] = seconds;
    if (size_t(pictures) < took.size()) return;
    const bool hasRoom = step > 0 && WouldTake(step - 1) < longest * room;
    roomy = hasRoom ? roomy + 1 : 0;
    if (roomy >= patience) return Change(step - 1);
    size_t coarser = step;
    while (coarser + 1 < shares.size() && WouldTake(coarser) > longest) ++coarser;
    if (coarser != step) Change(coarser);
}
