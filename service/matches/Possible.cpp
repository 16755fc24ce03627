#include "service/matches/Possible.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "facts/match/GameEndRules.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "service/matches/Counters.h"
#include "service/server/Handler.h"

namespace Service::Matches {
namespace {
using Match::GameEndRules::lastRegularInning, Match::GameEndRules::outsOfAHalf;

using Batting = BatterRecordType;
using Pitching = PitcherRecordType;

int Sum(const Net::PlayCounters& counters, auto... items) { return (counters[size_t(items)] + ...); }
}  // namespace

// Whoever has come to bat is out, has scored, or was left on one of the three bases.
bool IsPossible(const SideOfMatch& side) {
    using enum Batting;
    constexpr int bases = 3;
    constexpr int unheard = 9;  // runs of a play or two whose report was lost with the line
    const int outs = side.innings * outsOfAHalf, runs = side.runs + unheard;
    const int batters = outs + side.innings * bases + runs, faced = batters - side.runs + side.otherRuns;
    const auto &batting = side.batting, &pitching = side.pitching;
    return Sum(batting, Hit1, Hit2, Hit3, Homerun, SacrificeHit, StrikeOut, Balls, BallD) <= batters &&
           std::max({Sum(batting, Runs), Sum(batting, Homerun), Sum(batting, RBI)}) <= runs &&
           Sum(batting, StealSuccess) <= batters * bases && Sum(pitching, Pitching::Outs) <= outs &&
           Sum(pitching, Pitching::PHit, Pitching::SacrificeHit, Pitching::PStrikeOut, Pitching::Balls,
               Pitching::BallD) <= faced &&
           std::max(Sum(pitching, Pitching::Win, Pitching::Lose), Sum(pitching, Pitching::Save)) <= 1;
}

Net::PlayCounters SumOf(const std::vector<Net::MATCH_RECORD>& records) {
    Net::PlayCounters sums{};
    for (auto& record : records)
        for (size_t item = 0; item < sums.size(); ++item) sums[item] += record.values[item];
    return sums;
}

double LeastSeconds(int firstInning, int runs) {
    constexpr double toBegin = 5, forAnOutOrARun = 0.2;
    const int innings = std::max(lastRegularInning - firstInning + 1, 1);
    const int outs = (2 * innings - 1) * outsOfAHalf;  // who leads at home needn't bat in the last
    return toBegin + forAnOutOrARun * (outs + runs);
}

void Beginnings::CheckTime(int64_t account, Mode mode, const PlayTypeSettingData& length, int runs) const {
    const auto begin = began.find({account, mode});
    if (begin != began.end() && server.playSeconds() < begin->second + LeastSeconds(length.startInning, runs))
        throw Refusal{E_UNKNOWN};
}
}  // namespace Service::Matches
