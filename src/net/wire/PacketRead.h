#pragma once
#include <cstring>
#include <string>

#include "net/wire/Bytes.h"
#include "net/wire/Guid.h"
#include "runtime/base/Error.h"

// Reads the fields of a received body, which must outlive it. Reading past its end throws.
class PacketRead {
public:
    explicit PacketRead(ByteView body, uint16_t packetType = 0, int32_t serverType = -1)
        : body(body), packetType(packetType), serverType(serverType) {}

    uint16_t GetPacketType() const { return packetType; }
    int32_t GetServerType() const { return serverType; }

    bool ReadBoolean() { return ReadByte() != 0; }
    uint8_t ReadByte() { return Get<uint8_t>(); }
    int16_t ReadInt16() { return Get<int16_t>(); }
    uint16_t ReadUInt16() { return Get<uint16_t>(); }
    int32_t ReadInt32() { return Get<int32_t>(); }
    uint32_t ReadUInt32() { return Get<uint32_t>(); }
    int64_t ReadInt64() { return Get<int64_t>(); }
    float ReadFloat() { return Get<float>(); }
    double ReadDouble() { return Get<double>(); }
    Guid ReadGuid() { return {Get<std::array<uint8_t, 16>>()}; }
    std::string ReadString();                       // as WriteText
    std::string ReadStringA();                      // as WriteTextA
    std::string ReadFixedString(size_t byteCount);  // UTF-16 up to the first NUL, trimmed
    char32_t ReadChar();                            // UTF-8
    ByteView ReadBytes(size_t count);

    bool isRecvEnd() const { return at == body.size(); }
    int32_t ReadSize() const { return int32_t(at); }
    int32_t RecvSize() const { return int32_t(body.size()); }
    int32_t RemainSize() const { return int32_t(body.size() - at); }

private:
    template <class T>
    T Get() {
        T value;
        std::memcpy(&value, ReadBytes(sizeof value).data(), sizeof value);
        return value;
    }

    ByteView body;
    size_t at = 0;
    uint16_t packetType;
    int32_t serverType;
};
