#include "facts/decks/TeamDeckManager.h"

#include "facts/decks/TeamDeckPlace.h"

void TeamDeckManager::Initialize() {
    slotGroup.Initialize([this] { return GetRecommend(); });
    storage.checkConditionsDel = [this](auto& deck) { return CheckConditions(deck); };
}

void TeamDeckManager::Initialize(std::span<const TeamDeckData> decks, PlayerList cards, Action<> onAutoUnequip) {
    Initialize();
    slotGroup.onAutoUnequip = std::move(onAutoUnequip);
    SetTargetPlayers(std::move(cards));
    SetTeamDeckDatas(decks);
}

void TeamDeckManager::SetTargetPlayers(PlayerList cards) {
    targetPlayers = std::move(cards);
    Update();
}

void TeamDeckManager::PacketToData(const std::vector<TeamDeckSlotPacket>& slots) {
    for (auto& told : slots) {
        TeamDeckSlot* slot = slotGroup[told.slotNumber];
        if (!slot) continue;
        slot->isRequirementServerLock = !told.isOpen;
        if (told.deckTID == 0)
            slot->Unequip();
        else if (auto* deck = storage.Find(told.deckTID))
            slot->Equip(*deck);
    }
    Update();
    changed.Raise();
}

void TeamDeckManager::Unequip(std::span<const int> slotNumbers) {
    for (int slotNum : slotNumbers) slotGroup.Unequip(slotNum);
    Update();  // another may be recommended now
    changed.Raise();
}

void TeamDeckManager::SetTeamDeckDatas(std::span<const TeamDeckData> decks) {
    for (auto& data : decks) {
        TeamDeckSlot* slot = slotGroup[data.slotNum];
        if (!slot) continue;
        slot->isRequirementServerLock = data.isRequirementLock;
        auto* deck = storage.Find(data.teamDeckTID);
        deck ? slot->Equip(*deck) : slot->Unequip();
    }
}

std::vector<TeamDeckData> TeamDeckManager::teamDeckDatas() const {
    std::vector<TeamDeckData> decks;
    for (auto& slot : slotGroup.slots) decks.push_back(slot.teamDeckData());
    return decks;
}

StatUnit TeamDeckManager::BonusAfterChange(int cardUID, const TeamDeck::Member& changed) const {
    StatUnit bonus;
    const auto card = std::ranges::find_if(targetPlayers, [&](auto& player) { return player->cardUID == cardUID; });
    if (card == targetPlayers.end()) return bonus;
    auto lineup = TeamDeck::MembersOf(targetPlayers);
    lineup[size_t(card - targetPlayers.begin())] = changed;
    for (auto& slot : slotGroup.slots)
        if (slot.item && slot.item->statUnit() && TeamDeck::GainsFrom(*slot.item->tblData, changed) &&
            TeamDeck::Evaluate(*slot.item->tblData, lineup).isSatisfied)
            bonus.AddTo(*slot.item->statUnit());
    return bonus;
}

std::vector<const TeamDeckStorageItem*> TeamDeckManager::LostWith(std::span<const TeamDeck::Member> lineup) const {
    std::vector<const TeamDeckStorageItem*> lost;
    for (auto& slot : slotGroup.slots)
        if (slot.item && !TeamDeck::Evaluate(*slot.item->tblData, lineup).isSatisfied) lost.push_back(slot.item);
    return lost;
}

std::string TeamDeckManager::NamesOfLost(const PlayerList& lineup) const {
    std::string names;
    for (auto* deck : LostWith(TeamDeck::MembersOf(lineup))) names += (names.empty() ? "" : ", ") + deck->name();
    return names;
}

void TeamDeckManager::Update() {
    recommendItems.clear();
    members = TeamDeck::MembersOf(targetPlayers);
    storage.Update();
    slotGroup.Update();
}

TeamDeck::Standing TeamDeckManager::CheckConditions(const TeamDeckListTBLData& deck) const {
    auto result = TeamDeck::Evaluate(deck, members);
    TeamDeck::Standing standing{.isSatisfied = result.isSatisfied, .targetCounts = std::move(result.counts)};
    for (size_t place : result.applied) standing.targetPlayers.push_back(targetPlayers[place]);
    return standing;
}

TeamDeckStorageItem* TeamDeckManager::GetRecommend() {
    TeamDeckStorageItem* best = nullptr;
    for (auto& deck : storage.items) {
        if (!deck.isSatisfied || slotGroup.IsEquip(deck)) continue;
        if (std::ranges::count(recommendItems, deck.group(), &TeamDeckStorageItem::group) > 0) continue;
        if (!best || deck.grade() > best->grade()) best = &deck;
    }
    if (best) recommendItems.push_back(best);
    return best;
}
