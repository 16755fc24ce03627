#include "runtime/socket/Socket.h"

#include <arpa/inet.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <thread>

#include "runtime/base/Log.h"

namespace {
constexpr int kind = SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC;
constexpr int connectMilliseconds = 10'000;
constexpr std::chrono::seconds usualLookUp{1}, longestLookUp{10};  // a second try comes after five

// Small packets leave at once.
void SendAtOnce(const Socket& socket) {
    int yes = 1;
    setsockopt(socket.get(), IPPROTO_TCP, TCP_NODELAY, &yes, sizeof yes);
}

// 0 when connected, else the system's error.
int ConnectTo(const Socket& socket, const addrinfo& address) {
    if (connect(socket.get(), address.ai_addr, address.ai_addrlen) == 0) return 0;
    if (errno != EINPROGRESS) return errno;
    pollfd waits{socket.get(), POLLOUT, 0};
    if (poll(&waits, 1, connectMilliseconds) <= 0) return ETIMEDOUT;
    int error = 0;
    socklen_t size = sizeof error;
    getsockopt(socket.get(), SOL_SOCKET, SO_ERROR, &error, &size);
    return error;
}

std::unique_ptr<addrinfo, void (*)(addrinfo*)> Resolve(const std::string& host, uint16_t port, int family) {
    addrinfo wanted{}, *found = nullptr;
    wanted.ai_socktype = SOCK_STREAM;
    wanted.ai_family = family;
    if (int error = getaddrinfo(host.c_str(), std::to_string(port).c_str(), &wanted, &found))
        throw Socket::UnknownHost("no address for " + host + ": " + gai_strerror(error));
    return {found, freeaddrinfo};
}

in_addr AddressOf(const std::string& host) {
    return reinterpret_cast<sockaddr_in*>(Resolve(host, 0, AF_INET)->ai_addr)->sin_addr;
}

Socket ConnectNow(const std::string& host, uint16_t port) {
    const auto addresses = Resolve(host, port, AF_UNSPEC);
    int error = 0;
    for (auto* address = addresses.get(); address; address = address->ai_next) {
        Socket socket(::socket(address->ai_family, kind, 0));
        error = socket ? ConnectTo(socket, *address) : errno;
        if (error) continue;
        SendAtOnce(socket);
        return socket;
    }
    throw Error("no connection to " + host + ":" + std::to_string(port) + ": " + std::strerror(error));
}

// A name server may take its time: nobody waits for the thread.
template <class Work>
auto OnItsOwnThread(Work work) {
    std::packaged_task<std::invoke_result_t<Work>()> task(std::move(work));
    auto result = task.get_future();
    std::thread(std::move(task)).detach();
    return result;
}
}  // namespace

Descriptor::~Descriptor() {
    if (number >= 0) close(number);
}

std::future<Socket> Socket::Connect(std::string host, uint16_t port) {
    return OnItsOwnThread([host = std::move(host), port] { return ConnectNow(host, port); });
}

std::string Socket::LookUp(const std::string& host) {
    auto found = OnItsOwnThread([host] { return AddressOf(host); });
    const auto isLate = [&](std::chrono::seconds after) { return found.wait_for(after) != std::future_status::ready; };
    if (isLate(usualLookUp)) Log::Warning("waiting for a name server to tell the address of " + host);
    if (isLate(longestLookUp - usualLookUp)) throw UnknownHost("no address for " + host + ": no name server answers");
    const in_addr address = found.get();
    char text[INET_ADDRSTRLEN]{};
    return inet_ntop(AF_INET, &address, text, sizeof text);
}

Socket Socket::Listen(uint16_t port, const std::string& address) {
    Socket socket(::socket(AF_INET, kind, 0));
    int yes = 1;
    setsockopt(socket.get(), SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    sockaddr_in own{};
    own.sin_family = AF_INET;
    own.sin_port = htons(port);
    own.sin_addr = AddressOf(address);
    auto take = [&] { return bind(socket.get(), reinterpret_cast<sockaddr*>(&own), sizeof own) == 0; };
    bool isTaken = socket && take();
    if (!isTaken && errno == EADDRNOTAVAIL) {  // a router has it, and hands on what comes there
        own.sin_addr.s_addr = htonl(INADDR_ANY);
        isTaken = take();
    }
    const bool isOpen = isTaken && listen(socket.get(), 64) == 0;
    if (!isOpen && errno == EADDRINUSE) throw PortTaken(port);
    if (!isOpen) throw Error("can't listen on port " + std::to_string(port) + ": " + std::strerror(errno));
    return socket;
}

Socket Socket::Accept() const {
    Socket peer(accept4(get(), nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC));
    if (peer) SendAtOnce(peer);
    return peer;
}

uint16_t Socket::port() const {
    sockaddr_in address{};
    socklen_t size = sizeof address;
    getsockname(get(), reinterpret_cast<sockaddr*>(&address), &size);
    return ntohs(address.sin_port);
}

bool Socket::isPeerOnThisMachine() const {
    sockaddr_storage address{};
    socklen_t size = sizeof address;
    if (getpeername(get(), reinterpret_cast<sockaddr*>(&address), &size)) return false;
    if (address.ss_family == AF_INET)
        return ntohl(reinterpret_cast<sockaddr_in&>(address).sin_addr.s_addr) >> 24 == IN_LOOPBACKNET;
    return IN6_IS_ADDR_LOOPBACK(&reinterpret_cast<sockaddr_in6&>(address).sin6_addr);
}

uint32_t Socket::peerAddress() const {
    sockaddr_in address{};
    socklen_t size = sizeof address;
    const bool isKnown = getpeername(get(), reinterpret_cast<sockaddr*>(&address), &size) == 0;
    return isKnown && address.sin_family == AF_INET ? ntohl(address.sin_addr.s_addr) : 0;
}
