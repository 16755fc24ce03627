#pragma once
#include <algorithm>
#include <list>
#include <optional>

#include "protocol/packets/MatchPackets.h"
#include "service/duel/LiveMatch.h"
#include "service/neighbours/Neighbours.h"

namespace Service::Duel {
struct Room;

// What is particular to a way to play: what two players settle before their match, and what they get after it.
class Mode {
public:
    virtual ~Mode() = default;

    // Nobody waits for him: the other's game plays for him until he comes. Neighbours never do.
    virtual bool IsAway(int64_t account) const { return Neighbours::isOne(account); }
    // Tells him where his seat is.
    virtual void Call(Session& player, const Net::E_MATCH_MATCHING& where) { player.Send(where); }
    // His game has come in, for the first time or again. When both are there the match can begin, with room.Play.
    virtual void OnJoin(Room& room, Side side) = 0;
    // Every second until then. False when nothing will come of it.
    virtual bool IsPatient(Room& room) { return true; }
    virtual void OnGivenUp(Room& room, Side side) {}
    // Every second of the match.
    virtual void OnSecond(Room& room) {}
    // Nothing has come of it, and he hasn't even come in.
    virtual void TellOff(Session& player) {}
    // His match is booked and his game has left the match server: it is back where it shows results.
    virtual void OnResultSeen(Session& player, Side side) {}
    // To a match that goes on without him; some let nobody back who has given it up himself.
    virtual bool mayReturn(bool hasGivenUp) const { return false; }
};

// Where two players meet, and then play.
struct Room {
    struct Seat {
        int account = 0;
        int32_t secret = 0;       // only his game was told; it is the match's id to him
        Session* game = nullptr;  // his connection to the match server
        bool isAway = false;      // from the beginning, and nobody waits for him
        bool hasGivenUp = false;  // he has left his match by himself
    };

    Side SideOf(const Session& game) const { return &game == seats[home].game ? home : away; }
    Side SideOf(int64_t account) const { return account == seats[home].account ? home : away; }
    bool isFull() const {
        return std::ranges::all_of(seats, [](const Seat& seat) { return seat.game || seat.isAway; });
    }
    bool isEmpty() const { return !seats[home].game && !seats[away].game; }
    bool Holds(const Seat& seat) const;  // he can't be anywhere else
    bool isGivenUp() const;              // by both
    template <class Event>
    void TellBoth(const Event& event) {
        for (Seat& seat : seats)
            if (seat.game) seat.game->Send(event);
    }
    // From here on the match has the word: with who is there, or with nobody yet.
    void Play(const Rules& rules, const BothSides<Squad>& squads, LiveMatch::Book book);
    void Prepare(const Rules& rules, const BothSides<Squad>& squads, LiveMatch::Book book);
    void Play();

    Server& server;
    BothSides<Seat> seats;
    std::unique_ptr<Mode> mode;
    double opened = 0;               // when, in the server's seconds
    std::optional<LiveMatch> match;  // once both are ready
    bool isDecided = false;
};

class Rooms : public Ongoing {
public:
    explicit Rooms(Server& server) : server(server) {}

    Room& Add(int64_t homeAccount, int64_t awayAccount, std::unique_ptr<Mode> mode);
    // Tells both games where they meet. Who is in a room already can't be called into another: ask With.
    void Open(uint8_t gameType, int64_t homeAccount, int64_t awayAccount, std::unique_ptr<Mode> mode);
    Net::ReturnCode Join(Session& game, const Net::R_USER_JOIN& asked);
    // Nothing comes of it. Who has done this himself needn't be told.
    void Close(Room& room, int64_t by = 0);
    void Drop(const Room& room);  // without a word
    void Quit(int64_t account);   // he gives up his match
    void OnServiceEnds();         // with the game of who hosts it: he may have won just now

    Room* Of(const Session& game);  // none for who has no seat
    Room* With(int64_t account);    // where he is expected, or plays
    template <class Test>
    Room* Find(Test test) {
        auto found = std::ranges::find_if(rooms, test);
        return found == rooms.end() ? nullptr : &*found;
    }

    void EverySecond() override;
    void OnClosed(Session& gone) override;

private:
    static void LetQuittersGo(Room& room);
    bool IsOver(Room& room);
    void TellOff(Room& room, int64_t by = 0);

    Server& server;
    std::list<Room> rooms;
};
}  // namespace Service::Duel
