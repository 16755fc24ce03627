#pragma once
#include "facts/challenge/Weeks.h"
#include "modes/challenge/weeks/RankBreakerHistorySceneUI.h"

namespace Challenge {
// Week 5 of a challenge that is made up, for the gallery and tests: the manager's own, on that day. The player, who is
// account 1, is the seventh of Friday's challengers.
Weeks& MakeUpWeek(WeekDay today);

Net::A_RANKBREAKER_INVITE MakeUpInvitations(InviteState state, WeekDay today);
PastWeek MakeUpPastWeek(int no);  // 1 to 4
std::vector<PastWeek::Page::TopRanker> MakeUpBestRankers();
}  // namespace Challenge
