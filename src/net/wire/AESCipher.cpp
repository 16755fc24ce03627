#include "net/wire/AESCipher.h"

#include <openssl/evp.h>

#include "net/wire/SecureRandom.h"
#include "runtime/base/Error.h"

void AESCipher::Free::operator()(EVP_CIPHER_CTX* context) const { EVP_CIPHER_CTX_free(context); }

AESCipher::AESCipher() : AESCipher(SecureRandom<Key>()) {}

AESCipher::AESCipher(const Key& key) : key(key), encrypt(EVP_CIPHER_CTX_new()), decrypt(EVP_CIPHER_CTX_new()) {
    if (!encrypt || !decrypt || !EVP_EncryptInit_ex(encrypt.get(), EVP_aes_128_ecb(), nullptr, key.data(), nullptr) ||
        !EVP_DecryptInit_ex(decrypt.get(), EVP_aes_128_ecb(), nullptr, key.data(), nullptr))
        throw Error("AES is not available");
}

void AESCipher::Encrypt(ByteView plain, Bytes& out) {
    size_t start = out.size();
    out.resize(start + plain.size() / 16 * 16 + 16);
    int body = 0, rest = 0;
    bool done = EVP_EncryptInit_ex(encrypt.get(), nullptr, nullptr, nullptr, nullptr) &&
                EVP_EncryptUpdate(encrypt.get(), &out[start], &body, plain.data(), int(plain.size())) &&
                EVP_EncryptFinal_ex(encrypt.get(), &out[start] + body, &rest);
    if (!done) throw Error("text is not a valid string!(Encrypt)");
}

void AESCipher::Decrypt(ByteView ciphered, Bytes& out) {
    size_t start = out.size();
    out.resize(start + ciphered.size() + 16);
    int body = 0, rest = 0;
    bool done = EVP_DecryptInit_ex(decrypt.get(), nullptr, nullptr, nullptr, nullptr) &&
                EVP_DecryptUpdate(decrypt.get(), &out[start], &body, ciphered.data(), int(ciphered.size())) &&
                EVP_DecryptFinal_ex(decrypt.get(), &out[start] + body, &rest);
    out.resize(start + (done ? body + rest : 0));
    if (!done) throw Error("text is not a valid string!(Decrypt)");
}

void AESCipher::DecryptXOR(std::span<uint8_t> bytes, uint8_t key) {
    for (uint8_t& byte : bytes) byte ^= key;
}
