#pragma once
#include "protocol/packets/As.h"
#include "protocol/packets/SharedBlocks.h"

namespace Net {
struct MailData {
    int64_t mailUID = 0;
    uint8_t mailType = 0;  // CommonMailTypeTBL
    int32_t itemTID = 0;
    int64_t itemCount = 0;
    int32_t cardTID = 0;
    uint8_t extraValue = 0;
    int32_t remainSec = 0;
    WIRE(mailUID, mailType, itemTID, itemCount, cardTID, extraValue, remainSec)
};

struct R_MAILITEM_LIST {
    int32_t mailIndex = 0, mailCount = 0;  // from the first, which is 1
    PACKET(22000, mailIndex, mailCount)
};
struct MailListData {
    int32_t unused1 = 0, unused2 = 0;
    int32_t maxMailCount = 0;   // of all pages
    int32_t expiringCount = 0;  // that are lost soon
    std::vector<MailData> mailDatas;
    WIRE(unused1, unused2, maxMailCount, expiringCount, mailDatas)
};
using A_MAILITEM_LIST = As<22001, MailListData>;

struct MAIL_CARD {
    int32_t cardUID = 0, cardTID = 0, cardExp = 0;
    uint8_t trainingCount = 0;
    int32_t conditionTID = 0;
    uint8_t enhanceCount = 0;
    std::array<uint8_t, 21> trainingStats{};  // by PlayerDetailStat
    std::array<int32_t, 3> attributeTIDs{};
    uint8_t isTradeable = 0;
    WIRE(cardUID, cardTID, cardExp, trainingCount, conditionTID, enhanceCount, trainingStats, attributeTIDs,
         isTradeable)
};
struct R_MAILITEM_RECV {
    std::vector<int64_t> mailUIDs;
    PACKET(22002, mailUIDs)
};
struct A_MAILITEM_RECV {
    std::vector<int64_t> successMails, failedMails;
    std::vector<ITEM_INFO> items;
    std::vector<ITEM_TEAM_EQUIPMENT> teamEquipment;
    std::vector<MAIL_CARD> cards;
    std::vector<EMBLEM_INFO> emblems;
    std::vector<UISKIN_INFO> skins;
    std::vector<GAMEMONEY> gained, wallet;
    PACKET(22003, successMails, failedMails, items, teamEquipment, cards, emblems, skins, gained, wallet)
};

struct R_MAILITEM_DELETE {
    int64_t mailUID = 0;
    PACKET(22004, mailUID)
};
struct A_MAILITEM_DELETE {
    int64_t mailUID = 0;
    PACKET(22005, mailUID)
};
}  // namespace Net
