#include "runtime/socket/TcpStream.h"

#include <arpa/inet.h>
#include <openssl/err.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <sys/socket.h>

#include <cerrno>
#include <csignal>

#include "runtime/base/Error.h"
#include "runtime/base/Log.h"
#include "runtime/socket/Pem.h"
#include "runtime/socket/TlsIdentity.h"
#include "runtime/socket/TlsInvitation.h"

namespace {
SSL_CTX* Context() {
    static SSL_CTX* context = [] {
        std::signal(SIGPIPE, SIG_IGN);  // TLS writes to a closed peer must fail, not end the game
        auto* made = SSL_CTX_new(TLS_client_method());
        if (!made || !SSL_CTX_set_default_verify_paths(made)) throw Error("TLS is not available");
        SSL_CTX_set_min_proto_version(made, TLS1_2_VERSION);
        SSL_CTX_set_verify(made, SSL_VERIFY_PEER, nullptr);
        SSL_CTX_set_mode(made, SSL_MODE_ENABLE_PARTIAL_WRITE | SSL_MODE_ACCEPT_MOVING_WRITE_BUFFER);
        return made;
    }();
    return context;
}

bool isAddress(const std::string& host) {
    in6_addr any;
    return inet_pton(AF_INET, host.c_str(), &any) == 1 || inet_pton(AF_INET6, host.c_str(), &any) == 1;
}
}  // namespace

void TcpStream::Free::operator()(SSL* session) const { SSL_free(session); }

void TcpStream::StartTls(const std::string& host) {
    tls.reset(SSL_new(Context()));
    auto* rules = SSL_get0_param(tls.get());
    bool done = isAddress(host)
                    ? X509_VERIFY_PARAM_set1_ip_asc(rules, host.c_str())
                    : SSL_set1_host(tls.get(), host.c_str()) && SSL_set_tlsext_host_name(tls.get(), host.c_str());
    if (!done) throw Error("TLS can't check the host " + host);
    SSL_set_connect_state(tls.get());
    BeginHandshake();
}

void TcpStream::StartTlsWith(const TlsInvitation& invitation) {
    tls.reset(SSL_new(Context()));
    SSL_set1_verify_cert_store(tls.get(), Pem::Trust(invitation.certificate).get());
    if (!invitation.pass.empty() && (SSL_use_certificate(tls.get(), Pem::Certificate(invitation.pass).get()) != 1 ||
                                     SSL_use_PrivateKey(tls.get(), Pem::Key(invitation.pass).get()) != 1))
        throw Error("the pass to the server can't be used");
    SSL_set_connect_state(tls.get());
    BeginHandshake();
}

void TcpStream::AcceptTls(const TlsIdentity& identity) {
    std::signal(SIGPIPE, SIG_IGN);
    tls.reset(SSL_new(identity.context()));
    SSL_set_accept_state(tls.get());
    BeginHandshake();
}

void TcpStream::BeginHandshake() {
    if (!SSL_set_fd(tls.get(), socket.get())) throw Error("TLS can't use the connection");
    state = State::Opening;
}

TcpStream::State TcpStream::Progress() {
    if (state != State::Opening) return state;
    ERR_clear_error();
    int result = SSL_do_handshake(tls.get());
    if (result == 1)
        state = State::Open;
    else
        Moved(result);
    if (state == State::Lost) Log::Warning("no secure connection: " + WhyRefused());
    return state;
}

std::string TcpStream::WhyRefused() const {
    const long verified = SSL_get_verify_result(tls.get());
    const char* reason = ERR_reason_error_string(ERR_peek_last_error());
    return verified != X509_V_OK ? X509_verify_cert_error_string(verified) : reason ? reason : "the other side hung up";
}

size_t TcpStream::Moved(ssize_t result) {
    if (result > 0) return size_t(result);
    int error = tls ? SSL_get_error(tls.get(), int(result)) : 0;
    bool waits = tls ? error == SSL_ERROR_WANT_READ || error == SSL_ERROR_WANT_WRITE
                     : result < 0 && (errno == EAGAIN || errno == EINTR);
    if (!waits) state = State::Lost;
    return 0;
}

size_t TcpStream::Read(std::span<uint8_t> bytes) {
    ERR_clear_error();
    return Moved(tls ? SSL_read(tls.get(), bytes.data(), int(bytes.size()))
                     : recv(socket.get(), bytes.data(), bytes.size(), 0));
}

size_t TcpStream::Write(std::span<const uint8_t> bytes) {
    ERR_clear_error();
    return Moved(tls ? SSL_write(tls.get(), bytes.data(), int(bytes.size()))
                     : send(socket.get(), bytes.data(), bytes.size(), MSG_NOSIGNAL));
}

void TcpStream::Receive(std::vector<uint8_t>& to, size_t most) {
    uint8_t bytes[16 * 1024];
    for (size_t total = 0; Progress() == State::Open && total < most;) {
        size_t count = Read(bytes);
        if (count == 0) return;
        to.insert(to.end(), bytes, bytes + count);
        total += count;
    }
}

void TcpStream::Send(std::span<const uint8_t> bytes) {
    left.insert(left.end(), bytes.begin(), bytes.end());
    Flush();
}

void TcpStream::Flush() {
    size_t sent = 0;
    while (sent < left.size() && Progress() == State::Open) {
        size_t count = Write(std::span(left).subspan(sent));
        if (count == 0) break;
        sent += count;
    }
    left.erase(left.begin(), left.begin() + sent);
}
