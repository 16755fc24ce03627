#include "facts/market/auction/AuctionRules.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/tables/PlayerDefineTendencyTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/market/auction/AuctionTables.h"

int64_t MyClub::Utility::GetAuctionRegistMinPrice(const PlayerBase* card) {
    if (!card) return 0;
    constexpr int byOverall = 1;
    int64_t price = 0;
    auto design = PlayerTBL::GetData(card->cardTID());
    const bool hasTendency = design && PlayerDefineTendencyTBL::IsValid(design->tendency);
    if (auto basic = MyClubAuctionBasicPriceTBL::GetData(card->cardKindTID(), hasTendency))
        price = (basic->multipleType == byOverall ? basic->basePrice * card->overall() : 0) + basic->attributePrice;
    if (card->myClubInfo)
        for (auto& skill : card->myClubInfo->attribute.lst)
            if (auto row = MyClubPlayerSkillListTBL::GetData(skill.tID))
                price += MyClubAuctionSkillBasicPriceTBL::GetPrice(row->grade);
    return price;
}

int64_t MyClub::Utility::GetAuctionRegistCommission(int timeTID, int64_t price) {
    auto time = MyClubAuctionRegisterCommissionTBL::GetData(timeTID);
    return time ? int64_t(time->commission() * double(price)) : 0;
}
