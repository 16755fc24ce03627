#pragma once
#include "net/wire/Fields.h"

// What a player of the league did in one game.
namespace Today {
struct YesterdayBatterRecord {
    int turn = 0, pa = 0, ab = 0, rbi = 0, run = 0;
    int h1 = 0, h2 = 0, h3 = 0, hr = 0;
    int sb = 0, bb = 0, kk = 0, err = 0;

    WIRE(turn, pa, ab, rbi, run, h1, h2, h3, hr, sb, bb, kk, err)
};
struct YesterdayPitcherRecord {
    int pos = 0, start = 0;
    Ascii wls;  // W, L, S or nothing
    int hold = 0;
    Ascii inn;  // "6 1/3"
    int inn2 = 0, hit = 0, hr = 0, bb = 0, r = 0, kk = 0;

    WIRE(pos, start, wls, hold, inn, inn2, hit, hr, bb, r, kk)
};
}  // namespace Today
