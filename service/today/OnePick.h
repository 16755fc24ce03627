#pragma once
#include <map>
#include <vector>

#include "service/server/Session.h"

// Each day people believe in one player of the league. What he does in his game earns them points, and the points of a
// week, Monday to Sunday, make a ranking. Days are numbered as Day::Today() does.
namespace Service::OnePick {
constexpr int daysAWeek = 7;
inline int MondayOf(int day) { return day - day % daysAWeek; }

int FirstOpenDay();                                       // the results of all days before it are out
const std::map<int, int>& PlayersOf(int day);             // who can be picked, by the person, and how popular he is
std::map<int, int> PickCounts(Session& player, int day);  // by whom people believe in
std::map<int, int> PicksOf(Session& player, int monday);  // his own of that week, by day
int PointsOf(int day, int playerTID);                     // 0 while the results aren't out
bool isRainedOut(int day, int playerTID);                 // told with the results

struct Ranked {
    int account = 0, points = 0;
    int rank = 0;  // those with as many points share one
};
// All who picked somebody between those days, neighbours too; the best first.
struct Ranking : std::vector<Ranked> {
    int RankOf(int64_t account) const;  // 0 for who isn't there
};
Ranking RankingOf(Session& player, int monday, int endDay);
}  // namespace Service::OnePick
