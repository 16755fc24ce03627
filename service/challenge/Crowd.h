#pragma once
#include <vector>

// What the neighbours do against a ranker on his day. Nothing of it is stored: it is the same whenever it is asked for.
namespace Service::Challenge {
enum GoalType { runs = 1, hits, wins };  // as RankBreakerAchieveGoalTBL numbers them

struct Challenger {
    int account = 0;
    int point = 0, matches = 0;
};
// Those who have played by then; `dayGone` is from 0 to 1.
std::vector<Challenger> CrowdOf(int rankerUID, int rankerAccount, int goalType, double dayGone);

struct Goal {
    int type = 0, point = 0;
};
// The neighbours need somebody's help: two good matches are missing.
Goal GoalOf(int rankerUID, int rankerAccount);
}  // namespace Service::Challenge
