#include "protocol/packets/LadderMatchPackets.h"
#include "service/club/Club.h"
#include "service/ladder/History.h"
#include "service/ladder/OpenMatches.h"
#include "service/ladder/Placement.h"
#include "service/ladder/Rankings.h"
#include "service/ladder/Records.h"
#include "service/ladder/Settlement.h"
#include "service/server/Handler.h"

namespace Service::Ladder {
namespace {
using namespace Net;

// A match that he has left counts wherever his place is shown.
void BookLeftMatches(Session& player, LadderType ladder, const Season& season) {
    OpenMatches::GiveUpOverdue(player, season.number);
    Placement::GiveUp(player, ladder);
}

// The lobby of a ladder hears first what has happened meanwhile: matches that he has left, seasons that are over, the
// place that his club has found.
template <class Forfeiture>
void TellNews(Session& player, LadderType ladder, const Season& season, VERSUS_INFO& answer) {
    const Placement::Untold untold = Placement::TakeNews(player, ladder);
    if (OpenMatches::TellGivenUp(player, ladder) || untold.hasLeft) player.Send(Forfeiture());
    const auto prizes = Settlement::PayOff(player, ladder, season);
    answer.isSeasonUpdate = prizes.has_value();
    if (prizes) player.Send(*prizes);
    if (const auto place = untold.isPlaced ? Find(player, player.account, ladder, season.number) : std::nullopt)
        player.Send(E_VERSUS_PLACEMENT_RESULT{uint8_t(ladder), place->points, RankOf(player, player.account, ladder)});
}

void TellStanding(Session& player, LadderType ladder, const Season& season, VERSUS_INFO& answer) {
    const auto standing = Find(player, player.account, ladder, season.number);
    if (!standing) return;
    answer.rank = RankOf(player, player.account, ladder);
    answer.winPoint = standing->points;
    answer.winCount = standing->win;
    answer.drawCount = standing->draw;
    answer.loseCount = standing->lose;
    answer.forfeit = standing->forfeit;
    answer.rowWinCount = standing->winRow;
    answer.rowLoseCount = standing->loseRow;
}

template <class Request, class Answer, class Forfeiture>
Handler Info(LadderType ladder) {
    return Handler([ladder](Session& player, const Request&, Answer& answer) {
        constexpr int recentGames = 10;
        const Season season = Now(player);
        BookLeftMatches(player, ladder, season);
        TellNews<Forfeiture>(player, ladder, season, answer);
        answer.ladderType = uint8_t(ladder);
        answer.seasonNo = season.number;
        answer.remainSec = season.remainSec;
        answer.isContinue = OpenMatches::Find(player, ladder).has_value();
        TellStanding(player, ladder, season, answer);
        const auto records = Records::Of(player, player.account, ladder, season);
        answer.pitchers = Records::Told(records, true);
        answer.batters = Records::Told(records, false);
        answer.matches = History::Page(player, ladder, season.number, recentGames, 1);
        answer.placements = Placement::Played(player, ladder);
        return S_SUCCESS;
    });
}

template <class Request, class Answer>
Handler Brief(LadderType ladder) {
    return Handler([ladder](Session& player, const Request&, Answer& answer) {
        constexpr size_t onThePodium = 3;
        const Season season = Now(player);
        BookLeftMatches(player, ladder, season);
        const Ranking ranking = RankingOf(player, ladder, LadderRankType::Point, season);
        answer.ladderType = uint8_t(ladder);
        answer.rank = ranking.RankOf(player.account);
        answer.winPoint = ranking.ValueOf(player.account);
        answer.remainSec = season.remainSec;
        answer.placements = Placement::Played(player, ladder);
        for (int rank = 1; auto [account, points] : std::span(ranking).first(std::min(onThePodium, ranking.size()))) {
            const Face face = FaceOf(player, account);
            answer.rankers.push_back({account, face.name, rank++, face.emblemTID, points});
        }
        return S_SUCCESS;
    });
}

const Handler mainInfo([](Session& player, const R_MYCLUB_MAININFO&, A_MYCLUB_MAININFO& answer) {
    constexpr size_t shown = 5;
    const Season season = Now(player);
    auto tell = [&](LadderType ladder, int& own, std::vector<A_MYCLUB_MAININFO::Ranker>& best) {
        const Ranking ranking = RankingOf(player, ladder, LadderRankType::Point, season);
        own = ranking.RankOf(player.account);
        for (int rank = 1; auto [account, points] : std::span(ranking).first(std::min(shown, ranking.size())))
            best.push_back({account, FaceOf(player, account).name, rank++});
    };
    answer.overall = uint8_t(Club::Overall(player, player.account));
    tell(LadderType::Action, answer.actionRank, answer.actionRankers);
    tell(LadderType::Highlight, answer.highlightRank, answer.highlightRankers);
    return S_SUCCESS;
});

// The club's own screens show the same.
const Club::Share ranks([](Session& player, MYCLUB_INFO& club) {
    club.actionRank = RankOf(player, player.account, LadderType::Action);
    club.highlightRank = RankOf(player, player.account, LadderType::Highlight);
});

const Handler handlers[] = {
    Info<R_VERSUS_ACTION_INFO, A_VERSUS_ACTION_INFO, E_VERSUS_ACTION_MATCH_FORFEITURE>(LadderType::Action),
    Info<R_VERSUS_HIGHLIGHT_INFO, A_VERSUS_HIGHLIGHT_INFO, E_VERSUS_HIGHLIGHT_MATCH_FORFEITURE>(LadderType::Highlight),
    Brief<R_VERSUS_ACTION_BRIEF_INFO, A_VERSUS_ACTION_BRIEF_INFO>(LadderType::Action),
    Brief<R_VERSUS_HIGHLIGHT_BRIEF_INFO, A_VERSUS_HIGHLIGHT_BRIEF_INFO>(LadderType::Highlight),
    Brief<R_MAINSCENE_VERSUS_ACTION_INFO, A_MAINSCENE_VERSUS_ACTION_INFO>(LadderType::Action),
    Brief<R_MAINSCENE_VERSUS_HIGHLIGHT_INFO, A_MAINSCENE_VERSUS_HIGHLIGHT_INFO>(LadderType::Highlight)};
}  // namespace
}  // namespace Service::Ladder
