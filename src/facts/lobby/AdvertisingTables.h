#pragma once
#include <array>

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

struct AdvertisingEffectDefineData {
    int tID = 0;
    std::string effectDesc;

    COLUMNS(tID, effectDesc)
};

// The kinds of rewards, by name.
class AdvertisingEffectDefineTBL : public KeyedTable<AdvertisingEffectDefineTBL, AdvertisingEffectDefineData,
                                                     &AdvertisingEffectDefineData::tID, Repeats::Allowed> {};

enum class AdvertisingDefineData { AdvertisingResetTime, AdvertisingRewardRecognize, Max };

struct AdvertisingDefineLine {
    std::array<int, size_t(AdvertisingDefineData::Max)> values{};

    COLUMNS(values)
};

// Other tables of single numbers have a line for each; this one has them side by side.
class AdvertisingDefineTBL : public ListTable<AdvertisingDefineTBL, AdvertisingDefineLine> {
public:
    static int GetData(AdvertisingDefineData define);  // 0 where the table has none
};
