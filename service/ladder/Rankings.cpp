#include "service/ladder/Rankings.h"

#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "service/account/Looks.h"
#include "service/account/Names.h"
#include "service/ladder/History.h"
#include "service/ladder/Records.h"
#include "service/ladder/Rivals.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"

namespace Service::Ladder {
namespace {
// As he lives, and as the players' matches have changed it.
Standing StandingOf(int neighbour, LadderType ladder, const Season& season, const std::map<int, History::Met>& met) {
    Standing standing = Rivals::StandingOf(neighbour, ladder, season);
    if (auto found = met.find(neighbour); found != met.end()) {
        const auto& [win, draw, lose, points] = found->second;
        standing.win += win;
        standing.draw += draw;
        standing.lose += lose;
        standing.points = std::max(0, standing.points + points);
    }
    return standing;
}

int TotalOf(const std::vector<Records::Line>& lines, bool isPitcher, size_t counter) {
    for (auto& line : lines)
        if (line.cardUID == Records::Line::wholeClub && line.isPitcher == isPitcher) return line.counters[counter];
    return 0;
}

int ValueOf(Session& player, int account, const Standing& standing, LadderType ladder, LadderRankType by,
            const Season& season) {
    auto records = [&] { return Records::Of(player, account, ladder, season); };
    switch (by) {
        case LadderRankType::Point: return standing.points;
        case LadderRankType::Successive: return standing.bestRow;
        case LadderRankType::Homerun: return TotalOf(records(), false, +BatterRecordType::Homerun);
        case LadderRankType::StrikeOut: return TotalOf(records(), true, +PitcherRecordType::PStrikeOut);
    }
    return 0;
}
}  // namespace

int Ranking::RankOf(int64_t account) const {
    auto found = std::ranges::find(*this, account, &Ranked::account);
    return found == end() ? 0 : int(found - begin()) + 1;
}

int Ranking::ValueOf(int64_t account) const {
    const int rank = RankOf(account);
    return rank ? at(size_t(rank - 1)).value : 0;
}

Ranking RankingOf(Session& player, LadderType ladder, LadderRankType by, const Season& season) {
    Ranking ranking;
    auto add = [&](int account, const Standing& standing) {
        const int value = ValueOf(player, account, standing, ladder, by, season);
        if (value || by == LadderRankType::Point) ranking.push_back({account, value});
    };
    for (auto [account] : player.store().Rows<int>("SELECT account FROM ladderSeason WHERE ladder = ? AND season = ?",
                                                   ladder, season.number))
        add(account, *Find(player, account, ladder, season.number));
    const auto met = History::MetNeighbours(player, ladder, season.number);
    for (auto& neighbour : NeighbourTBL::GetDatas())
        add(neighbour.accountID, StandingOf(neighbour.accountID, ladder, season, met));
    std::ranges::sort(ranking, {}, [](auto& each) { return std::pair(-each.value, each.account); });
    return ranking;
}

int RankOf(Session& player, int64_t account, LadderType ladder) {
    return RankingOf(player, ladder, LadderRankType::Point, Now(player)).RankOf(account);
}

Standing StandingOf(Session& player, int64_t account, LadderType ladder, const Season& season) {
    if (Neighbours::isOne(account))
        return StandingOf(int(account), ladder, season, History::MetNeighbours(player, ladder, season.number));
    return Find(player, account, ladder, season.number).value_or(Standing());
}

Face FaceOf(Session& player, int account) {
    return {Names::Of(player.store(), account), Looks::Worn(player.store(), account, Looks::Kind::Emblem),
            player.store().Value<int>("SELECT team FROM club WHERE account = ?", account).value_or(0)};
}
}  // namespace Service::Ladder
