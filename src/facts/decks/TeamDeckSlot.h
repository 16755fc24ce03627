#pragma once
#include "cards/teamdeck/TeamDeckData.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "facts/decks/TeamDeckStorage.h"
#include "runtime/object/Action.h"

class TeamDeckSlotGroup;

// A place for one deck. While the deck lies here, the cards that it applies to hold its bonus under the slot's number.
class TeamDeckSlot {
public:
    TeamDeckSlot(Row<TeamDeckSlotTBLData> tblData, const TeamDeckSlotGroup& owner) : tblData(tblData), owner(&owner) {}

    int slotNum() const { return tblData->slotNum; }
    bool isLevelLock() const;
    bool isRequirementLock() const { return isLevelLock() || isRequirementServerLock; }
    bool isContentsLock() const { return tblData->isContentsLock(); }
    bool isLock() const { return isRequirementLock() || isContentsLock(); }
    bool isPurchaseLock() const { return isRequirementServerLock && tblData->costUnlock; }
    bool isEquipped() const { return item && !isRequirementLock(); }
    bool isFree() const { return !item && !isRequirementLock(); }
    bool recommendExists() const { return recommendItem && !isRequirementLock(); }
    int group() const { return item ? item->group() : 0; }
    int grade() const { return item ? item->grade() : 0; }
    int appliedCount() const { return item ? int(item->targetPlayers.size()) : 0; }
    std::string contentsLockDesc() const;
    std::string conditionLockDesc() const;  // why it holds no deck
    TeamDeckData teamDeckData() const;      // with the server's lock alone, so that another manager can take it over

    bool AbleChange(const TeamDeckStorageItem& candidate) const;

    void Equip(TeamDeckStorageItem& deck);  // in place of the one that was here
    void Unequip();
    bool Update();  // true when the deck had to be taken off

    Row<TeamDeckSlotTBLData> tblData;
    TeamDeckStorageItem* item = nullptr;
    TeamDeckStorageItem* recommendItem = nullptr;  // only renewed while the slot is free
    bool isRequirementServerLock = false;

private:
    void HandOutBonus();

    const TeamDeckSlotGroup* owner;
    PlayerList holders;  // who got the bonus last; they may have left the lineup since
};

// The slots of one team, in the order of the table.
class TeamDeckSlotGroup {
public:
    using GetRecommendDel = std::function<TeamDeckStorageItem*()>;

    explicit TeamDeckSlotGroup(const PlayerList& lineup) : lineup(lineup) {}
    TeamDeckSlotGroup(const TeamDeckSlotGroup&) = delete;
    void Initialize(GetRecommendDel getRecommend);

    TeamDeckSlot* operator[](int slotNum);  // none for a number that the game doesn't have
    int count() const { return int(slots.size()); }
    std::vector<int> itemTIDs() const;  // 0 for an empty slot
    bool isFull() const { return !nearestEquipableSlot(); }
    const TeamDeckSlot* nearestEquipableSlot() const;
    bool IsEquip(const TeamDeckStorageItem& deck) const;  // a deck of its group is in force
    bool IsEquippedSameGroup(int group) const;            // also on a locked slot

    void Unequip(int slotNum);
    void Update();  // after the decks were evaluated

    const PlayerList& lineup;
    std::vector<TeamDeckSlot> slots;
    Action<> onAutoUnequip;  // once after an update that took decks off

private:
    GetRecommendDel getRecommendDel;
};
