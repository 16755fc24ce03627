#pragma once
#include <list>

#include "service/server/Session.h"
#include "service/server/Tickets.h"

namespace Service {
// Listens on this machine and serves every client that knows the right name, one request at a time.
class Server {
public:
    // `client` is how the game introduces itself.
    Server(Store& store, const Guid& client) : store(store), client(client) {}

    // Opens a server of that type on a free port, and answers which.
    uint16_t Listen(SERVER_TYPE type);
    // Waits for something to happen, so many milliseconds at most, and deals with it. False once `stop`, a descriptor,
    // can be read or was closed at its other end.
    bool Serve(int milliseconds, std::span<const int> stop = {});

    Session* Find(int64_t account);
    template <class Body>
    void SendAll(const Body& body) {  // to everybody who plays
        for (auto& session : sessions)
            if (session.account) session.Send(body);
    }
    void End(int64_t account);  // its connection, once all is sent, and its ticket
    size_t sessionCount() const { return sessions.size(); }

    Store& store;
    const Guid client;
    Tickets tickets;
    std::string gateFolder;  // where Gate reads who may log in; without one, everybody

private:
    friend class Session;
    struct Door {
        SERVER_TYPE type;
        Socket socket;
    };

    void Accept(const Door& door);
    void TellBulletins();
    void SendQueued();
    void DropQueued();

    std::vector<Door> doors;
    std::list<Session> sessions;
    Session::Time::time_point nextBulletins;
};
}  // namespace Service
