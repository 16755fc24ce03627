#include "club/coach/CoachUtility.h"

#include "cards/utility/StatUtility.h"
#include "club/Bonus.h"
#include "club/coach/TeamHeadCoach.h"
#include "match/data/xPlayerData.h"

void MyClub::Utility::OnActiveHeadCoach(int headCoachTID, std::span<Match::xPlayerData> players) {
    TeamHeadCoach coach;
    if (!coach.ApplyCoach(headCoachTID, TeamHeadCoach::forever)) return;
    for (auto& player : players) {
        auto card = player.BuildPlayer();
        if (!card) continue;
        if (auto bonus = coach.GetBonus(*card))
            Manage::Utility::AddAddStat(PlayerStatus::HeadCoach, ToStatUnit(bonus->addStat), player);
    }
}
