#include "protocol/packets/InvitationPackets.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "service/social/Friends.h"

namespace Service {
namespace {
// Who waits for whose answer.
const Schema invitations(
    "invitations",
    {"CREATE TABLE IF NOT EXISTS invitation (inviter INTEGER PRIMARY KEY, invited INTEGER NOT NULL UNIQUE,"
     " expires INTEGER NOT NULL)"});

constexpr int secondsToAnswer = 60;

const Handler invite([](Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE& asked,
                        Net::A_QUICKMATCH_EXERCISE_INVITE&) {
    Session* invited = player.server.Find(asked.accountID);
    if (asked.accountID == player.account) return E_EXERCISE_INVALID_USER;
    if (!invited) return E_EXERCISE_OFFLINE;
    // A rematch would be the other right to ask, but no match is played here yet.
    if (!Friends::AreFriends(player, asked.accountID)) return E_EXERCISE_INVALID_USER;
    player.store().Run("DELETE FROM invitation WHERE expires <= unixepoch() OR inviter = ?", player.account);
    player.store().Run("INSERT OR IGNORE INTO invitation (inviter, invited, expires) VALUES (?, ?, unixepoch() + ?)",
                       player.account, asked.accountID, secondsToAnswer);
    if (!player.store().changed()) return E_EXERCISE_FAIL_EXERCISE_WAITING;
    auto name = player.store().Value<std::string>("SELECT name FROM account WHERE id = ?", player.account);
    invited->Send(Net::E_QUICKMATCH_EXERCISE_INVITE{asked.matchQType, asked.playTypeSettingTID, *name, asked.modeType});
    return S_SUCCESS;
});

const Handler withdraw([](Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE_DENY&,
                          Net::A_QUICKMATCH_EXERCISE_INVITE_DENY&) {
    auto invited =
        player.store().Value<int64_t>("DELETE FROM invitation WHERE inviter = ? RETURNING invited", player.account);
    auto* session = invited ? player.server.Find(*invited) : nullptr;
    if (session) session->Send(Net::Outcome<Net::E_QUICKMATCH_EXERCISE_INVITE_DENY>());
    return S_SUCCESS;
});

// A no may come after the invitation was taken back.
const Handler reply([](Session& player, const Net::R_QUICKMATCH_EXERCISE_ANSWER& asked,
                       Net::A_QUICKMATCH_EXERCISE_ANSWER&) {
    auto inviter = player.store().Value<int64_t>(
        "DELETE FROM invitation WHERE invited = ? AND expires > unixepoch() RETURNING inviter", player.account);
    auto* session = inviter ? player.server.Find(*inviter) : nullptr;
    if (!session) return asked.isAgree ? E_QUICKMATCH_NOT_FOUND_MATCH : S_SUCCESS;
    session->Send(Net::E_QUICKMATCH_EXERCISE_ANSWER{asked.isAgree, asked.denyType});
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
