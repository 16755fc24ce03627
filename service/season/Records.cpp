#include "service/season/Records.h"

#include "service/club/Cards.h"
#include "service/matches/Counters.h"

namespace Service::Season::Records {
namespace {
const Schema records("seasonRecords",
                     {"CREATE TABLE seasonRecord (account INTEGER, span INTEGER, team INTEGER, card INTEGER,"
                      " isPitcher INTEGER, counters TEXT NOT NULL, PRIMARY KEY (account, span, team, card, isPitcher))"
                      " WITHOUT ROWID"});

const Eraser ofThisSeason([](Session& player) {
    player.store().Run("DELETE FROM seasonRecord WHERE account = ? AND span != ?", player.account, Span::Career);
});
}  // namespace

std::vector<Line> All(Session& player, Span span) {
    std::vector<Line> lines;
    for (auto& [team, card, isPitcher, counters] : player.store().Rows<int, int, bool, std::string>(
             "SELECT team, card, isPitcher, counters FROM seasonRecord WHERE account = ? AND span = ?", player.account,
             span))
        lines.push_back({team, card, isPitcher, Counters::Read(counters)});
    return lines;
}

void Add(Session& player, Span span, const Line& line) {
    auto before = player.store().Value<std::string>(
        "SELECT counters FROM seasonRecord WHERE account = ? AND span = ? AND team = ? AND card = ? AND isPitcher = ?",
        player.account, span, line.teamTID, line.cardUID, line.isPitcher);
    auto sums = Counters::Read(before.value_or(""));
    Counters::Add(sums, line.counters);
    player.store().Run(
        "INSERT OR REPLACE INTO seasonRecord (account, span, team, card, isPitcher, counters) VALUES (?, ?, ?, ?, ?, "
        "?)",
        player.account, span, line.teamTID, line.cardUID, line.isPitcher, Counters::Text(sums));
}

MyClub::Season::AwardRules::PennantRace RaceOf(Session& player, const State& state, const std::vector<Line>& lines) {
    MyClub::Season::AwardRules::PennantRace race{state.seasonCalendar(),
                                                 Standings(player, state).Find(state.teamTID)->gameCount()};
    for (auto& card : Cards::All(player))
        race.ownCards.push_back({card.uid, card.tid, card.place.slot, card.place.position});
    for (auto& line : lines) race.players.push_back({line.teamTID, line.cardUID, line.isPitcher, line.counters});
    return race;
}
}  // namespace Service::Season::Records
