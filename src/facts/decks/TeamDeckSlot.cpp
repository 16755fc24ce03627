#include "facts/decks/TeamDeckSlot.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "texts/TeamDecks.h"

bool TeamDeckSlot::isLevelLock() const { return tblData->IsLevelLock(UserInfo::Inst().account.accountLevel()); }

std::string TeamDeckSlot::contentsLockDesc() const {
    return Manage::Utility::GetStringFormat(tblData->levelUnlock ? Texts::slotOpensAtLevel : Texts::notOnOffer,
                                            tblData->unlockLevel);
}

std::string TeamDeckSlot::conditionLockDesc() const {
    if (isLevelLock()) return Manage::Utility::GetStringFormat(Texts::slotOpensWhenLevel, tblData->unlockLevel);
    return Manage::Utility::GetString(isPurchaseLock() ? Texts::buySlotForDeck : Texts::slotFreeChooseDeck);
}

TeamDeckData TeamDeckSlot::teamDeckData() const {
    return {slotNum(), item ? item->TID() : 0, isRequirementServerLock, isContentsLock()};
}

bool TeamDeckSlot::AbleChange(const TeamDeckStorageItem& candidate) const {
    if (!candidate.isSatisfied) return false;
    if (!owner->IsEquippedSameGroup(candidate.group())) return true;
    if (!isEquipped()) return false;
    if (item->uiGroup() == candidate.uiGroup()) return item->TID() != candidate.TID();
    return item->group() == candidate.group() && !candidate.isEquip();
}

void TeamDeckSlot::Equip(TeamDeckStorageItem& deck) {
    Unequip();
    item = &deck;
    deck.equippedSlot = this;
    HandOutBonus();
}

void TeamDeckSlot::Unequip() {
    if (item && item->equippedSlot == this) item->equippedSlot = nullptr;
    item = nullptr;
    HandOutBonus();
}

bool TeamDeckSlot::Update() {
    const bool isLost = item && !item->isSatisfied;
    isLost ? Unequip() : HandOutBonus();
    return isLost;
}

// Everybody gives it back first: a card may have left the lineup, or no longer be what the deck asks for.
void TeamDeckSlot::HandOutBonus() {
    for (const PlayerList* cards : {&std::as_const(holders), &owner->lineup})
        for (auto& card : *cards)
            if (card) card->RemoveTeamDeck(slotNum());
    holders = item ? item->targetPlayers : PlayerList();
    for (auto& card : holders) card->SetTeamDeck(slotNum(), item->tblData);
}

void TeamDeckSlotGroup::Initialize(GetRecommendDel getRecommend) {
    getRecommendDel = std::move(getRecommend);
    if (!slots.empty()) return;
    for (auto& row : TeamDeckSlotTBL::GetDatas()) slots.emplace_back(&row, *this);
}

TeamDeckSlot* TeamDeckSlotGroup::operator[](int slotNum) {
    auto found = std::ranges::find(slots, slotNum, &TeamDeckSlot::slotNum);
    return found == slots.end() ? nullptr : &*found;
}

std::vector<int> TeamDeckSlotGroup::itemTIDs() const {
    std::vector<int> TIDs;
    for (auto& slot : slots) TIDs.push_back(slot.item ? slot.item->TID() : 0);
    return TIDs;
}

const TeamDeckSlot* TeamDeckSlotGroup::nearestEquipableSlot() const {
    auto found = std::ranges::find_if(slots, &TeamDeckSlot::isFree);
    return found == slots.end() ? nullptr : &*found;
}

bool TeamDeckSlotGroup::IsEquip(const TeamDeckStorageItem& deck) const {
    return std::ranges::any_of(slots, [&](auto& slot) { return slot.isEquipped() && slot.group() == deck.group(); });
}

bool TeamDeckSlotGroup::IsEquippedSameGroup(int group) const {
    return std::ranges::any_of(slots, [&](auto& slot) { return slot.item && slot.group() == group; });
}

void TeamDeckSlotGroup::Unequip(int slotNum) {
    if (auto* slot = (*this)[slotNum]) slot->Unequip();
}

void TeamDeckSlotGroup::Update() {
    for (auto& slot : slots)
        if (slot.isFree() && getRecommendDel) slot.recommendItem = getRecommendDel();
    bool isAnyLost = false;
    for (auto& slot : slots) isAnyLost |= slot.Update();
    if (isAnyLost) onAutoUnequip();
}
