#include "protocol/packets/LadderRecordPackets.h"
#include "service/club/Cards.h"
#include "service/ladder/History.h"
#include "service/ladder/Records.h"
#include "service/matches/Counters.h"
#include "service/server/Always.h"

namespace Service::Ladder {
namespace {
using namespace Net;
using Records::Line;

const Handler history([](Session& player, const R_VERSUS_RECORD_MATCH_HISTORY& asked,
                         A_VERSUS_RECORD_MATCH_HISTORY& answer) {
    constexpr int gamesOfAPage = 10;
    const LadderType ladder = TypeOf(asked.ladderType);
    const int season = Now(player).number;
    const int pages = std::max(1, (History::Count(player, ladder, season) + gamesOfAPage - 1) / gamesOfAPage);
    answer.ladderType = asked.ladderType;
    answer.page = std::clamp(asked.page, 1, pages);
    answer.matches = History::Page(player, ladder, season, gamesOfAPage, answer.page);
    return answer.page == pages ? S_PAGE_IS_LASTPAGE : S_SUCCESS;
});

void Add(MyClub::LadderSeasonRecord& record, const Standing& standing) {
    record.win += standing.win;
    record.draw += standing.draw;
    record.lose += standing.lose;
    record.maxSuccessive = std::max(record.maxSuccessive, standing.bestRow);
}

void Add(MyClub::LadderSeasonRecord& record, const Line& line) {
    Counters::Add(line.isPitcher ? record.pitcherRec : record.batterRec, line.counters);
}

// All seasons together, and each that is over, the newest first.
const Handler total([](Session& player, const R_VERSUS_RECORD_TOTAL& asked, A_VERSUS_RECORD_TOTAL& answer) {
    const LadderType ladder = TypeOf(asked.ladderType);
    const int now = Now(player).number;
    answer.ladderType = asked.ladderType;
    std::map<int, MyClub::LadderSeasonRecord, std::greater<>> seasons;
    for (auto& [season, standing] : Seasons(player, ladder)) {
        Add(answer.total, standing);
        if (season != now && standing.games()) Add(seasons[season], standing);
    }
    std::map<std::pair<bool, int>, PlayCounters> cards;
    for (auto& line : Records::All(player, player.account, ladder)) {
        if (line.cardUID != Line::wholeClub) {
            Counters::Add(cards[{line.isPitcher, line.cardUID}], line.counters);
            continue;
        }
        Add(answer.total, line);
        if (auto over = seasons.find(line.season); over != seasons.end()) Add(over->second, line);
    }
    for (auto& [season, record] : seasons)
        if (answer.seasons.size() < UINT8_MAX) answer.seasons.push_back({season, record});
    for (auto& [card, counters] : cards)
        if (auto& list = card.first ? answer.pitchers : answer.batters; list.size() < UINT8_MAX)
            list.push_back({card.second, counters});
    return S_SUCCESS;
});

const Handler cardRecord([](Session& player, const R_MYCLUB_CARD_RECORD_VERSUS& asked,
                            A_MYCLUB_CARD_RECORD_VERSUS& answer) {
    answer.isPitcher = Cards::Find(player, asked.cardUID).isPitcher();
    for (LadderType ladder : ladders) {
        PlayCounters sums{};
        for (auto& line : Records::All(player, player.account, ladder))
            if (line.cardUID == asked.cardUID && line.isPitcher == bool(answer.isPitcher))
                Counters::Add(sums, line.counters);
        if (sums[0] == 0) continue;  // no games
        auto& record = answer.records.emplace_back(uint8_t(ladder));
        std::ranges::transform(sums, record.record.begin(), [](int sum) { return int16_t(std::min(sum, INT16_MAX)); });
    }
    return S_SUCCESS;
});

const Handler others[] = {Always<R_VERSUS_RECORD_TEAM, A_VERSUS_RECORD_TEAM>(),
                          Always<R_VERSUS_RECORD_PLAYER, A_VERSUS_RECORD_PLAYER>()};
}  // namespace
}  // namespace Service::Ladder
