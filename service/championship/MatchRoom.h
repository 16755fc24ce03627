#pragma once
#include "service/championship/Cup.h"
#include "service/duel/ClubRoom.h"
#include "service/matches/Matches.h"

namespace Service::Cups {
// A match of a championship on the match server. The top side is away. The computer plays for who isn't there until he
// comes. Who leaves may come back, and the match rests while nobody is in it.
class MatchRoom : public Duel::ClubRoom {
public:
    struct Party {
        int64_t account = 0;
        Team team;
        bool isAway = false;  // it begins without him
        std::string name{};
        int emblemTID = 0;
        Matches::Pay pay{};
    };

    bool IsAway(int64_t account) const override;

protected:
    static constexpr uint8_t gameType = 8;  // as the games are told

    MatchRoom(Server& server, int inningTID, Party top, Party bottom);

    void Begin(Duel::Room& room) override;
    // What the match comes to, in the transaction that books it.
    virtual void Book(const Outcome& outcome) = 0;

    Server& server;
    Net::BothSides<Party> parties;

private:
    void DescribeClubs(Net::E_NETWORKMATCH_MATCH_ENTER_MYCLUB& told) const override;
    void OnEnd(const Duel::LiveMatch::Result& result);

    int starter = 0;  // of both
};

// One that decides who goes on in the bracket.
class BracketMatch : public MatchRoom {
public:
    // Between those who are ready; the others are away.
    static void Open(Server& server, Cup& cup, const Pairing& match);
    static Duel::Room* Of(Server& server, const Cup& cup, const Pairing& match);  // none when it isn't open
    static bool IsPlayed(Server& server, const Cup& cup, const Pairing& match);   // at this moment
    static void Close(Server& server, const Cup& cup, const Pairing& match);

    void Call(Session& player, const Net::E_MATCH_MATCHING& where) override;
    void OnResultSeen(Session& player, Duel::Side side) override;

private:
    BracketMatch(Server& server, const Cup& cup, const Pairing& match, Party top, Party bottom);
    void Book(const Outcome& outcome) override;

    const int cupID;
    const Pairing match;
};
}  // namespace Service::Cups
