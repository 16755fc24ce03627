#pragma once
#include "cards/PlayerBaseList.h"
#include "facts/club/coach/CoachTables.h"

class Random;

// Who comes as head coach, whom he helps, and how much.
namespace MyClub::CoachRules {
// Of that grade, or for anyGrade by the odds of the grades. Every other one knows that club.
int Draw(int grade, int teamGroupTID, Random& chance);

bool IsPreferTeam(const MyClubHeadCoachKindData& coach, const PlayerBase& card);
bool IsPreferPlayer(const PlayerBase& card, const MyClubHeadCoachEffectData& effect);  // his slot is among its targets
Row<MyClubHeadCoachStatData> GetBonus(const MyClubHeadCoachKindData& coach, const PlayerBase& card);
// Cards that he doesn't help keep what they had: clear first.
void ApplyBuff(const MyClubHeadCoachKindData& coach, const PlayerList& cards);
}  // namespace MyClub::CoachRules
