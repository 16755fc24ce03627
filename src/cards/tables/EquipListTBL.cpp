#include "cards/tables/EquipListTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(EquipListTBL)

std::vector<Row<PlayerEquipData>> EquipListTBL::GetDataList(int equipType, int grade, PlayerDetailStat stat) {
    std::vector<Row<Data>> list;
    for (auto& row : GetDatas()) {
        if (row.equipType != equipType || row.grade != grade) continue;
        list.insert(list.end(), size_t(std::ranges::count(row.addStat, stat, &AddStatData::statType)), &row);
    }
    return list;
}

std::vector<int> EquipListTBL::GetData_SetItemList(int setID) {
    std::vector<int> list;
    for (auto& row : GetDatas())
        if (row.isSetEquip() && row.setID == setID) list.push_back(row.TID);
    return list;
}
