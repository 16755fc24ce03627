/*
 * Ties a login and its token to an account. Open makes the account when a login is new, and
 * otherwise lets in whoever brings the token whose SHA-256 hash is kept. ClubsHere and GiveKey
 * serve the parent process: one lists the named clubs of this machine, the other puts a new login
 * and token on one of them. Both leave out accounts with isFriend set, which Open renews at each
 * login.
 */
#include "service/account/Keys.h"

#include <openssl/crypto.h>
#include <openssl/sha.h>

#include <nlohmann/json.hpp>

#include "runtime/base/Hex.h"
#include "service/account/NewAccounts.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
// An account without a name isn't made yet.
const Schema accounts(
    "accounts",
    {"CREATE TABLE IF NOT EXISTS account (id INTEGER PRIMARY KEY, login TEXT NOT NULL UNIQUE, token TEXT NOT NULL,"
     " provider INTEGER NOT NULL DEFAULT 0, name TEXT UNIQUE COLLATE NOCASE, nameChanges INTEGER NOT NULL DEFAULT 0, "
     "exp INTEGER NOT NULL DEFAULT 0)",
     "ALTER TABLE account ADD COLUMN isFriend INTEGER NOT NULL DEFAULT 0",  // he plays on another machine
     // The last level whose gift was sent. Those from 16 on once took up to five times as much experience: who comes
     // from then has had the gifts of the levels that he had reached by it.
     "ALTER TABLE account ADD COLUMN giftedLevel INTEGER NOT NULL DEFAULT 1;"
     "WITH climb (total) AS (VALUES (110), (270), (500), (820), (1230), (1750), (2380), (3140), (4050), (5110), (6340),"
     " (7740), (9330), (11130), (13140), (15380), (17850), (20570), (23560), (26820), (30370), (34210), (38360), "
     "(42840),"
     " (47650), (52810), (58320), (64200), (70470), (77130), (84200), (91680), (99590), (107950), (116760), (126040),"
     " (135790), (146030), (156780), (168040), (179830), (192150), (205020), (218460), (232470), (247070), (262260),"
     " (278060), (294490))"
     " UPDATE account SET giftedLevel = 1 + (SELECT count(*) FROM climb WHERE total <= exp)"});

constexpr size_t shortestToken = 16, longestLogin = 128;

std::string Hash(std::string_view token) {
    std::array<uint8_t, SHA256_DIGEST_LENGTH> hash;
    SHA256(reinterpret_cast<const uint8_t*>(token.data()), token.size(), hash.data());
    return ToHex(hash);
}
// CRYPTO_memcmp takes equally long wherever the first difference lies, so the time tells nothing
// about the kept hash.
bool isSame(const std::string& x, const std::string& y) {
    return x.size() == y.size() && CRYPTO_memcmp(x.data(), y.data(), x.size()) == 0;
}
}  // namespace

int64_t Keys::Open(Session& player, const std::string& login, const std::string& token) {
    // A login has 1 to 128 bytes and a token at least 16; anything else is refused before the
    // store is touched.
    if (login.empty() || login.size() > longestLogin || token.size() < shortestToken) throw Refusal{E_LOGIN_BLOCK};
    Store& store = player.store();
    if (!store.Value<int>("SELECT 1 FROM account WHERE login = ?", login)) {
        NewAccounts::LetIn(player);
        // Players' ids stay apart from those that begin at firstAccount: the new id is one above
        // the highest below it. After 41 comes 42, and in an empty table the first is 1.
        store.Run(
            "INSERT INTO account (id, login, token)"
            " VALUES ((SELECT coalesce(max(id), 0) + 1 FROM account WHERE id < ?), ?, ?)",
            Neighbours::firstAccount, login, Hash(token));
    }
    // A new account is read back as well, so both ways pass the same check and give the id from
    // the row.
    auto [id, kept] = store.Rows<int64_t, std::string>("SELECT id, token FROM account WHERE login = ?", login).at(0);
    if (!isSame(kept, Hash(token))) throw Refusal{E_LOGIN_BLOCK};
    // The last condition spares a write when nothing has changed.
    store.Run("UPDATE account SET isFriend = ?1 WHERE id = ?2 AND isFriend <> ?1", player.isSecure, id);
    return id;
}

std::string Keys::ClubsHere(Store& store) {
    auto clubs = nlohmann::json::array();
    // The join leaves out accounts without a last visit. The latest visitor comes first.
    for (auto& [id, login, name, lastVisit] : store.Rows<int64_t, std::string, std::string, int64_t>(
             "SELECT id, login, name, at FROM account JOIN lastVisit ON account = id"
             " WHERE name IS NOT NULL AND isFriend = 0 AND id < ? ORDER BY at DESC",
             Neighbours::firstAccount))
        clubs.push_back({{"account", id}, {"login", login}, {"name", name}, {"lastVisit", lastVisit}});
    // No indentation, and everything beyond ASCII escaped: the answer stays one line whatever a
    // name holds.
    return clubs.dump(-1, ' ', true);
}

void Keys::GiveKey(Store& store, int64_t account, const std::string& login, const std::string& token) {
    // The old token stops working with this. An unknown id or a friend's account changes nothing,
    // and a login that another account has throws, because logins are unique.
    store.Run("UPDATE account SET login = ?, token = ? WHERE id = ? AND isFriend = 0", login, Hash(token), account);
}
}  // namespace Service
