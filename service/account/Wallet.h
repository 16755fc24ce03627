#pragma once
#include "cards/MoneyType.h"
#include "protocol/packets/SharedBlocks.h"
#include "service/server/Session.h"

// What players own of each currency.
namespace Service::Wallet {
std::vector<Net::GAMEMONEY> All(Session& player);
void Add(Session& player, MoneyType type, int64_t amount);
// Gives what was paid, for the answer. Who hasn't got so much is refused.
std::vector<Net::GAMEMONEY> Pay(Session& player, MoneyType type, int64_t amount);
}  // namespace Service::Wallet
