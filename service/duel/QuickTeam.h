#pragma once
#include "cards/PlayerBaseList.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "service/server/Session.h"

struct QuickMatchTeamData;

namespace Service::Duel {
// The team with which somebody plays a quick match: his club, or one of the league's.
struct QuickTeam {
    // What his game may choose. All else is as the service knows it.
    struct Choice {
        int quickTeamTID = 0, uniformTID = 0, starter = 0;
        const Net::ROOM_LINEUP& lineup;
    };
    // Refused for a team, a card or a place that he can't have.
    static QuickTeam Build(Session& player, const Choice& choice);
    static QuickTeam OfNeighbour(Store& store, int account);                               // his club
    static QuickTeam Described(const Net::E_NETWORKMATCH_MATCH_ENTER& room, size_t side);  // as both games were told
    static int OverallOf(Session& player, int quickTeamTID);

    // So many pitches have tired the starters. All others are fresh, as quick matches cost nothing.
    void Tire(int pitchCount);

    int quickTeamTID = 0, teamTID = 0;
    int uniformTID = 0;                      // its look
    int uniformEffectTID = 0, patchTID = 0;  // what helps a club; 0 for the league's teams
    int patchItemTID = 0;
    int starter = 0;  // the place of the pitcher who begins
    std::vector<Net::MATCH_PLAYER> players;
    std::vector<Net::MATCH_STAFF> staff;
    std::vector<Net::MATCH_TEAMDECK> decks;

private:
    void TakeClub(Session& player, const Choice& choice);
    void TakeLeagueTeam(const QuickMatchTeamData& row, const Choice& choice);
    void Add(const Shared<PlayerBase>& card, Net::MATCH_PLAYER entry, const Net::ROOM_LINEUP::Card& place);

    PlayerList cards;  // in the order of `players`
};
}  // namespace Service::Duel
