#pragma once
#include "net/NetworkManager.h"
#include "net/Packet.h"
#include "net/Result.h"
#include "runtime/object/Bind.h"

namespace Net {
enum class Waiting { Shown, Hidden };
void ShowWaiting(bool shown);

// Sends a notification, or a request that takes no lock.
template <class Body>
Result Send(const Body& body) {
    return NetworkManager::Inst().Send(ServerOf(Body::id), body) ? Result::OK() : Result::Failed();
}

template <class Body>
Bytes FieldsOf(const Body& body) {
    Bytes bytes;
    PacketWriter writer(bytes);
    WriteFields(writer, body);
    return bytes;
}

// Sends a request that may wait for its answer only once at a time, and shows that the game waits. When it can't be
// sent, both are taken back.
template <class Body>
Result Request(const Body& body, Waiting waiting = Waiting::Shown) {
    if (!Packet::Lock(Body::id, FieldsOf(body))) return Result::Locked();
    Result result = Send(body);
    if (!result.isOK())
        Packet::Unlock(Body::id);
    else if (waiting == Waiting::Shown)
        ShowWaiting(true);
    return result;
}

// Such a request, whose answer goes back to whoever asked. He hears it once it has become facts (RECEIVE), if there are
// any in it, and nothing of one that says no. Who asks the same while it is on its way hears the one answer, too.
template <class AnswerBody, class RequestBody, class Then>
Result Ask(const RequestBody& request, Then then) {
    static_assert(AnswerBody::id == RequestBody::id + 1, "this isn't its answer");
    const Result sent = Request(request);
    const bool isAsked = Packet::AddAsker(RequestBody::id, FieldsOf(request), [then = std::move(then)](auto packet) {
        packet.ReadUInt16();  // that it says yes
        const auto answer = ReadFields<AnswerBody>(packet);
        then(answer);
    });
    return isAsked ? Result::OK() : sent;
}

// For a screen, which hears nothing once it has closed:
//     Net::Ask<Net::A_FRIEND_SEARCH>(this, Net::R_FRIEND_SEARCH{name}, [this](auto& answer) { … });
template <class AnswerBody, class Owner, class RequestBody, class Then>
Result Ask(Owner* owner, const RequestBody& request, Then then) {
    return Ask<AnswerBody>(request, Bind(owner, [owner, then = std::move(then)](auto& answer) {
                               if (owner->isActive()) then(answer);
                           }));
}

// Frees such a request, and tells what its answer says.
Result Answer(PacketRead& packet, Waiting waiting = Waiting::Shown);

// Reads it as well: the whole of it, or nothing when it failed. A broken answer throws.
template <class Body>
Result Answer(PacketRead& packet, Body& body, Waiting waiting = Waiting::Shown) {
    Result result = Answer(packet, waiting);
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
