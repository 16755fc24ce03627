#include "service/social/FriendCode.h"

#include "cards/items/ItemTBL.h"
#include "runtime/base/Random.h"
#include "service/social/Mail.h"

namespace Service::FriendCode {
static const Schema codes("friendCodes", {"CREATE TABLE IF NOT EXISTS friendCode (code INTEGER PRIMARY KEY,"
                                          " account INTEGER NOT NULL UNIQUE)"});

// Codes have six digits.
static int Draw(Session& player) {
    constexpr int first = 100'000, end = 1'000'000;
    Random& luck = Random::Stream("friend codes");
    int code;
    do code = luck.Int(first, end);
    while (player.store().Value<int>("SELECT 1 FROM friendCode WHERE code = ?", code));
    return code;
}

void Send(Session& player) {
    constexpr int gems = 10;
    if (player.store().Value<int>("SELECT 1 FROM friendCode WHERE account = ?", player.account)) return;
    const int code = Draw(player);
    player.store().Run("INSERT INTO friendCode (code, account) VALUES (?, ?)", code, player.account);
    Mail::SendInvitation(player, code, ItemTBL::GetMoneyTID(MoneyType::Cash), gems);
}
}  // namespace Service::FriendCode
