#include "facts/today/TodayModeTables.h"
#include "protocol/packets/MailPackets.h"
#include "protocol/packets/OnePickPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "runtime/base/Clock.h"
#include "service/server/Day.h"
#include "service/today/League.h"
#include "service/today/OnePick.h"
#include "tests/club/ServiceProcess.h"

namespace {
// The games of a day are called and paid once, also when the service is killed meanwhile. The 26th of May 2026 has
// no draw and no rain.
struct KilledTodayService : WithClub {
    static constexpr useconds_t graces[] = {0, 4'000, 60'000};  // before the request is read, meanwhile, and after

    void SetUp() override {
        WithClub::SetUp();
        Go(26, 12);
        ASSERT_TRUE(Enter());
        store.Run("DELETE FROM letter");
    }
    static void Go(int day, int hour) {
        Clock::SetUtcNow((DateTime::Of(2026, 5, 1, hour, 0) + TimeSpan::FromDays(day - 1)).toUtc());
    }
    static Net::R_TODAY_LIVE_PREDICT_TEAM_CHOICE AllRight() {
        const DateTime day = DateTime::Of(2026, 5, 26);
        Net::R_TODAY_LIVE_PREDICT_TEAM_CHOICE calls;
        for (auto& game : Service::League::Games(day, day + TimeSpan::FromDays(1)))
            calls.predictions.push_back({game.key, game.number, game.winner()});
        return calls;
    }
    size_t Calls() { return Ask<Net::A_MAINSCENE_LIVE_PREDICT>(Net::R_MAINSCENE_LIVE_PREDICT()).predictions.size(); }
    int Letters() {  // as he sees them in the lobby
        Ask<Net::A_MAINSCENE_TODAYLIVE_STATUS>(Net::R_MAINSCENE_TODAYLIVE_STATUS());
        Ask<Net::A_MAINSCENE_DAILY_ONE_PICK>(Net::R_MAINSCENE_DAILY_ONE_PICK());
        return Ask<Net::A_MAILITEM_LIST>(Net::R_MAILITEM_LIST{1, 200}).maxMailCount;
    }
    // The service is off until that day, and killed when he first asks then.
    void ExpectOneLetter(int day, const auto& asked, useconds_t grace) {
        SCOPED_TRACE(grace);
        ServiceProcess service(*this);
        Go(day, 1);
        ASSERT_TRUE(service.Start());
        service.KillDuring(asked, grace);
        EXPECT_EQ(Letters(), 1);
        service.Kill();
        Go(26, 12);
        ASSERT_TRUE(service.Start());
        EXPECT_EQ(Letters(), 1) << "the clock was set back";
    }
};
}  // namespace

TEST_F(KilledTodayService, KeepsAllCallsOrNone) {
    const size_t all = AllRight().predictions.size();
    for (useconds_t grace : graces) {
        SCOPED_TRACE(grace);
        ServiceProcess service(*this);
        ASSERT_TRUE(service.Start());
        service.KillDuring(AllRight(), grace);
        const size_t kept = Calls();
        EXPECT_TRUE(kept == 0 || kept == all) << kept;
        Ask<Net::A_TODAY_LIVE_PREDICT_TEAM_CHOICE>(AllRight());
        EXPECT_EQ(Calls(), all);
    }
}

TEST_F(KilledTodayService, KeepsOnePickOfTheDay) {
    using Choice = Net::R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE;
    auto& players = Service::OnePick::PlayersOf(Service::Day::Today());
    const Choice first{players.begin()->first}, second{players.rbegin()->first};
    auto picked = [&] {
        return Ask<Net::A_MAINSCENE_DAILY_ONE_PICK>(Net::R_MAINSCENE_DAILY_ONE_PICK()).picks.at(1).playerTID;
    };
    for (useconds_t grace : graces) {
        SCOPED_TRACE(grace);
        ServiceProcess service(*this);
        ASSERT_TRUE(service.Start());
        Ask<Net::A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE>(first);
        ASSERT_EQ(picked(), first.playerTID);
        service.KillDuring(second, grace);
        const int kept = picked();
        EXPECT_TRUE(kept == first.playerTID || kept == second.playerTID) << kept;
        Ask<Net::A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE>(second);
        EXPECT_EQ(picked(), second.playerTID);
    }
}

TEST_F(KilledTodayService, PaysADayOnce) {
    Ask<Net::A_TODAY_LIVE_PREDICT_TEAM_CHOICE>(AllRight());
    ASSERT_EQ(code, Net::ReturnCode::S_SUCCESS);
    ExpectOneLetter(27, Net::R_TODAY_LIVE_TIME_STATUS(), graces[0]);
    ExpectOneLetter(26 + 31, Net::R_TODAY_LIVE_TIME_STATUS(), graces[1]);
    ExpectOneLetter(27, Net::R_TODAY_LIVE_TIME_STATUS(), graces[2]);
}

TEST_F(KilledTodayService, PaysAWeekOnce) {
    const int anybody = Service::OnePick::PlayersOf(Service::Day::Today()).begin()->first;
    Ask<Net::A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE>(Net::R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE{anybody});
    ASSERT_EQ(code, Net::ReturnCode::S_SUCCESS);
    ExpectOneLetter(32, Net::R_TODAY_LIVE_ONE_PICK_MAIN(), graces[1]);
    ExpectOneLetter(26 + 31, Net::R_TODAY_LIVE_ONE_PICK_MAIN(), graces[2]);
}
