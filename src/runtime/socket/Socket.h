#pragma once
#include <cstdint>
#include <future>
#include <string>
#include <utility>

#include "runtime/base/Error.h"

// Something open in the system, closed with its owner.
class Descriptor {
public:
    explicit Descriptor(int number = -1) : number(number) {}
    Descriptor(Descriptor&& other) noexcept : number(std::exchange(other.number, -1)) {}
    Descriptor& operator=(Descriptor&& other) noexcept {
        std::swap(number, other.number);
        return *this;
    }
    ~Descriptor();

    explicit operator bool() const { return number >= 0; }
    int get() const { return number; }

private:
    int number;
};

// A TCP socket. All of them are non-blocking.
class Socket : public Descriptor {
public:
    using Descriptor::Descriptor;

    // Resolves the host and tries its addresses in turn, on a thread of its own. The future tells what went wrong;
    // whoever drops it isn't told, and the connection is closed.
    static std::future<Socket> Connect(std::string host, uint16_t port);
    struct PortTaken : Error {
        explicit PortTaken(int port) : Error("port " + std::to_string(port) + " is taken"), port(port) {}

        int port;
    };
    struct UnknownHost : Error {
        using Error::Error;
    };
    // The address (IPv4) that a host's name stands for. Who asks waits, but not for long.
    static std::string LookUp(const std::string& host);
    // Listens to this machine only, or to whoever reaches it by that address; port 0 takes a free one.
    static Socket Listen(uint16_t port, const std::string& address = "127.0.0.1");
    // An empty socket when nobody is waiting.
    Socket Accept() const;

    uint16_t port() const;  // its own
    bool isPeerOnThisMachine() const;
    uint32_t peerAddress() const;  // IPv4; 0 for any other
};
