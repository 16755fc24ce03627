#include "service/season/Records.h"

#include <charconv>

#include "service/season/Season.h"

namespace Service::Season::Records {
namespace {
// `counters` are those of a pitcher's or a batter's record, each with a blank after it.
const Schema records("seasonRecords",
                     {"CREATE TABLE seasonRecord (account INTEGER, span INTEGER, team INTEGER, card INTEGER,"
                      " isPitcher INTEGER, counters TEXT NOT NULL, PRIMARY KEY (account, span, team, card, isPitcher))"
                      " WITHOUT ROWID"});

const Eraser ofThisSeason([](Session& player) {
    player.store().Run("DELETE FROM seasonRecord WHERE account = ? AND span != ?", player.account, Span::Career);
});

Net::PlayCounters Read(const std::string& text) {
    Net::PlayCounters counters{};
    const char *next = text.data(), *end = next + text.size();
    for (int& counter : counters)
        if (next < end) next = std::from_chars(next, end, counter).ptr + 1;
    return counters;
}
}  // namespace

std::vector<Line> All(Session& player, Span span) {
    std::vector<Line> lines;
    for (auto& [team, card, isPitcher, counters] : player.store().Rows<int, int, bool, std::string>(
             "SELECT team, card, isPitcher, counters FROM seasonRecord WHERE account = ? AND span = ?", player.account,
             span))
        lines.push_back({team, card, isPitcher, Read(counters)});
    return lines;
}

void Add(Session& player, Span span, const Line& line) {
    auto before = player.store().Value<std::string>(
        "SELECT counters FROM seasonRecord WHERE account = ? AND span = ? AND team = ? AND card = ? AND isPitcher = ?",
        player.account, span, line.teamTID, line.cardUID, line.isPitcher);
    std::string sums;
    for (size_t item = 0; int counter : Read(before.value_or("")))
        sums += std::to_string(counter + line.counters[item++]) + ' ';
    player.store().Run(
        "INSERT OR REPLACE INTO seasonRecord (account, span, team, card, isPitcher, counters) VALUES (?, ?, ?, ?, ?, "
        "?)",
        player.account, span, line.teamTID, line.cardUID, line.isPitcher, sums);
}
}  // namespace Service::Season::Records
