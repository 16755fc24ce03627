/*
 * Picks the recommendations out of the players that can be picked, finds one of them by person,
 * records the day's choice and adds up a week's points.
 */
#include "facts/today/PickData.h"

#include <numeric>

namespace Today {
// Without anybody to recommend the earlier ones stay.
void TodayModeData::SetRecommendList() {
    if (dicLastDay.empty()) return;
    recommendList.clear();
    for (auto& [cardTID, player] : dicLastDay) recommendList.push_back(player);
    // Stable, so players with equal points stay in the map's order, by cardTID.
    std::ranges::stable_sort(recommendList, std::greater(), &PickPlayerData::point);
    // Of 12 players 9 stay; of 5 all do, as the minimum keeps resize from adding blank ones.
    recommendList.resize(std::min(recommendList.size(), MAX_RECOMMEND_COUNT));
}

PickPlayerData* TodayModeData::GetPlayerByPlayerTID(int playerTID) {
    auto found = std::ranges::find_if(dicLastDay, [=](auto& each) { return each.second.playerTID == playerTID; });
    return found == dicLastDay.end() ? nullptr : &found->second;
}

void TodayModeData::SetTodayChoice(const PickPlayerData& player) {
    todayChoice.Set(player);
    // A day that isn't in choiceList yet is not added.
    for (auto& choice : choiceList)
        if (choice.pickDate.date() == player.pickDate.date()) choice.Set(player);
}

int PickWeeklyResultInfo::point() const {
    return std::accumulate(playerList.begin(), playerList.end(), 0,
                           [](int sum, auto& player) { return sum + player.point; });
}
}  // namespace Today
