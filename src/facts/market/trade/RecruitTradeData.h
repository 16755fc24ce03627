#pragma once
#include "facts/market/trade/TradeOdds.h"

namespace MyClub {
// A trade as the player prepares it, and the card that waits for him afterwards.
class RecruitTradeData {
public:
    bool isAbleTrade() const { return sources.size() >= tradedCards; }
    bool isSpecialTrade() const { return isAbleTrade() && !Utility::GetSpecialTradeClassProb(sources).empty(); }
    bool isAbleOptionChange() const { return isAbleTrade() && !isSpecialTrade(); }
    bool isTrading() const { return tradingCardTID > 0; }
    int64_t GetPrice() const { return Utility::GetTradePrice(currentOption); }
    void SetResult(int cardTID, bool isSpecial) {
        tradingCardTID = cardTID;
        isResSpecial = isSpecial;
    }
    void Clear() { *this = {}; }

    PlayerList sources;      // that he gives
    int currentOption = 0;   // MyClubCombinationOptionTBL; 0 for none
    int tradingCardTID = 0;  // what has come, until he takes it
    bool isResSpecial = false;
    int retryCount = 0;
};
}  // namespace MyClub
