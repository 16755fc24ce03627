/*
 * Drops one side out of a running match again and again, brings it back after 3 to 7 seconds and
 * checks that no turn then lasts too long. The step count runs on from one PlayFor to the next,
 * and a turn is measured from one ball count to the following one.
 */
#include "tests/service/duel/Duel.h"

namespace {
// One of the two loses his game in the middle of the match, and is back some seconds later.
struct ReturnTest : Duel {
    static constexpr int stepsInSecond = 50;

    void OnHeard(Seat& seat, const Client::Packet& packet) override {
        if (packet.id == Net::E_MATCH_BALL_COUNT::id) hasTurnEnded = true;
    }

    void PlayFor(int seconds) {
        for (const int end = now + seconds * stepsInSecond; now < end; ++now) {
            Step(now);
            if (hasTurnEnded) {
                hasTurnEnded = false;
                turnBegan = now;
            }
            longestTurn = std::max(longestTurn, (now - turnBegan) / stepsInSecond);
        }
    }

    bool hasTurnEnded = false;
    int now = 0, turnBegan = 0, longestTurn = 0;
};
}  // namespace

// RETURNS=20 tries as many moments.
TEST_F(ReturnTest, TheNextPitchArrivesWheneverHeComesBack) {
    constexpr int nineInnings = 3, opening = 60, patience = 45;
    Meet(5, nineInnings);
    PlayFor(opening);
    for (int moment = 0; moment < Setting("RETURNS", 6); ++moment) {
        const Side side = moment % 2 ? home : away;
        DropOut(side);
        PlayFor(3 + moment % 5);
        ComeBack(side);
        // turnBegan is kept, so a turn that began before the drop counts in full. At least 45
        // seconds follow, 2250 steps, enough for one that never ends to reach the limit.
        longestTurn = 0;
        PlayFor(patience + moment % 7);
        EXPECT_LT(longestTurn, patience) << "after return " << moment;
        if (seats[home].result) break;
    }
    Part();
}
