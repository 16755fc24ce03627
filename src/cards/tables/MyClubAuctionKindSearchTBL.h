#pragma once
#include "foundation/tables/Table.h"

struct MyClubAuctionKindSearchData {
    int kind = 0;
    bool isActive = false;

    COLUMNS(kind, isActive)
};

// The kinds of cards that can be traded on the market.
class MyClubAuctionKindSearchTBL : public KeyedTable<MyClubAuctionKindSearchTBL, MyClubAuctionKindSearchData,
                                                     &MyClubAuctionKindSearchData::kind, Repeats::Allowed> {
public:
    static bool IsActive(int kind) {
        auto row = GetData(kind);
        return row && row->isActive;
    }
};
