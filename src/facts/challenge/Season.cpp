/*
 * Holds the rankers and missions of a season and works out when it starts and ends. Both lists are
 * searched from the front by one shared helper, and a ranker and his mission have the same uID.
 * Entries are shared, so a change made through a returned one shows in the season.
 */
#include "facts/challenge/Season.h"

#include <algorithm>

#include "runtime/base/Clock.h"

namespace Challenge {
namespace {
template <class T, class Key>
Shared<T> FirstWith(const std::vector<Shared<T>>& list, Key T::*key, Key wanted) {
    auto found = std::ranges::find_if(list, [&](auto& entry) { return (*entry).*key == wanted; });
    return found == list.end() ? Shared<T>() : *found;
}

template <class T>
Shared<T> FirstOrNew(std::vector<Shared<T>>& list, int uID, bool& isCreate) {
    auto entry = FirstWith(list, &T::uID, uID);
    // Tells the caller that the entry is new and has nothing but its uID filled in.
    isCreate = !entry;
    if (!isCreate) return entry;
    list.push_back(MakeShared<T>());
    list.back()->uID = uID;
    return list.back();
}
}  // namespace

std::vector<MainMenu::Ranker>& Mission::GetRankers(bool isTopRank) {
    bool isCreate;
    return rankers.Get(isTopRank, isCreate);
}

bool Season::isStandBy() const { return Clock::Now() < start; }
bool Season::isOverTime() const { return end < Clock::Now(); }

void Season::SetStartTime(int remainSeconds) {
    start = Clock::Now() + TimeSpan::FromSeconds(remainSeconds);
    // A season that began a day ago comes with -86400 seconds: its start is yesterday and its end
    // five days from now.
    end = start + TimeSpan::FromDays(seasonPeriod);
}

Shared<Ranker> Season::FindRanker(WeekDay weekDay) const { return FirstWith(lstRanker, &Ranker::weekDay, weekDay); }
Shared<Ranker> Season::GetRanker(int uID) const { return FirstWith(lstRanker, &Ranker::uID, uID); }
Shared<Mission> Season::GetMission(int uID) const { return FirstWith(lstMission, &Mission::uID, uID); }
Shared<Ranker> Season::GetRanker(int uID, bool& isCreate) { return FirstOrNew(lstRanker, uID, isCreate); }
Shared<Mission> Season::GetMission(int uID, bool& isCreate) { return FirstOrNew(lstMission, uID, isCreate); }

void Season::Sort() {
    // Call this once the days are filled in, since new rankers are added at the end whatever their
    // day. Those with the same day keep their order.
    std::ranges::stable_sort(lstRanker, {}, [](auto& ranker) { return ranker->weekDay; });
}
}  // namespace Challenge
