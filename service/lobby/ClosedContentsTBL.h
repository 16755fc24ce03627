#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct ClosedContentsData {
    int contentsID = 0;
    std::string reason;

    COLUMNS(contentsID, reason)
};

// Parts of the game that aren't built yet, and what the player reads there. Whoever builds one takes its row out.
class ClosedContentsTBL : public KeyedTable<ClosedContentsTBL, ClosedContentsData, &ClosedContentsData::contentsID> {};
}  // namespace Service
