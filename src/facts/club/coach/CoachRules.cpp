#include "facts/club/coach/CoachRules.h"

#include "cards/club/Bonus.h"
#include "cards/tables/TeamGroupTBL.h"
#include "facts/club/MyClubLineupDefineTBL.h"
#include "runtime/base/Random.h"

namespace MyClub::CoachRules {
int Draw(int grade, int teamGroupTID, Random& chance) {
    auto grades = MyClubHeadCoachGradeTBL::GetDatas();
    if (grade == MyClubHeadCoachCostTBL::anyGrade)
        grade = grades[size_t(chance.Pick(grades, &MyClubHeadCoachGradeData::getPercent))].grade;
    auto all = MyClubHeadCoachKindTBL::GetDatas();
    const int clubs = int(TeamGroupTBL::GetListData().size());
    auto comes = [=](auto& coach) {
        const bool isAtHome = coach.allTeamApplied() || coach.teamGroupTID == teamGroupTID;
        return coach.grade != grade ? 0 : isAtHome ? clubs : 1;
    };
    return all[size_t(chance.Pick(all, comes))].TID;
}

bool IsPreferTeam(const MyClubHeadCoachKindData& coach, const PlayerBase& card) {
    return coach.allTeamApplied() || coach.teamGroupTID == card.teamGroupTID();
}

bool IsPreferPlayer(const PlayerBase& card, const MyClubHeadCoachEffectData& effect) {
    return std::ranges::any_of(effect.targets, [&](int targetTID) {
        auto target = MyClubLineupDefineTBL::GetData(targetTID);
        return target && target->IsAdjust(card);
    });
}

Row<MyClubHeadCoachStatData> GetBonus(const MyClubHeadCoachKindData& coach, const PlayerBase& card) {
    auto effect =
        MyClubHeadCoachEffectTBL::GetData(coach.TID, IsPreferTeam(coach, card) ? coach.preferID : coach.dispreferID);
    if (!effect || !IsPreferPlayer(card, *effect)) return {};
    return MyClubHeadCoachStatTBL::GetData(effect->addStatID);
}

void ApplyBuff(const MyClubHeadCoachKindData& coach, const PlayerList& cards) {
    for (auto& card : cards)
        if (auto bonus = GetBonus(coach, *card))
            card->MyClubSetHeadCoach(ToStatUnit(bonus->addStat), IsPreferTeam(coach, *card));
}
}  // namespace MyClub::CoachRules
