#include "protocol/SharedBlocks.h"

namespace Net::GProtocol {
void OnRead_GAMEMONEY(const std::vector<GAMEMONEY>& block, GameMoney& wallet) {
    for (auto& money : block) wallet.SetValue(MoneyType(money.moneyType), money.subType, money.value);
}
}  // namespace Net::GProtocol
