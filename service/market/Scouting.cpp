#include "service/market/Scouting.h"

#include "cards/PlayerFactory.h"
#include "cards/growth/Odds.h"
#include "facts/market/auction/AuctionRules.h"
#include "facts/market/scout/ScoutTables.h"
#include "protocol/packets/RecruitPackets.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "service/account/Mastery.h"
#include "service/account/Wallet.h"
#include "service/club/Cards.h"
#include "service/club/Staff.h"
#include "service/market/Recruits.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
// A row for each place that is open. What was found on an earlier day is gone.
const Schema scoutTables("scouting",
                         {"CREATE TABLE IF NOT EXISTS freeAgent (account INTEGER, slot INTEGER, day INTEGER NOT NULL,"
                          " tid INTEGER NOT NULL DEFAULT 0, isSigned INTEGER NOT NULL DEFAULT 0,"
                          " PRIMARY KEY (account, slot)) WITHOUT ROWID"});

constexpr int longAgo = 0;

struct FreeAgent {
    bool isGone() const { return day < Day::Today(); }
    // On the market nobody pays as much for him.
    int64_t price() const {
        return MyClub::Utility::GetAuctionRegistMinPrice(PlayerFactory::BuildNewCard(tid).get()) * 5 / 2;
    }

    int slot = 0, day = longAgo, tid = 0;
    bool isSigned = false;
};
constexpr auto feeType = MoneyType::Gold;

std::vector<FreeAgent> FreeAgents(Session& player) {
    std::vector<FreeAgent> all;
    for (auto& row : player.store().Rows<int, int, int, bool>(
             "SELECT slot, day, tid, isSigned FROM freeAgent WHERE account = ? ORDER BY slot", player.account))
        all.push_back(std::make_from_tuple<FreeAgent>(row));
    return all;
}

std::optional<FreeAgent> At(Session& player, int slot) {
    auto all = FreeAgents(player);
    auto found = std::ranges::find(all, slot, &FreeAgent::slot);
    return found == all.end() ? std::nullopt : std::optional(*found);
}

void Keep(Session& player, const FreeAgent& agent) {
    player.store().Run("INSERT OR REPLACE INTO freeAgent (account, slot, day, tid, isSigned) VALUES (?, ?, ?, ?, ?)",
                       player.account, agent.slot, agent.day, agent.tid, agent.isSigned);
}

// A scouter and the mastery raise the share of great cards; the others give it up.
int DrawKind(Session& player, int slot) {
    constexpr int greatCards = 2;
    const double raise = 1 + Staff::Rate(player, MyClub::StaffKind::Scouter) +
                         Mastery::Increase(player, ::Mastery::EffectType::AdviceOfScouter) * 0.01;
    const double share = MyClubFarmPlayerProbTBL::GetProbByGroupID(slot, greatCards) / MyClub::Odds::certain;
    const double others = (1 - share * raise) / (1 - share);
    auto rows = MyClubFarmPlayerProbTBL::GetDatas(slot);
    int drawn = Random::Stream("scouts").Pick(rows, [&](const MyClubFarmPlayerProbData& row) {
        return row.probValue * (row.cardGroupTID == greatCards ? raise : others);
    });
    if (drawn < 0) throw Error(Format("nobody looks for free agents for place {0}", slot));
    return rows[size_t(drawn)].cardKindTID;
}

// Nobody is offered twice on one day.
FreeAgent Draw(Session& player, int slot) {
    const int kind = DrawKind(player, slot);
    auto offered = FreeAgents(player);
    std::vector<int> found;
    for (auto& design : PlayerTBL::GetDatas())
        if (design.cardKindTID == kind && !std::ranges::count(offered, design.cardTID, &FreeAgent::tid))
            found.push_back(design.cardTID);
    return {slot, Day::Today(), found.at(size_t(Random::Stream("scouts").Int(0, int(found.size()))))};
}

void OpenFirst(Session& player) {
    for (auto& place : MyClubFarmPlayerSlotTBL::GetDatas())
        if (place.isActive && !At(player, place.slotNo)) Keep(player, {.slot = place.slotNo});
}

const Handler scoutInfo([](Session& player, const Net::R_MYCLUB_SCOUT_INFO&, Net::A_MYCLUB_SCOUT_INFO& answer) {
    if (!Cards::hasClub(player)) return E_MYCLUB_NEED_CREATE;
    OpenFirst(player);
    for (auto& agent : FreeAgents(player)) {
        if (agent.isGone()) Keep(player, agent = Draw(player, agent.slot));
        answer.slots.push_back({uint8_t(agent.slot), agent.tid, agent.isSigned, uint8_t(+feeType), agent.price()});
    }
    answer.remainSec = Day::SecondsLeft();
    return S_SUCCESS;
});

// Places are opened one after the other, and for good.
const Handler openPlace([](Session& player, const Net::R_MYCLUB_SCOUT_SLOTEXTEND& asked,
                           Net::A_MYCLUB_SCOUT_SLOTEXTEND& answer) {
    auto place = MyClubFarmPlayerSlotTBL::GetData(asked.slotNo);
    if (!place || !Cards::hasClub(player)) return E_MYCLUB_SCOUT_NOT_EXISTS_SLOT;
    OpenFirst(player);
    if (At(player, place->slotNo)) return E_MYCLUB_SCOUT_EXISTS_SLOT;
    if (!At(player, place->slotNo - 1)) return E_MYCLUB_SCOUT_NEED_OPEN_PREV_SLOT;
    answer.spent = Wallet::Pay(player, place->moneyType, place->moneyValue);
    auto agent = Draw(player, place->slotNo);
    Keep(player, agent);
    answer.slotNo = asked.slotNo;
    answer.cardTID = agent.tid;
    answer.moneyType = uint8_t(+feeType);
    answer.price = agent.price();
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

const Handler sign([](Session& player, const Net::R_MYCLUB_SCOUT_RECRUIT& asked, Net::A_MYCLUB_SCOUT_RECRUIT& answer) {
    auto agent = At(player, asked.slotNo);
    if (!agent) return E_MYCLUB_SCOUT_NOT_EXISTS_SLOT;
    if (agent->isGone()) return E_MYCLUB_SCOUT_NEED_UPDATE;  // the player still sees who was there before
    if (agent->isSigned) return E_MYCLUB_SCOUT_ALREADY_RECRUIT;
    answer.spent = Wallet::Pay(player, feeType, agent->price());
    agent->isSigned = true;
    Keep(player, *agent);
    auto code = Recruits::Arrive(player, CardNews::Signed, agent->tid, answer.card);
    answer.slotNo = asked.slotNo;
    answer.wallet = Wallet::All(player);
    return code;
});
}  // namespace

// The next look at them draws, so nobody signs a player whom he hasn't seen.
void Scouting::Renew(Session& player) {
    player.store().Run("UPDATE freeAgent SET day = ? WHERE account = ?", longAgo, player.account);
}
}  // namespace Service
