#pragma once
#include <list>
#include <map>
#include <memory>
#include <typeindex>

#include "service/server/Session.h"
#include "service/server/Tickets.h"

namespace Service {
class Hosting;

// What a topic remembers only while the service runs, like a queue or a room: server.The<Rooms>(). The server makes
// one of each when it is first asked for.
class Ongoing {
public:
    virtual ~Ongoing() = default;
    virtual void EverySecond() {}
    virtual void OnClosed(Session& gone) {}  // its connection has ended
};

// Listens on this machine and serves every client that knows the right name, one request at a time.
class Server {
public:
    // `client` is how the game introduces itself.
    Server(Store& store, const Guid& client) : store(store), client(client) {}

    // Opens a server of that type on a free port, and answers which.
    uint16_t Listen(SERVER_TYPE type);
    // Opens it to other machines as well, in TLS.
    uint16_t Listen(SERVER_TYPE type, Hosting& hosting);
    // Waits for something to happen, so many milliseconds at most, and deals with it: a turn for everybody, however
    // much a friend asks. False once `stop`, a descriptor, can be read or was closed at its other end.
    bool Serve(int milliseconds, std::span<const int> stop = {});

    // The player's game; a seat in a match has a connection of its own.
    Session* Find(int64_t account);
    template <class Body>
    void SendAll(const Body& body) {  // to everybody who plays
        for (auto& session : sessions)
            if (session.account && session.isGame) session.Send(body);
    }
    template <class Topic>
    Topic& The() {
        auto& topic = ongoing[typeid(Topic)];
        if (!topic) topic = std::make_unique<Topic>(*this);
        return static_cast<Topic&>(*topic);
    }
    // What a topic does by itself. In one transaction; when it fails, nothing of it was changed or is sent.
    bool Transact(const std::function<void()>& work);
    // Does that in the player's name, whether he is here or not: what is sent to who isn't, nobody hears.
    void As(int64_t account, const std::function<void(Session& player)>& work);
    // Seconds since the server began, for what must not follow the date.
    double seconds() const;
    // By which it is told how long somebody has played, also while this machine slept. A game that frames drive plays
    // faster than the clock runs.
    double playSeconds() const;
    void End(int64_t account);  // his game's connection, once all is sent, and its ticket
    // Where that player's game finds a server of this service; port 0 for one that isn't here.
    std::pair<std::string, uint16_t> AddressFor(const Session& player, SERVER_TYPE type) const;
    size_t sessionCount() const { return sessions.size(); }
    bool hasGuests() const;  // somebody plays here from another machine
    // A request is running, and another player's.
    bool isAskedByOther(int64_t account) const { return asking && asking != account; }

    Store& store;
    const Guid client;
    Tickets tickets;
    std::string gateFolder;     // where Gate reads who may log in; without one, everybody
    double skippedSeconds = 0;  // by which tests run ahead
    double playedAhead = 0;     // that the game which has started the service has lived by its own clock

private:
    friend class Session;
    struct Door {
        SERVER_TYPE type;
        Socket socket;
        const Hosting* hosting = nullptr;  // for other machines
    };

    void Accept(const Door& door);
    bool HasPlaceFor(const Door& door, const Socket& socket);
    using Sessions = std::list<Session>;
    void ServeOne(Sessions::iterator session);
    void TellTopics(const std::function<void(Ongoing&)>& tell);
    void Drop(Sessions::iterator gone);
    void EverySecond();
    void SendQueued();
    void DropQueued();

    std::vector<Door> doors;
    Sessions sessions;
    std::map<uint32_t, Session::Time::duration> served;  // in this turn, by the friend's address
    std::map<std::type_index, std::unique_ptr<Ongoing>> ongoing;
    const Session::Time::time_point begin = Session::Time::now();
    double nextSecond = 0;
    int64_t asking = 0;  // the account whose request is running
};
}  // namespace Service
