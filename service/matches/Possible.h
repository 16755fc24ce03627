#pragma once
#include <map>

#include "protocol/packets/MatchReportPackets.h"
#include "protocol/packets/PlayCounters.h"
#include "service/server/Server.h"

struct PlayTypeSettingData;

// What a match can have come to, whichever mode it was played in. Most are played and reported by the player's own
// game, so nobody else has seen them.
namespace Service::Matches {
constexpr int mostOfAMatch = 255;  // runs, outs or anything else, of a side or a card: so all sums can still be told
inline bool isCount(int value) { return value >= 0 && value <= mostOfAMatch; }

// One side, and what all its players did together.
struct SideOfMatch {
    int innings = 0;  // that it lasted at most
    int runs = 0, otherRuns = 0;
    Net::PlayCounters batting{}, pitching{};
};
bool IsPossible(const SideOfMatch& side);
Net::PlayCounters SumOf(const std::vector<Net::MATCH_RECORD>& records);

// Far less than anybody needs for a whole match, however fast he lets the computer play it.
double LeastSeconds(int firstInning, int runs);

// Since when each player has been at the match that his game will report: one in each mode. Nobody outside can end the
// service, so a match that began before it did has lasted long enough.
class Beginnings : public Ongoing {
public:
    enum class Mode { QuickMatch, Season, Highlight, Challenge, Placement };

    explicit Beginnings(Server& server) : server(server) {}

    void Note(int64_t account, Mode mode) { began[{account, mode}] = server.playSeconds(); }
    // Refuses a match that is over sooner than it can be. It stays open.
    void CheckTime(int64_t account, Mode mode, const PlayTypeSettingData& length, int runs) const;

private:
    Server& server;
    std::map<std::pair<int64_t, Mode>, double> began;
};
}  // namespace Service::Matches
