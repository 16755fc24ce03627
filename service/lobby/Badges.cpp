#include "service/lobby/Badges.h"

#include <set>

#include "protocol/packets/NoticePackets.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"

namespace Service {
namespace {
const Schema news("news", {"CREATE TABLE IF NOT EXISTS news (account INTEGER, type INTEGER, count INTEGER NOT NULL,"
                           " PRIMARY KEY (account, type)) WITHOUT ROWID"});

constexpr int day = 24 * 3600;  // longer than anybody plays without a new login

auto& Counts() {
    static std::map<Notification::Type, int (*)(Session&)> counts;
    return counts;
}

// What others do to a player may be thousands of things a second: he hears of them once.
class LateBadges : public Ongoing {
public:
    explicit LateBadges(Server& server) : server(server) {}

    void EverySecond() override {
        for (int64_t account : std::exchange(changed, {}))
            if (auto* player = server.Find(account)) server.Transact([&] { Badge::Tell(*player); });
    }

    std::set<int64_t> changed;

private:
    Server& server;
};

const Handler seen([](Session& player, const Net::N_GAMENOTI_UPDATE& notice) {
    player.store().Run("DELETE FROM news WHERE account = ? AND type = ?", player.account, int(notice.type));
});
}  // namespace

Badge::Badge(Notification::Type type, int (*count)(Session&)) { Counts()[type] = count; }

std::vector<Net::GAMENOTI> Badge::All(Session& player) {
    std::vector<Net::GAMENOTI> badges;
    for (auto& [type, count] : Counts()) badges.push_back({uint8_t(+type), count(player), 0, day});
    for (auto& [type, count] :
         player.store().Rows<int, int>("SELECT type, count FROM news WHERE account = ?", player.account))
        badges.push_back({uint8_t(type), count, 0, day});
    return badges;
}

void Badge::Tell(Session& player) {
    if (player.server.isAskedByOther(player.account))
        player.server.The<LateBadges>().changed.insert(player.account);
    else
        player.Send(Net::E_GAMENOTI_UPDATE{All(player)});
}

void Badge::AddNews(Session& player, Notification::Type type) {
    player.store().Run(
        "INSERT INTO news (account, type, count) VALUES (?, ?, 1) ON CONFLICT DO UPDATE SET count = count + 1",
        player.account, +type);
    Tell(player);
}

void Badge::DropNews(Session& player, Notification::Type type) {
    player.store().Run("DELETE FROM news WHERE account = ? AND type = ?", player.account, +type);
    if (player.store().changed()) player.Send(Net::E_GAMENOTI_UPDATE{{{uint8_t(+type), 0, 0, 0}}});
}
}  // namespace Service
