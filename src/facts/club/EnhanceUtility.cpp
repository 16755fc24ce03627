#include "facts/club/EnhanceUtility.h"

#include <algorithm>

#include "cards/Roster.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/growth/GrowthRules.h"
#include "cards/items/ItemManager.h"
#include "engine/core/GameGlobal.h"
#include "facts/club/BuffManager.h"
#include "facts/club/PromoteUtility.h"

namespace MyClub::Utility {
namespace {
// Decks ask for levels too.
void ExchangeDeckBonus(StatUnit& stat, PlayerBase& card, int level) {
    const auto* now = card.myClubTeamDeck();
    if (!now) return;
    const auto then = BuffManager::Decks().BonusAfterChange(card.cardUID, {card.playerData(), level});
    for (size_t i = 0; i < stat.detailStats.size(); ++i)
        stat.detailStats[i] += then.detailStats[i] - now->detailStats[i];
}
}  // namespace

PlayerList GetEnhanceCard(const PlayerList& cards) {
    PlayerList found;
    for (auto& card : cards)
        if (card->myClubInfo && card->myClubInfo->enhance.isEnhance() &&
            IsEqualCard(card->cardTID(), card->cardUID, cards))
            found.push_back(card);
    return found;
}

bool IsEqualCard(int cardTID, int cardUID, const PlayerList& cards) {
    return std::ranges::any_of(cards,
                               [&](auto& card) { return card->cardTID() == cardTID && card->cardUID != cardUID; });
}

PlayerList GetMatEnhanceCard(const PlayerBase& card, const Roster& roster) {
    auto copies = roster.GetPlayers();
    std::erase_if(copies,
                  [&](auto& other) { return other->cardTID() != card.cardTID() || other->cardUID == card.cardUID; });
    return copies;
}

int GetEnhanceLevel(const PlayerBase& card) { return card.myClubInfo ? card.myClubInfo->enhance.count : 0; }

int64_t GetProtectionCount() {
    auto ticket = ItemManager::Inst().GetItemByEffectType(ItemEffectType::EnhanceProtect);
    return ticket ? ticket->itemCount() : 0;
}

StatUnit GetOriginCardStat(PlayerBase& card) {
    StatUnit sum;
    if (auto* base = card.baseStatus()) sum.AddTo(*base);
    for (int layer = 0; layer < +PlayerStatus::Max; ++layer)
        if (auto* added = card.MyClubStatus(PlayerStatus(layer))) sum.AddTo(*added);
    return sum;
}

StatUnit GetEnhanceCardPredictStat(PlayerBase& card, int level) {
    auto stat = GetOriginCardStat(card);
    if (auto effect = MyClubEnhanceEffectTBL::GetData(card.cardKindTID(), level)) effect->AddTo(stat);
    ExchangeDeckBonus(stat, card, level);
    return stat;
}

StatUnit GetStatBeforeEnhance(PlayerBase& card, int prevLevel) {
    auto stat = GetOriginCardStat(card);
    auto then = GetEnhanceStat(card.cardKindTID(), prevLevel);
    auto now = GetEnhanceStat(card.cardKindTID(), GetEnhanceLevel(card));
    for (size_t i = 0; i < stat.detailStats.size(); ++i)
        stat.detailStats[i] += then.detailStats[i] - now.detailStats[i];
    ExchangeDeckBonus(stat, card, prevLevel);
    return stat;
}

std::optional<int> GetEnhanceChance(const PlayerBase& card, const PlayerBase& copy, int failurePoints) {
    return Growth::EnhanceChance(card.cardKindTID(), GetEnhanceLevel(card), GetEnhanceLevel(copy), failurePoints);
}

int GetCustomCardOverall(bool isPitcher, const StatUnit& stat) {
    auto& ratings = Growth::MainStats(isPitcher);
    int sum = 0;
    for (auto rating : ratings) sum += stat.Get(rating);
    return std::max(sum / int(ratings.size()), GameGlobal::minStatusLimit());
}
}  // namespace MyClub::Utility
