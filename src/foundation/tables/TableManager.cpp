#include "foundation/tables/TableManager.h"

#include "runtime/base/Format.h"

bool TableManager::Register(ITable* table) {
    if (!table || std::ranges::count(lstTable, table)) return false;
    lstTable.push_back(table);
    return true;
}

bool TableManager::Initialize() {
    try {
        for (ITable* table : lstTable) table->Initialize();
    } catch (...) {
        Destroy();
        throw;
    }
    return true;
}

void TableManager::Destroy() {
    for (ITable* table : lstTable) table->Destroy();
    lstTable.clear();
}

std::string TableManager::ToString() const { return Format("TableManager({0})", lstTable.size()); }
