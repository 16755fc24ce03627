#include "facts/club/coach/CoachUtility.h"

#include "cards/club/Bonus.h"
#include "cards/utility/StatUtility.h"
#include "cards/xPlayerData.h"
#include "facts/club/coach/CoachRules.h"

void MyClub::Utility::OnActiveHeadCoach(int headCoachTID, std::span<Match::xPlayerData> players) {
    auto coach = MyClubHeadCoachKindTBL::GetData(headCoachTID);
    if (!coach) return;
    for (auto& player : players) {
        auto card = player.BuildPlayer();
        if (!card) continue;
        if (auto bonus = CoachRules::GetBonus(*coach, *card))
            Manage::Utility::AddAddStat(PlayerStatus::HeadCoach, ToStatUnit(bonus->addStat), player);
    }
}
