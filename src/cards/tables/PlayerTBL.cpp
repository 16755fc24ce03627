/*
 * Loads the cards, finds them by person and season, and ranks their names once so that later
 * sorting can compare numbers. AddData files each card under its person as well as under its own
 * key.
 */
#include "cards/tables/PlayerTBL.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Utf.h"

TABLE(PlayerTBL)

std::vector<Row<PlayerData>> PlayerTBL::FindPlayerTIDAndYear(int playerTID, int year) {
    std::vector<Row<Data>> found;
    for (auto& row : FindPlayerTID(playerTID))
        if (row.year == year) found.push_back(&row);
    return found;
}

bool PlayerTBL::Load(TableReader& reader) {
    if (!KeyedTable::Load(reader)) return false;
    std::vector<const Data*> byName;
    for (auto& row : GetDatas()) byName.push_back(&row);
    // Only pointers are sorted; the rows keep their places.
    std::ranges::sort(byName, [](auto* a, auto* b) { return Utf::Compare(a->name, b->name) < 0; });
    const Data* last = nullptr;
    int order = 0;
    for (auto* row : byName) {
        // Equal names share a number and the next name gets the one after it: A, A, B become 1, 1,
        // 2. The rows are const here, which is why nameOrder is mutable.
        row->nameOrder = last && last->name == row->name ? order : ++order;
        last = row;
    }
    return true;
}

void PlayerTBL::Destroy() {
    KeyedTable::Destroy();
    dicUnique.Clear();
}

void PlayerTBL::AddData(const Data& row) {
    KeyedTable::AddData(row);
    dicUnique.Add(row.playerTID, row);
}
