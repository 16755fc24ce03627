/*
 * Checks names, changes them at the player's wish, and hands out reserved ones for a code. Check
 * asks three things in turn, the spelling, the owner and the reservations, and the first fault is
 * the answer. A change runs the same Check again, since the name may have been taken after the
 * player asked about it. The way by code leaves out the spelling and the reservations but still
 * asks for an owner.
 */
#include "account/UserSettingDefineTBL.h"
#include "cards/rules/NameRules.h"
#include "foundation/tables/CommonSlangTBL.h"
#include "protocol/packets/NamePackets.h"
#include "runtime/base/Utf.h"
#include "service/account/Wallet.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
using enum UserSettingDefineData;

// Names that are kept for somebody, with the code that was given to him ("abcd-efgh-ijkl-mnop").
const Schema reserved(
    "reservedName",
    {"CREATE TABLE IF NOT EXISTS reservedName (name TEXT PRIMARY KEY COLLATE NOCASE, code TEXT NOT NULL UNIQUE,"
     " account INTEGER)"});

int Rule(UserSettingDefineData rule) { return UserSettingDefineTBL::GetData(rule); }

// Length and special characters are tested by helpers that return true for a bad name.
Net::ReturnCode Judge(const std::string& name) {
    if (Manage::Utility::IsCheckTextLength(name, Rule(NameCharacterCountMin), Rule(NameCharacterCountMax)))
        return E_STRING_INVALID_LENGTH;
    if (Manage::Utility::IsCheckSpecialText(name)) return E_STRING_INVALID;
    return CommonSlangTBL::IsContain(name) ? E_STRING_EXISTS_SLANG : S_SUCCESS;
}

// The player's own present name is a fault too, with a code of its own.
Net::ReturnCode CheckOwner(Session& player, const std::string& name) {
    auto owner = player.store().Value<int64_t>("SELECT id FROM account WHERE name = ?", name);
    if (!owner) return S_SUCCESS;
    return owner == player.account ? E_STRING_IS_SAME_NAME : E_ACCOUNT_DUPLICATED_NAME;
}

Net::ReturnCode Check(Session& player, const std::string& name) {
    if (auto fault = Judge(name); fault != S_SUCCESS) return fault;
    if (auto fault = CheckOwner(player, name); fault != S_SUCCESS) return fault;
    // A row counts even after its code was used, so that name can be had through the code alone.
    // NOCASE makes "STAR" match a reserved "Star".
    bool kept = player.store().Value<int>("SELECT 1 FROM reservedName WHERE name = ?", name).has_value();
    return kept ? E_NICK_NAME_IS_RESERVED : S_SUCCESS;
}

const Handler nameCheck([](Session& player, const Net::R_ACCOUNT_NAMECHECK& asked, Net::A_ACCOUNT_NAMECHECK&) {
    return Check(player, asked.accountName);
});

const Handler changeName([](Session& player, const Net::R_ACCOUNT_CHANGE_NAME& asked,
                            Net::A_ACCOUNT_CHANGE_NAME& answer) {
    if (auto fault = Check(player, asked.accountName); fault != S_SUCCESS) return fault;
    int changes = *player.store().Value<int>("SELECT nameChanges FROM account WHERE id = ?", player.account);
    // With a limit of 3 and 1 free change, the first costs nothing, the second and third are paid
    // for, and the fourth is refused.
    if (changes >= Rule(NameChangeLimit)) return E_ACCOUNT_NAME_CHANGE_IS_OVER;
    if (changes >= Rule(NameChangeFreeCount))
        answer.spent = Wallet::Pay(player, MoneyType(Rule(NameChangeNeedType)), Rule(NameChangeNeedValue));
    answer.accountName = asked.accountName;
    answer.nameChangeCount = changes + 1;
    // Read after the payment, so that the answer shows what is left.
    answer.wallet = Wallet::All(player);
    player.store().Run("UPDATE account SET name = ?, nameChanges = ? WHERE id = ?", answer.accountName,
                       answer.nameChangeCount, player.account);
    return S_SUCCESS;
});

const Handler changeToReserved([](Session& player, const Net::R_ACCOUNT_RESERVED_CHANGE_NAME& asked,
                                  Net::A_ACCOUNT_RESERVED_CHANGE_NAME& answer) {
    // Codes are unique, so there is one row at most. Its account stays empty until somebody has
    // used the code.
    auto kept = player.store().Rows<std::string, int64_t>("SELECT name, account FROM reservedName WHERE code = ?",
                                                          std::string_view(asked.code));
    if (kept.empty()) return E_NOT_FOUND_RESERVATION_CODE;
    auto& [name, account] = kept[0];
    if (account) return E_ALREADY_USE_CODE;
    // The names are compared folded, and the player gets the spelling that was reserved, not the
    // one he typed.
    if (Utf::Fold(name) != Utf::Fold(asked.accountName)) return E_IS_NOT_ACCOUNT_NAME_MATCHED;
    if (auto fault = CheckOwner(player, name); fault != S_SUCCESS) return fault;
    // The row stays and is marked with its owner, which uses up the code. This change costs
    // nothing and isn't counted in nameChanges.
    player.store().Run("UPDATE reservedName SET account = ? WHERE name = ?", player.account, name);
    player.store().Run("UPDATE account SET name = ? WHERE id = ?", name, player.account);
    answer.accountName = name;
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
