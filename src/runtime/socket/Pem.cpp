#include "runtime/socket/Pem.h"

#include <openssl/pem.h>
#include <openssl/x509v3.h>

#include "runtime/base/Error.h"

namespace Pem {
namespace {
Owned<BIO> Reader(const std::string& text) { return Owned<BIO>(BIO_new_mem_buf(text.data(), int(text.size()))); }

template <class T>
Owned<T> Sound(T* read) {
    if (!read) throw Error("a certificate or its key is damaged");
    return Owned<T>(read);
}

template <class Write>
std::string Written(Write write) {
    Owned<BIO> memory(BIO_new(BIO_s_mem()));
    if (!memory || !write(memory.get())) throw Error("a certificate can't be written");
    char* text = nullptr;
    const long size = BIO_get_mem_data(memory.get(), &text);
    return {text, size_t(size)};
}
}  // namespace

void Free::operator()(BIO* text) const { BIO_free(text); }
void Free::operator()(X509* certificate) const { X509_free(certificate); }
void Free::operator()(X509_STORE* store) const { X509_STORE_free(store); }
void Free::operator()(EVP_PKEY* key) const { EVP_PKEY_free(key); }

Owned<X509> Certificate(const std::string& text) {
    return Sound(PEM_read_bio_X509(Reader(text).get(), nullptr, nullptr, nullptr));
}

Owned<EVP_PKEY> Key(const std::string& text) {
    return Sound(PEM_read_bio_PrivateKey(Reader(text).get(), nullptr, nullptr, nullptr));
}

std::string Text(X509* certificate) {
    return Written([&](BIO* to) { return PEM_write_bio_X509(to, certificate); });
}

std::string Text(EVP_PKEY* key) {
    return Written([&](BIO* to) { return PEM_write_bio_PrivateKey(to, key, nullptr, nullptr, 0, nullptr, nullptr); });
}

Owned<X509_STORE> Trust(const std::string& certificate) {
    auto store = Sound(X509_STORE_new());
    if (!X509_STORE_add_cert(store.get(), Certificate(certificate).get()))
        throw Error("a certificate can't be trusted");
    X509_STORE_set_flags(store.get(), X509_V_FLAG_PARTIAL_CHAIN | X509_V_FLAG_NO_CHECK_TIME);
    return store;
}
}  // namespace Pem
