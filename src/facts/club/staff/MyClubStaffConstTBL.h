#pragma once
#include "cards/MoneyType.h"
#include "facts/club/staff/StaffKind.h"
#include "foundation/tables/Table.h"

struct MyClubStaffConstData {
    using Type = MyClub::StaffKind;
    NESTED_ENUM(Grade, None, Low, Middle, High)

    int TID = 0;
    Type type = Type::HeadCoach;
    Grade grade = Grade::None;
    MoneyType moneyType = MoneyType::Gold;
    int moneyValue = 0;
    int expireTime = 0;  // seconds of a contract
    int nRate = 0;       // percent
    std::string rescBg, rescIcon;
    int stringID = 0;

    double rate() const { return nRate < 1 ? 0 : nRate * 0.01; }

    COLUMNS(TID, type, grade, moneyType, moneyValue, expireTime, nRate, Skip(), rescBg, rescIcon, stringID)
};

// The farm coaches, scouters and trainers whom a club can hire.
class MyClubStaffConstTBL : public KeyedTable<MyClubStaffConstTBL, MyClubStaffConstData, &MyClubStaffConstData::TID> {
public:
    MyClubStaffConstTBL() : KeyedTable("MyClubStaff") {}

    static RowList<Data> GetListByType(Data::Type type) { return Inst().byType.Find(int(type)); }
    void Destroy() override;

protected:
    void AddData(const Data& row) override;

private:
    RowLists<Data> byType;
};
