#include "service/server/PassedTime.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <fstream>

#include "service/server/Day.h"

namespace Service {
namespace {
const Schema passedTime("passedTime", {"CREATE TABLE passedTime (run TEXT NOT NULL, runFor INTEGER NOT NULL,"
                                       " clock INTEGER NOT NULL, passed INTEGER NOT NULL)"});

PassedTime Now(Store& store) {
    const auto now = PassedTime::Read();
    for (auto& [run, runFor, clock, passed] :
         store.Rows<std::string, int64_t, int64_t, int64_t>("SELECT run, runFor, clock, passed FROM passedTime"))
        return PassedTime{{run, runFor, clock}, passed}.At(now);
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
    if (now.run == read.run) return {now, passed + now.runFor - read.runFor};
    // By how far the clock has come, or by what it says: one of the two is wrong after a clock that was. The less
    // counts.
    const auto [less, more] = std::minmax({passed + now.clock - read.clock, now.clock});
    return {now, less >= passed ? less : std::max(passed, more)};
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

int64_t SurelyPassed(Store& store) { return std::min(Day::UnixNow(), Now(store).passed); }

int64_t PassedAtMost(Store& store) { return std::max(Day::UnixNow(), Now(store).passed); }

void NotePassedTime(Store& store) {
    const PassedTime now = Now(store);
    store.Run("DELETE FROM passedTime");
    store.Run("INSERT INTO passedTime (run, runFor, clock, passed) VALUES (?, ?, ?, ?)", now.read.run, now.read.runFor,
              now.read.clock, now.passed);
}
}  // namespace Service
