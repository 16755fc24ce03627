#include "service/shop/Vip.h"

#include "facts/lobby/VIPTables.h"
#include "protocol/packets/VipPackets.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"
#include "service/server/Server.h"
#include "service/social/Mail.h"

namespace Service::Vip {
namespace {
const Schema passes(
    "vip",
    {"CREATE TABLE IF NOT EXISTS vip (account INTEGER PRIMARY KEY, tid INTEGER NOT NULL, firstDay INTEGER NOT NULL);"
     "CREATE TABLE IF NOT EXISTS vipReward (account INTEGER, step INTEGER, PRIMARY KEY (account, step)) WITHOUT "
     "ROWID",
     "ALTER TABLE vip ADD COLUMN daysAhead INTEGER"});  // of the clock, on the first day; older ones go by the clock

std::vector<int32_t> Rewarded(Session& player) {
    std::vector<int32_t> steps;
    for (auto& [step] : player.store().Rows<int>("SELECT step FROM vipReward WHERE account = ?", player.account))
        steps.push_back(step);
    return steps;
}

// What the clock has been moved by since the first day takes no day from a pass, and adds none.
void CorrectFirstDay(Session& player) {
    auto& store = player.store();
    store.Run(
        "UPDATE vip SET firstDay = min(?1, firstDay + ?2 - daysAhead), daysAhead = ?2"
        " WHERE account = ?3 AND (firstDay > ?1 OR daysAhead < ?2) AND daysAhead IS NOT NULL",
        Day::Today(), DaysAhead(store), player.account);
    if (store.changed()) NotePassedTime(store);
}

// Who stays past midnight has come on the new day too.
class Midnight : public Ongoing {
public:
    explicit Midnight(Server& server) : server(server) {}
    void EverySecond() override {
        if (day == Day::Today()) return;
        day = Day::Today();
        for (auto& [account] : server.store.Rows<int64_t>("SELECT account FROM vip"))
            if (auto* player = server.Find(account)) server.Transact([player] { GiveToday(*player); });
    }

private:
    Server& server;
    int day = Day::Today();
};

const Handler info([](Session& player, const Net::R_VIP_INFO& asked, Net::A_VIP_INFO& answer) {
    GiveToday(player);  // midnight may have been just now
    answer.tID = asked.vipTID;
    auto pass = Of(player);
    if (pass.TID != asked.vipTID) return S_SUCCESS;
    answer.currStep = pass.currStep;
    answer.remainSec = pass.remainSec;
    answer.checkDays = Rewarded(player);
    return S_SUCCESS;
});
}  // namespace

Net::E_LOAD_GAMEINFO::Vip Of(Session& player) {
    constexpr int day = 24 * 3600;
    CorrectFirstDay(player);
    auto rows = player.store().Rows<int, int>("SELECT tid, firstDay FROM vip WHERE account = ?", player.account);
    if (rows.empty()) return {};
    auto [tid, firstDay] = rows[0];
    int passed = Day::Today() - firstDay;
    int daysLeft = UserVIPTBL::GetData(tid)->retentionDay - passed;
    if (daysLeft < 1) return {};
    auto steps = Rewarded(player);
    int shown = steps.empty() ? 0 : std::ranges::max(steps);
    return {tid, shown, passed + 1, (daysLeft - 1) * day + Day::SecondsLeft()};
}

void Begin(Session& player, int vipTID) {
    auto& pass = *UserVIPTBL::GetData(vipTID);
    NotePassedTime(player.store());
    player.store().Run("INSERT OR REPLACE INTO vip (account, tid, firstDay, daysAhead) VALUES (?, ?, ?, ?)",
                       player.account, vipTID, Day::Today(), DaysAhead(player.store()));
    player.store().Run("DELETE FROM vipReward WHERE account = ?", player.account);
    auto& first = *UserVIPEffectTBL::GetData(vipTID, 1);
    player.Send(Net::E_MANAGE_GIVE_VIP{vipTID, Of(player).remainSec, pass.rewardItemTID, pass.rewardItemCount,
                                       first.itemTID, first.itemCount});
    GiveToday(player);
}

void GiveToday(Session& player) {
    player.server.The<Midnight>();
    auto pass = Of(player);
    auto gift = UserVIPEffectTBL::GetData(pass.TID, pass.currStep);
    if (!gift) return;
    player.store().Run("INSERT OR IGNORE INTO vipReward (account, step) VALUES (?, ?)", player.account, pass.currStep);
    if (!player.store().changed()) return;
    Mail::Send(player, Mail::From::SeasonTicket, gift->itemTID, gift->itemCount);
    player.Send(Net::E_VIP_REWARD_RECV{{pass.TID, pass.currStep, gift->itemTID, gift->itemCount}});
}
}  // namespace Service::Vip
