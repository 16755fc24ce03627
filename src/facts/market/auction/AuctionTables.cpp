#include "facts/market/auction/AuctionTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(MyClubAuctionBasicPriceTBL)
TABLE(MyClubAuctionSkillBasicPriceTBL)
TABLE(MyClubAuctionRegisterCommissionTBL)
TABLE(MyClubAuctionSearchTBL)
TABLE(MyClubAuctionTeamSearchTBL)
TABLE(MyClubAuctionHotIssueScheduleTBL)
TABLE(MyClubAuctionHotIssueTypeTBL)

Row<MyClubAuctionBasicPriceData> MyClubAuctionBasicPriceTBL::GetData(int cardKindTID, bool isAttribute) {
    return FirstThat([&](auto& row) { return row.cardKindTID == cardKindTID && row.isAttribute == isAttribute; });
}

int MyClubAuctionSkillBasicPriceTBL::GetPrice(int grade) {
    auto row = GetData(grade);
    return row ? row->price : 0;
}

std::vector<int> MyClubAuctionSearchTBL::GetFromMinToMax(int kind) {
    std::vector<int> values;
    if (auto row = GetData(kind))
        for (int value = row->minValue; value <= row->maxValue; ++value) values.push_back(value);
    return values;
}

std::vector<int> MyClubAuctionTeamSearchTBL::GetTeamsByYearOnActive(int year) {
    std::vector<int> teams;
    for (auto& row : GetDatas(year))
        if (row.isActive) teams.push_back(row.teamTID);
    return teams;
}
