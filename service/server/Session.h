#pragma once
#include <chrono>
#include <functional>

#include "net/wire/Fields.h"
#include "net/wire/PacketFrames.h"
#include "net/wire/ReturnCode.h"
#include "runtime/base/Error.h"
#include "runtime/socket/TcpStream.h"
#include "runtime/socket/TlsIdentity.h"
#include "service/server/Store.h"

namespace Service {
class Server;

// Ends a request with its code, from wherever it is found out: nothing is changed then.
struct Refusal : Error {
    explicit Refusal(Net::ReturnCode code) : Error("refused with " + ::NameOf(code)), code(code) {}

    Net::ReturnCode code;
};

// One client's connection.
class Session {
public:
    // Speaks TLS when it is told who the server is.
    Session(Server& server, SERVER_TYPE type, Socket socket, const TlsIdentity* identity = nullptr);

    // Sends a packet once the running request is done; never, when it fails.
    template <class Body>
    void Send(const Body& body) {
        Bytes bytes;
        PacketWriter writer(bytes);
        WriteFields(writer, body);
        Queue(Body::id, Net::cipherOf<Body>(), writer);
    }
    // Who plays here, from now on. Gives the client its ticket for the case that the connection drops.
    void LogIn(int64_t account);
    Store& store() const;
    // He has logged in, or taken a seat, and not done so again since: a game has one connection to each server.
    bool isKnown() const;

    Server& server;
    const SERVER_TYPE type;
    const bool isSecure;     // he plays on another machine, or as if he did
    const uint32_t address;  // that machine; 0 for this one
    int64_t account = 0;     // none before the login
    bool isGame = false;     // it has logged in; a seat in a match only belongs to somebody

private:
    friend class Server;
    friend class Handler;
    using Time = std::chrono::steady_clock;
    struct Outgoing {
        uint16_t id;
        PACKET_ENCRYPT_TYPE cipher;
        Bytes body;
    };

    // Reads and handles what has arrived, until then: the rest has to wait for its next turn, and until the answers so
    // far are taken. False when the connection is to end.
    bool Serve(Time::time_point until);
    bool HandleFrames(Time::time_point until);
    bool hasAnswersLeft() const { return stream.unsent() && !stream.isLost(); }
    bool isReady() const { return hasMore && !hasAnswersLeft() && !isHasty(); }  // for another turn, whatever arrives
    bool isHasty() const;  // a friend's who asks more than any game does: he waits for the next second
    bool OnFrame(const PacketFrames::Frame& frame);
    bool OnConnect(PacketRead& packet);
    void OnReconnect(PacketRead& packet);
    void OnPacket(PacketRead& packet);
    // Runs a request in its transaction, and answers it where `answerId` isn't 0.
    using Work = std::function<Net::ReturnCode(PacketWriter& answer)>;
    void Answer(uint16_t answerId, const Work& work);
    Net::ReturnCode Try(const Work& work, PacketWriter& answer);
    void Queue(uint16_t id, PACKET_ENCRYPT_TYPE cipher, const PacketWriter& body);
    void SendQueued();
    std::chrono::seconds patience() const;

    TcpStream stream;
    PacketFrames frames{PacketFrames::Peer::Client};
    Bytes received;
    std::vector<Outgoing> outbox;
    Time::time_point lastHeard = Time::now();
    bool accepted = false, closing = false;
    bool hasMore = false;  // received requests wait
    int heard = 0;         // packets in this second
};
}  // namespace Service
