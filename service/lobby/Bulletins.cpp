#include "service/lobby/Bulletins.h"

#include <algorithm>

#include "foundation/tables/ServerAlertStringTBL.h"
#include "foundation/tables/StringTBL.h"
#include "protocol/packets/NoticePackets.h"
#include "service/lobby/Announcements.h"
#include "service/lobby/HotTimes.h"
#include "service/server/Day.h"
#include "texts/Account.h"

namespace Service {
namespace {
const Schema notices("notices",
                     {"CREATE TABLE IF NOT EXISTS notice (id INTEGER PRIMARY KEY AUTOINCREMENT, text TEXT NOT NULL,"
                      " starts INTEGER NOT NULL DEFAULT (unixepoch()), ends INTEGER NOT NULL)"});
}  // namespace

void Bulletins::Subscribe(Session& player) {
    auto [reader, isNew] = readers.try_emplace(&player);
    if (isNew) HearOfNeighbours(player);
    TellNews(player, reader->second);
}

void Bulletins::EverySecond() {
    for (auto& [player, told] : readers) TellNews(*player, told);
    TellOfStore();
}

void Bulletins::TellOfStore() const {
    constexpr int isReplaced = 61002;  // as each request is answered then
    switch (std::exchange(server.store.news, Store::News::None)) {
        case Store::News::None: return;
        case Store::News::WasPutBack:
            return server.SendAll(Net::E_BROADCAST_NOTICE{StringTBL::GetString(Texts::clubsFileIsBack)});
        case Store::News::IsReplaced:
            return server.SendAll(Net::E_BROADCAST_NOTICE{ServerAlertStringTBL::GetString(isReplaced)});
    }
}

void Bulletins::TellNews(Session& player, Told& told) {
    TellNotice(player, told);
    TellHotTimes(player, told);
}

// The ticker shows one notice: the newest that an operator has written, or else what is on today.
void Bulletins::TellNotice(Session& player, Told& told) {
    auto tell = [&](int64_t id, const std::string& text) {
        if (id == told.notice) return;
        told.notice = id;
        player.Send(Net::E_BROADCAST_NOTICE{text});
    };
    for (auto& [id, text] : player.store().Rows<int64_t, std::string>(
             "SELECT id, text FROM notice WHERE starts <= unixepoch() AND ends > unixepoch()"
             " ORDER BY starts DESC, id DESC LIMIT 1"))
        return tell(id, text);
    if (auto news = HotTimes::OfToday(player)) tell(news->id, news->text);
}

// The game keeps an event that it isn't told about, so one that is over is told once more, with no time left.
void Bulletins::TellHotTimes(Session& player, Told& told) {
    std::vector<std::tuple<int, int, int64_t>> running;
    for (auto& hotTime : HotTimes::For(player)) running.emplace_back(+hotTime.type, hotTime.rate, hotTime.ends);
    if (running == told.hotTimes) return;
    Net::E_HOTTIME_EVENT_UPDATE update;
    for (auto& [type, rate, ends] : std::exchange(told.hotTimes, running)) update.events.push_back({type, rate, 0});
    for (auto& [type, rate, ends] : running)
        update.events.push_back({type, rate, int32_t(std::min<int64_t>(ends - Day::UnixNow(), INT32_MAX))});
    player.Send(update);
}
}  // namespace Service
