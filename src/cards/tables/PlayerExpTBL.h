#pragma once
#include "foundation/tables/Table.h"

struct PlayerExpData {
    static constexpr int colCount = 99;

    int TID = 0;
    std::array<int, colCount> exp_{};  // by how often the card was trained

    int GetExp(int trainingCount) const {
        return trainingCount >= 0 && trainingCount < colCount ? exp_[size_t(trainingCount)] : 0;
    }

    COLUMNS(TID, exp_)
};

// The experience that the next training needs.
class PlayerExpTBL : public KeyedTable<PlayerExpTBL, PlayerExpData, &PlayerExpData::TID> {
public:
    static int GetExp(int TID, int trainingCount) {
        auto row = GetData(TID);
        return row && trainingCount > 0 ? row->GetExp(trainingCount) : 0;
    }
};
