// One player's life, day by day, in the real service: its tables, its prices, its draws. Nothing is shown, and games
// are played by the simulator that quick games use. See Plan for its words, and tools/year for who reads them.
#include <fstream>
#include <iostream>
#include <nlohmann/json.hpp>

#include "tools/years/Tricks.h"

namespace Years {
namespace {
struct Life : WithTricks {
    using WithTricks::WithTricks;

    void SetUp() override {
        Random::SeedAll(uint64_t(plan.seed));
        Clock::DriveByFrames(noon);
        WithTricks::SetUp();
        // What the service does each real second would come sooner or later in his day, and make this another life.
        constexpr double never = -1e9;
        server->skippedSeconds = never;
    }
    void TestBody() override {
        constexpr int clubs = 10;
        if (!plan.into.empty()) diary.open(plan.into), races.open(plan.into + ".races");
        ASSERT_TRUE(Found(1 + plan.seed % clubs));
        for (; dayNumber <= plan.days && !HasFailure(); ++dayNumber) {
            LiveDay();
            WriteDay();
            Clock::SetUtcNow(noon = noon + TimeSpan::FromDays(DaysForward()));
        }
        if (!plan.keep.empty()) store.Run("VACUUM INTO ?", plan.keep);
    }

private:
    void LiveDay() {
        constexpr int endless = 299, leastForCups = 2500;
        const bool isInSandlot = plan.Plays(Trick::Sandlot, dayNumber);
        Come();
        MeetFriends();
        Letters();
        TakeRewards();
        SeeToClub();
        if (isInSandlot) highestAllowed = 1;
        isInSandlot ? PlayGames(0, endless) : PlayGames(person.gamesByHand, person.quickGames);
        ClimbLadders(person.actionMatches, person.highlights);
        if (dayNumber % person.daysPerCup == 0 && gold() > leastForCups) HostCups(person.cups);
        PlayTricks();
        TakeRewards();
        SeeToClub();
    }
    void SeeToClub() {
        constexpr size_t kept = 30, keptByWhoSellsNone = 6;
        OpenThings();
        LineUp();
        Grow();
        EquipDecks();
        if (dayNumber > 1) HireCoach();
        SpendGems();
        Trade();
        GiveUpSpare(person.isTrader ? kept : keptByWhoSellsNone);
        Grow();
    }

    // One line of JSON a day.
    void WriteDay() {
        int trained = 0, taught = 0, enhanced = 0;
        std::map<std::string, int> kinds;
        for (auto& card : roster().GetMainRosterPlayers()) {
            ++kinds[std::to_string(card->cardKindTID())];
            trained += card->myClubInfo->training.count;
            enhanced += card->myClubInfo->enhance.count;
            for (auto& skill : card->myClubInfo->attribute.lst) taught += std::max(0, skill.level() - 1);
        }
        const nlohmann::ordered_json day{
            {"day", dayNumber}, {"level", level()},     {"overall", club().mainRosterOverall()},
            {"gold", gold()},   {"kinds", kinds},       {"league", HighestOpen()},
            {"wins", wins},     {"losses", losses},     {"titles", titles},
            {"place", place},   {"october", october},   {"trained", trained},
            {"taught", taught}, {"enhanced", enhanced}, {"bought", bought},
            {"ledger", ledger}, {"gems", gems},
        };
        (plan.into.empty() ? std::cout : diary) << day.dump() << std::endl;
    }

    DateTime noon = DateTime::Of(2026, 5, 12, 12, 0);  // when he comes
    std::ofstream diary;
};
}  // namespace
}  // namespace Years

int main(int count, char** words) {
    testing::InitGoogleTest(&count, words);
    Years::Plan plan;
    try {
        plan = Years::Plan::Read({words + 1, words + count});
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 2;
    }
    testing::GTEST_FLAG(print_time) = false;
    testing::RegisterTest("Years", plan.person.name.c_str(), nullptr, nullptr, __FILE__, __LINE__,
                          [plan]() -> testing::Test* { return new Years::Life(plan); });
    return RUN_ALL_TESTS();
}
