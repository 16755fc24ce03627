#include "service/server/Session.h"

#include <openssl/crypto.h>
#include <ranges>

#include "net/wire/SystemPackets.h"
#include "runtime/base/Log.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"

using namespace std::chrono_literals;

namespace Service {
namespace {
constexpr size_t mostUnsent = 4 * 1024 * 1024;  // a client that stops reading
constexpr size_t mostReceived = 64 * 1024;      // in one turn
constexpr int mostInASecond = 200;              // packets of a friend's game; ten times what the busiest one sends
constexpr auto E_SYSTEM_ERROR_DB_DAMAGED = Net::ReturnCode(61001), E_SYSTEM_ERROR_DB_REPLACED = Net::ReturnCode(61002);

bool isSame(const Guid& x, const Guid& y) { return CRYPTO_memcmp(x.bytes.data(), y.bytes.data(), x.bytes.size()) == 0; }
}  // namespace

Session::Session(Server& server, SERVER_TYPE type, Socket socket, const TlsIdentity* identity)
    : server(server),
      type(type),
      isSecure(identity),
      address(identity ? socket.peerAddress() : 0),
      stream(std::move(socket)) {
    if (identity) stream.AcceptTls(*identity);
}

Store& Session::store() const { return server.store; }

bool Session::isKnown() const {
    const auto his = [this](const Session& other) { return other.account == account && other.type == type; };
    return account && &*std::ranges::find_if(server.sessions | std::views::reverse, his) == this;
}

void Session::LogIn(int64_t newAccount) {
    account = newAccount;
    isGame = true;
    Send(NetUserReconnectResult{0, server.tickets.Issue(account)});
}

// A client beats its heart every 180 seconds; one that hasn't even introduced itself gets less time. So does one that
// was told to go: it hangs up first, or it would take the end for a lost connection.
std::chrono::seconds Session::patience() const { return accepted && !closing ? 600s : 10s; }

bool Session::Serve(Time::time_point until) {
    stream.Flush();
    if (!hasMore && !hasAnswersLeft()) {
        size_t before = received.size();
        stream.Receive(received, mostReceived);
        if (received.size() > before && !closing) lastHeard = Time::now();
    }
    if (!HandleFrames(until)) {
        Log::Warning(accepted ? "a client was sent away" : "a stranger was sent away");
        return false;
    }
    if (closing && !accepted && !stream.unsent()) return false;
    const bool isGone = stream.Progress() == TcpStream::State::Lost && !hasMore;  // his last words count
    return !isGone && stream.unsent() < mostUnsent && Time::now() - lastHeard < patience();
}

// A match has limits of its own, and may be played faster than the clock runs.
bool Session::isHasty() const { return address && type != SERVER_TYPE::ASERVER && heard >= mostInASecond; }

// One at least, so that everybody gets on.
bool Session::HandleFrames(Time::time_point until) {
    size_t at = 0;
    auto outcome = PacketFrames::Outcome::Accepted;
    PacketFrames::Frame frame;
    while (outcome == PacketFrames::Outcome::Accepted && !hasAnswersLeft() && !isHasty() &&
           (!at || Time::now() < until)) {
        outcome = frames.PacketDecrypt(ByteView(received).subspan(at), frame);
        if (outcome != PacketFrames::Outcome::Accepted) break;
        at += frame.size;
        ++heard;
        if (!OnFrame(frame)) outcome = PacketFrames::Outcome::Rejected;
    }
    received.erase(received.begin(), received.begin() + long(at));
    hasMore = outcome == PacketFrames::Outcome::Accepted && !received.empty();
    return outcome != PacketFrames::Outcome::Rejected;
}

// False ends the connection: who sends a broken packet can't be trusted with the next one.
bool Session::OnFrame(const PacketFrames::Frame& frame) {
    if (closing) return true;
    PacketRead packet(frame.body, frame.packetId, +type);
    try {
        if (!accepted) return frame.packetId == NetConnect::id && OnConnect(packet);
        switch (frame.packetId) {
            case HeartBeat::id: break;
            case NetUserReconnect::id: OnReconnect(packet); break;
            case NetResumeCheckConnection::id: Send(NetResumeCheckConnectionResult()); break;
            default: OnPacket(packet);
        }
        server.SendQueued();
        return true;
    } catch (const std::exception& error) {
        Log::Warning(Net::PacketName(type, frame.packetId) + ": " + error.what());
        return false;
    }
}

bool Session::OnConnect(PacketRead& packet) {
    auto hello = ReadFields<NetConnect>(packet);
    accepted = isSame(hello.client, server.client);
    closing = !accepted;
    frames.SetKey(hello.key);
    Send(NetConnectResult{0, accepted});
    SendQueued();
    return true;
}

void Session::OnReconnect(PacketRead& packet) {
    auto ticket = ReadFields<NetUserReconnect>(packet).ticket;
    // A ticket brings back the game itself. Who dropped out of a match takes his seat again by joining.
    auto returning = type == SERVER_TYPE::GSERVER ? server.tickets.Redeem(ticket) : std::nullopt;
    if (!returning) return Send(NetUserReconnectResult{1});
    server.End(*returning);  // the old connection may not know yet that it's dead
    LogIn(*returning);
}

void Session::OnPacket(PacketRead& packet) {
    uint16_t id = packet.GetPacketType();
    auto* handler = Handler::Find(type, id);
    if (handler && !handler->isFor(*this)) throw Error("nobody is logged in");
    if (handler) return (*handler)(*this, packet);
    Log::Warning(Net::PacketName(type, id) + " isn't served");
    if (auto answerId = Net::AnswerOf(type, id)) Answer(*answerId, [](auto&) { return E_UNKNOWN; });
}

void Session::Answer(uint16_t answerId, const Work& work) {
    Bytes fields, body;
    PacketWriter answer(fields), whole(body);
    int64_t before = account;
    server.asking = account;
    auto code = Try(work, answer);
    server.asking = 0;
    if (+code >= Net::firstError) {
        server.DropQueued();
        fields.clear();
        account = before;
    }
    if (!answerId) return;
    whole.WriteU16(uint16_t(+code));
    whole.WriteBytes(fields);
    Queue(answerId, PACKET_ENCRYPT_TYPE::pET_NONE, whole);
    // What the request sent follows its answer; but three lists are announced before theirs.
    if (answerId != Net::lateAnswer) std::rotate(outbox.begin(), outbox.end() - 1, outbox.end());
}

Net::ReturnCode Session::Try(const Work& work, PacketWriter& answer) {
    auto code = E_SYSTEM_ERROR;
    try {
        store().Transact([&] {
            code = work(answer);
            if (!answer.ok() || !PacketFrames::Fits(answer.Body().size() + 2, PACKET_ENCRYPT_TYPE::pET_NONE))
                throw Error("the answer is too long");
            return +code < Net::firstError;
        });
        return code;
    } catch (const Refusal& refusal) {
        return refusal.code;
    } catch (const DamagedStoreError& error) {
        Log::Error(error.what());
        return E_SYSTEM_ERROR_DB_DAMAGED;
    } catch (const ReplacedStoreError& error) {
        Log::Error(error.what());
        return E_SYSTEM_ERROR_DB_REPLACED;
    } catch (const StoreError& error) {
        Log::Error(error.what());
        return E_SYSTEM_ERROR_DB;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return E_SYSTEM_ERROR;
    }
}

void Session::Queue(uint16_t id, PACKET_ENCRYPT_TYPE cipher, const PacketWriter& body) {
    if (!body.ok() || !PacketFrames::Fits(body.Body().size(), cipher))
        throw Error(Net::PacketName(type, id) + " is too long to be sent");
    outbox.push_back({id, cipher, body.Body()});
    if (outbox.back().body.empty()) outbox.back().body.push_back(0);  // a game takes an empty packet for a broken one
}

void Session::SendQueued() {
    Bytes batch;
    for (auto& packet : outbox) frames.PacketEncrypt(packet.id, packet.cipher, packet.body, batch);
    outbox.clear();
    if (!batch.empty()) stream.Send(batch);
}
}  // namespace Service
