#pragma once
#include <cstdint>
#include <span>

// Bytes nobody can guess, for keys, tokens and tickets. Throws when the system has none.
void FillRandom(std::span<uint8_t> bytes);

template <class T>
T SecureRandom() {
    T value;
    FillRandom({reinterpret_cast<uint8_t*>(&value), sizeof value});
    return value;
}
