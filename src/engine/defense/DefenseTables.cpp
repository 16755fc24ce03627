#include "engine/defense/DefenseTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(AIDefenseConstTBL)
TABLE(DefenseFormationTBL)

float AIDefenseConstTBL::GetData(AIDefenseConstantsType type) {
    auto rows = GetDatas();
    if (rows.empty() || type >= AIDefenseConstantsType::Max || size_t(type) >= rows[0].data.size()) return 0;
    return rows[0].data[+type];
}

Row<FormationData> DefenseFormationTBL::GetFormationData_ByGroupTID(int stadiumTID, int groupTID) {
    for (const FormationData& formation : GetDatas(stadiumTID))
        if (formation.groupTID == groupTID) return &formation;
    return {};
}
