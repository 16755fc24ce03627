#pragma once
#include "protocol/packets/As.h"

// Trading one item in for another.
namespace ItemExchange {
struct ListAnswerParam {
    struct Item {
        int32_t seqNo = 0;
        int32_t srcItemTID = 0, srcItemCount = 0;  // for one of the other
        int32_t tgtItemTID = 0;
        int32_t totalExchangeCount = 0;  // that can be had; below 1 there is no limit
        uint8_t fEventExist = 0;
        int32_t eventType = 0;
        DateTime eventBeginDate, eventEndDate;
        int32_t tgtExchangeCount = 0;  // that he has had
        WIRE(seqNo, srcItemTID, srcItemCount, tgtItemTID, totalExchangeCount, fEventExist, eventType, eventBeginDate,
             eventEndDate, tgtExchangeCount)
    };

    std::vector<Item> list;
    WIRE(list)
};

struct DealRequestParam {
    int32_t seqNo = 0, count = 0;
    WIRE(seqNo, count)
};
struct DealAnswerParam {
    int32_t seqNo = 0, requestCount = 0;
    int32_t srcItemTID = 0, srcItemCount = 0, tgtItemTID = 0, tgtItemCount = 0;
    WIRE(seqNo, requestCount, srcItemTID, srcItemCount, tgtItemTID, tgtItemCount)
};
}  // namespace ItemExchange

namespace Net {
using R_ITEM_EXCHANGE_LIST = As<43500>;
using A_ITEM_EXCHANGE_LIST = As<43501, ItemExchange::ListAnswerParam>;
using R_ITEM_EXCHANGE_DEAL = As<43502, ItemExchange::DealRequestParam>;
using A_ITEM_EXCHANGE_DEAL = As<43503, ItemExchange::DealAnswerParam>;
}  // namespace Net
