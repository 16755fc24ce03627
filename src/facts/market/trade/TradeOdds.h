#pragma once
#include "cards/MoneyType.h"
#include "cards/PlayerBaseList.h"

// What three cards may bring. The screens show these chances, and the service draws by them.
namespace MyClub {
constexpr size_t tradedCards = 3;

struct TradeChance {
    int TID = 0;   // a class or a kind of cards
    int prob = 0;  // in millionths of a percent
};
using TradeOdds = std::vector<TradeChance>;  // in the order of the tables
}  // namespace MyClub

namespace MyClub::Utility {
int CalcTradePoint(const PlayerList& cards);
TradeOdds GetNormalTradeClassProb(int tradePoint);
TradeOdds GetNormalTradeKindProb(int tradePoint, int cardClassTID);

// Copies of one card bring another card that the player had that season. None for other cards, and for a player who had
// no other: they are traded like any three.
TradeOdds GetSpecialTradeClassProb(const PlayerList& cards);
TradeOdds GetSpecialTradeKindProb(const PlayerList& cards, int cardClassTID);

int64_t GetTradePrice(int optionTID);  // 0 for no option
MoneyType GetTradeMoneyType();
}  // namespace MyClub::Utility
