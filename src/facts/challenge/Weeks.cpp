/*
 * Answers what the player can do in the challenges today, from the season, the account, the items
 * and the settings table, and hands out the waiting day rewards one at a time.
 */
#include "facts/challenge/Weeks.h"

#include "account/UserInfo.h"
#include "cards/items/ItemManager.h"
#include "facts/challenge/ChallengeTables.h"

namespace Challenge {
int Weeks::gameLevel() { return RankBreakerDefineTBL::GetData(RankBreakerDefineData::AI_Difficult); }
int Weeks::maxFreeCount() { return RankBreakerDefineTBL::GetData(RankBreakerDefineData::ChallengeFreeCount); }

Shared<ItemBase> Weeks::ticketItem() {
    return ItemManager::Inst().GetItemByEffectType(ItemEffectType::ChallengeTicket);
}

int64_t Weeks::ticketCount() {
    auto ticket = ticketItem();
    // Having no such item counts as having no tickets.
    return ticket ? ticket->itemCount() : 0;
}

int Weeks::todayRankerUID() const {
    auto ranker = todayRanker();
    return ranker ? ranker->uID : 0;
}

bool Weeks::isOwnDay() const {
    auto ranker = todayRanker();
    return ranker && ranker->accountID == UserInfo::Inst().accountID();
}

void Weeks::SetSelectRanker(const Shared<Ranker>& ranker) {
    // An empty pointer leaves the earlier choice in place.
    if (ranker) selRanker = ranker;
}

// Nobody has challenged a ranker whose day is still to come, and who has no rank has nobody around him.
bool Weeks::CheckMissionRanking(int rankerUID, bool isTopRank) const {
    auto ranker = season.GetRanker(rankerUID);
    if (!ranker) return false;
    // Days compare in season order, so on Friday (2) a ranker of Sunday (4) is still to come.
    if (todayWeekDay < ranker->weekDay) return true;
    auto mission = season.GetMission(rankerUID);
    if (!mission) return false;
    // An empty list is accepted only around a player without a rank; the best ones must have at
    // least one entry.
    return (!isTopRank && !mission->myRank) || !mission->GetRankers(isTopRank).empty();
}

std::optional<DayReward> Weeks::TakeDayReward() {
    if (dayRewards.empty()) return {};
    // Moved out before the erase, which destroys the front entry.
    DayReward first = std::move(dayRewards.front());
    dayRewards.erase(dayRewards.begin());
    return first;
}
}  // namespace Challenge
