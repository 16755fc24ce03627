#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Color.h"

struct UIColor;

struct ContentsColorData {
    int TID = 0;           // unique within its group
    int skinGroupTID = 0;  // 0 holds under every skin
    std::string name;
    Color color;

    COLUMNS(TID, skinGroupTID, name, color.r, color.g, color.b)
};

// The colours of the interface by their ids: those of every skin first, then those of the skin in use.
class ContentsColorTBL : public ListTable<ContentsColorTBL, ContentsColorData> {
public:
    static Row<ContentsColorData> GetData(int TID);
    static Row<ContentsColorData> GetDataDefault(int TID) { return Inst().dicDefault.Find(TID); }
    // White when there is none; the last one is a text in that colour.
    static Color GetColor(int TID);
    static UIColor GetUIColor(int TID);
    static std::string GetHaxColor(int TID);
    static std::string GetString(int TID, std::string_view text);

    // The colours of a group in the order of the file; of the skin in use without one.
    static RowList<ContentsColorData> GetDicData(int skinGroupTID) { return Inst().groups.Find(skinGroupTID); }
    static RowList<ContentsColorData> GetDicData() { return GetDicData(Inst().current); }
    void SetCurrent(int skinGroupTID);

    std::string ToString() const override;
    void Destroy() override;

protected:
    void AddData(const ContentsColorData& row) override;

private:
    RowLists<ContentsColorData> groups;
    RowMap<ContentsColorData> dicDefault, dicCurr;
    int current = -1;
};
