#pragma once
#include <functional>
#include <list>
#include <string>
#include <thread>

#include "runtime/socket/TcpStream.h"

namespace Service {
// Answers GET, in a thread of its own, and nothing else: no bodies, no ranges, one request for each connection. A peer
// costs it no more than a short request and a piece of what he is given.
class HttpServer {
public:
    struct Content {
        std::string text;
        Descriptor file{};  // given out instead
        const char* type = "application/json";
    };
    // Runs in that thread. An empty one is "not found".
    using Find = std::function<Content(const std::string& path)>;

    // Speaks TLS when it is told who it is.
    HttpServer(Socket door, Find find, const TlsIdentity* identity);
    ~HttpServer();

    uint16_t port() const { return door.port(); }

private:
    struct Peer;

    void Run();
    void Accept();
    bool Serve(Peer& peer) const;  // false when the connection is to end
    void Answer(Peer& peer) const;

    const Socket door;
    const Find find;
    const TlsIdentity* const identity;
    std::list<Peer> peers;
    Descriptor end, ended;  // a pipe: the thread ends when we close our side
    std::thread thread;
};
}  // namespace Service
