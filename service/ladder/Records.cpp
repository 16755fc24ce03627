#include "service/ladder/Records.h"

#include "service/ladder/Rankings.h"
#include "service/ladder/Rivals.h"
#include "service/matches/Counters.h"
#include "service/neighbours/Neighbours.h"

namespace Service::Ladder::Records {
namespace {
const Schema records("ladderRecords",
                     {"CREATE TABLE ladderRecord (account INTEGER, ladder INTEGER, season INTEGER, card INTEGER,"
                      " isPitcher INTEGER, design INTEGER NOT NULL, counters TEXT NOT NULL,"
                      " PRIMARY KEY (account, ladder, season, card, isPitcher)) WITHOUT ROWID"});

std::vector<Line> Select(Session& player, int64_t account, LadderType ladder, int first, int last) {
    std::vector<Line> lines;
    for (auto& [season, card, design, isPitcher, counters] : player.store().Rows<int, int, int, bool, std::string>(
             "SELECT season, card, design, isPitcher, counters FROM ladderRecord WHERE account = ? AND ladder = ?"
             " AND season BETWEEN ? AND ?",
             account, ladder, first, last))
        lines.push_back({season, card, design, isPitcher, Counters::Read(counters)});
    return lines;
}

std::vector<Line> OfNeighbour(Session& player, int account, LadderType ladder, const Season& season) {
    const int games = StandingOf(player, account, ladder, season).games();
    std::vector<Line> lines{{.season = season.number}, {.season = season.number, .isPitcher = true}};
    const auto club = Neighbours::ClubOf(player.store(), account);
    for (auto& card : club.lineup) {
        const Line& line =
            lines.emplace_back(season.number, card.uid, card.tid, card.isPitcher(), Rivals::RecordOf(card, games));
        Counters::Add(lines[line.isPitcher].counters, Net::PlayCounters(line.counters));
    }
    return lines;
}
}  // namespace

std::vector<Line> All(Session& player, int64_t account, LadderType ladder) {
    return Select(player, account, ladder, 0, INT32_MAX);
}

std::vector<Line> Of(Session& player, int64_t account, LadderType ladder, const Season& season) {
    if (Neighbours::isOne(account)) return OfNeighbour(player, int(account), ladder, season);
    return Select(player, account, ladder, season.number, season.number);
}

void Add(Session& player, LadderType ladder, const Line& line) {
    auto before = player.store().Value<std::string>(
        "SELECT counters FROM ladderRecord WHERE account = ? AND ladder = ? AND season = ? AND card = ?"
        " AND isPitcher = ?",
        player.account, ladder, line.season, line.cardUID, line.isPitcher);
    auto sums = Counters::Read(before.value_or(""));
    Counters::Add(sums, line.counters);
    player.store().Run(
        "INSERT OR REPLACE INTO ladderRecord (account, ladder, season, card, isPitcher, design, counters)"
        " VALUES (?, ?, ?, ?, ?, ?, ?)",
        player.account, ladder, line.season, line.cardUID, line.isPitcher, line.cardTID, Counters::Text(sums));
}

std::vector<Net::MATCH_SEASON_RECORD> Told(const std::vector<Line>& lines, bool isPitcher) {
    std::vector<Net::MATCH_SEASON_RECORD> told;
    for (auto& line : lines) {
        if (line.cardUID == Line::wholeClub || line.isPitcher != isPitcher || told.size() == UINT8_MAX) continue;
        auto& record = told.emplace_back(line.cardUID);
        std::ranges::transform(line.counters, record.values.begin(),
                               [](int counter) { return int16_t(std::min(counter, INT16_MAX)); });
    }
    return told;
}
}  // namespace Service::Ladder::Records
