/*
 * Carries a match of the action ladder from the pairing to the reward. Open takes down both clubs
 * and their season records and hands the room to Duel::Rooms; Begin saves an open match for each
 * player and starts the play, and Book settles each side once the result is in. What belongs to a
 * side is indexed by Side throughout. A neighbour plays like anybody else, but has no open match
 * and is never booked.
 */
#include "service/ladder/ActionRoom.h"

#include "cards/tables/TeamListTBL.h"
#include "runtime/base/Random.h"
#include "service/ladder/OpenMatches.h"
#include "service/ladder/Records.h"
#include "service/matches/Matches.h"
#include "service/server/Handler.h"

namespace Service::Ladder {
using Duel::away, Duel::home, Duel::Side;

static Random& Draw() { return Random::Stream("ladder"); }

ActionRoom::ActionRoom(Server& server, Row<PlayTypeSettingData> rule) : ClubRoom(rule, Draw()), server(server) {}

void ActionRoom::Open(Session& player, int64_t host, int innings) {
    constexpr uint8_t gameType = 3;  // as the games are told
    const Season season = Now(player);
    // The constructor is private, which std::make_unique could not reach.
    std::unique_ptr<ActionRoom> room(
        new ActionRoom(player.server, PlayTypeSettingTBL::GetData(PlayTypeSettingTBL::ConvertPlayType(innings))));
    const bool isHostHome = Draw().Chance(0.5f);
    // The away side comes first. With player 7 and host 9, a host at home gives {7, 9}, otherwise
    // it is {9, 7}.
    const Net::BothSides<int64_t> accounts{isHostHome ? player.account : host, isHostHome ? host : player.account};
    for (Side side : {away, home}) {
        room->clubs[side] = Entrant::Of(player, accounts[side], ladder, season, room->pitchCount);
        const auto lines = Records::Of(player, accounts[side], ladder, season);
        room->seasonRecords[side] = {Records::Told(lines, false), Records::Told(lines, true)};
    }
    // The match is played on the home club's ground, so the loop must have filled the clubs before
    // this.
    room->stadiumTID = TeamListTBL::GetData(room->clubs[home].team.teamTID)->teamGround;
    // Here the home account goes first, the other way round than in `accounts`. The room must be
    // complete by now, as it is moved away.
    player.server.The<Duel::Rooms>().Open(gameType, accounts[home], accounts[away], std::move(room));
}

void ActionRoom::DescribeClubs(Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB& told) const {
    for (Side side : {away, home}) {
        const Entrant& club = clubs[side];
        // The cast copies just the VERSUS_TEAM part; the pitch count is a field of the larger type
        // and is set on its own.
        static_cast<Net::VERSUS_TEAM&>(told.teams[side]) = club.team;
        told.teams[side].pitchCount = pitchCount;
        told.players[side] = club.players;
        told.staff[side] = club.staff;
        told.decks[side] = club.decks;
        told.seasonRecords.sides[side] = seasonRecords[side];
    }
}

// Each player has an open match from here on, whatever becomes of him or of the service.
void ActionRoom::Begin(Duel::Room& room) {
    Net::BothSides<Duel::Squad> squads;
    for (Side side : {away, home}) {
        const Entrant& club = clubs[side];
        const int account = club.team.userID;
        // The last value marks the squad as a neighbour's.
        squads[side] = {account, club.players, club.team.starter, pitchCount, Neighbours::isOne(account)};
        if (Neighbours::isOne(account)) continue;
        OpenMatches::Kept kept;
        kept.userSide = side;
        kept.opponent = clubs[Other(side)].team;
        // The room serves two accounts, so each match is saved through a session of the account it
        // belongs to.
        server.As(account, [&](Session& player) { OpenMatches::Save(player, ladder, kept); });
    }
    // The callback holds a bare `this`, so the room must live until the result has come.
    room.Play({rule->startInning, rule->endInning, rule->playRuleType() == PlayRuleType::TieBreaking}, squads,
              [this](const Duel::LiveMatch::Result& result) { Book(result); });
}

void ActionRoom::Book(const Duel::LiveMatch::Result& result) {
    for (Side side : {away, home})
        if (const int account = clubs[side].team.userID; !Neighbours::isOne(account))
            server.As(account, [&](Session& player) { BookSide(player, result, side); });
}

void ActionRoom::BookSide(Session& player, const Duel::LiveMatch::Result& result, Side side) {
    const Side other = Other(side);
    // Only an open match is booked, and it is closed before anything is paid. A second result for
    // the same side therefore ends here and can't pay twice.
    if (!OpenMatches::Find(player, ladder)) return;
    OpenMatches::Close(player, ladder);
    // Who left gives up and gets no entry in `booked`. If only the other side left, this one is
    // booked as usual with isWalkover set; if both left, each gives up.
    if (result.hasLeft[side])
        return Results::GiveUp(player, player.account, ladder, Now(player).number, clubs[other].team, side);
    // Scores are told away first whichever side is his; userSide says which one is his own. Of the
    // records, batters come before pitchers.
    Results::Played match{.ladder = ladder,
                          .innings = rule->innings,
                          .opponent = clubs[other].team,
                          .userSide = side,
                          .scores = {result.book.score(away), result.book.score(home)},
                          .isWalkover = result.hasLeft[other],
                          .records = {result.book.RecordsOf(side, false), result.book.RecordsOf(side, true)}};
    // A pattern that fails the check is left out, and the rest of the match is booked all the
    // same.
    if (Matches::IsSound(result.patterns[side])) match.pattern = result.patterns[side];  // it is his game's word
    for (auto& card : clubs[side].players) match.lineup[card.cardTID] = card.cardUID;
    booked[side] = Results::Book(player, match);
}

void ActionRoom::OnResultSeen(Session& player, Side side) {
    // Empty for a side that gave up or had no open match when the result came; such a side is sent
    // nothing.
    if (!booked[side]) return;
    const Results::Booked& pay = *booked[side];
    player.Send(Net::E_NETWORKMATCH_MATCH_END_MYCLUB{.accountExp = pay.accountExp,
                                                     .ladderRank = pay.rank,
                                                     .winPoint = pay.points,
                                                     .masteryPercent = pay.masteryPercent,
                                                     .rewards = pay.rewards,
                                                     .players = pay.players,
                                                     .wallet = pay.wallet});
}
}  // namespace Service::Ladder
