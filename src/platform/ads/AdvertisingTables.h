#pragma once
#include "foundation/tables/Table.h"

struct AdvertisingContentsData {
    int tID = 0;  // AdvertisingType
    std::string contentsDesc;
    bool onOff = false;

    COLUMNS(tID, contentsDesc, IfOne(onOff))
};

// The places that offer something for watching a video.
class AdvertisingContentsTBL : public KeyedTable<AdvertisingContentsTBL, AdvertisingContentsData,
                                                 &AdvertisingContentsData::tID, Repeats::Allowed> {};

struct AdvertisingSettingData {
    int contentsTID = 0;
    int numberAdsViewed = 0;  // a day
    int watingTime = 0;       // seconds from one to the next

    COLUMNS(contentsTID, numberAdsViewed, watingTime)
};

class AdvertisingSettingTBL
    : public KeyedTable<AdvertisingSettingTBL, AdvertisingSettingData, &AdvertisingSettingData::contentsTID> {};

struct AdvertisingEffectRewardData {
    int contentsTID = 0, advertisingEffectTID = 0;
    int effectValue = 0;
    int rewardID = 0, rewardValue = 0;  // an item, and how many

    COLUMNS(contentsTID, advertisingEffectTID, effectValue, rewardID, rewardValue)
};

// What a view is worth.
class AdvertisingEffectRewardTBL : public GroupTable<AdvertisingEffectRewardTBL, AdvertisingEffectRewardData,
                                                     &AdvertisingEffectRewardData::contentsTID> {
public:
    static Row<AdvertisingEffectRewardData> GetData(int contentsTID, int effectTID);
};
