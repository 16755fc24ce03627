/*
 * Shows who holds the records of the hall of fame, and the player's own results. Best sums the
 * deed table over a period of days, for one account or for the leader of all. Holder then lets the
 * neighbours, whose deeds are not in that table but come from Neighbours::Deeds, compete with the
 * leader. The handlers choose between last month and all time and leave out records that nobody
 * has.
 */
#include "facts/missions/AchievementTables.h"
#include "protocol/packets/AchievementPackets.h"
#include "service/account/Experience.h"
#include "service/account/Looks.h"
#include "service/account/Names.h"
#include "service/neighbours/Deeds.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
// The first day belongs to the period, the end doesn't, as the query in Best compares with >= and
// <.
struct Period {
    int first, end;  // days
};
constexpr Period always{0, INT32_MAX};
Period LastMonth() {
    // In March this is the first of March, so the period runs from the first of February up to it;
    // in January it goes back to December. The days are counted as in the deed table, in whole
    // days of ticks.
    DateTime month = DateTime::Of(Day::Now().year(), Day::Now().month(), 1);
    return {int(month.AddMonths(-1).ticks / TimeSpan::perDay), int(month.ticks / TimeSpan::perDay)};
}

// Who did it most: that account alone, or for 0 the best of all.
std::optional<HofItem> Best(Session& player, const MissionHofTBLData& record, Period period, int64_t account = 0) {
    // Deeds are kept by day and value, so they are summed for each account. A subType of 0 takes
    // any value, and at equal sums the lower account comes first. Without a matching deed there is
    // no row, and Best returns nothing.
    auto rows = player.store().Rows<int, int64_t, int, std::string>(
        "SELECT id, exp, sum(count) AS done, name FROM deed JOIN account ON id = account"
        " WHERE type = ?1 AND (?2 = 0 OR value = ?2) AND day >= ?3 AND day < ?4 AND (?5 = 0 OR id = ?5)"
        " GROUP BY id ORDER BY done DESC, id LIMIT 1",
        int(record.achievementType), record.subType, period.first, period.end, account);
    if (rows.empty()) return {};
    auto& [id, exp, done, name] = rows[0];
    return HofItem{id, exp, Looks::Worn(player.store(), id, Looks::Kind::Emblem), record.TID, done, name};
}

// A player takes a record from a neighbour by drawing level with him.
HofItem Holder(Session& player, const MissionHofTBLData& record, Period period, const Neighbours::Deeds& neighbours) {
    // An empty HofItem starts with a record of 0, so a neighbour needs at least one deed to hold
    // it. Among neighbours with equal counts the first in the table stays: with 12 for the player
    // and 12, 15 and 15 for them, the second neighbour holds it.
    auto holder = Best(player, record, period).value_or(HofItem());
    for (auto& neighbour : NeighbourTBL::GetDatas()) {
        const int account = neighbour.accountID;
        const int done = neighbours.Of(account, record.achievementType, record.subType);
        if (done > holder.record)
            holder = HofItem{account, Experience::Of(player, account),   neighbour.emblemTID, record.TID,
                             done,    Names::Of(player.store(), account)};
    }
    return holder;
}

Neighbours::Deeds DeedsOfLastMonth(Session& player) {
    const auto [first, end] = LastMonth();
    return Neighbours::Deeds(player, DateTime{first * TimeSpan::perDay}, DateTime{end * TimeSpan::perDay});
}

const Handler hallOfFame([](Session& player, const Net::R_MISSION_HOF& asked, Net::A_MISSION_HOF& answer) {
    const bool ofLastMonth = asked.recordType == int(Hof::RecordType::PrevSeason);
    const Period period = ofLastMonth ? LastMonth() : always;
    // Built once for the whole request and then asked for each record. It must cover the same days
    // as the period, or players and neighbours would be compared over different times.
    const auto neighbours = ofLastMonth ? DeedsOfLastMonth(player) : Neighbours::Deeds(player);
    for (auto& record : MissionHofTBL::GetDatas(asked.subCategoryID))
        if (auto holder = Holder(player, record, period, neighbours); holder.record)
            answer.others.hofItems.push_back(holder);
    return S_SUCCESS;
});

// Neighbours don't matter here: these are his own sums, whether or not he holds the record. A
// record he has no deeds for is left out of the list concerned.
const Handler ownRecords([](Session& player, const Net::R_MISSION_HOF_MY_INFO&, Net::A_MISSION_HOF_MY_INFO& answer) {
    for (auto& record : MissionHofTBL::GetDatas()) {
        if (auto own = Best(player, record, LastMonth(), player.account))
            answer.seasonInfos.push_back({record.TID, own->record});
        if (auto own = Best(player, record, always, player.account))
            answer.totalInfos.push_back({record.TID, own->record});
    }
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
