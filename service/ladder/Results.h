#pragma once
#include "protocol/packets/LadderMatchPackets.h"
#include "service/ladder/Points.h"
#include "service/matches/KeptMatches.h"

// The end of a match: the one place where it comes to count. Whoever calls this closes the open match in the same
// transaction.
namespace Service::Ladder::Results {
struct Played {
    LadderType ladder = LadderType::Highlight;
    int innings = 9;
    Net::VERSUS_TEAM opponent;
    size_t userSide = 0;
    Net::BothSides<int> scores{};
    bool isWalkover = false;    // the other has left: this one has won, whatever the score
    std::map<int, int> lineup;  // the card's UID for each design
    KeptMatches::Records records;
    Net::MATCH_PLAYPATTERN pattern;
};

struct Booked {
    std::vector<Net::VERSUS_PLAYER_EXP> players;
    int64_t accountExp = 0;
    int rank = 0, points = 0;  // afterwards
    int masteryPercent = 0;
    std::vector<Net::MATCH_REWARD> rewards;
    std::vector<Net::GAMEMONEY> wallet;
};
Booked Book(Session& player, const Played& match);
int GoldFor(LadderType ladder, Outcome outcome);  // before mastery and hot times add to it

// One that was left for too long is lost, in the season that ran then.
void GiveUp(Session& player, int64_t account, LadderType ladder, int season, const Net::VERSUS_TEAM& opponent,
            size_t userSide);
}  // namespace Service::Ladder::Results
