/*
 * Logs a device in to its account, gives a new account its name and first goods, and notes the
 * provider an account is linked to. A login passes the gate, gets its account number, ends any
 * other session of that account and then takes the account up. Whether the account has a name
 * decides the rest: with one, the loads go out at once; without one, the answer says it is new,
 * and create sends them once the name is set.
 */
#include "account/NewAccountCreateGiftTBL.h"
#include "account/UserSettingDefineTBL.h"
#include "protocol/packets/LoginPackets.h"
#include "service/account/Keys.h"
#include "service/account/Loads.h"
#include "service/account/Names.h"
#include "service/account/Wallet.h"
#include "service/server/Gate.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "service/shop/Rewards.h"

namespace Service {
namespace {
// An account plays in one place at a time: the latest.
void EndOther(Session& player, int64_t account) {
    // A second login on the same connection finds itself here and must not be logged out.
    auto* other = player.server.Find(account);
    if (!other || other == &player) return;
    other->Send(Net::E_ACCOUNT_LOGOUT{Net::E_ACCOUNT_LOGOUT::LoggedInElsewhere});
    player.server.End(account);
}

// The row can be there before the player is: an account counts as made once it has a name.
bool isMade(Session& player) {
    return player.store().Value<int>("SELECT 1 FROM account WHERE id = ? AND name IS NOT NULL", player.account) ==
           std::optional(1);
}

const Handler login(
    [](Session& player, const Net::R_ACCOUNT_LOGIN& asked, Net::A_ACCOUNT_LOGIN& answer) {
        auto gate = Gate::Read(player.server.gateFolder);
        if (!gate.Admits(asked.auth.deviceID, asked.auth.gameVersion, answer)) return S_SUCCESS;  // it tells why not
        const int64_t account = Keys::Open(player, asked.auth.deviceID, asked.accessToken);
        EndOther(player, account);
        player.LogIn(account);
        answer.isNewAccount = !isMade(player);
        if (!answer.isNewAccount) SendLoads(player);
        return S_SUCCESS;
    },
    Handler::For::Anybody);

const Handler create([](Session& player, const Net::R_ACCOUNT_CREATE&, Net::A_ACCOUNT_CREATE&) {
    // The name written next makes a repeated request stop here, so money and gifts are given once.
    if (isMade(player)) return E_ACCOUNT_DUPLICATED_NAME;
    player.store().Run("UPDATE account SET name = ? WHERE id = ?", Names::Plain(player), player.account);
    using enum UserSettingDefineData;
    for (auto [type, amount] : {std::pair(MoneyType::Gold, UserBasicGold),
                                {MoneyType::Cash, UserBasicCash},
                                {MoneyType::Mileage, UserBasicMileage}})
        Wallet::Add(player, type, UserSettingDefineTBL::GetData(amount));
    Rewards gifts;
    for (auto& gift : NewAccountCreateGiftTBL::GetDatas()) gifts.Give(player, gift.itemTID, gift.itemCount);
    // Last, so that the loads come after the name, the money and the gifts.
    SendLoads(player);
    return S_SUCCESS;
});

void Link(Session& player, int provider) {
    player.store().Run("UPDATE account SET provider = ? WHERE id = ?", provider, player.account);
}
const Handler link([](Session& player, const Net::R_ACCOUNT_LINK_LOGIN& asked, Net::A_ACCOUNT_LINK_LOGIN&) {
    Link(player, asked.providerType);
    return S_SUCCESS;
});
const Handler unlink([](Session& player, const Net::R_ACCOUNT_LINK_LOGOUT&, Net::A_ACCOUNT_LINK_LOGOUT&) {
    // Provider 0 stands for no link.
    Link(player, 0);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
