#pragma once
#include "protocol/packets/LadderRecordPackets.h"
#include "service/ladder/Points.h"

// The games that players have behind them on a ladder, the newest first.
namespace Service::Ladder::History {
using Game = MyClub::LadderRecentRecord;

std::vector<Game> Page(Session& player, LadderType ladder, int season, int size, int page);  // pages count from 1
int Count(Session& player, LadderType ladder, int season);
std::vector<int> LastOpponents(Session& player, LadderType ladder, int count);
int AgainstNeighboursToday(Session& player, LadderType ladder);
// What the players' matches have done to a neighbour.
struct Met {
    int win = 0, draw = 0, lose = 0;
    int points = 0;
};
std::map<int, Met> MetNeighbours(Session& player, LadderType ladder, int season);
std::map<int, Met> MetNeighbours(Session& player, LadderType ladder, DateTime until);  // in all seasons
void Add(Session& player, int64_t account, LadderType ladder, int season, const Game& game);
}  // namespace Service::Ladder::History
