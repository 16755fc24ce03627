#pragma once
#include <cstdint>
#include <vector>

#include "cards/rules/RuleTables.h"

// One list of choices, and what was chosen.
struct FilterData {
    void Reset();  // nothing is chosen

    int filterTID = 0;
    int index = -1;
    FilterKind kind{};
    MoneyType moneyType = MoneyType::Max;
    int moneyValue = 0;
    int minValue = 0, maxValue = 0;
    uint8_t gachaTID = 0;
};

// What somebody chooses for a pack before he opens it.
class FilterManager {
public:
    void Save(int itemTID);  // begins with the rules of that pack
    void Clear();

    FilterData* GetData(FilterKind kind);
    FilterData* GetData(int index);
    FilterData* Select(FilterKind kind, int select);  // takes its choice back where there is none
    void Apply(FilterData& data, int select);
    void Reset(FilterKind kind);
    std::vector<FilterData> GetFilterList() const;  // where something is chosen
    // Whether there is a card of that choice and of those already made in the other lists. -1 is any.
    bool IsThereACard(FilterKind kind, int select) const;

    FilterType filterType{};
    std::vector<FilterData> lst;
};
