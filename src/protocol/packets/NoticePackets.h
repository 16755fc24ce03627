#pragma once
#include "protocol/packets/SharedBlocks.h"

// What the service tells without being asked.
namespace Net {
// Something great that happened to somebody. Which of the values count, its type decides.
struct E_BROADCAST_MESSAGE {
    // No news of a card, and for him alone: he has risen without playing, from the level in `count`.
    static constexpr int levelsCameNearer = 2201;

    int32_t broadcastType = 0;  // CommonBroadCastTBL
    std::string name;
    int32_t cardTID = 0, count = 0;
    int64_t amount = 0;
    PACKET(44000, broadcastType, name, cardTID, count, amount)
};
struct E_BROADCAST_NOTICE {
    std::string notice;
    PACKET(44001, notice)
};

// The player has seen what a badge was about.
struct N_GAMENOTI_UPDATE {
    uint8_t type = 0;  // Notification::Type
    PACKET(44002, type)
};
struct E_GAMENOTI_UPDATE {
    std::vector<GAMENOTI> notifications;
    PACKET(44003, notifications)
};

// Some matches pay more for a while.
struct E_HOTTIME_EVENT_UPDATE {
    struct HotTime {
        int32_t type = 0, rewardRate = 0, remainSec = 0;
        WIRE(type, rewardRate, remainSec)
    };
    std::vector<HotTime> events;
    PACKET(20229, events)
};

// What an operator does to an account.
struct E_MANAGE_FORCE_NICKNAME_CHANGE {
    std::string accountName;
    PACKET(45001, accountName)
};
struct E_MANAGE_FORCE_DEDUCT_MONEY {
    std::vector<GAMEMONEY> deducted, wallet;
    PACKET(45002, deducted, wallet)
};
struct E_MANAGE_FORCE_DELETE_INVEN_ITEM {
    struct Item {
        int32_t invenUID = 0, count = 0;
        WIRE(invenUID, count)
    };
    std::vector<Item> deleted, unused;
    PACKET(45003, deleted, unused)
};
}  // namespace Net
