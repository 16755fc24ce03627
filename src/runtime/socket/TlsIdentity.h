#pragma once
#include <memory>
#include <string>

struct ssl_ctx_st;

// What a server shows to its peers: a certificate, and the key that proves it to be its own. Both as PEM.
class TlsIdentity {
public:
    static TlsIdentity Make();  // a new one, vouched for by nobody
    // With a pass it speaks only with who shows that certificate too.
    TlsIdentity(std::string certificate, std::string key, const std::string& pass = {});

    std::string certificate, key;
    ssl_ctx_st* context() const { return made.get(); }

private:
    std::shared_ptr<ssl_ctx_st> made;
};
