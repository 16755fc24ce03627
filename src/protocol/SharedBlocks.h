#pragma once
#include "lobby/account/GameMoney.h"
#include "protocol/packets/SharedBlocks.h"

// Takes over the blocks that many packets share.
namespace Net::GProtocol {
void OnRead_GAMEMONEY(const std::vector<GAMEMONEY>& block, GameMoney& wallet);
}  // namespace Net::GProtocol
