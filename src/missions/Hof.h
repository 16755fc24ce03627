#pragma once
#include <string>
#include <vector>

#include "net/wire/Fields.h"

// A record, who holds it, and how far the player is from him.
struct HofItem {
    int32_t accountID = 0;  // 0: nobody yet
    int64_t accountExp = 0;
    int32_t emblemTID = 0;
    int32_t achievementGroupTID = 0;  // MissionHofTBL
    int32_t record = 0;
    std::string accountName;
    int myTotalRecord = 0, mySeasonRecord = 0;

    WIRE(accountID, accountExp, emblemTID, achievementGroupTID, record, accountName)
};

// The hall of fame. Records that this game doesn't know are passed over.
class Hof {
public:
    enum class RecordType { None, PrevSeason, Total };

    struct HofPacketCache {
        RecordType recordType = RecordType::None;
        std::vector<int> loadedSubCategories;  // that are still to come; the first is asked for
    };
    struct PacketData {
        struct OtherItemList {
            std::vector<HofItem> hofItems;
            WIRE(hofItems)
        };
        struct MyInfoList {
            struct MyInfo {
                int32_t TID = 0, record = 0;
                WIRE(TID, record)
            };
            std::vector<MyInfo> seasonInfos, totalInfos;
            WIRE(seasonInfos, totalInfos)
        };

        HofPacketCache hofPacketCache;
        bool isLoadedMyInfo = false;
    };

    void Init();
    void ResetData();  // the holders; the player's own records stay
    void SetData(const PacketData::OtherItemList& others);
    void SetData(const PacketData::MyInfoList& own);
    HofItem* Find(int achievementGroupTID);

    std::vector<HofItem> lstItems;
    PacketData packetData;
};
