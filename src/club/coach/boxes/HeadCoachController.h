#pragma once
#include "cards/items/ItemTBL.h"
#include "facts/club/coach/TeamHeadCoach.h"

// What the screens of the head coach do. The answers to it are received beside it.
namespace MyClub::HeadCoachController {
const TeamHeadCoach& headCoach();
const TeamHeadCoach& keptHeadCoach();
int64_t TicketCount(ItemEffectType ticket);
int TicketUID(ItemEffectType ticket);  // 0 when he has none

Row<MyClubHeadCoachCostData> NextDraw();  // what it costs; none where nobody can be drawn
void OnRecruit();
void OnRecruitIncludeHoldGrade();  // once more, while a candidate waits
void OnReContract();
void OnDetailBox();
// About the candidate; both ask first.
void OnContract();
void OnGiveup();
}  // namespace MyClub::HeadCoachController
