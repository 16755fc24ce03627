#include "account/FilterModule.h"

#include <algorithm>
#include <set>

namespace User {
void ActiveFilter::Add(int filterType) {
    auto found = std::ranges::find(list, filterType, &FilterData::filterType);
    if (found == list.end())
        list.push_back({filterType, 1});
    else
        ++found->count;
}

void ActiveFilter::Remove(int filterType) {
    auto found = std::ranges::find(list, filterType, &FilterData::filterType);
    if (found != list.end()) --found->count;
}

const ActiveFilter::FilterData* ActiveFilter::Get(int filterType) const {
    auto found = std::ranges::find(list, filterType, &FilterData::filterType);
    return found == list.end() ? nullptr : &*found;
}

const ActiveFilter::FilterData* ActiveFilter::GetFormIndex(int index) const {
    return index >= 0 && index < count() ? &list[size_t(index)] : nullptr;
}

bool ActiveFilter::IsActive(int filterType) const {
    auto* data = Get(filterType);
    return data && data->count > 0;
}

void FilterModule::Reset() {
    defaultFilter.Clear();
    activeFilter.Clear();
}

std::vector<int> FilterModule::GetActiveFilterList() const {
    std::set<int> kinds;
    for (auto* filter : {&defaultFilter, &activeFilter})
        for (int i = 0; auto* data = filter->GetFormIndex(i); ++i) kinds.insert(data->filterType);
    return {kinds.begin(), kinds.end()};
}
}  // namespace User
