#pragma once
#include "account/UserInfo.h"
#include "cards/items/ItemUnit.h"
#include "net/Result.h"
#include "protocol/packets/SharedBlocks.h"

// Takes over the blocks that many packets share.
namespace Net::GProtocol {
// Other amounts stay. The top bar follows the player's own wallet.
void OnRead_GAMEMONEY(const std::vector<GAMEMONEY>& block, GameMoney& wallet);
void OnRead_GAMENOTI(const std::vector<GAMENOTI>& block);
void OnRead_EMBLEM_INFO(const std::vector<EMBLEM_INFO>& block);
void OnRead_UISKIN_INFO(const std::vector<UISKIN_INFO>& block);
void OnRead_ITEM_INFO(const std::vector<ITEM_INFO>& block);
// A ticket that was used for what the answer brings; UID 0 is none. Not OK when the game's count isn't the service's.
Result OnRead_SPENT_ITEM(int itemUID, int64_t left);
void OnRead_ITEM_TEAM_EQUIPMENT(const std::vector<ITEM_TEAM_EQUIPMENT>& block);

// All that a pack, a letter or a purchase has brought, and the wallet since then.
template <class Answer>
void TakeContents(const Answer& answer) {
    OnRead_ITEM_INFO(answer.items);
    if constexpr (requires { answer.teamEquipment; }) OnRead_ITEM_TEAM_EQUIPMENT(answer.teamEquipment);
    OnRead_EMBLEM_INFO(answer.emblems);
    OnRead_UISKIN_INFO(answer.skins);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
}

// Money that came in, as the items that stand for it.
void AddMoney(ItemUnits& received, const std::vector<GAMEMONEY>& gained);
}  // namespace Net::GProtocol
