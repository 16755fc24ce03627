/*
 * Maps a shopLinkTID, which an offer carries too, to the names of its button, image and banner.
 */
#pragma once
#include "foundation/tables/Table.h"

struct ShopPopUpData {
    int shopLinkTID = 0;
    std::string buttonName, imageName, bannerName;

    COLUMNS(shopLinkTID, buttonName, imageName, bannerName)
};

// The pictures of offers.
class ShopPopUpTBL : public KeyedTable<ShopPopUpTBL, ShopPopUpData, &ShopPopUpData::shopLinkTID, Repeats::Allowed> {};
