#include "cards/tables/PlayerDefinePositionGradeTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlayerDefinePositionGradeTBL)

Row<PlayerDefinePositionGradeData> PlayerDefinePositionGradeTBL::GetData(int value) {
    for (auto& row : GetDatas())
        if (row.minValue <= value && value <= row.maxValue) return &row;
    return nullptr;
}

std::string PlayerDefinePositionGradeTBL::GetGradeName(int value) {
    auto row = GetData(value);
    return row ? row->gradeName : "";
}
