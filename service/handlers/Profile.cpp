/*
 * Answers requests for an account's profile: name, experience and worn looks come from the store,
 * while the club and quick match handlers give a fixed result. Each handler calls CheckAccount
 * first, which ends the request by throwing when the asked id is unknown, so the code after it may
 * count on the row.
 */
#include "protocol/packets/ProfilePackets.h"
#include "service/Handler.h"
#include "service/Looks.h"

namespace Service {
namespace {
// An account whose name is still NULL is refused like one that doesn't exist.
void CheckAccount(Session& player, int account) {
    if (!player.store().Value<int>("SELECT 1 FROM account WHERE id = ? AND name IS NOT NULL", account))
        throw Refusal{E_VERSUS_NOT_FOUND_USER};
}

const Handler gameInfo([](Session& player, const Net::R_ACCOUNT_GAMEINFO& asked, Net::A_ACCOUNT_GAMEINFO& answer) {
    CheckAccount(player, asked.gameIndex);
    answer.accountID = asked.gameIndex;
    // at(0) needs a row and the string needs a name that isn't NULL; CheckAccount has just made
    // sure of both.
    std::tie(answer.accountName, answer.accountExp) =
        player.store().Rows<std::string, int64_t>("SELECT name, exp FROM account WHERE id = ?", asked.gameIndex).at(0);
    answer.emblemTID = Looks::Worn(player.store(), asked.gameIndex, Looks::Kind::Emblem);
    answer.skinTID = Looks::Worn(player.store(), asked.gameIndex, Looks::Kind::Skin);
    return S_SUCCESS;
});

// Nobody has a club or played a quick match yet: these lists are empty.
const Handler clubBoard([](Session& player, const Net::R_ACCOUNT_PLAYBOARD_MYCLUB& asked,
                           Net::A_ACCOUNT_PLAYBOARD_MYCLUB&) {
    CheckAccount(player, asked.gameIndex);
    // Here the result code itself tells that there is no club, so the answer stays untouched.
    return S_ACCOUNT_PLAYBOARD_NOT_CREATED_MYCLUB;
});
const Handler quickMatchBoard([](Session& player, const Net::R_ACCOUNT_PLAYBOARD_QUICKMATCH& asked,
                                 Net::A_ACCOUNT_PLAYBOARD_QUICKMATCH&) {
    CheckAccount(player, asked.gameIndex);
    return S_SUCCESS;
});
const Handler clubPattern([](Session& player, const Net::R_ACCOUNT_PLAYPATTERN_MYCLUB& asked,
                             Net::A_ACCOUNT_PLAYPATTERN_MYCLUB&) {
    CheckAccount(player, asked.gameIndex);
    return S_SUCCESS;
});
const Handler quickMatchPattern([](Session& player, const Net::R_ACCOUNT_PLAYPATTERN_QUICKMATCH& asked,
                                   Net::A_ACCOUNT_PLAYPATTERN_QUICKMATCH&) {
    CheckAccount(player, asked.gameIndex);
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
