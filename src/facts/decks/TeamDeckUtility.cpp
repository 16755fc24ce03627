#include "facts/decks/TeamDeckUtility.h"

#include "cards/PlayerBase.h"
#include "cards/utility/StatUtility.h"
#include "cards/xPlayerData.h"
#include "facts/decks/TeamDeckSlot.h"
#include "runtime/device/KeyValueStore.h"

namespace TeamDeckUtility {
bool TakeNewMark(const TeamDeckListTBLData& deck) {
    constexpr int neverSatisfied = 1, satisfiedOnce = 0;
    const std::string key = TeamDeck::Const::REGIST_PREFIX_NEW + deck.name;
    if (KeyValueStore::Settings().GetInt(key, neverSatisfied) != neverSatisfied) return false;
    KeyValueStore::Settings().SetInt(key, satisfiedOnce);
    return true;
}

bool GetNewSlot(std::span<const TeamDeckSlot> slots) {
    constexpr int unseen = 0, seen = 1;
    bool isAnyNew = false;
    for (auto& slot : slots) {
        const std::string key = TeamDeck::Const::REGIST_NEW_SLOT + std::to_string(slot.slotNum());
        if (slot.isRequirementLock() || KeyValueStore::Settings().GetInt(key, unseen) != unseen) continue;
        KeyValueStore::Settings().SetInt(key, seen);
        isAnyNew = true;
    }
    return isAnyNew;
}

void SetTeamDeck(const PlayerList& cards, std::span<const int> deckTIDs) {
    for (auto& card : cards) {
        if (!card) continue;
        card->InitTeamDeck();
        for (int slotNum = 1; int deckTID : deckTIDs) card->SetTeamDeck(slotNum++, deckTID);
    }
}

void SetTeamDeck(const PlayerList& cards, std::span<const TeamDeckData> decks) {
    for (auto& card : cards) {
        if (!card) continue;
        card->InitTeamDeck();
        for (size_t i = 0; i < decks.size(); ++i)
            if (auto deck = decks[i].tblData(); deck && TeamDeck::GainsFrom(*deck, TeamDeck::MemberOf(card.get())))
                card->SetTeamDeck(int(i) + 1, deck);
    }
}

std::vector<TeamDeckData> GetTeamDeckData(std::span<const int> deckTIDs) {
    std::vector<TeamDeckData> decks;
    for (int deckTID : deckTIDs) {
        const int slotNum = int(decks.size()) + 1;
        auto slot = TeamDeckSlotTBL::GetData(slotNum);
        decks.push_back({slotNum, deckTID, false, slot && slot->isContentsLock()});
    }
    return decks;
}

std::vector<TeamDeckData> GetTeamDeckData(std::span<const TeamDeckSlot> slots) {
    std::vector<TeamDeckData> decks;
    for (auto& slot : slots) decks.emplace_back(slot.teamDeckData()).isRequirementLock = slot.isRequirementLock();
    return decks;
}

const Event<>& onDeckLost() {
    static const Event<> event;
    return event;
}

void AddDeckBonus(std::span<const int> deckTIDs, std::span<Match::xPlayerData> players) {
    AddDeckBonus(GetTeamDeckData(deckTIDs), players);
}

void AddDeckBonus(std::span<const TeamDeckData> decks, std::span<Match::xPlayerData> players) {
    for (auto& player : players) {
        const TeamDeck::Member member = TeamDeck::MemberOf(player.BuildPlayer().get());
        for (auto& data : decks)
            if (auto deck = data.tblData(); deck && deck->statUnit() && TeamDeck::GainsFrom(*deck, member))
                Manage::Utility::AddAddStat(MyClub::PlayerStatus::TeamDeck, *deck->statUnit(), player);
    }
}
}  // namespace TeamDeckUtility
