#include "service/lobby/Bulletins.h"

#include <algorithm>

#include "protocol/packets/NoticePackets.h"
#include "service/server/Day.h"
#include "service/server/Session.h"

namespace Service {
namespace {
const Schema notices("notices",
                     {"CREATE TABLE IF NOT EXISTS notice (id INTEGER PRIMARY KEY AUTOINCREMENT, text TEXT NOT NULL,"
                      " starts INTEGER NOT NULL DEFAULT (unixepoch()), ends INTEGER NOT NULL)"});
const Schema hotTimes("hotTimes",
                      {"CREATE TABLE IF NOT EXISTS hotTime (type INTEGER PRIMARY KEY, rate INTEGER NOT NULL,"
                       " starts INTEGER NOT NULL DEFAULT (unixepoch()), ends INTEGER NOT NULL)"});
}  // namespace

void Bulletins::Subscribe(Session& player) {
    isSubscribed = true;
    TellNews(player);
}

void Bulletins::TellNews(Session& player) {
    if (!isSubscribed) return;
    TellNotice(player);
    TellHotTimes(player);
}

int Bulletins::HotTimeRate(Session& player, int type) {
    return std::max(1, player.store()
                           .Value<int>("SELECT rate FROM hotTime WHERE type = ? AND starts <= unixepoch()"
                                       " AND ends > unixepoch()",
                                       type)
                           .value_or(1));
}

// The ticker shows one notice: the newest.
void Bulletins::TellNotice(Session& player) {
    for (auto& [id, text] : player.store().Rows<int64_t, std::string>(
             "SELECT id, text FROM notice WHERE starts <= unixepoch() AND ends > unixepoch()"
             " ORDER BY starts DESC, id DESC LIMIT 1"))
        if (std::exchange(toldNotice, id) != id) player.Send(Net::E_BROADCAST_NOTICE{text});
}

// The game keeps an event that it isn't told about, so one that is over is told once more, with no time left.
void Bulletins::TellHotTimes(Session& player) {
    auto running = player.store().Rows<int, int, int64_t>(
        "SELECT type, rate, ends FROM hotTime WHERE starts <= unixepoch() AND ends > unixepoch() ORDER BY type");
    if (running == toldHotTimes) return;
    Net::E_HOTTIME_EVENT_UPDATE update;
    for (auto& [type, rate, ends] : std::exchange(toldHotTimes, running)) update.events.push_back({type, rate, 0});
    for (auto& [type, rate, ends] : running)
        update.events.push_back({type, rate, int32_t(std::min<int64_t>(ends - Day::UnixNow(), INT32_MAX))});
    player.Send(update);
}
}  // namespace Service
