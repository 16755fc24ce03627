#include "facts/decks/TeamDeckStorage.h"

#include <ranges>

#include "cards/teamdeck/TeamDeckGradeTBL.h"
#include "facts/decks/TeamDeckUtility.h"

void TeamDeckStorageItem::Set(Row<TeamDeckListTBLData> deck, TeamDeck::Standing standing) {
    tblData = deck;
    static_cast<Standing&>(*this) = std::move(standing);
}

std::string TeamDeckStorageItem::gradeText() const {
    auto row = TeamDeckGradeTBL::GetData(grade());
    return row ? row->gradeName : TeamDeck::Const::NO_TEXT;
}

std::string TeamDeckStorageItem::conditionDescWithCount() const {
    return TeamDeckUtility::GetConditionStringWithForm(tblData->conditions, targetCounts);
}

std::string TeamDeckStorageItem::appliedDesc() const {
    return TeamDeckUtility::GetAppliedStringWithForm(tblData->conditions);
}

TeamDeckStorageGroupItem::TeamDeckStorageGroupItem(int uiGroupTID)
    : uiGroupTID(uiGroupTID), items(TeamDeckGradeTBL::GetDatas().size()) {}

void TeamDeckStorageGroupItem::Set(TeamDeckStorageItem& item) {
    auto grades = TeamDeckGradeTBL::GetDatas();
    auto place = size_t(std::ranges::find(grades, item.grade(), &TeamDeckGradeTBLData::TID) - grades.begin());
    if (place >= items.size()) return;
    items[place] = &item;
    validItems = items;
    std::erase(validItems, nullptr);
}

bool TeamDeckStorageGroupItem::isSatisfied() const { return GetFarthestEquipableItem(false); }

bool TeamDeckStorageGroupItem::isNew() const { return std::ranges::any_of(validItems, &TeamDeckStorageItem::isNew); }

int TeamDeckStorageGroupItem::maxGrade() const {
    int best = 0;
    for (auto* item : validItems) best = std::max(best, item->grade());
    return best;
}

int TeamDeckStorageGroupItem::activeMaxGrade() const {
    int best = 0;
    for (auto* item : validItems)
        if (item->isSatisfied) best = std::max(best, item->grade());
    return best;
}

TeamDeckStorageItem* TeamDeckStorageGroupItem::Default(bool isDefault) const {
    return isDefault && !validItems.empty() ? validItems.front() : nullptr;
}

TeamDeckStorageItem* TeamDeckStorageGroupItem::GetNearestEquipItem(bool isDefault) const {
    for (auto* item : validItems)
        if (item->isEquip()) return item;
    return Default(isDefault);
}

TeamDeckStorageItem* TeamDeckStorageGroupItem::GetFarthestEquipableItem(bool isDefault) const {
    for (auto* item : validItems | std::views::reverse)
        if (item->isSatisfied) return item;
    return Default(isDefault);
}

TeamDeckStorageItem* TeamDeckStorageGroupItem::shownItem() const {
    auto* equipped = GetNearestEquipItem(false);
    return equipped ? equipped : GetFarthestEquipableItem(true);
}

void TeamDeckStorage::Update() {
    auto decks = TeamDeckListTBL::GetDatas();
    for (size_t i = 0; i < decks.size(); ++i) {
        const TeamDeckListTBLData& deck = decks[i];
        const bool isFirstSight = i == items.size();
        TeamDeckStorageItem& item = isFirstSight ? items.emplace_back() : items[i];
        item.Set(&deck, checkConditionsDel ? checkConditionsDel(deck) : TeamDeck::Standing());
        if (marksNewDecks && item.isSatisfied && TeamDeckUtility::TakeNewMark(deck)) item.isNew = true;
        if (!isFirstSight) continue;
        auto [group, isAdded] = groupItemDictionary.try_emplace(deck.uiGroup, deck.uiGroup);
        if (isAdded) groupItems.push_back(&group->second);
        group->second.Set(item);
    }
    ResortItems();
}

void TeamDeckStorage::ResortItems() {
    std::ranges::sort(groupItems, std::greater(), [](const TeamDeckStorageGroupItem* group) {
        return std::tuple(group->isEquip(), group->activeMaxGrade(), group->maxGrade(), group->isSatisfied(),
                          group->isNew(), -group->uiGroupTID);
    });
}

void TeamDeckStorage::ClearNews() {
    for (auto& item : items) item.isNew = false;
}

TeamDeckStorageItem* TeamDeckStorage::Find(int TID) {
    auto found = std::ranges::find(items, TID, &TeamDeckStorageItem::TID);
    return found == items.end() ? nullptr : &*found;
}

const TeamDeckStorageItem* TeamDeckStorage::BetterGradeOf(const TeamDeckStorageItem& deck) const {
    const TeamDeckStorageItem* best = nullptr;
    for (auto& item : items)
        if (item.isSatisfied && item.uiGroup() == deck.uiGroup() && item.grade() > (best ? best : &deck)->grade())
            best = &item;
    return best;
}
