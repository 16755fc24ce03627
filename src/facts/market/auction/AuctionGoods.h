#pragma once
#include "cards/PlayerBase.h"
#include "cards/club/Development.h"
#include "facts/market/auction/SellType.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"

namespace MyClub {
ENUM(SellState, None = -1, Ing, Waiting, Fail, Success)  // as it went for this player

// A card that is for sale.
struct AuctionGoods {
    // From now on: it is offered after the waiting time, which counts towards the whole.
    void ActiveTimer(int waitingSeconds, int remainSeconds);
    void Build(int cardTID, int conditionTID, const Development& made);

    bool isMyGoods() const;
    bool isValid() const { return bool(pBase); }
    SellState sellState() const;  // it moves on by itself

    int64_t tradeNo = 0;
    SellType sellType = SellType::None;
    int userKey_Regist = 0;  // who sells it
    int userKey_Buy = 0;     // who bids most, or has bought it; 0 for nobody
    int64_t startPrice = 0, highPrice = 0;
    int bidCount = 0;
    bool hasBid = false;  // the player
    Shared<PlayerBase> pBase;
    int remainTime = 0;  // seconds, as it was told
    ExpireTimer waitingTimer, remainTimer;
};

// One's past dealings, line by line.
struct AuctionHistory {
    NESTED_ENUM(State, None = -1, Fail, Success)

    SellType sellType = SellType::Bid;
    int cardTID = 0;
    int64_t price = 0, highPrice = 0;
    State state = State::None;
    DateTime date;
};
}  // namespace MyClub
