#include "tests/club/ServiceProcess.h"
#include "tests/club/ladder/Ladder.h"

using enum Net::ReturnCode;

namespace {
// A match and a week count exactly once, also when the service is killed while it works on them.
struct KilledLadderService : WithLadder {
    DateTime Begin() const override { return Clock::UtcNow(); }  // the other process has no other date

    // The match that is open, as it was told when it was found.
    Net::A_VERSUS_HIGHLIGHT_Q_JOIN TakeUp() {
        const auto kept = Ask<Net::A_VERSUS_HIGHLIGHT_MATCH_CONTINUE>(Net::R_VERSUS_HIGHLIGHT_MATCH_CONTINUE());
        Net::A_VERSUS_HIGHLIGHT_Q_JOIN match;
        match.sides = kept.sides;
        match.teams[kept.userSide].userID = account();
        return match;
    }
    int Letters() { return Ask<Net::A_MAILITEM_LIST>(Net::R_MAILITEM_LIST{1, 200}).maxMailCount; }

    static constexpr useconds_t graces[] = {0, 4'000, 60'000};  // before the request is read, meanwhile, and after
};
}  // namespace

TEST_F(KilledLadderService, CountsAMatchOnce) {
    Place();
    ServiceProcess service(*this);
    ASSERT_TRUE(service.Start());
    int played = 0;
    for (int last : {0, 1, 2})
        for (useconds_t grace : graces) {
            SCOPED_TRACE(testing::PrintToString(std::pair(last, grace)));
            const Net::R_VERSUS_HIGHLIGHT_Q_JOIN search{.retryCount = 1};
            if (last == 0) service.KillDuring(search, grace);
            if (last == 1) Join(), service.KillDuring(Net::N_VERSUS_HIGHLIGHT_INGAME_HOLDCONDITION(), grace);
            if (last == 2) {
                const auto match = Join();
                Report(match, 4, 2);
                service.PlayAWhile();
                service.KillDuring(EndOf(match, 4, 2), grace);
            }
            if (Info().winCount == played) {
                const auto match = Info().isContinue ? TakeUp() : Join();
                Report(match, 4, 2);
                service.PlayAWhile();
                End(EndOf(match, 4, 2));
                ASSERT_EQ(code, S_SUCCESS);
            }
            const auto info = Info();
            ASSERT_EQ(info.winCount, ++played);
            ASSERT_EQ(info.isContinue, 0);
            int points = 1350;
            for (auto& game : info.matches) points += game.getPoint;
            ASSERT_EQ(info.winPoint, points);
        }
}

TEST_F(KilledLadderService, PaysAWeekOnce) {
    Place();
    Play(6, 1);
    const int before = Letters();
    for (const char* table : {"ladderClock", "ladderSeason", "ladderGame", "ladderRecord"})  // it is over now
        store.Run(std::string("UPDATE ") + table + " SET season = season - 1");
    for (useconds_t grace : graces) {
        SCOPED_TRACE(grace);
        ServiceProcess service(*this);
        ASSERT_TRUE(service.Start());
        service.KillDuring(Net::R_VERSUS_HIGHLIGHT_INFO(), grace);
        Info();
        const int letters = Letters();
        EXPECT_GT(letters, before);
        EXPECT_EQ(Info().isSeasonUpdate, 0);
        EXPECT_EQ(Letters(), letters);
        EXPECT_LE(letters, before + 2) << "one for gold and one for gems";
    }
}
