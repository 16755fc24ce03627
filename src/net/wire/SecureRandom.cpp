#include "net/wire/SecureRandom.h"

#include <openssl/rand.h>

#include "runtime/base/Error.h"

void FillRandom(std::span<uint8_t> bytes) {
    if (RAND_bytes(bytes.data(), int(bytes.size())) != 1) throw Error("the system gives no secure random numbers");
}
