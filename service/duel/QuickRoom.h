#pragma once
#include "facts/match/PlayTypeSettingTBL.h"
#include "service/duel/QuickTeam.h"
#include "service/duel/Rooms.h"
#include "service/matches/Matches.h"

namespace Service::Duel {
// A quick match: the two agree on teams and rules first. Whoever has opened the room is the host, and alone decides the
// rules.
class QuickRoom : public Mode {
public:
    enum Kind : uint8_t { AgainstAnybody = 1, AgainstFriend };  // as the games are told, and as records count

    QuickRoom(Server& server, Kind kind, int64_t host, Row<PlayTypeSettingData> rule);

    void OnJoin(Room& room, Side side) override;
    bool IsPatient(Room& room) override;
    void OnSecond(Room& room) override;
    void TellOff(Session& player) override;
    void OnResultSeen(Session& player, Side side) override;
    bool mayReturn(bool hasGivenUp) const override { return !hasGivenUp; }
    void OnGivenUp(Room& room, Side side) override;

    // Opens again what the service was ended under.
    static void TakeUp(Server& server);
    // Somebody is in the lobby while his match goes on without him.
    void OfferWayBack(Session& player, const Room& room) const;
    void LeadBack(Session& player, const Room& room) const;

    // What a player wants. Refused when it isn't his to decide, or too late.
    void Enter(Room& room, Side side, const QuickTeam::Choice& choice);
    void ChangeTeam(Room& room, Side side, const QuickTeam::Choice& choice);
    void ChangeGame(Room& room, Side side, const Net::R_MATCHROOM_GAME_CHANGE& asked);
    void ChangeSides(Room& room, Side side);
    void SetReady(Room& room, Side side, bool isReady);
    void RequireHost(Room& room, Side side) const;

private:
    struct Party {
        std::optional<QuickTeam> team;
        bool isReady = false;
        bool isComingBack = false;  // his game is in the room again, and doesn't know the match yet
        double getsReady = 0;       // a neighbour, in the server's seconds
        Matches::Pay pay;
    };

    bool isDescribed() const { return described > 0; }
    void RequireTalk(Room& room, Side side) const;
    void LetIn(Room& room, Side side);
    QuickTeam BuildTeam(Room& room, Side side, const QuickTeam::Choice& choice) const;
    void SetRule(Row<PlayTypeSettingData> wanted);
    void PlayAtHome();
    void TellGame(Room& room) const;
    Net::E_NETWORKMATCH_MATCH_ENTER Describe(Room& room) const;
    void GetNeighbourReady(Room& room, Side side);
    void Begin(Room& room);
    BothSides<Squad> Squads(const Room& room) const;
    void Prepare(Room& room);
    void Keep(Room& room);
    void KeepBook(Room& room);
    void TakeUp(Room& room, const Net::E_NETWORKMATCH_MATCH_ENTER& told, const std::string& book);
    void Forget();
    void LeaveWord(const Room& room, Side side, const LiveMatch::Result& result);
    static void TakeBackWord(Session& player);  // he has heard it from his match
    void Book(const Room& room, const LiveMatch::Result& result);
    void BookSide(Session& player, const LiveMatch::Result& result, Side side, int opponent);

    Server& server;
    const Kind kind;
    const int64_t host;
    BothSides<Party> parties;
    Row<PlayTypeSettingData> rule;
    int pitchCount = 0;                                             // of both starters, since a short match begins late
    int stadiumTID = 0, weatherSettingTID = 0, timeSettingTID = 0;  // no weather or time is left to the two games
    bool isParkChosen = false;                                      // by the host; else it is the home team's
    int64_t keptID = 0;                                             // in the store; 0 for one against a neighbour
    double described = 0;                                           // when both were told who plays; 0 before
};
}  // namespace Service::Duel
