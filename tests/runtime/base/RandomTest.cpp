/*
 * Draws from seeded random streams and checks both that they repeat exactly and that their results
 * are spread fairly. SeedAll must come before the named streams are used, while separate Random
 * objects take a seed and a name. The seeds are fixed, so the statistical checks give the same
 * result on each run.
 */
#include "runtime/base/Random.h"

#include <gtest/gtest.h>

#include <climits>

TEST(Random, TheSameSeedPlaysTheSameGame) {
    // Draws from "look" come before those from "rules" to show that one stream does not move
    // another on.
    auto play = [](uint64_t seed, int looks) {
        Random::SeedAll(seed);
        while (looks--) Random::Stream("look").Next();
        std::vector<uint32_t> game;
        for (int i = 0; i < 5; ++i) game.push_back(Random::Stream("rules").Next());
        return game;
    };
    auto game = play(7, 0);
    EXPECT_EQ(play(7, 100), game);
    EXPECT_NE(play(8, 0), game);
    EXPECT_NE(Random(7, "rules").Next(), Random(7, "field").Next());
    // Replays and results kept on other machines rely on these numbers.
    EXPECT_EQ(game, (std::vector<uint32_t>{2848403783, 1396242165, 3860287489, 3710247584, 1577451143}));
}

TEST(Random, StaysWithinItsEnds) {
    Random random(1, "ends");
    std::array<int, 3> counts{};
    for (int i = 0; i < 30000; ++i) {
        // The upper end is left out: -1, 0 and 1 become the places 0, 1 and 2, and at() would
        // throw on anything else.
        ++counts.at(random.Int(-1, 2) + 1);
        float f = random.Float(0.1f, 0.3f);
        ASSERT_TRUE(f >= 0.1f && f <= 0.3f);
        ASSERT_TRUE(random.Chance(1) && !random.Chance(0));
    }
    for (int count : counts) EXPECT_NEAR(count, 10000, 400);
    EXPECT_EQ(random.Int(5, 5), 5);
    EXPECT_EQ(random.Int(5, 1), 5);
    // The width of this range does not fit an int; the call only has to get through.
    random.Int(INT_MIN, INT_MAX);
}

TEST(Random, PicksByWeight) {
    Random random(2, "cards");
    struct Card {
        const char* name;
        int rate;
    };
    const std::vector<Card> cards{{"none", 0}, {"common", 90}, {"broken", -5}, {"rare", 10}};
    std::array<int, 4> counts{};
    // Zero and negative weights count as nothing, which leaves 90 + 10, so the last card is due a
    // tenth of 10000 picks.
    for (int i = 0; i < 10000; ++i) ++counts.at(random.Pick(cards, &Card::rate));
    EXPECT_EQ(counts[0] + counts[2], 0);
    EXPECT_NEAR(counts[3], 1000, 120);
    EXPECT_EQ(random.Pick(std::vector<float>{0, 0}), -1);
    EXPECT_EQ(random.Pick(std::vector<float>{}), -1);
}

TEST(Random, ShufflesFairly) {
    Random random(3, "order");
    std::map<std::string, int> orders;
    for (int i = 0; i < 6000; ++i) {
        std::string order = "abc";
        random.Shuffle(order);
        ++orders[order];
    }
    EXPECT_EQ(orders.size(), 6u);
    for (auto& [order, count] : orders) EXPECT_NEAR(count, 1000, 150) << order;
}
