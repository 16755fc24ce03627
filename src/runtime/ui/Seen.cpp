/*
 * Maps a real moment to the game time that was on the screen then. PictureShown writes pairs of
 * both times into a ring of 64; At looks for the newest one not after the asked moment and reckons
 * onward from it.
 */
#include "runtime/ui/Seen.h"

#include "runtime/base/Clock.h"

namespace {
struct Picture {
    double shownAt = 0, gameTime = 0;
};
std::array<Picture, 64> pictures;  // the last ones: a second of them
size_t picturesShown = 0;

Picture& PictureOf(size_t number) { return pictures[number % pictures.size()]; }
}  // namespace

void Seen::PictureShown(double realTime) { PictureOf(picturesShown++) = {realTime, Clock::GameTime()}; }

double Seen::At(double realTime) {
    constexpr double longestFrame = 1.0 / 3;  // after it the game goes on where it was
    if (picturesShown == 0) return Clock::GameTime();
    const size_t oldest = picturesShown - std::min(picturesShown, pictures.size());
    size_t seen = picturesShown - 1;
    while (seen > oldest && PictureOf(seen).shownAt > realTime) --seen;

    // When seen is the newest, next holds no later picture and goes unused.
    const Picture &picture = PictureOf(seen), &next = PictureOf(seen + 1);
    const double since = realTime - picture.shownAt;
    if (since <= 0) return picture.gameTime;  // longer ago than pictures are remembered
    if (seen + 1 == picturesShown) return picture.gameTime + std::min(since, longestFrame) * Clock::TimeScale();
    // Shown at 10.0 and 10.1 with game times 5.0 and 5.05, the moment 10.04 gives 5.02. The search
    // has passed next as too late, so the divisor is above zero.
    return std::lerp(picture.gameTime, next.gameTime, since / (next.shownAt - picture.shownAt));
}

double Seen::AtTouch() { return At(touchedAt.value_or(Clock::RealTime())); }
