/*
 * Keeps a running tally of matches for each neighbour, mode and day in one table, and sums the
 * days up again on demand. Note adds to the row of a day, and Until reads those days that began
 * before a moment, so nothing finer than a day can be told apart later.
 */
#include "service/neighbours/Meetings.h"

#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Stars.h"
#include "service/server/Handler.h"

namespace Service::Neighbours::Meetings {
namespace {
const Schema meetings(
    "neighbourMeetings",
    {"CREATE TABLE neighbourMeeting (account INTEGER, mode INTEGER, day INTEGER, win INTEGER NOT NULL,"
     " draw INTEGER NOT NULL, lose INTEGER NOT NULL, PRIMARY KEY (account, mode, day)) WITHOUT ROWID"});
}  // namespace

// The first tally of a day makes the row and later ones add to it: two wins, then a win and a
// loss, leave 3, 0, 1.
void Note(Store& store, int64_t account, Mode mode, const Tally& played, int64_t when) {
    if (!isOne(account) || !played.games()) return;
    store.Run(
        "INSERT INTO neighbourMeeting (account, mode, day, win, draw, lose) VALUES (?, ?, ?, ?, ?, ?) ON CONFLICT"
        " DO UPDATE SET win = win + excluded.win, draw = draw + excluded.draw, lose = lose + excluded.lose",
        account, +mode, DayOf(when), played.win, played.draw, played.lose);
}

// A day counts from its first moment on, so two spans side by side add up to the whole.
std::map<int, Tallies> Until(Store& store, DateTime moment) {
    // Asked for the very midnight at which day 100 begins, this leaves day 100 out; one tick later
    // the whole tally of that day is in. Who has no rows is missing from the map.
    std::map<int, Tallies> met;
    for (auto [account, mode, win, draw, lose] : store.Rows<int, size_t, int, int, int>(
             "SELECT account, mode, sum(win), sum(draw), sum(lose) FROM neighbourMeeting WHERE day * ?1 < ?2"
             " GROUP BY account, mode",
             TimeSpan::perDay, moment.ticks))
        met[account].at(mode) += {win, draw, lose};
    return met;
}
}  // namespace Service::Neighbours::Meetings
