#pragma once
#include <array>
#include <memory>

#include "net/wire/Bytes.h"

struct evp_cipher_ctx_st;

// One connection's AES-128 (ECB, PKCS7), and the simple mask of pET_XOR.
class AESCipher {
public:
    using Key = std::array<uint8_t, 16>;

    AESCipher();  // with a new random key
    explicit AESCipher(const Key& key);

    const Key& GetKey() const { return key; }
    // Both append to `out`, and throw when the transform fails.
    void Encrypt(ByteView plain, Bytes& out);
    void Decrypt(ByteView ciphered, Bytes& out);
    static void DecryptXOR(std::span<uint8_t> bytes, uint8_t key);

private:
    struct Free {
        void operator()(evp_cipher_ctx_st* context) const;
    };
    using Context = std::unique_ptr<evp_cipher_ctx_st, Free>;

    Key key;
    Context encrypt, decrypt;
};
