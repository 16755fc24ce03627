#pragma once
#include "net/NetworkManager.h"
#include "net/Packet.h"
#include "net/Result.h"

namespace Net {
enum class Waiting { Shown, Hidden };
void ShowWaiting(bool shown);

// Sends a notification, or a request that takes no lock.
template <class Body>
Result Send(const Body& body) {
    return NetworkManager::Inst().Send(ServerOf(Body::id), body) ? Result::OK() : Result::Failed();
}

// Sends a request that may wait for its answer only once at a time, and shows that the game waits. When it can't be
// sent, both are taken back.
template <class Body>
Result Request(const Body& body, Waiting waiting = Waiting::Shown) {
    if (!Packet::Lock(Body::id)) return Result::Locked();
    Result result = Send(body);
    if (!result.isOK())
        Packet::Unlock(Body::id);
    else if (waiting == Waiting::Shown)
        ShowWaiting(true);
    return result;
}

// Reads the answer to such a request: the whole of it, or nothing when it failed. A broken answer throws.
template <class Body>
Result Answer(PacketRead& packet, Body& body, Waiting waiting = Waiting::Shown) {
    auto server = SERVER_TYPE(packet.GetServerType());
    if (auto request = RequestOf(server, packet.GetPacketType())) Packet::Unlock(*request);
    if (waiting == Waiting::Shown) ShowWaiting(false);
    Result result(packet);
    if (result.isOK()) body = ReadFields<Body>(packet);
    return result;
}

// The same for an answer that may come too late: when nobody waits for it any more, it isn't read.
template <class Body>
Result AnswerIfAsked(PacketRead& packet, Body& body) {
    auto server = SERVER_TYPE(packet.GetServerType());
    auto request = RequestOf(server, packet.GetPacketType());
    return request && Packet::IsLock(*request) ? Answer(packet, body) : Result::Unlocked();
}
}  // namespace Net
