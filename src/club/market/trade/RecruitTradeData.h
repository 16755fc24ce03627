#pragma once
#include "facts/market/trade/TradeOdds.h"

namespace MyClub {
// A trade as the player prepares it.
struct RecruitTradeData {
    bool isAbleTrade() const { return sources.size() >= tradedCards; }
    bool isSpecialTrade() const { return isAbleTrade() && !Utility::GetSpecialTradeClassProb(sources).empty(); }
    bool isAbleOptionChange() const { return isAbleTrade() && !isSpecialTrade(); }
    int64_t GetPrice() const { return Utility::GetTradePrice(currentOption); }

    PlayerList sources;     // that he gives
    int currentOption = 0;  // MyClubCombinationOptionTBL; 0 for none
};
}  // namespace MyClub
