#include "service/server/HttpServer.h"

#include <fcntl.h>
#include <poll.h>
#include <sys/stat.h>
#include <unistd.h>

#include <chrono>

#include "runtime/base/Error.h"
#include "runtime/base/LogLimit.h"
#include "service/server/Places.h"

using namespace std::chrono_literals;

namespace Service {
namespace {
constexpr size_t longestRequest = 8 * 1024, piece = 64 * 1024;
constexpr size_t mostPeers = 128, mostOfOne = 32;  // a game takes five packages at a time
constexpr auto patienceToAsk = 10s, patienceToTake = 60s;

using Time = std::chrono::steady_clock;
}  // namespace

struct HttpServer::Peer {
    TcpStream stream;
    uint32_t address;
    std::vector<uint8_t> asked;
    Descriptor file{};
    uint64_t left = 0;  // of the file
    bool isAnswered = false;
    Time::time_point lastMoved = Time::now();

    bool isKnown() const { return isAnswered; }
};

HttpServer::HttpServer(Socket door, Find find, const TlsIdentity* identity)
    : door(std::move(door)), find(std::move(find)), identity(identity) {
    int ends[2];
    if (pipe2(ends, O_CLOEXEC)) throw Error("the download host can't start");
    ended = Descriptor(ends[0]);
    end = Descriptor(ends[1]);
    thread = std::thread([this] { Run(); });
}

HttpServer::~HttpServer() {
    end = Descriptor();
    thread.join();
}

void HttpServer::Run() {
    const LogLimit limit(identity);
    std::vector<pollfd> waits;
    while (true) {
        waits = {{ended.get(), POLLIN, 0}, {door.get(), POLLIN, 0}};
        for (auto& peer : peers)
            waits.push_back({peer.stream.descriptor(), short(peer.isAnswered ? POLLOUT : POLLIN), 0});
        poll(waits.data(), waits.size(), 1000);  // patience may end without a word
        if (waits[0].revents) return;
        std::erase_if(peers, [&](Peer& peer) { return !Serve(peer); });
        if (waits[1].revents) Accept();
    }
}

void HttpServer::Accept() {
    Socket socket = door.Accept();
    if (!socket) return;
    const uint32_t address = socket.peerAddress();
    const auto isPlaceAmong = [this](size_t most, auto counts) {
        return MakePlace(peers, most, counts, [this](auto stranger) { peers.erase(stranger); });
    };
    if (!isPlaceAmong(mostOfOne, [&](auto& peer) { return peer.address == address; }) ||
        !isPlaceAmong(mostPeers, [](auto&) { return true; }))
        return;
    peers.push_back({TcpStream(std::move(socket)), address});
    if (identity) peers.back().stream.AcceptTls(*identity);
}

bool HttpServer::Serve(Peer& peer) const {
    auto& stream = peer.stream;
    if (!peer.isAnswered) {
        stream.Receive(peer.asked, longestRequest);
        const std::string_view asked(reinterpret_cast<const char*>(peer.asked.data()), peer.asked.size());
        if (asked.find("\r\n\r\n") != asked.npos)
            Answer(peer);
        else if (asked.size() >= longestRequest || stream.isLost())
            return false;
    }
    stream.Flush();
    if (peer.isAnswered && !stream.unsent() && peer.left) {
        std::vector<uint8_t> bytes(std::min<uint64_t>(piece, peer.left));
        const ssize_t count = read(peer.file.get(), bytes.data(), bytes.size());
        if (count <= 0) return false;
        peer.left -= uint64_t(count);
        peer.lastMoved = Time::now();
        stream.Send(std::span(bytes).first(size_t(count)));
    }
    const bool isDone = peer.isAnswered && !peer.left && !stream.unsent();
    return !isDone && !stream.isLost() &&
           Time::now() - peer.lastMoved < (peer.isAnswered ? patienceToTake : patienceToAsk);
}

void HttpServer::Answer(Peer& peer) const {
    const std::string_view asked(reinterpret_cast<const char*>(peer.asked.data()), peer.asked.size());
    Content content;
    std::string status = "404 Not Found";
    if (asked.starts_with("GET ")) {
        const std::string path(asked.substr(4, asked.find_first_of(" \r\n", 4) - 4));
        try {
            content = find(path);
            if (content.file || !content.text.empty()) status = "200 OK";
        } catch (const std::exception& error) {
            Log::Error("the download host can't give out " + path + ": " + error.what());
            status = "500 Internal Server Error";
        }
    }
    struct stat size {};
    if (content.file && fstat(content.file.get(), &size) == 0) peer.left = uint64_t(size.st_size);
    peer.file = std::move(content.file);
    peer.isAnswered = true;
    const std::string head = "HTTP/1.1 " + status + "\r\nContent-Type: " + content.type +
                             "\r\nContent-Length: " + std::to_string(peer.left + content.text.size()) +
                             "\r\nConnection: close\r\n\r\n" + content.text;
    peer.stream.Send(std::span(reinterpret_cast<const uint8_t*>(head.data()), head.size()));
}
}  // namespace Service
