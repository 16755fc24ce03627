#include "service/lobby/HotTimes.h"

#include "foundation/tables/StringTBL.h"
#include "runtime/base/Format.h"
#include "service/club/Cards.h"
#include "service/ladder/Placement.h"
#include "service/lobby/HotTimeTBL.h"
#include "service/server/Day.h"
#include "service/server/Session.h"
#include "texts/Ladders.h"

namespace Service::HotTimes {
namespace {
using BusinessEvent::Type;

constexpr int mostMatches = 10;  // of a weekly one

// Of each player the last one that he has played in.
const Schema schema("hotTimes", {"CREATE TABLE IF NOT EXISTS hotTime (type INTEGER PRIMARY KEY, rate INTEGER NOT NULL,"
                                 " starts INTEGER NOT NULL DEFAULT (unixepoch()), ends INTEGER NOT NULL)",
                                 "CREATE TABLE hotTimeMatch (account INTEGER, type INTEGER, starts INTEGER NOT NULL,"
                                 " matches INTEGER NOT NULL, PRIMARY KEY (account, type)) WITHOUT ROWID"});

struct Weekly : HotTime {
    int64_t starts = 0;
};

int64_t UnixAt(int hourOfToday) {
    return int64_t((Day::Now().date() + TimeSpan::Of(hourOfToday, 0, 0)).toUtc().toUnix());
}

std::vector<Weekly> Today() {
    std::vector<Weekly> today;
    for (auto& row : HotTimeTBL::GetDatas())
        if (+row.day == Day::Now().dayOfWeek())
            today.push_back({{row.type, row.rate, UnixAt(row.from + row.hours)}, UnixAt(row.from)});
    return today;
}

bool isRunning(const Weekly& hotTime) { return hotTime.starts <= Day::UnixNow() && Day::UnixNow() < hotTime.ends; }

// Who sets his clock back finds the matches of later ones counted.
int PlayedIn(Session& player, const Weekly& hotTime) {
    constexpr int64_t secondsOfADay = 24 * 3600;
    return player.store()
        .Value<int>("SELECT matches FROM hotTimeMatch WHERE account = ? AND type = ? AND starts BETWEEN ? AND ?",
                    player.account, +hotTime.type, hotTime.starts, Day::UnixNow() + Day::mostDaysAhead * secondsOfADay)
        .value_or(0);
}

// Placement matches pay no gold.
bool isPlaced(Session& player, Type type) {
    using MyClub::LadderType;
    return Ladder::Placement::isOver(
        player, type == Type::HotTime_VersusAction_Gold ? LadderType::Action : LadderType::Highlight);
}

std::vector<HotTime> ByOperators(Session& player) {
    std::vector<HotTime> running;
    for (auto& [type, rate, ends] : player.store().Rows<int, int, int64_t>(
             "SELECT type, rate, ends FROM hotTime WHERE starts <= unixepoch() AND ends > unixepoch() ORDER BY type"))
        running.push_back({Type(type), rate, ends});
    return running;
}
}  // namespace

std::vector<HotTime> For(Session& player) {
    std::vector<HotTime> running = ByOperators(player);
    for (auto& weekly : Today())
        if (isRunning(weekly) && !std::ranges::count(running, weekly.type, &HotTime::type) &&
            PlayedIn(player, weekly) < mostMatches)
            running.push_back(weekly);
    std::erase_if(running, [&](const HotTime& hotTime) { return !isPlaced(player, hotTime.type); });
    return running;
}

int Take(Session& player, Type type) {
    const auto running = For(player);
    const auto found = std::ranges::find(running, type, &HotTime::type);
    if (found == running.end()) return 1;
    for (auto& weekly : Today())
        if (*found == weekly)
            player.store().Run(
                "INSERT INTO hotTimeMatch (account, type, starts, matches) VALUES (?1, ?2, ?3, 1) ON CONFLICT DO UPDATE"
                " SET matches = iif(starts = ?3, matches + 1, 1), starts = ?3",
                player.account, +type, weekly.starts);
    return std::max(1, found->rate);
}

std::optional<News> OfToday(Session& player) {
    if (Today().empty() || !Cards::hasClub(player)) return {};
    for (auto& weekly : Today()) {
        if (weekly.ends <= Day::UnixNow()) continue;
        const auto& ladder = StringTBL::GetString(
            weekly.type == Type::HotTime_VersusAction_Gold ? Texts::actionLadderName : Texts::highlightLadderName);
        auto hourOf = [](int64_t time) { return DateTime::FromUnix(double(time)).toLocal().hour(); };
        const int text = isRunning(weekly) ? Texts::hotTimeIsOn : Texts::hotTimeIsToday;
        return News{isRunning(weekly) ? -weekly.ends : -weekly.starts,
                    Format(StringTBL::GetString(text), ladder, weekly.rate, mostMatches, hourOf(weekly.starts),
                           hourOf(weekly.ends))};
    }
    return {};
}
}  // namespace Service::HotTimes
