#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Places of the game that lead into the shop.
ENUM(ShopIntro, None, MainTop, MyClub_Main, League_Main, League_Game, UserInfo, Quick_Uniform, MyClub_Skip)

struct ShopIntroData {
    int TID = 0;
    int introTID = 0;  // ShopIntro
    int shopKind = 0, shopCategory = 0;

    COLUMNS(TID, introTID, shopKind, shopCategory)
};

// Where in the shop each of them leads.
class ShopIntroTBL : public KeyedTable<ShopIntroTBL, ShopIntroData, &ShopIntroData::introTID> {};

struct ShopBannerData {
    int TID = 0;
    int shopIntroType = 0;  // ShopIntro
    std::string bannerName;

    COLUMNS(TID, shopIntroType, bannerName)
};

// The pictures of the banner strip. Their numbers are their places, from 0.
class ShopBannerTBL : public KeyedTable<ShopBannerTBL, ShopBannerData, &ShopBannerData::TID, Repeats::Allowed> {};
