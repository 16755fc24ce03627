/*
 * Adds the head coach's bonus to the match players whose cards earn one; an unknown coach changes
 * nothing.
 */
#include "club/coach/CoachUtility.h"

#include "cards/utility/StatUtility.h"
#include "club/Bonus.h"
#include "club/coach/CoachRules.h"
#include "match/data/xPlayerData.h"

void MyClub::Utility::OnActiveHeadCoach(int headCoachTID, std::span<Match::xPlayerData> players) {
    auto coach = MyClubHeadCoachKindTBL::GetData(headCoachTID);
    if (!coach) return;
    for (auto& player : players) {
        // The rules judge a card, so one is built from the match data first.
        auto card = player.BuildPlayer();
        if (!card) continue;
        if (auto bonus = CoachRules::GetBonus(*coach, *card))
            Manage::Utility::AddAddStat(PlayerStatus::HeadCoach, ToStatUnit(bonus->addStat), player);
    }
}
