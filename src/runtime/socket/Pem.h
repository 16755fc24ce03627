#pragma once
#include <openssl/types.h>

#include <memory>
#include <string>

// Certificates and keys as texts, one after the other if need be. What is damaged throws an Error.
namespace Pem {
struct Free {
    void operator()(BIO* text) const;
    void operator()(X509* certificate) const;
    void operator()(X509_STORE* store) const;
    void operator()(EVP_PKEY* key) const;
};
template <class T>
using Owned = std::unique_ptr<T, Free>;

Owned<X509> Certificate(const std::string& text);
Owned<EVP_PKEY> Key(const std::string& text);
std::string Text(X509* certificate);
std::string Text(EVP_PKEY* key);
// Trusts that certificate alone. It was handed over for this, so it needs nobody above it, and no calendar.
Owned<X509_STORE> Trust(const std::string& certificate);
}  // namespace Pem
