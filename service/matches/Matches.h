#pragma once
#include <set>

#include "protocol/packets/MatchReportPackets.h"
#include "protocol/packets/PlayCounters.h"
#include "service/server/Session.h"

// What a match leaves behind, whichever mode it was played in.
namespace Service::Matches {
// Quick matches count by opponent, as QuickMatch::Mode does; all games of the club count together.
constexpr int againstComputer = 0, quickMatchKinds = 3, clubPlay = 3;

// A match that is over, from the player's side.
struct Report {
    int play = againstComputer;
    int team = 0;  // as its mode numbers teams
    int innings = 0;
    int ownScore = 0, otherScore = 0;
    bool hasLeft = false;     // who leaves before the end has lost
    bool isWalkover = false;  // and there the other one has won, whatever the score
    float partPlayed = 1;     // of one that was given up, with the half inning that was on: it pays as much
    std::set<int> ownCards;   // as the service knows them
    std::vector<Net::MATCH_RECORD> batters, pitchers;
    Net::MATCH_PLAYPATTERN pattern;

    // Less is no match and no win for a mission.
    bool isHalfPlayed() const { return partPlayed > 0.5f; }
    int lead() const {
        if (hasLeft) return -1;
        return isWalkover ? std::max(ownScore - otherScore, 1) : ownScore - otherScore;
    }
};

struct Pay {
    int64_t accountExp = 0;
    std::vector<Net::MATCH_REWARD> rewards;
};

// Counts it for records, habits, experience and missions; one that can't be true is refused. The mode sees to it that
// this happens once: it closes its open match in the same transaction.
Pay Book(Session& player, const Report& report);
Pay Book(Session& player, const Report& report, int accountExp);  // for a mode with a pay of its own

bool IsSound(const Net::MATCH_PLAYPATTERN& pattern);

// All that his pitchers or batters did in that kind of play.
Net::PlayCounters Counters(Store& store, int account, int play, bool isPitcher);
}  // namespace Service::Matches
