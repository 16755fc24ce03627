#pragma once
#include <array>
#include <string>
#include <vector>

#include "cards/PlayerPosition.h"
#include "match/records/PlayerBaseRecordTBL.h"

namespace Today {
// Someone in the lineup of a game of the league.
struct TodayModePlayerData {
    static constexpr int startPitcherTurn = 10, lastTurn = 19;  // 11 to 19 bat

    TodayModePlayerData(int teamTID, int turn, int playerTID, const std::string& position);

    int teamTID, playerTID, turn;
    int cardTID;  // 0 when he has none
    PlayerPosition playerPosition{};
    std::array<float, +PlayerBaseRecord::Max> liveRecord{};
};

struct TodayModeLiveRoster {
    TodayModePlayerData* GetPlayerByTID(int playerTID);

    std::vector<TodayModePlayerData> todayModePlayers;
};
}  // namespace Today
