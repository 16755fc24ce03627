#include "service/server/Daily.h"

#include "service/server/Day.h"
#include "service/server/PassedTime.h"

namespace Service::Daily {
namespace {
// Where some of them were counted before: stores of earlier games name these topics.
const Schema earlier[] = {{"breakerDays", {"DROP TABLE IF EXISTS breakerDay"}},
                          {"cupFees", {"DROP TABLE IF EXISTS paidCup"}},
                          {"seasonAddedGames", {"DROP TABLE IF EXISTS seasonAddedGames"}},
                          {"seasonPaidGames", {"DROP TABLE IF EXISTS seasonPaidGames"}}};

const Schema counts("daily", {"CREATE TABLE daily (account INTEGER, thing TEXT, which INTEGER, day INTEGER,"
                              " times INTEGER NOT NULL, PRIMARY KEY (account, thing, which, day)) WITHOUT ROWID;"
                              "DROP TABLE IF EXISTS seasonPaidGames; DROP TABLE IF EXISTS seasonAddedGames;"
                              "DROP TABLE IF EXISTS breakerDay; DROP TABLE IF EXISTS paidCup;"
                              "DROP TABLE IF EXISTS officialPrize"});
}  // namespace

int Count(Store& store, int64_t account, Thing thing, int which) {
    const int today = DayThatPassed(store);
    return *store.Value<int>(
        "SELECT total(times) FROM daily WHERE account = ? AND thing = ? AND which = ? AND day BETWEEN ? AND ?", account,
        NameOf(thing), which, today, today + Day::mostDaysAhead);
}

void Add(Store& store, int64_t account, Thing thing, int which, int times) {
    NotePassedTime(store);
    store.Run(
        "INSERT INTO daily (account, thing, which, day, times) VALUES (?, ?, ?, ?, ?)"
        " ON CONFLICT DO UPDATE SET times = times + excluded.times",
        account, NameOf(thing), which, DayThatPassed(store), times);
}
}  // namespace Service::Daily
