#pragma once
#include "net/wire/Fields.h"

// Trading one item in for another.
namespace Net {
struct ITEM_EXCHANGE {
    int32_t seqNo = 0;
    int32_t srcItemTID = 0, srcItemCount = 0;  // for one of the other
    int32_t tgtItemTID = 0;
    int32_t totalExchangeCount = 0;  // that can be had; below 1 there is no limit
    uint8_t isEvent = 0;
    int32_t eventType = 0;
    DateTime eventBegin, eventEnd;
    int32_t tgtExchangeCount = 0;  // that he has had
    WIRE(seqNo, srcItemTID, srcItemCount, tgtItemTID, totalExchangeCount, isEvent, eventType, eventBegin, eventEnd,
         tgtExchangeCount)
};

struct R_ITEM_EXCHANGE_LIST {
    PACKET(PROTOCOL_TYPE::R_ITEM_EXCHANGE_LIST)
};
struct A_ITEM_EXCHANGE_LIST {
    std::vector<ITEM_EXCHANGE> list;
    PACKET(PROTOCOL_TYPE::A_ITEM_EXCHANGE_LIST, list)
};

struct R_ITEM_EXCHANGE_DEAL {
    int32_t seqNo = 0, count = 0;
    PACKET(PROTOCOL_TYPE::R_ITEM_EXCHANGE_DEAL, seqNo, count)
};
struct A_ITEM_EXCHANGE_DEAL {
    int32_t seqNo = 0, requestCount = 0;
    int32_t srcItemTID = 0, srcItemCount = 0, tgtItemTID = 0, tgtItemCount = 0;
    PACKET(PROTOCOL_TYPE::A_ITEM_EXCHANGE_DEAL, seqNo, requestCount, srcItemTID, srcItemCount, tgtItemTID, tgtItemCount)
};
}  // namespace Net
