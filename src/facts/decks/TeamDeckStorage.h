#pragma once
#include <deque>
#include <functional>
#include <map>

#include "cards/PlayerBaseList.h"
#include "cards/teamdeck/TeamDeckListTBL.h"

class TeamDeckSlot;

namespace TeamDeck {
// How a lineup stands to a deck.
struct Standing {
    bool isSatisfied = false;
    PlayerList targetPlayers;       // who gets the bonus
    std::vector<int> targetCounts;  // how many meet each active condition
};
using CheckConditionsDel = std::function<Standing(const TeamDeckListTBLData& deck)>;
}  // namespace TeamDeck

// One deck. A team owns it as long as its lineup satisfies it.
class TeamDeckStorageItem : public TeamDeck::Standing {
public:
    void Set(Row<TeamDeckListTBLData> deck, TeamDeck::Standing standing);

    int TID() const { return tblData->TID; }
    const std::string& name() const { return tblData->name; }
    int grade() const { return tblData->grade; }
    int group() const { return tblData->group; }
    int uiGroup() const { return tblData->uiGroup; }
    bool isEquip() const { return equippedSlot; }
    const StatUnit* statUnit() const { return tblData->statUnit(); }
    std::string gradeText() const;
    std::string conditionDescWithCount() const;
    std::string appliedDesc() const;

    Row<TeamDeckListTBLData> tblData;
    TeamDeckSlot* equippedSlot = nullptr;
    bool isNew = false;  // satisfied for the first time on this machine, and not looked at since
};

// The grades of one deck.
class TeamDeckStorageGroupItem {
public:
    explicit TeamDeckStorageGroupItem(int uiGroupTID);
    void Set(TeamDeckStorageItem& item);  // one of a grade that the game doesn't have is passed over

    bool isSatisfied() const;
    bool isNew() const;
    bool isEquip() const { return GetNearestEquipItem(false); }
    int maxGrade() const;
    int activeMaxGrade() const;  // among the satisfied
    int categoryTID() const { return validItems.empty() ? 0 : validItems.front()->tblData->category; }

    // With isDefault the lowest grade stands in where there is none.
    TeamDeckStorageItem* GetNearestEquipItem(bool isDefault) const;
    TeamDeckStorageItem* GetFarthestEquipableItem(bool isDefault) const;
    TeamDeckStorageItem* shownItem() const;  // the grade in force, else the best within reach

    int uiGroupTID;
    std::vector<TeamDeckStorageItem*> items;  // a place for each grade of the game; some are empty
    std::vector<TeamDeckStorageItem*> validItems;

private:
    TeamDeckStorageItem* Default(bool isDefault) const;
};

// Every deck of the game, and how one team stands to it. Items and groups stay where they are as long as it lives.
class TeamDeckStorage {
public:
    void Update();
    void ResortItems();
    void ClearNews();

    TeamDeckStorageItem* Find(int TID);
    const TeamDeckStorageItem* BetterGradeOf(const TeamDeckStorageItem& deck) const;  // the best that is fulfilled
    bool newItemExists() const { return std::ranges::any_of(items, &TeamDeckStorageItem::isNew); }
    int maxCount() const { return int(items.size()); }
    int groupMaxCount() const { return int(groupItems.size()); }
    int groupOwnedCount() const {
        return int(std::ranges::count_if(groupItems, &TeamDeckStorageGroupItem::isSatisfied));
    }

    std::deque<TeamDeckStorageItem> items;              // in the order of the table
    std::vector<TeamDeckStorageGroupItem*> groupItems;  // the most useful first
    TeamDeck::CheckConditionsDel checkConditionsDel;
    bool marksNewDecks = false;  // the marks are the player's: no other team may use them up

private:
    std::map<int, TeamDeckStorageGroupItem> groupItemDictionary;
};
