/*
 * Checks that the game's connections speak TLS, and only with a server whose certificate is
 * trusted and names the right host. Certificate makes self-signed certificates in memory, and Echo
 * plays the server for one client in a thread of its own. The first test runs TcpStream against
 * good and bad certificates; the second listens on an outward address and looks at the first raw
 * byte that NetworkSocket sends there.
 */
#include <arpa/inet.h>
#include <fcntl.h>
#include <gtest/gtest.h>
#include <ifaddrs.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <sys/socket.h>

#include <thread>

#include "net/NetworkSocket.h"
#include "runtime/socket/TcpStream.h"
#include "tests/runtime/asset/TempFolder.h"

namespace {
// A certificate that vouches for itself, made out to one host.
struct Certificate {
    // Both are freed in the destructor, so a certificate is handed on by reference and not copied.
    EVP_PKEY* key = EVP_EC_gen("P-256");
    X509* x509 = X509_new();

    explicit Certificate(const std::string& host) {
        // The number 2 stands for X.509 version 3, the first that may carry extensions such as the
        // host name below.
        X509_set_version(x509, 2);
        X509_gmtime_adj(X509_getm_notBefore(x509), -60);
        X509_gmtime_adj(X509_getm_notAfter(x509), 3600);
        X509_set_pubkey(x509, key);
        auto* name = X509_get_subject_name(x509);
        X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const uint8_t*>(host.data()),
                                   int(host.size()), -1, 0);
        X509_set_issuer_name(x509, name);
        auto* names = X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, ("DNS:" + host).c_str());
        // The certificate takes a copy, so the extension is still ours to free.
        X509_add_ext(x509, names, -1);
        X509_EXTENSION_free(names);
        // Signing comes last, since the signature covers all that was set before.
        X509_sign(x509, key, EVP_sha256());
    }
    ~Certificate() {
        X509_free(x509);
        EVP_PKEY_free(key);
    }
    std::string Text() const {
        BIO* bio = BIO_new(BIO_s_mem());
        PEM_write_bio_X509(bio, x509);
        char* text;
        long size = BIO_get_mem_data(bio, &text);
        // The text points into the memory of the BIO and has to be copied before that is freed.
        std::string all(text, size_t(size));
        BIO_free(bio);
        return all;
    }
};

// Greets one client in TLS, and gives back what it hears.
void Echo(Socket& door, const Certificate& certificate) {
    Socket peer;
    while (!(peer = door.Accept())) std::this_thread::yield();
    // Clears the non-blocking flag, so that SSL_accept and SSL_read wait for the client instead of
    // returning at once.
    fcntl(peer.get(), F_SETFL, 0);
    auto* context = SSL_CTX_new(TLS_server_method());
    SSL_CTX_use_certificate(context, certificate.x509);
    SSL_CTX_use_PrivateKey(context, certificate.key);
    auto* session = SSL_new(context);
    SSL_set_fd(session, peer.get());
    char word[4];
    if (SSL_accept(session) == 1 && SSL_read(session, word, 4) == 4) SSL_write(session, word, 4);
    SSL_free(session);
    SSL_CTX_free(context);
}
}  // namespace

TEST(Tls, SpeaksOnlyWithWhomItShould) {
    TempFolder folder;
    Certificate trusted("game.test"), stranger("game.test");
    // OpenSSL takes its trusted roots from the file this variable names. Only the first
    // certificate is in it, and being self-signed it is its own root.
    setenv("SSL_CERT_FILE", folder.Write("trusted.pem", trusted.Text()).c_str(), 1);
    // The host has to match the DNS name in the certificate, which an address does not. The
    // stranger bears the right name, but its key is not the trusted one.
    struct {
        const Certificate& certificate;
        const char* host;
        bool good;
    } cases[] = {{trusted, "game.test", true},
                 {trusted, "other.test", false},
                 {trusted, "127.0.0.1", false},
                 {stranger, "game.test", false}};
    for (auto& [certificate, host, good] : cases) {
        Socket door = Socket::Listen(0);
        // Declared after door, the thread is joined before the socket it uses is closed.
        std::jthread server([&] { Echo(door, certificate); });
        TcpStream stream(Socket::Connect("127.0.0.1", door.port()).get());
        stream.StartTls(host);
        std::vector<uint8_t> word{'b', 'a', 'l', 'l'}, heard;
        stream.Send(word);
        while (stream.Progress() != TcpStream::State::Lost && heard.size() < 4) stream.Flush(), stream.Receive(heard);
        EXPECT_EQ(heard, good ? word : std::vector<uint8_t>()) << host;
    }
}

// The first byte a server beyond this machine hears is TLS, unless the configuration says otherwise.
TEST(Tls, GuardsEveryConnectionThatLeavesThisMachine) {
    ifaddrs* all = nullptr;
    getifaddrs(&all);
    sockaddr_in address{};
    for (auto* one = all; one; one = one->ifa_next)
        if (one->ifa_addr && one->ifa_addr->sa_family == AF_INET)
            if (auto& found = reinterpret_cast<sockaddr_in&>(*one->ifa_addr); ntohl(found.sin_addr.s_addr) >> 24 != 127)
                address = found;
    freeifaddrs(all);
    // The search skips 127.x.x.x, so an address still zero means that only loopback was found.
    if (!address.sin_addr.s_addr) GTEST_SKIP() << "this machine has no other address";

    for (bool plain : {false, true}) {
        Socket door(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0)), peer;
        address.sin_port = 0;
        ASSERT_EQ(bind(door.get(), reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
        ASSERT_EQ(listen(door.get(), 1), 0);
        // Making the socket is enough to reach the door: the wait for a peer below ends before
        // Connect is first called.
        NetworkSocket game(SERVER_TYPE::GSERVER, {inet_ntoa(address.sin_addr), door.port()}, plain);
        uint8_t first = 0;
        while (!(peer = door.Accept())) std::this_thread::yield();
        while (recv(peer.get(), &first, 1, 0) != 1) {
            game.Connect();
            if (game.isConnected()) game.Send(Bytes{8, 0});
        }
        // 22 is the record type of a TLS handshake, with which a client opens. Unencrypted, the
        // first byte is the 8 from the Bytes sent above.
        EXPECT_EQ(first, plain ? 8 : 22);
    }
}
