#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "cards/tables/TeamListTBL.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "service/ladder/Rankings.h"
#include "service/ladder/Records.h"
#include "service/server/Handler.h"

namespace Service::Ladder {
namespace {
using namespace Net;

LadderRankType RankTypeOf(uint8_t code) {
    if (code < +LadderRankType::Point || code > +LadderRankType::StrikeOut) throw Refusal{E_VERSUS_IS_UNABLE};
    return LadderRankType(code);
}

// So many clubs from that place on, which counts from 0.
template <class Entry>
void TellClubs(Session& player, const Ranking& ranking, int first, int count, std::vector<Entry>& told) {
    for (int place = first; place < std::min(first + count, int(ranking.size())); ++place) {
        const auto [account, value] = ranking[size_t(place)];
        const Face face = FaceOf(player, account);
        told.push_back({account, place + 1, face.name, face.emblemTID, value});
    }
}

const Handler page([](Session& player, const R_VERSUS_USER_TOP_RANK& asked, A_VERSUS_USER_TOP_RANK& answer) {
    constexpr int clubsOfAPage = 20;
    const Ranking ranking = RankingOf(player, TypeOf(asked.ladderType), RankTypeOf(asked.rankType), Now(player));
    answer.recordType = asked.rankType;
    answer.ladderType = asked.ladderType;
    answer.lastPage = std::max(1, (int(ranking.size()) + clubsOfAPage - 1) / clubsOfAPage);
    answer.page = std::clamp(asked.page, 1, answer.lastPage);
    answer.recordRanking = ranking.RankOf(player.account);
    answer.recordPoint = ranking.ValueOf(player.account);
    TellClubs(player, ranking, (answer.page - 1) * clubsOfAPage, clubsOfAPage, answer.users);
    return S_SUCCESS;
});

// The lobby shows seven, and leaves out the first of these eight, or the last when he leads them.
const Handler around([](Session& player, const R_VERSUS_USER_MY_RANK& asked, A_VERSUS_USER_MY_RANK& answer) {
    constexpr int clubs = 8, before = 4;
    const Ranking ranking = RankingOf(player, TypeOf(asked.ladderType), RankTypeOf(asked.rankType), Now(player));
    answer.rankType = asked.rankType;
    answer.ladderType = asked.ladderType;
    const int own = ranking.RankOf(player.account);
    if (!own) return S_SUCCESS;
    const int first = std::clamp(own - 1 - before, 0, std::max(0, int(ranking.size()) - clubs));
    TellClubs(player, ranking, first, clubs, answer.lstRecordUnits);
    return S_SUCCESS;
});

using Counting = std::vector<size_t>;  // the counters that make up a figure
// As the box of records lists them.
const std::array<Counting, 4> pitching{{{+PitcherRecordType::Win},
                                        {+PitcherRecordType::Save},
                                        {+PitcherRecordType::Hold},
                                        {+PitcherRecordType::PStrikeOut}}};
const std::array<Counting, 4> batting{
    {{+BatterRecordType::Homerun},
     {+BatterRecordType::StealSuccess},
     {+BatterRecordType::Runs},
     {+BatterRecordType::Hit1, +BatterRecordType::Hit2, +BatterRecordType::Hit3, +BatterRecordType::Homerun}}};

struct Leader {
    int account = 0, cardTID = 0, value = 0;
};

// The best cards of all clubs.
std::vector<Leader> Leaders(Session& player, LadderType ladder, bool isPitcher, const Counting& counting) {
    constexpr size_t shown = 5;
    const Season season = Now(player);
    std::vector<Leader> leaders;
    for (auto [account, points] : RankingOf(player, ladder, LadderRankType::Point, season))
        for (auto& line : Records::Of(player, account, ladder, season)) {
            if (line.cardUID == Records::Line::wholeClub || line.isPitcher != isPitcher) continue;
            int value = 0;
            for (size_t counter : counting) value += line.counters[counter];
            if (value) leaders.push_back({account, line.cardTID, value});
        }
    const auto end = leaders.begin() + int(std::min(shown, leaders.size()));
    std::ranges::partial_sort(leaders, end, {}, [](auto& each) { return std::pair(-each.value, each.cardTID); });
    leaders.erase(end, leaders.end());
    return leaders;
}

template <class Request, class Answer>
Handler TopPlayers(bool isPitcher) {
    return Handler([isPitcher](Session& player, const Request& asked, Answer& answer) {
        const auto& figures = isPitcher ? pitching : batting;
        if (asked.recordType >= figures.size()) return E_VERSUS_IS_UNABLE;
        answer.ladderType = asked.ladderType;
        answer.recordType = asked.recordType;
        for (int rank = 1; auto& [account, cardTID, value] :
                           Leaders(player, TypeOf(asked.ladderType), isPitcher, figures[asked.recordType])) {
            const Face face = FaceOf(player, account);
            const auto team = TeamListTBL::GetData(face.teamTID);
            answer.infos.push_back(
                {account, rank++, face.name, cardTID, uint8_t(team ? team->teamGroupTID : 0), face.emblemTID, value});
        }
        return S_SUCCESS;
    });
}
const Handler players[] = {TopPlayers<R_VERSUS_PLAYER_PITCHER_TOP_RANK, A_VERSUS_PLAYER_PITCHER_TOP_RANK>(true),
                           TopPlayers<R_VERSUS_PLAYER_BATTER_TOP_RANK, A_VERSUS_PLAYER_BATTER_TOP_RANK>(false)};
}  // namespace
}  // namespace Service::Ladder
