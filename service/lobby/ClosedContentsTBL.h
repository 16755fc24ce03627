#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct ClosedContentsData {
    int contentsID = 0;
    std::string reason;

    COLUMNS(contentsID, reason)
};

// Parts of the game that are closed for everybody, and what the player reads there.
class ClosedContentsTBL : public KeyedTable<ClosedContentsTBL, ClosedContentsData, &ClosedContentsData::contentsID> {};
}  // namespace Service
