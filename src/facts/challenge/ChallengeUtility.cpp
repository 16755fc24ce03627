/*
 * Puts challenge data into words, with a ranker's value set into a text from the standards table
 * and a day turned into the number of its text, and tells whether an account is marked as a
 * ranker.
 */
#include "facts/challenge/ChallengeUtility.h"

#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/challenge/ChallengeTables.h"
#include "texts/ChallengeScene.h"

namespace Challenge {
namespace {
std::string RankText(int RankBreakerStandardData::*text, int rankType, int rankValue) {
    auto standard = RankBreakerStandardTBL::GetData(rankType);
    // A type that the table doesn't know still gives something to show: type 9 with value 120
    // becomes "9, 120".
    return standard ? Manage::Utility::GetStringFormat((*standard).*text, rankValue)
                    : Format("{0}, {1}", rankType, rankValue);
}

// The texts of a week begin on Monday, a season on Thursday.
int WeekDayText(WeekDay weekDay, int monday) {
    constexpr int week = 7;
    if (weekDay < WeekDay::Thu || weekDay > WeekDay::Wed) return 0;
    // Thursday is 1 and Monday 5, so Thursday gives (1 + 7 - 5) % 7 = 3, three texts after
    // Monday's. This needs the seven texts to be numbered in a row.
    return monday + (+weekDay + week - +WeekDay::Mon) % week;
}
}  // namespace

std::string GetRankerRankString(int rankType, int rankValue) {
    return RankText(&RankBreakerStandardData::stringTID, rankType, rankValue);
}
std::string GetRankerRankSubString(int rankType, int rankValue) {
    return RankText(&RankBreakerStandardData::stringMainMenu, rankType, rankValue);
}

int GetWeekDayFullNameID(WeekDay weekDay) { return WeekDayText(weekDay, Texts::monday); }
int GetWeekDayShortNameID(WeekDay weekDay) { return WeekDayText(weekDay, Texts::mon); }

bool IsRanker(int accountID) { return ChallengeManager::Inst().weeks.markUsers.Contains(accountID); }
}  // namespace Challenge
