#include "foundation/tables/ContentsColorTBL.h"

#include "foundation/base/UIColor.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"

TABLE(ContentsColorTBL)

Row<ContentsColorData> ContentsColorTBL::GetData(int TID) {
    auto common = GetDataDefault(TID);
    return common ? common : Inst().dicCurr.Find(TID);
}

Color ContentsColorTBL::GetColor(int TID) {
    auto row = GetData(TID);
    return row ? row->color : Color::White();
}

UIColor ContentsColorTBL::GetUIColor(int TID) { return GetColor(TID); }

std::string ContentsColorTBL::GetHaxColor(int TID) { return GetData(TID) ? GetUIColor(TID).ToString() : "ffffff"; }

std::string ContentsColorTBL::GetString(int TID, std::string_view text) { return GetUIColor(TID).ToString(text); }

void ContentsColorTBL::SetCurrent(int skinGroupTID) {
    current = skinGroupTID;
    dicCurr.Clear();
    for (auto& row : GetDicData()) dicCurr.Set(row.TID, row);
}

std::string ContentsColorTBL::ToString() const { return Format("ContentsColorTBL({0})", groups.size()); }

void ContentsColorTBL::Destroy() {
    ListTable::Destroy();
    groups.Clear();
    dicDefault.Clear();
    dicCurr.Clear();
    current = -1;
}

void ContentsColorTBL::AddData(const ContentsColorData& row) {
    for (auto& other : groups.Find(row.skinGroupTID))
        if (other.TID == row.TID) RefuseKey(row.TID);
    groups.Add(row.skinGroupTID, row);
    if (row.skinGroupTID == 0) dicDefault.Set(row.TID, row);
}
