/*
 * Keeps the runs of both sides by inning and derives everything else from those boxes. AddScore
 * and SetInningScore write a box and then call SumUp, which copies the totals into the two records
 * that awayScore and homeScore read. Reset has to come first: until it sets a limit, inningLimit_
 * is 0 and IsInning turns down every inning. IsGameEnd only gathers the present state and leaves
 * the decision to GameEndRules.
 */
#include "facts/match/GameScoreboard.h"

#include "facts/match/GameEndRules.h"

namespace Match {
const ScoreInfo::InningScore* ScoreInfo::FindScoreInfo(int inning) const {
    auto found = std::ranges::find(scores, inning, &InningScore::inning);
    return found == scores.end() ? nullptr : &*found;
}

// A new box starts at 0, so adding to a blank inning works like setting it. The reference points
// into the vector and holds only until the next box is added.
int& ScoreInfo::Box(int inning) {
    auto found = std::ranges::find(scores, inning, &InningScore::inning);
    return found == scores.end() ? scores.emplace_back(InningScore{inning}).score : found->score;
}

int ScoreInfo::GetInningScore(int startInning, int endInning) const {
    int sum = 0;
    for (auto& box : scores)
        if (box.inning >= startInning && box.inning <= endInning) sum += box.score;
    return sum;
}

int ScoreInfo::GetTotalScore() const { return GetInningScore(INT32_MIN, INT32_MAX); }

void GameScoreboard::Reset(int startInning, int maxInning) {
    *this = {};
    inning_ = startInning;
    inningLimit_ = maxInning;
}

void GameScoreboard::SetInning(int inning) {
    if (IsInning(inning)) inning_ = inning;
}

void GameScoreboard::SetInningType(InningType half) {
    if (half < InningType::Max) inningType_ = half;
}

void GameScoreboard::ChangeInning() {
    const bool wasBottom = inningType_ == InningType::Bottom;
    // The bool counts as 1 or 0: the bottom of the 3rd leads to the top of the 4th, the top of the
    // 3rd to its bottom. inningLimit_ isn't checked here.
    inning_ += wasBottom;
    inningType_ = wasBottom ? InningType::Top : InningType::Bottom;
}

void GameScoreboard::AddScore(int runs, InningType half) {
    (half == InningType::Top ? awayInningScore : homeInningScore).AddInningScore(inning_, runs);
    SumUp();
}

void GameScoreboard::SetInningScore(int inning, InningType half, int score) {
    // Max must be turned away, or the choice below would take it for the home side.
    if (!IsInning(inning) || half == InningType::Max) return;
    (half == InningType::Top ? awayInningScore : homeInningScore).SetInningScore(inning, score);
    SumUp();
}

void GameScoreboard::SumUp() {
    awayRecord.runs = awayInningScore.GetTotalScore();
    homeRecord.runs = homeInningScore.GetTotalScore();
}

int GameScoreboard::GetInningScore(int inning, InningType half) const {
    return half == InningType::Max ? 0 : GetInningScore(inning, inning, half);
}

int GameScoreboard::GetInningScore(int startInning, int endInning, InningType half) const {
    // Both ends must be playable: with a limit of 9, innings 7 to 10 read 0, not the sum of 7 to
    // 9.
    if (!IsInning(startInning) || !IsInning(endInning)) return 0;
    return (half == InningType::Top ? awayInningScore : homeInningScore).GetInningScore(startInning, endInning);
}

bool GameScoreboard::IsGameEnd(int outCount) const {
    return GameEndRules::IsGameEnd({inning_, inningType_ == InningType::Bottom, outCount, awayScore(), homeScore()},
                                   inningLimit_);
}
}  // namespace Match
