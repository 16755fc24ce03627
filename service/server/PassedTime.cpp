#include "service/server/PassedTime.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <fstream>

#include "service/server/Day.h"

namespace Service {
namespace {
const Schema passedTime("passedTime", {"CREATE TABLE passedTime (run TEXT NOT NULL, runFor INTEGER NOT NULL,"
                                       " clock INTEGER NOT NULL, passed INTEGER NOT NULL)",
                                       "ALTER TABLE passedTime ADD COLUMN doubted INTEGER NOT NULL DEFAULT 0"});

PassedTime Now(Store& store) {
    const auto now = PassedTime::Read();
    for (auto& [run, runFor, clock, passed, doubted] : store.Rows<std::string, int64_t, int64_t, int64_t, int64_t>(
             "SELECT run, runFor, clock, passed, doubted FROM passedTime"))
        return PassedTime{{run, runFor, clock}, passed, doubted}.At(now);
    return {now, now.clock};
}
}  // namespace

PassedTime::Reading PassedTime::Read() {
    const int64_t clock = Day::UnixNow();
    if (Clock::isDrivenByFrames() || Clock::isDateMoved()) return {"walk", clock, clock};  // its days do pass
    static const std::string run = [] {
        std::string id;
        std::ifstream("/proc/sys/kernel/random/boot_id") >> id;
        return id;
    }();
    timespec runFor{};
    clock_gettime(CLOCK_BOOTTIME, &runFor);
    return {run, runFor.tv_sec, clock};
}

PassedTime PassedTime::At(const Reading& now) const {
    if (now.run == read.run) return {now, passed + now.runFor - read.runFor, doubted};
    // By how far the clock has come, or by what it says: one of the two is wrong after a clock that was. The less
    // counts.
    const auto [less, more] = std::minmax({passed + now.clock - read.clock, now.clock});
    const int64_t next = less >= passed ? less : std::max(passed, more), off = next - passed;
    return {now, next, off > Day::mostDaysAhead * 24 * 3600 ? off : 0};
}

int PassedTime::DaysAhead() const {
    constexpr double day = 24 * 3600;
    return int(std::lround(double(read.clock - passed) / day));
}

int64_t SecondsAhead(Store& store) {
    const PassedTime now = Now(store);
    return now.read.clock - now.passed;
}

int DaysAhead(Store& store) { return Now(store).DaysAhead(); }

int DayThatPassed(Store& store) { return Day::Today() - DaysAhead(store); }

int64_t SurelyPassed(Store& store) {
    const PassedTime now = Now(store);
    return std::min(now.read.clock, now.passed) - now.doubted;
}

int64_t PassedAtMost(Store& store) { return std::max(Day::UnixNow(), Now(store).passed); }

void NotePassedTime(Store& store) {
    const PassedTime now = Now(store);
    store.Run("DELETE FROM passedTime");
    store.Run("INSERT INTO passedTime (run, runFor, clock, passed, doubted) VALUES (?, ?, ?, ?, ?)", now.read.run,
              now.read.runFor, now.read.clock, now.passed, now.doubted);
}
}  // namespace Service
