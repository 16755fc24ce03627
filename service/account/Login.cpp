#include <openssl/crypto.h>
#include <openssl/sha.h>

#include "account/NewAccountCreateGiftTBL.h"
#include "account/UserSettingDefineTBL.h"
#include "protocol/packets/LoginPackets.h"
#include "service/account/Loads.h"
#include "service/account/Names.h"
#include "service/account/Wallet.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Gate.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "service/shop/Rewards.h"

namespace Service {
namespace {
// `login` is who the platform says the player is, and `token` the hash of what proves it. An account without a name
// isn't made yet.
const Schema accounts(
    "accounts",
    {"CREATE TABLE IF NOT EXISTS account (id INTEGER PRIMARY KEY, login TEXT NOT NULL UNIQUE, token TEXT NOT NULL,"
     " provider INTEGER NOT NULL DEFAULT 0, name TEXT UNIQUE COLLATE NOCASE, nameChanges INTEGER NOT NULL DEFAULT 0, "
     "exp INTEGER NOT NULL DEFAULT 0)"});

constexpr size_t shortestToken = 16, longestLogin = 128;

std::string Hash(std::string_view token) {
    std::array<uint8_t, SHA256_DIGEST_LENGTH> hash;
    SHA256(reinterpret_cast<const uint8_t*>(token.data()), token.size(), hash.data());
    std::string text;
    for (uint8_t byte : hash) text += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return text;
}
bool isSame(const std::string& x, const std::string& y) {
    return x.size() == y.size() && CRYPTO_memcmp(x.data(), y.data(), x.size()) == 0;
}

// The first to come with a login owns it.
int64_t FindAccount(Store& store, const std::string& login, const std::string& token) {
    if (login.empty() || login.size() > longestLogin || token.size() < shortestToken) throw Refusal{E_LOGIN_BLOCK};
    store.Run(
        "INSERT OR IGNORE INTO account (id, login, token)"
        " VALUES ((SELECT coalesce(max(id), 0) + 1 FROM account WHERE id < ?), ?, ?)",
        Neighbours::firstAccount, login, Hash(token));
    auto [id, kept] = store.Rows<int64_t, std::string>("SELECT id, token FROM account WHERE login = ?", login).at(0);
    if (!isSame(kept, Hash(token))) throw Refusal{E_LOGIN_BLOCK};
    return id;
}

// An account plays in one place at a time: the latest.
void EndOther(Session& player, int64_t account) {
    auto* other = player.server.Find(account);
    if (!other || other == &player) return;
    other->Send(Net::E_ACCOUNT_LOGOUT{Net::E_ACCOUNT_LOGOUT::LoggedInElsewhere});
    player.server.End(account);
}

bool isMade(Session& player) {
    return player.store().Value<int>("SELECT 1 FROM account WHERE id = ? AND name IS NOT NULL", player.account) ==
           std::optional(1);
}

const Handler login(
    [](Session& player, const Net::R_ACCOUNT_LOGIN& asked, Net::LoginResult& answer) {
        auto gate = Gate::Read(player.server.gateFolder);
        if (!gate.Admits(asked.auth.deviceID, asked.auth.gameVersion, answer)) return S_SUCCESS;  // it tells why not
        int64_t account = FindAccount(player.store(), asked.auth.deviceID, asked.accessToken);
        EndOther(player, account);
        player.LogIn(account);
        answer.isNewAccount = !isMade(player);
        if (!answer.isNewAccount) SendLoads(player);
        return S_SUCCESS;
    },
    Handler::For::Anybody);

const Handler create([](Session& player, const Net::R_ACCOUNT_CREATE&, Net::A_ACCOUNT_CREATE&) {
    if (isMade(player)) return E_ACCOUNT_DUPLICATED_NAME;
    player.store().Run("UPDATE account SET name = ? WHERE id = ?", Names::Plain(player), player.account);
    using enum UserSettingDefineData;
    for (auto [type, amount] : {std::pair(MoneyType::Gold, UserBasicGold),
                                {MoneyType::Cash, UserBasicCash},
                                {MoneyType::Mileage, UserBasicMileage}})
        Wallet::Add(player, type, UserSettingDefineTBL::GetData(amount));
    Rewards gifts;
    for (auto& gift : NewAccountCreateGiftTBL::GetDatas()) gifts.Give(player, gift.itemTID, gift.itemCount);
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
    Link(player, 0);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
