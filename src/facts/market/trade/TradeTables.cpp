/*
 * Registers the trade tables and picks the rows of chances for a trade, by point band or by kind
 * of card.
 */
#include "facts/market/trade/TradeTables.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Format.h"

TABLE(MyClubPlayerKindCombinatePointTBL)
TABLE(MyClubTrainingCombinatePointTBL)
TABLE(MyClubCombinatePlayerKindProbTBL)
TABLE(MyClubSpecialCombinateProbTBL)
TABLE(MyClubCombinationOptionTBL)

RowList<MyClubCombinatePlayerKindProbData> MyClubCombinatePlayerKindProbTBL::GetProbList(int tradePoint) {
    // The band is found by range, then fetched whole by its minPoint, the group's key: with a band
    // of 10 to 19, a total of 15 gives all rows grouped under 10.
    for (auto& row : GetDatas())
        if (row.minPoint <= tradePoint && tradePoint <= row.maxPoint) return GetDatas(row.minPoint);
    return {};
}

// So a way from one kind to the next always ends.
void MyClubSpecialCombinateProbTBL::AddData(const Data& row) {
    // Only rows already added count, so the order of the file matters: the first row of a
    // cardKindTID must have equal noneKindTID and destKindTID.
    auto above = GetDatas(row.cardKindTID);
    if (row.noneKindTID != row.destKindTID && !std::ranges::count(above, row.noneKindTID, &Data::destKindTID))
        throw Error(Format("MyClubSpecialCombinateProb.csv, TID {0}: noneKindTID has to stand above", row.TID));
    GroupTable::AddData(row);
}
