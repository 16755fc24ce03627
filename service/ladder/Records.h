#pragma once
#include "protocol/packets/LadderPlayPackets.h"
#include "protocol/packets/PlayCounters.h"
#include "service/ladder/Ladder.h"

// What clubs and their cards do on the ladders, season by season.
namespace Service::Ladder::Records {
struct Line {
    static constexpr int wholeClub = 0;

    int season = 0;
    int cardUID = wholeClub, cardTID = 0;  // its design at last: the card may be gone
    bool isPitcher = false;
    Net::PlayCounters counters{};
};
std::vector<Line> All(Session& player, int64_t account, LadderType ladder);
std::vector<Line> Of(Session& player, int64_t account, LadderType ladder, const Season& season);  // or a neighbour
void Add(Session& player, LadderType ladder, const Line& line);

// Those of cards, as the game reads them: not the whole club's, and no counter beyond what fits.
std::vector<Net::MATCH_SEASON_RECORD> Told(const std::vector<Line>& lines, bool isPitcher);
}  // namespace Service::Ladder::Records
