#pragma once
#include "foundation/tables/Table.h"

struct CommentatorTypeData {
    int tID = 0;
    int casterStringID = 0, commentaryStringID = 0;  // who tells the game, and who explains it
    std::string casterResc, commentaryResc;

    COLUMNS(tID, casterStringID, commentaryStringID, casterResc, commentaryResc)
};

// The pairs who can comment a match.
class CommentatorTypeTBL : public KeyedTable<CommentatorTypeTBL, CommentatorTypeData, &CommentatorTypeData::tID> {};
