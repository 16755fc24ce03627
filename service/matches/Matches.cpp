#include "service/matches/Matches.h"

#include <cmath>

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "service/account/Experience.h"
#include "service/matches/MatchRewardTBL.h"
#include "service/matches/Possible.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

namespace Service::Matches {
namespace {
// `item` is a place in a pitcher's or a batter's record.
const Schema counters("playCounters",
                      {"CREATE TABLE playCounter (account INTEGER, play INTEGER, team INTEGER, isPitcher INTEGER,"
                       " item INTEGER CHECK (item BETWEEN 0 AND 17), total INTEGER NOT NULL,"
                       " PRIMARY KEY (account, play, team, isPitcher, item)) WITHOUT ROWID",
                       // Once any number was believed, and their sums turned negative. Those teams begin anew.
                       "DELETE FROM playCounter WHERE (account, play, team, isPitcher) IN"
                       " (SELECT account, play, team, isPitcher FROM playCounter GROUP BY 1, 2, 3, 4"
                       " HAVING min(total) < 0 OR max(total) > 1000 * max(iif(item = 0, total, 0)))"});

bool areSound(const std::vector<Net::MATCH_RECORD>& records, std::set<int> unusedCards) {
    return std::ranges::all_of(records, [&](auto& record) {
        return unusedCards.erase(record.cardTID) && std::ranges::all_of(record.values, isCount);
    });
}

bool isSound(const Report& report) {
    return isCount(report.ownScore) && isCount(report.otherScore) && areSound(report.batters, report.ownCards) &&
           areSound(report.pitchers, report.ownCards) && IsSound(report.pattern);
}

void CountPlays(Session& player, const Report& report, bool isPitcher) {
    Net::PlayCounters sums = SumOf(isPitcher ? report.pitchers : report.batters);
    sums[0] = 1;  // games: the team has played one, however many took part
    for (size_t item = 0; item < sums.size(); ++item)
        player.store().Run(
            "INSERT INTO playCounter (account, play, team, isPitcher, item, total) VALUES (?, ?, ?, ?, ?, ?)"
            " ON CONFLICT DO UPDATE SET total = total + excluded.total",
            player.account, report.play, report.team, isPitcher, item, sums[item]);
}

void CountHabits(Session& player, const Report& report) {
    for (auto& zone : report.pattern.zones)
        for (int location = 0; auto [balls, hits] : zone.locations)
            player.store().Run(
                "INSERT INTO playZone (account, play, isPitcher, isLeft, location, balls, hits)"
                " VALUES (?, ?, ?, ?, ?, ?, ?)"
                " ON CONFLICT DO UPDATE SET balls = balls + excluded.balls, hits = hits + excluded.hits",
                player.account, report.play, zone.isPitcher, zone.isLeft, location++, balls, hits);
    for (auto& [isPitcher, to] : report.pattern.paths)
        player.store().Run(
            "INSERT INTO playPath (account, play, isPitcher, toLeft, toCenter, toRight) VALUES (?, ?, ?, ?, ?, ?)"
            " ON CONFLICT DO UPDATE SET toLeft = toLeft + excluded.toLeft, toCenter = toCenter + excluded.toCenter,"
            " toRight = toRight + excluded.toRight",
            player.account, report.play, isPitcher, to[0], to[1], to[2]);
}

void CountDeeds(Session& player, const Report& report) {
    using enum BatterRecordType;
    auto kind = report.play == clubPlay ? MissionMatchKind::Club : MissionMatchKind::Quick;
    auto count = [&](MissionType type, int times) { Missions::Count(player, type, times, +kind); };
    count(MissionType::PlayMatch, report.isHalfPlayed());
    count(MissionType::WinMatch, report.isHalfPlayed() && report.lead() > 0);
    const auto batting = SumOf(report.batters), pitching = SumOf(report.pitchers);
    count(MissionType::Hit, batting[+Hit1] + batting[+Hit2] + batting[+Hit3] + batting[+Homerun]);
    count(MissionType::HomeRun, batting[+Homerun]);
    count(MissionType::StrikeOut, pitching[+PitcherRecordType::PStrikeOut]);
    count(MissionType::Run, batting[+Runs]);
    count(MissionType::StolenBase, batting[+StealSuccess]);
}
}  // namespace

bool IsSound(const Net::MATCH_PLAYPATTERN& pattern) {
    for (auto& zone : pattern.zones) {
        if (zone.isPitcher > 1 || zone.isLeft > 1) return false;
        for (auto [balls, hits] : zone.locations)
            if (hits < 0 || hits > balls) return false;
    }
    return std::ranges::all_of(pattern.paths,
                               [](auto& path) { return path.index <= 1 && std::ranges::min(path.directions) >= 0; });
}

Pay Book(Session& player, const Report& report) {
    auto reward = MatchRewardTBL::GetData(report.innings);
    if (!reward) throw Refusal{E_QUICKMATCH_INVALID_PLAYTYPE};
    const int lead = report.lead();
    const int exp = lead > 0 ? reward->winExp : lead < 0 ? reward->loseExp : reward->drawExp;
    return Book(player, report, int(std::lround(float(exp) * report.partPlayed)));
}

Pay Book(Session& player, const Report& report, int accountExp) {
    if (!isSound(report)) throw Refusal{E_UNKNOWN};
    CountPlays(player, report, true);
    CountPlays(player, report, false);
    CountHabits(player, report);
    CountDeeds(player, report);
    return {Experience::Add(player, accountExp), {{Net::MATCH_REWARD::expForResult, accountExp}}};
}

Net::PlayCounters Counters(Store& store, int account, int play, bool isPitcher) {
    Net::PlayCounters sums{};
    for (auto [item, total] : store.Rows<size_t, int>(
             "SELECT item, sum(total) FROM playCounter WHERE account = ? AND play = ? AND isPitcher = ? GROUP BY item",
             account, play, isPitcher))
        sums[item] = total;
    return sums;
}
}  // namespace Service::Matches
