#include "service/championship/QuietCup.h"

#include <map>

#include "runtime/base/Dates.h"
#include "runtime/base/Random.h"
#include "service/championship/Bracket.h"
#include "service/neighbours/Diary.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"

namespace Service::Cups {
namespace {
QuietCup PlayAlone(int week) {
    constexpr int outsiders = 8;
    QuietCup cup;
    for (auto& owner : NeighbourTBL::GetDatas()) cup.entrants.push_back({owner.accountID});
    Random(uint64_t(week), "grand cups").Shuffle(cup.entrants);
    cup.entrants.resize(QuietCup::places + outsiders);

    const int weekOfDiary = Neighbours::Week::At(DateTime{week * Neighbours::Week::ticks}).number;
    std::vector<int> strengths;
    for (auto& entrant : cup.entrants) strengths.push_back(int(Neighbours::AimOf(entrant.account, weekOfDiary)));
    auto strengthOf = [&](int seed) { return strengths[size_t(seed - 1)]; };
    Bracket bracket = Bracket::Draw(QuietCup::places, QuietCup::rounds);
    for (int round = 1; round <= QuietCup::rounds; ++round)
        for (Pairing* match : bracket.OpenIn(round))
            bracket.Decide(
                *match, Invented(uint64_t(week), *match, strengthOf(match->topSeedNo) - strengthOf(match->botSeedNo)));
    for (int seed = 1; seed <= QuietCup::places; ++seed) cup.entrants[size_t(seed - 1)].reached = bracket.Reached(seed);
    return cup;
}
}  // namespace

const QuietCup& QuietCup::Of(int week) {
    static std::map<int, QuietCup> cups;
    auto known = cups.find(week);
    if (known == cups.end()) known = cups.emplace(week, PlayAlone(week)).first;
    return known->second;
}

const QuietCup::Entrant* QuietCup::Find(int account) const {
    const auto found = std::ranges::find(entrants, account, &Entrant::account);
    return found == entrants.end() ? nullptr : &*found;
}

int QuietCup::champion() const { return std::ranges::max_element(entrants, {}, &Entrant::reached)->account; }
}  // namespace Service::Cups
