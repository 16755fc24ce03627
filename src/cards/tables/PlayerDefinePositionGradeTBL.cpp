/*
 * Finds the grade whose range holds a value; where ranges overlap, the first row that fits wins.
 */
#include "cards/tables/PlayerDefinePositionGradeTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlayerDefinePositionGradeTBL)

Row<PlayerDefinePositionGradeData> PlayerDefinePositionGradeTBL::GetData(int value) {
    return FirstThat([&](auto& row) { return row.minValue <= value && value <= row.maxValue; });
}

std::string PlayerDefinePositionGradeTBL::GetGradeName(int value) {
    auto row = GetData(value);
    // A value outside all ranges has no row, and its name is empty.
    return row ? row->gradeName : "";
}
