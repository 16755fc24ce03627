#pragma once
#include "protocol/packets/VersusRecordPackets.h"
#include "service/ladder/Points.h"

// The games that players have behind them on a ladder, the newest first.
namespace Service::Ladder::History {
using Game = MyClub::VersusRecentRecord;

std::vector<Game> Page(Session& player, VersusType ladder, int season, int size, int page);  // pages count from 1
int Count(Session& player, VersusType ladder, int season);
std::vector<int> LastOpponents(Session& player, VersusType ladder, int count);
void Add(Session& player, int64_t account, VersusType ladder, int season, const Game& game);
}  // namespace Service::Ladder::History
