/*
 * Counts balls in play by direction and by part of the strike zone, and turns the counts into
 * shares on request. Zone counts are kept per role and hand of the opponent, and an entry is made
 * at its first use. A ball from a match passes through AddHitBall, which feeds both counts; stored
 * totals come in through SetHotColdCount.
 */
#include "account/UserPlayPattern.h"

#include <algorithm>
#include <numeric>

float UserPlayPattern::DirectionHitBall::Share(size_t third) const {
    // A third that isn't 0 means the sum isn't either, so this test also guards the division.
    // Counts of 2, 1 and 1 give the first third 0.5.
    return direction[third] ? float(direction[third]) / float(std::reduce(direction.begin(), direction.end())) : 0;
}

float UserPlayPattern::LocationHotCold::operator[](int location) const {
    auto at = size_t(location);
    return total[at] ? float(count[at]) / float(total[at]) : 0;
}

// The reference points into a vector: a later call that adds an entry may move it, so don't keep
// it.
UserPlayPattern::LocationHotCold& UserPlayPattern::GetHotColdData(bool isPitcher, bool isLeft) {
    for (auto& data : locationHotCold)
        if (data.isPitcher == isPitcher && data.isLeft == isLeft) return data;
    return locationHotCold.emplace_back(LocationHotCold{isPitcher, isLeft});
}

void UserPlayPattern::SetHotColdCount(bool isPitcher, bool isLeft, std::span<const int> totals,
                                      std::span<const int> counts) {
    auto& data = GetHotColdData(isPitcher, isLeft);
    // The shortest of the three sets the length; parts beyond it keep their old numbers.
    size_t known = std::min({data.count.size(), totals.size(), counts.size()});
    std::copy_n(totals.begin(), known, data.total.begin());
    std::copy_n(counts.begin(), known, data.count.begin());
}

// Leaves the totals as they are, so the balls belonging to these hits must be counted separately
// or the share comes out too high.
void UserPlayPattern::AddHotColdCount(bool isPitcher, bool isLeft, std::span<const int> counts) {
    auto& known = GetHotColdData(isPitcher, isLeft).count;
    for (size_t i = 0; i < std::min(known.size(), counts.size()); ++i) known[i] += counts[i];
}

void UserPlayPattern::AddHotColdCount(bool isPitcher, bool isLeft, int location, int amount, bool isOut) {
    auto& data = GetHotColdData(isPitcher, isLeft);
    // A negative location becomes a huge size_t, so one comparison rejects both ends.
    if (size_t(location) >= data.total.size()) return;
    data.total[size_t(location)] += amount;
    if (!isOut) data.count[size_t(location)] += amount;
}

void UserPlayPattern::AddHitBall(bool isPitcher, bool isLeft, float angle, int location, bool isOut) {
    constexpr float halfOfCenter = 15;
    // The role serves as index, false for batting and true for pitching. Exactly -15 degrees still
    // counts as center, exactly 15 as right.
    ++directionHitBall[isPitcher].direction[angle < -halfOfCenter ? 0 : angle < halfOfCenter ? 1 : 2];
    // A location outside the zone is dropped there, yet the direction above has been counted.
    AddHotColdCount(isPitcher, isLeft, location, 1, isOut);
}

int UserPlayPattern::BallsInPlay() const {
    int balls = 0;
    for (auto& [thirds] : directionHitBall) balls += std::reduce(thirds.begin(), thirds.end());
    return balls;
}

// Sums the balls of both hands before dividing, so the hand with more balls weighs more: 1 of 2
// and 1 of 8 give 2 of 10, or 0.2.
UserPlayPattern::Ratios UserPlayPattern::GetHotColdRatio(bool isPitcher, std::optional<bool> isLeft) const {
    Ratios ratios;
    for (size_t i = 0; i < ratios.size(); ++i) {
        int total = 0, count = 0;
        for (auto& data : locationHotCold) {
            if (data.isPitcher != isPitcher || (isLeft && data.isLeft != *isLeft)) continue;
            total += data.total[i];
            count += data.count[i];
        }
        ratios[i] = total ? float(count) / float(total) : -1;
    }
    return ratios;
}
