#include <gtest/gtest.h>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "service/matches/Possible.h"

using Service::Matches::SideOfMatch;

namespace {
struct Deed {
    Deed(auto type, int times) : item(size_t(type)), times(times) {}

    size_t item;
    int times;
};
Net::PlayCounters Did(std::initializer_list<Deed> deeds) {
    Net::PlayCounters counters{};
    for (auto [item, times] : deeds) counters[item] = times;
    return counters;
}
}  // namespace

TEST(PossibleMatch, IsOneWhoseSumsFitItsInningsAndItsRuns) {
    using enum BatterRecordType;
    using Pitching = PitcherRecordType;
    const struct {
        const char* what;
        bool isPossible;
        SideOfMatch side;
    } cases[] = {
        {"nothing was told of anybody", true, {.innings = 1}},
        {"everybody struck out", true, {.innings = 12, .batting = Did({{Bat, 36}, {StrikeOut, 36}})}},
        {"the bases were left full each time", true, {.innings = 9, .batting = Did({{Hit1, 27}, {StrikeOut, 27}})}},
        {"each run was a home run", true, {.innings = 1, .runs = 255, .batting = Did({{Homerun, 255}, {Runs, 255}})}},
        {"he won it, and another one saved it",
         true,
         {.innings = 9, .runs = 1, .pitching = Did({{Pitching::Outs, 27}, {Pitching::Win, 1}, {Pitching::Save, 1}})}},
        {"255 hits for each of nine", false, {.innings = 9, .runs = 255, .batting = Did({{Hit1, 9 * 255}})}},
        {"more home runs than runs", false, {.innings = 9, .runs = 1, .batting = Did({{Homerun, 20}})}},
        {"more runs than the board has", false, {.innings = 9, .runs = 1, .batting = Did({{Runs, 20}})}},
        {"more steals than there are bases", false, {.innings = 1, .batting = Did({{StealSuccess, 255}})}},
        {"more strikeouts than batters", false, {.innings = 1, .pitching = Did({{Pitching::PStrikeOut, 30}})}},
        {"outs of an inning that wasn't played", false, {.innings = 9, .pitching = Did({{Pitching::Outs, 30}})}},
        {"two have won it", false, {.innings = 9, .runs = 1, .pitching = Did({{Pitching::Win, 2}})}},
    };
    for (auto& [what, isPossible, side] : cases) EXPECT_EQ(IsPossible(side), isPossible) << what;
}
