/*
 * Holds the formulas behind the records of batters and pitchers. They work on plain numbers and
 * keep no state, and those that divide settle a divisor of 0 themselves, so callers can pass empty
 * records.
 */
#include "cards/records/RecordCalc.h"

#include <algorithm>

#include "runtime/base/Format.h"

namespace {
constexpr float endless = 99.99f;

// The 0 for an empty divisor keeps NaN and infinity out of the texts and rankings.
float Divide(int a, int b) { return b ? float(a) / float(b) : 0; }
// Three outs an inning, nine innings: 10 strikeouts in 45 outs make 6.
float PerNineInnings(int count, int outs) { return Divide(count, outs) * 3 * 9; }
}  // namespace

int RecordCalc::AB(int bat, int sacrificeHit, int balls, int ballD) {
    // Never below 0, even if the counts don't fit together.
    return std::max(bat - sacrificeHit - balls - ballD, 0);
}

int RecordCalc::HIT(int hit1, int hit2, int hit3, int homerun) { return hit1 + hit2 + hit3 + homerun; }

uint16_t RecordCalc::BSD(int balls, int ballD) { return uint16_t(balls + ballD); }

float RecordCalc::AVG(int hit, int ab) { return Divide(hit, ab); }

float RecordCalc::OBP(int hit, int ab, int balls, int ballD, int sacrificeHit) {
    return Divide(hit + balls + ballD, ab + balls + ballD + sacrificeHit);
}

float RecordCalc::SLG(int hit, int ab, int hit2, int hit3, int homerun) {
    // Each hit is already counted once, so only the extra bases are added: two singles, a double
    // and a homer make 4 + 1 + 3 = 8.
    return Divide(hit + hit2 + 2 * hit3 + 3 * homerun, ab);
}

float RecordCalc::OPS(float obp, float slg) { return obp + slg; }

std::string RecordCalc::InningString(int outs) {
    if (outs % 3 == 0) return ToText(outs / 3);
    return outs < 3 ? Format("{0}/3", outs % 3) : Format("{0} {1}/3", outs / 3, outs % 3);
}

float RecordCalc::Inning(int outs) { return float(outs) / 3; }

float RecordCalc::ERA(int games, int earnedRuns, int outs) {
    // A pitcher with neither outs nor earned runs gets 0, not 99.99.
    if (!outs) return earnedRuns > 0 && games > 0 ? endless : 0;
    return float(earnedRuns) * 27 / float(outs);
}

float RecordCalc::OBA(int hits, int opponentBat) { return Divide(hits, opponentBat); }

float RecordCalc::WHIP(int balls, int hits, float innings) { return innings == 0 ? 0 : float(balls + hits) / innings; }

float RecordCalc::WinRate(int win, int lose) { return win ? Divide(win, win + lose) : 0; }

float RecordCalc::Kp9(int strikeOuts, int outs) { return PerNineInnings(strikeOuts, outs); }

float RecordCalc::BBp9(int balls, int outs) { return PerNineInnings(balls, outs); }

float RecordCalc::BBpK(int balls, int strikeOuts) { return Divide(balls, strikeOuts); }
