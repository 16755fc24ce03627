#include "service/social/Invitations.h"

#include <map>

#include "service/account/Names.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "service/social/Friends.h"
#include "service/social/InvitingNeighbours.h"

namespace Service {
namespace {
using Duel::QuickMatching, Duel::QuickRoom;
using Invited = Net::E_QUICKMATCH_EXERCISE_INVITE;

// Who waits for whose answer, and for what match: `kind` is a QuickRoom::Kind.
const Schema invitations(
    "invitations",
    {"CREATE TABLE IF NOT EXISTS invitation (inviter INTEGER PRIMARY KEY, invited INTEGER NOT NULL UNIQUE,"
     " expires INTEGER NOT NULL)",
     "ALTER TABLE invitation ADD COLUMN kind INTEGER NOT NULL DEFAULT 2;"
     "ALTER TABLE invitation ADD COLUMN playType INTEGER NOT NULL DEFAULT 2"});

constexpr int secondsToAnswer = 60;

// A question that comes and goes closes the other's pages each time. Who takes back one after the other has to wait.
class TakenBack : public Ongoing {
public:
    explicit TakenBack(const Server& server) : server(server) {}

    void Note(int64_t inviter) { calm[inviter] = std::max(calm[inviter], server.seconds()) + secondsForEach; }
    bool AreTooMany(int64_t inviter) const {
        auto his = calm.find(inviter);
        return his != calm.end() && his->second > server.seconds() + 3 * secondsForEach;
    }

private:
    static constexpr double secondsForEach = 20;
    const Server& server;
    std::map<int64_t, double> calm;  // when nobody remembers any of his
};

bool IsRematch(Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE& asked) {
    return asked.modeType == Invited::Rematch &&
           player.server.The<QuickMatching>().HavePlayed(player.account, asked.accountID);
}

// Friends may ask each other, and two who have just played may ask for another match.
Net::ReturnCode MayAsk(Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE& asked) {
    auto& matching = player.server.The<QuickMatching>();
    if (asked.accountID == player.account) return E_EXERCISE_INVALID_USER;
    if (!Friends::isHere(player.server, asked.accountID)) return E_EXERCISE_OFFLINE;
    if (!IsRematch(player, asked) &&
        (asked.matchQType != QuickRoom::AgainstFriend || !Friends::AreFriends(player, asked.accountID)))
        return E_EXERCISE_INVALID_USER;
    if (!PlayTypeSettingTBL::GetData(asked.playTypeSettingTID)) return E_QUICKMATCH_INVALID_PLAYTYPE;
    if (!matching.IsFree(player.account)) return matching.WhyBusy(player.account);
    if (matching.IsSearching(asked.accountID)) return E_EXERCISE_JOIN_Q;
    if (player.server.The<TakenBack>().AreTooMany(player.account)) return E_EXERCISE_FAIL_EXERCISE_WAITING;
    return matching.IsFree(asked.accountID) ? S_SUCCESS : E_EXERCISE_JOIN_MATCH;
}

void Withdraw(Session& player) {
    auto invited =
        player.store().Value<int64_t>("DELETE FROM invitation WHERE inviter = ? RETURNING invited", player.account);
    if (!invited) return;
    player.server.The<TakenBack>().Note(player.account);
    if (auto* session = player.server.Find(*invited))
        session->Send(Net::Outcome<Net::E_QUICKMATCH_EXERCISE_INVITE_DENY>());
}

struct Invitation {
    int64_t inviter;
    QuickRoom::Kind kind;
    int playTypeTID;
};
// Takes it away. None when it ran out, or who has asked is gone.
std::optional<Invitation> TakeInvitationOf(Session& player) {
    for (auto [inviter, kind, playType] : player.store().Rows<int64_t, int, int>(
             "DELETE FROM invitation WHERE invited = ? AND expires > unixepoch() RETURNING inviter, kind, playType",
             player.account))
        if (Friends::isHere(player.server, inviter)) return Invitation{inviter, QuickRoom::Kind(kind), playType};
    return {};
}

void Tell(Server& server, int64_t inviter, const Net::E_QUICKMATCH_EXERCISE_ANSWER& answer) {
    if (auto* session = server.Find(inviter)) session->Send(answer);
}

const Handler invite([](Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE& asked,
                        Net::A_QUICKMATCH_EXERCISE_INVITE&) { return Invitations::Ask(player, asked); });

const Handler withdraw([](Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE_DENY&,
                          Net::A_QUICKMATCH_EXERCISE_INVITE_DENY&) {
    Withdraw(player);
    return S_SUCCESS;
});

const Handler reply([](Session& player, const Net::R_QUICKMATCH_EXERCISE_ANSWER& asked,
                       Net::A_QUICKMATCH_EXERCISE_ANSWER&) { return Invitations::Reply(player, asked); });
}  // namespace

Net::ReturnCode Invitations::Ask(Session& player, const Net::R_QUICKMATCH_EXERCISE_INVITE& asked) {
    if (auto code = MayAsk(player, asked); code != S_SUCCESS) return code;
    player.store().Run("DELETE FROM invitation WHERE expires <= unixepoch() OR inviter = ?", player.account);
    const bool isAsked = player.store()
                             .Value<int>("SELECT 1 FROM invitation WHERE inviter = ? OR invited IN (?, ?)",
                                         asked.accountID, asked.accountID, player.account)
                             .has_value();
    if (isAsked) return E_EXERCISE_FAIL_EXERCISE_WAITING;
    const int kind =
        asked.matchQType == QuickRoom::AgainstFriend ? QuickRoom::AgainstFriend : QuickRoom::AgainstAnybody;
    player.store().Run(
        "INSERT INTO invitation (inviter, invited, expires, kind, playType) VALUES (?, ?, unixepoch() + ?, ?, ?)",
        player.account, asked.accountID, secondsToAnswer, kind, asked.playTypeSettingTID);
    if (auto* session = player.server.Find(asked.accountID))
        session->Send(Invited{asked.matchQType, asked.playTypeSettingTID, Names::Of(player.store(), player.account),
                              IsRematch(player, asked) ? Invited::Rematch : Invited::Invitation});
    else
        player.server.The<InvitingNeighbours>().Consider(asked.accountID);
    return S_SUCCESS;
}

// A no may come after the invitation was taken back.
Net::ReturnCode Invitations::Reply(Session& player, const Net::R_QUICKMATCH_EXERCISE_ANSWER& reply) {
    auto invitation = TakeInvitationOf(player);
    auto& matching = player.server.The<QuickMatching>();
    if (!invitation) return !reply.isAgree || matching.LeadBack(player) ? S_SUCCESS : E_QUICKMATCH_NOT_FOUND_MATCH;
    if (reply.isAgree && (!matching.IsFree(player.account) || !matching.IsFree(invitation->inviter)))
        return E_QUICKMATCH_NOT_FOUND_MATCH;
    Tell(player.server, invitation->inviter, {reply.isAgree, reply.denyType});
    if (reply.isAgree) matching.Meet(invitation->kind, invitation->playTypeTID, invitation->inviter, player.account);
    const bool wasBusy = !reply.isAgree && reply.denyType == 1;
    if (Neighbours::isOne(invitation->inviter) && !wasBusy)
        player.server.The<InvitingNeighbours>().NoteAnswer(player.account);
    return S_SUCCESS;
}

void Invitations::End(Session& player) {
    Withdraw(player);
    if (auto invitation = TakeInvitationOf(player)) Tell(player.server, invitation->inviter, {});
}
}  // namespace Service
