#include "facts/championship/ChampionshipManager.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "protocol/packets/MailPackets.h"
#include "runtime/base/Clock.h"
#include "tests/club/ServiceProcess.h"
#include "tests/runtime/TemporaryFolder.h"
#include "tests/service/championship/Contest.h"

namespace {
// A fee is paid once and given back once, also when the service is killed meanwhile.
struct KilledCupService : WithClub {
    static constexpr useconds_t graces[] = {0, 4'000, 60'000};  // before the request is read, meanwhile, and after
    static constexpr int fee = 500;

    void SetUp() override {
        Clock::DriveByFrames(Clock::UtcNow());
        WithClub::SetUp();
        ASSERT_TRUE(Enter());
        SetMoney(MoneyType::Gold, 1000);
    }
    static Net::R_CHAMP_CREATE Room() {
        return {.roomName = "Sunday Cup",
                .inningTID = 1,
                .entryTID = 1,
                .costTID = 2,
                .playerTypeTID = 1,
                .teamTID = 202001};
    }
    int Letters() { return Ask<Net::A_MAILITEM_LIST>(Net::R_MAILITEM_LIST{1, 200}).maxMailCount; }
};
struct KilledCup : WithContest {
    static std::string Program() {
        return std::filesystem::path(LocalService::BesideTheGame()).parent_path() / "../rexball-service";
    }
};
}  // namespace

TEST_F(KilledCupService, TakesAFeeOnce) {
    for (useconds_t grace : graces) {
        SCOPED_TRACE(grace);
        ServiceProcess service(*this);
        ASSERT_TRUE(service.Start());
        ASSERT_EQ(money(MoneyType::Gold), 1000);
        service.KillDuring(Room(), grace);
        const bool isInRoom = ChampionshipManager::Inst().joinInfo.roomID > 0;
        EXPECT_EQ(money(MoneyType::Gold), isInRoom ? 1000 - fee : 1000);
        Ask<Net::A_CHAMP_CREATE>(Room());
        EXPECT_EQ(code, isInRoom ? Net::ReturnCode::E_CHAMP_ALREADY_JOIN_CHAMP : Net::ReturnCode::S_SUCCESS);
        ASSERT_TRUE(Reload());
        EXPECT_EQ(money(MoneyType::Gold), 1000 - fee);
    }
}

TEST_F(KilledCupService, GivesItBackOnce) {
    Ask<Net::A_CHAMP_CREATE>(Room());
    ASSERT_EQ(code, Net::ReturnCode::S_SUCCESS);
    const int before = Letters();
    store.Run("UPDATE cup SET deadline = deadline - 3600");  // while the service was off
    ServiceProcess service(*this);
    for (int start = 0; start < 3; ++start) {
        ASSERT_TRUE(service.Start());
        EXPECT_EQ(Letters(), before + 1) << "nobody else came";
        EXPECT_EQ(ChampionshipManager::Inst().joinInfo.roomID, 0);
        service.Kill();
    }
    ASSERT_TRUE(service.Start());
}

// All its rounds are played within one second, and the service is killed after so many of them.
TEST_F(KilledCup, PaysItsPrizesOnce) {
    constexpr int members = 5, pot = members * 500 * 90 / 100, pin = 1234;
    std::list<Contestant> contestants;
    for (int i = 0; i < members; ++i) contestants.push_back(Come("member" + std::to_string(i)));
    const int room = Open(contestants.front(), Room(pin, costs500, upTo8));
    for (auto& guest : std::views::drop(contestants, 1)) ASSERT_EQ(Join(guest, room, pin), Net::ReturnCode::S_SUCCESS);
    const auto day = TimeSpan::FromDays(1);
    for (int steps : {1, 4}) {
        SCOPED_TRACE(steps);
        TemporaryFolder folder;
        const std::string path = folder / "service.db";
        store.Run("VACUUM INTO ?", path);
        {
            LocalService service(folder.path, Program());
            Service::Store watched(path);
            auto deadline = [&] { return watched.Value<int64_t>("SELECT deadline FROM cup WHERE id = ?", room); };
            service.MoveDate(day);
            auto last = deadline();
            for (int passed = 0, tries = 0; passed < steps && tries < 20'000; ++tries, usleep(100))
                if (const auto now = deadline(); now != std::exchange(last, now)) ++passed;
            kill(service.processId(), SIGKILL);
        }
        Clock::MoveDate(day);
        { const LocalService again(folder.path, Program()); }
        Clock::MoveDate(TimeSpan{} - day);
        Service::Store after(path);
        EXPECT_EQ(after.Value<int>("SELECT sum(count) FROM letter WHERE type = ?", prize), pot);
        EXPECT_EQ(after.Value<int>("SELECT count(*) - count(DISTINCT account) FROM letter WHERE type = ?", prize), 0);
    }
}
