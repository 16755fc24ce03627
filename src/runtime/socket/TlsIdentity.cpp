#include "runtime/socket/TlsIdentity.h"

#include <openssl/ssl.h>
#include <openssl/x509v3.h>

#include "runtime/base/Error.h"
#include "runtime/socket/Pem.h"

namespace {
void Check(bool done) {
    if (!done) throw Error("the server's certificate can't be used");
}
}  // namespace

TlsIdentity TlsIdentity::Make() {
    Pem::Owned<EVP_PKEY> key(EVP_EC_gen("P-256"));
    Pem::Owned<X509> made(X509_new());
    Check(key && made);
    X509_set_version(made.get(), 2);
    ASN1_INTEGER_set(X509_get_serialNumber(made.get()), 1);
    // For ever, as who trusts it was handed it for that.
    Check(ASN1_TIME_set_string(X509_getm_notBefore(made.get()), "20000101000000Z") &&
          ASN1_TIME_set_string(X509_getm_notAfter(made.get()), "99991231235959Z"));
    X509_NAME* name = X509_get_subject_name(made.get());
    X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const uint8_t*>("Rexball 3"), -1, -1, 0);
    X509_set_issuer_name(made.get(), name);
    Check(X509_set_pubkey(made.get(), key.get()) && X509_sign(made.get(), key.get(), EVP_sha256()));
    return {Pem::Text(made.get()), Pem::Text(key.get())};
}

TlsIdentity::TlsIdentity(std::string certificateText, std::string keyText, const std::string& pass)
    : certificate(std::move(certificateText)),
      key(std::move(keyText)),
      made(SSL_CTX_new(TLS_server_method()), SSL_CTX_free) {
    Check(made && SSL_CTX_use_certificate(made.get(), Pem::Certificate(certificate).get()) == 1 &&
          SSL_CTX_use_PrivateKey(made.get(), Pem::Key(key).get()) == 1 && SSL_CTX_check_private_key(made.get()) == 1);
    SSL_CTX_set_min_proto_version(made.get(), TLS1_2_VERSION);
    SSL_CTX_set_mode(made.get(),
                     SSL_MODE_ENABLE_PARTIAL_WRITE | SSL_MODE_ACCEPT_MOVING_WRITE_BUFFER | SSL_MODE_RELEASE_BUFFERS);
    // Everybody proves who he is each time.
    SSL_CTX_set_session_cache_mode(made.get(), SSL_SESS_CACHE_OFF);
    SSL_CTX_set_options(made.get(), SSL_OP_NO_TICKET);
    SSL_CTX_set_num_tickets(made.get(), 0);
    if (pass.empty()) return;
    SSL_CTX_set1_verify_cert_store(made.get(), Pem::Trust(pass).get());
    SSL_CTX_set_verify(made.get(), SSL_VERIFY_PEER | SSL_VERIFY_FAIL_IF_NO_PEER_CERT, nullptr);
}
