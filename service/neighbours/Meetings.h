#pragma once
#include <map>

#include "service/neighbours/Diary.h"
#include "service/server/Session.h"

// What neighbours have played where players had a part in it: in brackets, and as rankers whose team a player has met.
// No date tells of that, so it is kept: by the day.
namespace Service::Neighbours::Meetings {
void Note(Store& store, int64_t account, Mode mode, const Tally& played, int64_t when);  // nothing for players
std::map<int, Tallies> Until(Store& store, DateTime moment);
}  // namespace Service::Neighbours::Meetings
