#include "modes/today/TodayModeTables.h"
#include "protocol/packets/MailPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "runtime/base/Clock.h"
#include "service/today/League.h"
#include "tests/club/ServiceProcess.h"

namespace {
// The games of a day are called and paid once, also when the service is killed meanwhile. The 26th of May 2026 is a
// Tuesday without a draw.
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
    int Letters() {
        Ask<Net::A_MAINSCENE_TODAYLIVE_STATUS>(Net::R_MAINSCENE_TODAYLIVE_STATUS());
        return Ask<Net::MailListData>(Net::R_MAILITEM_LIST{1, 200}).maxMailCount;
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

TEST_F(KilledTodayService, PaysADayOnce) {
    Ask<Net::A_TODAY_LIVE_PREDICT_TEAM_CHOICE>(AllRight());
    ASSERT_EQ(code, Net::ReturnCode::S_SUCCESS);
    struct {
        int day;  // the service is off until then
        useconds_t grace;
    } looks[] = {{27, graces[0]}, {26 + 31, graces[1]}, {27, graces[2]}};
    for (auto& look : looks) {
        SCOPED_TRACE(look.grace);
        ServiceProcess service(*this);
        Go(look.day, 0);
        ASSERT_TRUE(service.Start());
        service.KillDuring(Net::R_TODAY_LIVE_TIME_STATUS(), look.grace);
        EXPECT_EQ(Letters(), 1);
        service.Kill();
        Go(26, 12);
        ASSERT_TRUE(service.Start());
        EXPECT_EQ(Letters(), 1) << "the clock was set back";
    }
}
