// What a quick match between two people leaves behind.
#include "protocol/packets/QuickMatchPackets.h"
#include "service/account/Experience.h"
#include "service/account/Names.h"
#include "service/duel/QuickMatching.h"
#include "service/duel/QuickRoom.h"
#include "service/matches/QuickMatches.h"

namespace Service::Duel {
// With the half inning that was on. Two friends who give up in turn earn no more experience by it than by playing, and
// fulfil no mission by matches that have hardly begun.
static float PartPlayed(const Scorebook& book, int innings) {
    const int halves = 2 * (book.standing.inning - book.rules.firstInning) + book.standing.isBottom + 1;
    return std::min(float(halves) / float(2 * std::max(innings, 1)), 1.0f);
}

void QuickRoom::Book(const Room& room, const LiveMatch::Result& result) {
    Forget();
    for (Side side : {away, home}) {
        LeaveWord(room, side, result);
        const auto& seat = room.seats[side];
        const int account = seat.account;
        if (Neighbours::isOne(account) || result.isExcused[side]) continue;
        server.As(account, [&](Session& player) { BookSide(player, result, side, room.seats[Other(side)].account); });
        // Who has left may have looked before it was booked.
        if (Session* player = seat.game ? nullptr : server.Find(account)) QuickMatches::TellRecords(*player);
    }
    server.The<QuickMatching>().NotePlayed(room.seats[away].account, room.seats[home].account);
}

void QuickRoom::BookSide(Session& player, const LiveMatch::Result& result, Side side, int opponent) {
    const Scorebook& book = result.book;
    const QuickTeam &own = *parties[side].team, &other = *parties[Other(side)].team;
    Matches::Report report{.play = kind,
                           .team = own.quickTeamTID,
                           .innings = rule->innings,
                           .ownScore = book.score(side),
                           .otherScore = book.score(Other(side)),
                           .hasLeft = result.hasLeft[side],
                           .isWalkover = result.isWalkover(side),
                           .batters = book.RecordsOf(side, false),
                           .pitchers = book.RecordsOf(side, true)};
    if ((report.isWalkover || report.hasLeft) && !book.isGameOver())
        report.partPlayed = PartPlayed(book, rule->innings);
    for (auto& card : own.players) report.ownCards.insert(card.cardTID);
    if (Matches::IsSound(result.patterns[side])) report.pattern = result.patterns[side];  // it is his game's word
    parties[side].pay = report.hasLeft ? Matches::Book(player, report, 0) : Matches::Book(player, report);
    const Net::MATCH_DECISIONS decisions = book.Decisions();
    QuickMatches::Keep(player, report,
                       {.isHome = side == home,
                        .otherTeam = other.quickTeamTID,
                        .winPitcherTID = decisions.winPitcherTID,
                        .losePitcherTID = decisions.losePitcherTID,
                        .otherClub = other.teamTID,
                        .opponentName = Names::Of(player.store(), opponent)});
}

void QuickRoom::OnResultSeen(Session& player, Side side) {
    TakeBackWord(player);
    const Matches::Pay& pay = parties[side].pay;
    player.Send(Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH{pay.rewards, Experience::Of(player)});
}
}  // namespace Service::Duel
