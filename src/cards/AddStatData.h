#pragma once
#include <string>

#include "cards/StatUnit.h"
#include "foundation/tables/Columns.h"
#include "runtime/base/Format.h"

// What a piece of equipment or a skill adds to one detail rating.
struct AddStatData {
    PlayerDetailStat statType{};
    int statValue = 0;

    bool isValid() const { return +statType >= 0 && statValue > 0; }
    void Add(const AddStatData& other) {
        if (isValid() && other.statType == statType) statValue += other.statValue;
    }
    void Apply(StatUnit& stat) const {
        if (isValid()) stat.Add(statType, statValue);
    }
    std::string ToString() const { return isValid() ? Format("[{0}] +{1}", statType, statValue) : "-"; }

    COLUMNS(statType, statValue)
};
