#include "facts/today/TodayModeLiveRoster.h"

#include <algorithm>

#include "cards/tables/PlayerTBL.h"
#include "facts/today/TodayModeUtility.h"

namespace Today {
TodayModePlayerData::TodayModePlayerData(int teamTID, int turn, int playerTID, PlayerPosition position)
    : teamTID(teamTID),
      playerTID(playerTID),
      turn(turn),
      cardTID(TodayModeUtility::GetLivePlayerTIDtoCardTID(playerTID)),
      playerPosition(position) {
    SetBaseRecord();
}

// "1" and then the number of the position, or D, H and R for who only bats or runs.
PlayerPosition TodayModePlayerData::ToPosition(const std::string& text) {
    bool hasNumber = text.size() == 2 && text[1] >= '1' && text[1] <= '9';
    return hasNumber ? PlayerPosition(text[1] - '0') : PlayerPosition::DH;
}

void TodayModePlayerData::SetCard(int newCardTID) {
    auto card = PlayerTBL::GetData(newCardTID);
    cardTID = newCardTID;
    playerTID = card ? card->playerTID : 0;
    SetBaseRecord();
}

void TodayModePlayerData::SetBaseRecord() {
    if (auto record = PlayerBaseRecordTBL::GetData(cardTID)) liveRecord = record->baseRecord;
}

void TodayModeLiveRoster::Add(const TodayModePlayerData& player) {
    if (!GetPlayerByTID(player.playerTID)) todayModePlayers.push_back(player);
}

TodayModePlayerData* TodayModeLiveRoster::GetPlayerByTID(int playerTID) {
    auto player = std::ranges::find(todayModePlayers, playerTID, &TodayModePlayerData::playerTID);
    return player == todayModePlayers.end() ? nullptr : &*player;
}

TodayModePlayerData* TodayModeLiveRoster::GetPlayerByTurn(int turn) {
    auto player = std::ranges::find(todayModePlayers, turn, &TodayModePlayerData::turn);
    return player == todayModePlayers.end() ? nullptr : &*player;
}

bool TodayModeLiveRoster::ContainsPosition(PlayerPosition position) const {
    return std::ranges::count(todayModePlayers, position, &TodayModePlayerData::playerPosition);
}

const TodayModePlayerData* TodayModeLiveRoster::startPitcher() const {
    auto player =
        std::ranges::find(todayModePlayers, TodayModePlayerData::startPitcherTurn, &TodayModePlayerData::turn);
    return player == todayModePlayers.end() ? nullptr : &*player;
}

std::vector<TodayModePlayerData> TodayModeLiveRoster::batters() const {
    auto players = todayModePlayers;
    std::erase_if(players, [](auto& player) { return player.isPitcher(); });
    std::ranges::stable_sort(players, {}, &TodayModePlayerData::turn);
    return players;
}
}  // namespace Today
