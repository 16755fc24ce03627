#pragma once
#include <cstdint>
#include <future>
#include <string>
#include <utility>

// A socket of the system, closed with its owner. All of them are non-blocking.
class Socket {
public:
    explicit Socket(int descriptor = -1) : descriptor(descriptor) {}
    Socket(Socket&& other) noexcept : descriptor(std::exchange(other.descriptor, -1)) {}
    Socket& operator=(Socket&& other) noexcept {
        std::swap(descriptor, other.descriptor);
        return *this;
    }
    ~Socket();

    // Resolves the host and tries its addresses in turn, on a thread of its own. The future tells what went wrong;
    // whoever drops it isn't told, and the connection is closed.
    static std::future<Socket> Connect(std::string host, uint16_t port);
    // Listens on this machine only; port 0 takes a free one.
    static Socket Listen(uint16_t port);
    // An empty socket when nobody is waiting.
    Socket Accept() const;

    explicit operator bool() const { return descriptor >= 0; }
    int get() const { return descriptor; }
    uint16_t port() const;  // its own
    bool isPeerOnThisMachine() const;

private:
    int descriptor;
};
