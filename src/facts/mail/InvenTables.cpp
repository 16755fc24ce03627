#include "facts/mail/InvenTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(InvenCategoryTBL)
TABLE(InvenFilterTBL)

std::vector<Row<InvenCategoryData>> InvenCategoryTBL::GetList() {
    std::vector<Row<InvenCategoryData>> used;
    for (auto& category : GetDatas())
        if (category.isUsing > 0) used.push_back(&category);
    return used;
}
