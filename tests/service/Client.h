#pragma once
#include <poll.h>

#include "net/wire/PacketFrames.h"
#include "net/wire/SystemPackets.h"
#include "runtime/socket/TcpStream.h"
#include "runtime/socket/TlsInvitation.h"
#include "service/server/Server.h"
#include "tests/net/BytesOf.h"

// One client of many, without a game around it.
class Client {
public:
    struct Packet {
        uint16_t id;
        Bytes body;
    };

    // With an invitation he comes as a friend does, in TLS.
    Client(uint16_t port, const Guid& name, const TlsInvitation& tls = {})
        : stream(Socket::Connect("127.0.0.1", port).get()) {
        if (!tls.certificate.empty()) stream.StartTlsWith(tls);
        Send(NetConnect{name, 0, frames.Cipher().GetKey()});
    }

    void Send(const auto& body) { SendPacket(body.id, BytesOf(body), Net::cipherOf<std::decay_t<decltype(body)>>()); }
    void SendPacket(uint16_t id, const Bytes& body, PACKET_ENCRYPT_TYPE cipher = PACKET_ENCRYPT_TYPE::pET_NONE) {
        Bytes sent;
        frames.PacketEncrypt(id, cipher, body, sent);
        SendRaw(sent);
    }
    void SendRaw(ByteView bytes) { stream.Send(bytes); }

    // The next packet that isn't the handshake's; none when nothing comes. A service in another process gets a minute.
    std::optional<Packet> Next(Service::Server* server = nullptr) {
        const int longest = server ? 2000 : 60'000;
        for (int tries = 0; tries < longest && packets.empty() && !stream.isLost(); ++tries) {
            if (server) server->Serve(1);
            pollfd wait{stream.descriptor(), POLLIN, 0};
            poll(&wait, 1, server ? 0 : 1);
            Receive();
        }
        return Pop();
    }
    // The same without waiting.
    std::optional<Packet> Take() {
        Receive();
        return Pop();
    }
    // The code of the answer, which must be the next packet; its fields go into `answer`.
    template <class Answer>
    Net::ReturnCode Take(Service::Server& server, Answer& answer) {
        auto packet = Next(&server);
        if (!packet || packet->id != Answer::id) throw Error("no answer");
        PacketRead reader(packet->body);
        auto code = Net::ReturnCode(reader.ReadUInt16());
        if (+code < Net::firstError) answer = ReadFields<Answer>(reader);
        return code;
    }
    bool isOpen() { return stream.Progress() == TcpStream::State::Open; }

private:
    std::optional<Packet> Pop() {
        if (packets.empty()) return {};
        auto packet = std::move(packets.front());
        packets.pop_front();
        return packet;
    }
    void Receive() {
        stream.Flush();
        stream.Receive(received);
        bool trusted = frames.CutFrames(received, [&](auto& frame) {
            if (frame.packetId != NetConnectResult::id) packets.push_back({frame.packetId, frame.body});
            return true;
        });
        if (!trusted) throw Error("the service sends rubbish");
    }

    TcpStream stream;
    PacketFrames frames{PacketFrames::Peer::Server};
    Bytes received;
    std::deque<Packet> packets;
};
