#include "service/championship/Hall.h"
#include "service/championship/MatchRoom.h"
#include "service/championship/Progress.h"
#include "service/server/Day.h"

namespace Service::Cups {
using Duel::Side;

BracketMatch::BracketMatch(Server& server, const Cup& cup, const Pairing& match, Party top, Party bottom)
    : MatchRoom(server, cup.inningTID, std::move(top), std::move(bottom)), cupID(cup.id), match(match) {}

void BracketMatch::Open(Server& server, Cup& cup, const Pairing& match) {
    auto enter = [&](int seed) {
        Member& member = *cup.WithSeed(seed);
        const bool isAbsent = !member.isReady;
        member.isReady = false;
        return Party{member.account, cup.TeamOf(server.store, member.account), isAbsent};
    };
    Party top = enter(match.topSeedNo), bottom = enter(match.botSeedNo);
    const int64_t away = top.account, home = bottom.account;
    cup.Save(server.store);
    server.The<Duel::Rooms>().Open(
        gameType, home, away,
        std::unique_ptr<BracketMatch>(new BracketMatch(server, cup, match, std::move(top), std::move(bottom))));
}

Duel::Room* BracketMatch::Of(Server& server, const Cup& cup, const Pairing& match) {
    return server.The<Duel::Rooms>().Find([&](Duel::Room& room) {
        auto* mode = dynamic_cast<BracketMatch*>(room.mode.get());
        return mode && mode->cupID == cup.id && mode->match.roundNo == match.roundNo &&
               mode->match.matchNo == match.matchNo && !room.isDecided;
    });
}

// Whoever is still in it a while after the end of its round plays for himself.
bool BracketMatch::IsPlayed(Server& server, const Cup& cup, const Pairing& match) {
    const Duel::Room* room = Of(server, cup, match);
    const int64_t end = cup.DateOf(match.roundNo + 1) + cup.length()->shutdownTime * secondsOfAMinute;
    return room && !room->isEmpty() && Day::UnixNow() < end;
}

void BracketMatch::Close(Server& server, const Cup& cup, const Pairing& match) {
    if (Duel::Room* room = Of(server, cup, match)) server.The<Duel::Rooms>().Close(*room);
}

// The room on the championship server is where it is heard.
void BracketMatch::Call(Session& player, const Net::E_MATCH_MATCHING& where) {
    auto* seat = server.The<Hall>().Of(player.account);
    if (!seat) return;
    const int seed = player.account == parties[Duel::away].account ? match.topSeedNo : match.botSeedNo;
    seat->Send(Net::E_MATCH_MATCHING_CHAMP{uint32_t(where.matchID), seed, match.roundNo, where.host, where.port});
}

void BracketMatch::Book(const Outcome& outcome) {
    auto cup = Cup::Find(server.store, cupID);
    if (!cup || cup->state != ChampState::Tournament) return;
    Pairing& played = cup->bracket.At(match.roundNo, match.matchNo);
    if (played.matchState == +MatchState::End) return;
    Progress progress(server, *cup, Day::UnixNow());
    progress.Decide(played, outcome);
    progress.GoOn();
    cup->Save(server.store);
}

void BracketMatch::OnResultSeen(Session& player, Side side) {
    player.Send(Net::E_NETWORKMATCH_MATCH_END_CHAMP{parties[side].pay.rewards, parties[side].pay.accountExp});
}
}  // namespace Service::Cups
