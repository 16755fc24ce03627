#include "modes/today/TodayModeLiveRoster.h"

#include <algorithm>

#include "modes/today/TodayModeUtility.h"

namespace Today {
// "1" and then the number of the position, or D, H and R for who only bats or runs.
static PlayerPosition ToPosition(const std::string& position) {
    bool hasNumber = position.size() == 2 && position[1] >= '1' && position[1] <= '9';
    return hasNumber ? PlayerPosition(position[1] - '0') : PlayerPosition::DH;
}

TodayModePlayerData::TodayModePlayerData(int teamTID, int turn, int playerTID, const std::string& position)
    : teamTID(teamTID),
      playerTID(playerTID),
      turn(turn),
      cardTID(TodayModeUtility::GetLivePlayerTIDtoCardTID(playerTID)),
      playerPosition(ToPosition(position)) {
    if (auto record = PlayerBaseRecordTBL::GetData(cardTID)) liveRecord = record->baseRecord;
}

TodayModePlayerData* TodayModeLiveRoster::GetPlayerByTID(int playerTID) {
    auto player = std::ranges::find(todayModePlayers, playerTID, &TodayModePlayerData::playerTID);
    return player == todayModePlayers.end() ? nullptr : &*player;
}
}  // namespace Today
