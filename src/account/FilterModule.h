#pragma once
#include <vector>

namespace User {
// A row of a table that tells its kind.
template <class Data>
concept IFilter = requires(const Data& row) {
    int{row.filterType()};
};

// How many things there are of each kind.
class ActiveFilter {
public:
    struct FilterData {
        int filterType = 0;
        int count = 0;
    };

    void Add(int filterType);
    void Remove(int filterType);  // a kind that nothing is left of stays listed
    void Clear() { list.clear(); }
    bool IsActive(int filterType) const;
    const FilterData* Get(int filterType) const;
    const FilterData* GetFormIndex(int index) const;
    int count() const { return int(list.size()); }

private:
    std::vector<FilterData> list;  // in the order in which the kinds came up
};

// The kinds of emblems or lobby skins that a player can choose from in their box.
class FilterModule {
public:
    template <class Rows, class ActiveCheck>
    void Initialize(const Rows& defaultFilterList, ActiveCheck check) {
        Reset();
        for (IFilter auto& row : defaultFilterList)
            if (check(row)) defaultFilter.Add(row.filterType());
    }
    void Add(int filterType) { activeFilter.Add(filterType); }
    void Remove(int filterType) { activeFilter.Remove(filterType); }
    void Reset();
    std::vector<int> GetActiveFilterList() const;  // each once, ascending

private:
    ActiveFilter defaultFilter;  // of what is on display
    ActiveFilter activeFilter;   // of what the player owns
};
}  // namespace User
