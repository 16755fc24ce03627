#include "cards/rules/FilterManager.h"

#include "cards/items/ItemTBL.h"
#include "cards/rules/CardChoice.h"
#include "cards/tables/PlayerTBL.h"

void FilterData::Reset() {
    index = -1;
    minValue = maxValue = 0;
    gachaTID = 0;
}

void FilterManager::Save(int itemTID) {
    Clear();
    auto item = ItemTBL::GetData(itemTID);
    bool isPack = item && item->itemEffectType == ItemEffectType::CardPack;  // other items number other things
    auto rule = isPack ? RuleKindTBL::GetData(item->itemEffectValue) : Row<RuleKindData>();
    if (!rule) return;
    filterType = rule->filterType;
    for (auto& choice : rule->ruleData) {
        auto& data = lst.emplace_back();
        data.filterTID = choice.filterTID;
        data.kind = RuleFilterTBL::GetKindValue(choice.filterTID);
        data.moneyType = choice.moneyType;
        data.moneyValue = choice.cost;
    }
}

void FilterManager::Clear() {
    filterType = FilterType::None;
    lst.clear();
}

FilterData* FilterManager::GetData(FilterKind kind) {
    auto found = std::ranges::find(lst, kind, &FilterData::kind);
    return found == lst.end() ? nullptr : &*found;
}

FilterData* FilterManager::GetData(int index) { return size_t(index) < lst.size() ? &lst[size_t(index)] : nullptr; }

FilterData* FilterManager::Select(FilterKind kind, int select) {
    auto data = GetData(kind);
    if (data) Apply(*data, select);
    return data;
}

void FilterManager::Apply(FilterData& data, int select) {
    data.Reset();
    auto choices = RuleFilterTBL::GetDatas(data.filterTID);
    if (size_t(select) >= choices.size()) return;
    auto& choice = choices[size_t(select)];
    data.index = select;
    data.minValue = choice.min;
    data.maxValue = choice.max;
    data.gachaTID = uint8_t(choice.ruleOVRTID);
}

void FilterManager::Reset(FilterKind kind) {
    if (auto data = GetData(kind)) data->Reset();
}

std::vector<FilterData> FilterManager::GetFilterList() const {
    std::vector<FilterData> chosen;
    std::ranges::copy_if(lst, std::back_inserter(chosen), [](auto& data) { return data.index >= 0; });
    return chosen;
}

bool FilterManager::IsThereACard(FilterKind kind, int select) const {
    FilterManager tried = *this;
    tried.Select(kind, select);
    return std::ranges::any_of(PlayerTBL::GetDatas(), [chosen = tried.GetFilterList()](const PlayerData& card) {
        return std::ranges::all_of(chosen, [&](const FilterData& choice) {
            return CardChoice{choice.kind, choice.minValue, choice.maxValue}.Holds(card);
        });
    });
}
