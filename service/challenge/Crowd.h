#pragma once
#include <vector>

// Whom of the neighbours a day brings against its ranker, and what they do. It follows from the day alone.
namespace Service::Challenge {
enum GoalType { runs = 1, hits, wins };  // as RankBreakerAchieveGoalTBL numbers them

struct CrowdMatch {
    int PointsFor(int goalType) const { return goalType == runs ? runsScored : goalType == hits ? hitsMade : isWon; }

    int runsScored = 0, hitsMade = 0;
    bool isWon = false;
};
// Of one of them; `dayGone` is from 0 to 1. Days count as Day::Today does.
std::vector<CrowdMatch> MatchesOf(int account, int day, double dayGone = 1);

struct Challenger {
    int account = 0;
    int point = 0, matches = 0;
};
std::vector<Challenger> CrowdOf(int day, int rankerAccount, int goalType, double dayGone);  // who have played by then

int GoalTypeOf(int day);
// One day in three they reach it alone. On the others two good matches are missing at most.
int GoalPointOf(int day, int rankerAccount, int goalType);
}  // namespace Service::Challenge
