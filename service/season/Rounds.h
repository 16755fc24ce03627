#pragma once
#include "protocol/packets/MatchReportPackets.h"
#include "protocol/packets/SeasonPackets.h"
#include "protocol/packets/SharedBlocks.h"
#include "service/matches/KeptMatches.h"
#include "service/season/Season.h"
#include "service/season/Stamina.h"

namespace Service::Season {
// A round whose games are all over. In the post-season it is the club's game alone.
struct Round {
    using Records = KeptMatches::Records;

    Game game;                              // the club's; stage and round are the season's, whatever is said here
    int playType = 0;                       // in which it began, as it travels
    std::map<int, int> lineup;              // with which it began: the card's UID for each design
    std::map<int, Stamina::State> stamina;  // with which its pitchers ended it, by UID
    Records own, opponent;
    Net::MATCH_PLAYPATTERN pattern;
    std::vector<Game> otherGames;
    Records others;
};

// What the answer tells of it.
struct Booked {
    State state;  // afterwards
    int paidGames = 0, addedGames = 0;
    int64_t accountExp = 0;
    std::vector<Net::MATCH_REWARD> rewards;
    std::vector<Net::GAMEMONEY> gained, wallet;
    std::vector<Net::SEASON_CARD_STATE> cards;
};

// Counts it, pays for it, and closes the club's game; refused without an open one, and for what can't be true. The
// pennant race goes on to its next round or to its result. A series stays where it is: its caller knows what follows.
Booked Book(Session& player, const Round& round);

}  // namespace Service::Season
