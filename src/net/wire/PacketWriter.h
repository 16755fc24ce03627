#pragma once
#include <cstring>
#include <string_view>

#include "net/wire/Bytes.h"
#include "net/wire/Guid.h"
#include "net/wire/NetworkConstants.h"

// Writes the fields of a packet's body: nothing but their bytes, little-endian. A field that can't be written (a text
// or list longer than its count can tell) makes the packet unusable: ok() is false, and nobody sends it.
class PacketWriter {
public:
    explicit PacketWriter(Bytes& body) : body(&body) {}

    void WriteBool(bool value) { Put(uint8_t(value)); }
    void WriteU8(uint8_t value) { Put(value); }
    void WriteI16(int16_t value) { Put(value); }
    void WriteU16(uint16_t value) { Put(value); }
    void WriteI32(int32_t value) { Put(value); }
    void WriteU32(uint32_t value) { Put(value); }
    void WriteI64(int64_t value) { Put(value); }
    void WriteF32(float value) { Put(value); }
    void WriteF64(double value) { Put(value); }
    void WriteGuid(const Guid& value) { Put(value.bytes); }
    void WriteText(std::string_view text);   // UTF-16
    void WriteTextA(std::string_view text);  // ASCII; "?" for every other character
    void WriteBytes(ByteView bytes) { body->insert(body->end(), bytes.begin(), bytes.end()); }

    const Bytes& Body() const { return *body; }
    bool ok() const { return !failed; }
    void Fail() { failed = true; }

    uint16_t packetType = 0;
    PACKET_ENCRYPT_TYPE eNC = PACKET_ENCRYPT_TYPE::pET_NONE;

private:
    template <class T>
    void Put(const T& value) {
        size_t at = body->size();
        body->resize(at + sizeof value);
        std::memcpy(body->data() + at, &value, sizeof value);
    }

    Bytes* body;
    bool failed = false;
};
