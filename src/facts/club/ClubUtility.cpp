#include "facts/club/ClubUtility.h"

#include "cards/club/MyClubInfo.h"
#include "cards/tables/PlayerTBL.h"
#include "cards/utility/StatUtility.h"
#include "cards/xPlayerData.h"
#include "facts/club/PromoteUtility.h"
#include "runtime/base/Format.h"

namespace MyClub {
void Utility::AddTraining(PlayerDetailStat stat, int value, Match::xPlayerData& player) {
    player.SetAddStat(+PlayerStatus::Training, stat, value);
}

void Utility::AddSkills(std::span<const Attribute> skills, Match::xPlayerData& player) {
    Attributes slots;
    for (int slot = 0; auto& skill : skills) slots.Build(slot++, skill.tID);
    Manage::Utility::AddAddStat(PlayerStatus::Attribute, slots.GetStat(), player);
}

void Utility::AddEnhancement(int cardTID, int level, Match::xPlayerData& player) {
    if (auto design = PlayerTBL::GetData(cardTID))
        Manage::Utility::SetAddStat(PlayerStatus::Enhance, GetEnhanceStat(design->cardKindTID, level), player);
}

int Utility::GetPlayerTIDByUIDAtInGameData(int cardUID, std::span<const Match::xPlayerData> players) {
    auto found = std::ranges::find(players, cardUID, &Match::xPlayerData::uniqueID);
    return found == players.end() ? 0 : found->cardTID;
}

PlayerList Utility::GetNeedConditionUpPlayers(PlayerList cards) {
    std::erase_if(cards, [](auto& card) { return !card->condition.isNeedUp(); });
    return cards;
}

std::string Utility::GetWinRateString(int wins, int losses) {
    return Format("{0:.000}", wins + losses > 0 ? float(wins) / float(wins + losses) : 0.f);
}
}  // namespace MyClub
