#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "runtime/socket/Socket.h"

class TlsIdentity;
struct TlsInvitation;
struct ssl_st;

// A connected socket that never blocks: what the system doesn't take yet is kept and sent later. Plain, or inside TLS.
class TcpStream {
public:
    enum class State { Opening, Open, Lost };

    TcpStream() = default;  // lost
    explicit TcpStream(Socket socket) : socket(std::move(socket)), state(State::Open) {}

    // Speaks TLS from here on, and only with a peer whose certificate is good and made out to this host.
    void StartTls(const std::string& host);
    // Likewise, but only with the holder of the invitation's certificate, wherever he is.
    void StartTlsWith(const TlsInvitation& invitation);
    // As the peer wants it who has connected to a server.
    void AcceptTls(const TlsIdentity& identity);
    // Lost for ever once the peer has closed or anything failed.
    State Progress();
    bool isLost() const { return state == State::Lost; }

    // Appends what has arrived, and what arrived before the peer closed too. What is beyond `most` waits for the next
    // call: one busy peer must not hold up everything else.
    void Receive(std::vector<uint8_t>& to, size_t most = 4 * 1024 * 1024);
    void Send(std::span<const uint8_t> bytes);
    // Sends what is left over.
    void Flush();
    size_t unsent() const { return left.size(); }
    int descriptor() const { return socket.get(); }

private:
    struct Free {
        void operator()(ssl_st* session) const;
    };
    void BeginHandshake();
    std::string WhyRefused() const;
    // How many bytes went through; 0 when it must wait.
    size_t Read(std::span<uint8_t> bytes);
    size_t Write(std::span<const uint8_t> bytes);
    size_t Moved(ssize_t result);

    Socket socket;
    std::unique_ptr<ssl_st, Free> tls;
    std::vector<uint8_t> left;
    State state = State::Lost;
};
