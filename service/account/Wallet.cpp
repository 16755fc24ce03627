#include "service/account/Wallet.h"

#include "service/server/Handler.h"

namespace Service::Wallet {
namespace {
const Schema wallets(
    "wallets", {"CREATE TABLE IF NOT EXISTS wallet (account INTEGER, type INTEGER, sub INTEGER, amount INTEGER NOT NULL"
                " CHECK (amount >= 0), PRIMARY KEY (account, type, sub)) WITHOUT ROWID"});

Net::ReturnCode NotEnough(MoneyType type) {
    switch (type) {
        case MoneyType::Gold: return E_GAMEMONEY_NOT_ENOUGH_GOLD;
        case MoneyType::Cash: return E_GAMEMONEY_NOT_ENOUGH_CASH;
        case MoneyType::Mileage: return E_GAMEMONEY_NOT_ENOUGH_MILEAGE;
        case MoneyType::MyClubTP: return E_MYCLUB_NOT_ENOUGH_TRAININGPOINT;
        case MoneyType::MyClubSP: return E_MYCLUB_NOT_ENOUGH_SKILLPOINT;
        default: return E_GAMEMONEY_NOT_ENOUGH;
    }
}
}  // namespace

std::vector<Net::GAMEMONEY> All(Session& player) {
    std::vector<Net::GAMEMONEY> block;
    for (auto& [type, sub, amount] : player.store().Rows<int, int, int64_t>(
             "SELECT type, sub, amount FROM wallet WHERE account = ?", player.account))
        block.push_back({type, sub, amount});
    return block;
}

void Add(Session& player, MoneyType type, int64_t amount) {
    player.store().Run(
        "INSERT INTO wallet (account, type, sub, amount) VALUES (?, ?, 0, ?) ON CONFLICT DO UPDATE SET amount = amount "
        "+ excluded.amount",
        player.account, +type, amount);
}

std::vector<Net::GAMEMONEY> Pay(Session& player, MoneyType type, int64_t amount) {
    if (amount < 0) throw Error("a price below 0");
    if (amount == 0) return {};
    player.store().Run(
        "UPDATE wallet SET amount = amount - ? WHERE account = ? AND type = ? AND sub = 0 AND amount >= ?", amount,
        player.account, +type, amount);
    if (!player.store().changed()) throw Refusal{NotEnough(type)};
    return {{+type, 0, amount}};
}
}  // namespace Service::Wallet
