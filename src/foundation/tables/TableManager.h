#pragma once
#include <string>
#include <vector>

#include "foundation/Singleton.h"
#include "foundation/tables/ITable.h"

// Loads and empties the registered tables together, in their order.
class TableManager : public Singleton<TableManager>, public ITable {
public:
    bool Register(ITable* table);  // false for none and for one it has

    // Missing files are passed over. A mistake in one empties and forgets all tables and reaches the caller as an
    // Error.
    bool Initialize() override;
    void Destroy() override;
    bool isValid() const { return !lstTable.empty(); }
    std::string ToString() const override;

private:
    std::vector<ITable*> lstTable;
};
