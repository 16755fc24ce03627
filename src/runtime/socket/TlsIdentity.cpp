#include "runtime/socket/TlsIdentity.h"

#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>

#include "runtime/base/Error.h"

namespace {
struct Free {
    void operator()(BIO* text) const { BIO_free(text); }
    void operator()(X509* certificate) const { X509_free(certificate); }
    void operator()(EVP_PKEY* key) const { EVP_PKEY_free(key); }
};
template <class T>
using Owned = std::unique_ptr<T, Free>;

void Check(bool done) {
    if (!done) throw Error("the server's certificate can't be used");
}

std::string TextOf(BIO* memory) {
    char* text = nullptr;
    const long size = BIO_get_mem_data(memory, &text);
    return {text, size_t(size)};
}

Owned<BIO> Reader(const std::string& text) { return Owned<BIO>(BIO_new_mem_buf(text.data(), int(text.size()))); }
}  // namespace

TlsIdentity TlsIdentity::Make() {
    Owned<EVP_PKEY> key(EVP_EC_gen("P-256"));
    Owned<X509> made(X509_new());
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

    Owned<BIO> certificateText(BIO_new(BIO_s_mem())), keyText(BIO_new(BIO_s_mem()));
    Check(PEM_write_bio_X509(certificateText.get(), made.get()) &&
          PEM_write_bio_PrivateKey(keyText.get(), key.get(), nullptr, nullptr, 0, nullptr, nullptr));
    return {TextOf(certificateText.get()), TextOf(keyText.get())};
}

TlsIdentity::TlsIdentity(std::string certificateText, std::string keyText)
    : certificate(std::move(certificateText)),
      key(std::move(keyText)),
      made(SSL_CTX_new(TLS_server_method()), SSL_CTX_free) {
    Owned<X509> own(PEM_read_bio_X509(Reader(certificate).get(), nullptr, nullptr, nullptr));
    Owned<EVP_PKEY> secret(PEM_read_bio_PrivateKey(Reader(key).get(), nullptr, nullptr, nullptr));
    Check(made && own && secret && SSL_CTX_use_certificate(made.get(), own.get()) == 1 &&
          SSL_CTX_use_PrivateKey(made.get(), secret.get()) == 1 && SSL_CTX_check_private_key(made.get()) == 1);
    SSL_CTX_set_min_proto_version(made.get(), TLS1_2_VERSION);
    SSL_CTX_set_mode(made.get(), SSL_MODE_ENABLE_PARTIAL_WRITE | SSL_MODE_ACCEPT_MOVING_WRITE_BUFFER);
}
