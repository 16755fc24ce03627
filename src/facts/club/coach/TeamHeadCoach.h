#pragma once
#include <climits>
#include <map>

#include "cards/PlayerBaseList.h"
#include "facts/club/coach/CoachTables.h"
#include "foundation/timers/ExpireTimer.h"

namespace MyClub {
// A line of a coach's table: a group of players, and what he adds to them.
struct TeamHeadCoachStat {
    int GetStat(PlayerStat stat) const { return addedStats[size_t(stat)]; }

    std::string targetTxt;
    std::array<int, +PlayerStat::Max> addedStats{};
    bool isPitcher = false;
};

struct TeamHeadAppliedStat {
    std::vector<TeamHeadCoachStat> pitcherStats, batterStats;
};

// The coach under contract, or a candidate. One whose contract is over stays, for a renewal, but adds nothing.
class TeamHeadCoach {
public:
    using RecruitType = MyClub::RecruitType;
    static constexpr int forever = INT_MAX;  // seconds: a candidate waits

    bool ApplyCoach(int kindTID, int expireSeconds);  // whether there is such a coach
    void Reset() { ApplyCoach(0, 0); }                // the steps of the prices stay

    bool isValid() const { return bool(coachInfo); }
    bool isExpire() const { return coachInfo && remainTime.isExpire(); }
    bool isUnderContract() const { return coachInfo && !remainTime.isExpire(); }
    bool isSpecial() const;  // of the highest grade
    int TID() const { return coachInfo ? coachInfo->TID : 0; }

    void ApplyBuff(const PlayerList& cards) const;  // while his contract runs
    static void ClearBuff(const PlayerList& cards);

    void InitRecruitSteps();
    void SetRecruitType(RecruitType type, int step) { recruitSteps[type] = step; }
    int GetRecruitStep(RecruitType type) const;  // -1 before the club is loaded

    std::string coachNameIncludedGrade() const;
    std::string recruitDesc() const;
    std::string appliedTeamListDesc() const;

    Row<MyClubHeadCoachKindData> coachInfo;
    int expireTime = 0;  // seconds, as they were granted
    ExpireTimer remainTime;
    Row<MyClubHeadCoachEffectData> preferEff, dispreferEff;
    TeamHeadAppliedStat preferStat, nonPreferStat;
    Row<MyClubHeadCoachCostData> recentlyPurchased;  // what the candidate cost

private:
    std::map<RecruitType, int> recruitSteps;
};
}  // namespace MyClub
