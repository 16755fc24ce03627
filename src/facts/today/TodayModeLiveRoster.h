#pragma once
#include <array>
#include <string>
#include <vector>

#include "cards/PlayerPosition.h"
#include "cards/records/PlayerBaseRecordTBL.h"

namespace Today {
// Someone in the lineup of a game of the league.
struct TodayModePlayerData {
    static constexpr int startPitcherTurn = 10, firstTurn = 11, lastTurn = 19;

    TodayModePlayerData(int teamTID, int turn, int playerTID, PlayerPosition position);
    static PlayerPosition ToPosition(const std::string& text);  // as the league writes it
    void SetCard(int cardTID);                                  // with its person and its record
    bool isPitcher() const { return turn % 10 == 0; }

    int teamTID, playerTID, turn;
    int cardTID;  // 0 when he has none
    PlayerPosition playerPosition;
    std::array<float, +PlayerBaseRecord::Max> liveRecord{};

private:
    void SetBaseRecord();
};

struct TodayModeLiveRoster {
    void Add(const TodayModePlayerData& player);  // each person once
    TodayModePlayerData* GetPlayerByTID(int playerTID);
    TodayModePlayerData* GetPlayerByTurn(int turn);
    bool ContainsPosition(PlayerPosition position) const;
    const TodayModePlayerData* startPitcher() const;   // none when nobody is named
    std::vector<TodayModePlayerData> batters() const;  // in their turn

    std::vector<TodayModePlayerData> todayModePlayers;
};
}  // namespace Today
