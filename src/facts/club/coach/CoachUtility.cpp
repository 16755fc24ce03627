#include "facts/club/coach/CoachUtility.h"

#include "cards/club/Bonus.h"
#include "cards/utility/StatUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "cards/xPlayerData.h"
#include "facts/club/coach/CoachRules.h"
#include "texts/Staff.h"

void MyClub::Utility::AddCoachBonus(int headCoachTID, std::span<Match::xPlayerData> players) {
    auto coach = MyClubHeadCoachKindTBL::GetData(headCoachTID);
    if (!coach) return;
    for (auto& player : players) {
        auto card = player.BuildPlayer();
        if (!card) continue;
        if (auto bonus = CoachRules::GetBonus(*coach, *card))
            Manage::Utility::AddAddStat(PlayerStatus::HeadCoach, ToStatUnit(bonus->addStat), player);
    }
}

std::string MyClub::Utility::TitleOfHelped(const MyClubHeadCoachKindData& coach, bool isHisClub) {
    if (coach.allTeamApplied()) return Manage::Utility::GetString(Texts::forEveryPlayer);
    return Manage::Utility::GetStringFormat(isHisClub ? Texts::forPlayersOf : Texts::forAllOtherPlayers,
                                            Manage::Utility::GetTeamName(coach.teamTID, false, true));
}
