#pragma once
#include "service/server/Store.h"

namespace Service {
// The time that has really gone by, in seconds, since a clock may be moved. What there is once a day goes by it, so a
// day comes only by waiting for it, and nobody waits longer because his clock was wrong.
struct PassedTime {
    // What the machine tells: a run of it, for how long it has run, and what its clock says.
    struct Reading {
        std::string run;
        int64_t runFor = 0, clock = 0;
    };
    static Reading Read();

    // While the machine runs, its clock has no say in it. In between it is believed, but for going back.
    PassedTime At(const Reading& now) const;
    int DaysAhead() const;  // of the clock; below 0 when it lags behind

    Reading read;
    int64_t passed = 0;   // as its clock told it until then
    int64_t doubted = 0;  // of that: a long time for which the machine was off, until its next run agrees
};

int64_t SecondsAhead(Store& store);  // of the service's clock
int DaysAhead(Store& store);
int DayThatPassed(Store& store);  // like Day::Today, but that one follows the clock
// What has lapsed by then is dropped for good. What only seems to have lapsed comes back with the right clock, also
// when the machine was started with a wrong one.
int64_t SurelyPassed(Store& store);
// What is to stay for a while is dated from then: it doesn't lapse early because the clock lags now. After a start with
// one that was far ahead, it stays for as much longer.
int64_t PassedAtMost(Store& store);
void NotePassedTime(Store& store);
}  // namespace Service
