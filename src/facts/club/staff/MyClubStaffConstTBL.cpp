#include "facts/club/staff/MyClubStaffConstTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(MyClubStaffConstTBL)

void MyClubStaffConstTBL::AddData(const Data& row) {
    KeyedTable::AddData(row);
    byType.Add(+row.type, row);
}

void MyClubStaffConstTBL::Destroy() {
    KeyedTable::Destroy();
    byType.Clear();
}
