#pragma once
#include "net/wire/Fields.h"

// Trading one item in for another.
namespace Net {
struct R_ITEM_EXCHANGE_LIST {
    PACKET(PROTOCOL_TYPE::R_ITEM_EXCHANGE_LIST)
};
}  // namespace Net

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
    PACKET(Net::PROTOCOL_TYPE::A_ITEM_EXCHANGE_LIST, list)
};

struct DealRequestParam {
    int32_t seqNo = 0, count = 0;
    PACKET(Net::PROTOCOL_TYPE::R_ITEM_EXCHANGE_DEAL, seqNo, count)
};
struct DealAnswerParam {
    int32_t seqNo = 0, requestCount = 0;
    int32_t srcItemTID = 0, srcItemCount = 0, tgtItemTID = 0, tgtItemCount = 0;
    PACKET(Net::PROTOCOL_TYPE::A_ITEM_EXCHANGE_DEAL, seqNo, requestCount, srcItemTID, srcItemCount, tgtItemTID,
           tgtItemCount)
};
}  // namespace ItemExchange
