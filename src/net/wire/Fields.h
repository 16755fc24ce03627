#pragma once
#include <array>
#include <optional>
#include <string>
#include <vector>

#include "net/wire/NetworkConstants.h"
#include "net/wire/PacketRead.h"
#include "net/wire/PacketWriter.h"
#include "runtime/base/Dates.h"

// A packet's body is a plain struct that lists its fields once, in wire order. The game and its servers include the
// same one, and the list both writes and reads it. The number in front is the packet's id:
//     struct A_ACCOUNT_CHANGE_NAME {
//         std::string name;
//         int32_t changes = 0;
//         std::vector<Money> wallet;
//
//         PACKET(20304, name, changes, wallet)
//     };
// What several packets share is a struct of its own, with WIRE(…) in place of PACKET. The type of a field decides how
// it travels: numbers, bool and Guid as they are, DateTime in days, std::string as UTF-16, Ascii, a std::vector behind
// a count of 8 bits, a LongList behind one of 16, a std::array without, a std::optional behind a bool.
#define WIRE(...)                   \
    template <class Archive>        \
    void Fields(Archive& archive) { \
        archive(__VA_ARGS__);       \
    }
#define PACKET(packetId, ...)                \
    static constexpr uint16_t id = packetId; \
    WIRE(__VA_ARGS__)

namespace Net {
// A packet that must not be read on its way says so: static constexpr auto cipher = PACKET_ENCRYPT_TYPE::pET_AES;
template <class Body>
constexpr PACKET_ENCRYPT_TYPE cipherOf() {
    if constexpr (requires { Body::cipher; }) return Body::cipher;
    return PACKET_ENCRYPT_TYPE::pET_NONE;
}
}  // namespace Net

struct Ascii : std::string {
    using std::string::string;
    Ascii() = default;
    Ascii(std::string text) : std::string(std::move(text)) {}
};

template <class T>
struct LongList : std::vector<T> {
    using std::vector<T>::vector;
};

class FieldWriter {
public:
    explicit FieldWriter(PacketWriter& to) : to(to) {}

    template <class... T>
    void operator()(const T&... fields) {
        (Write(fields), ...);
    }

private:
    void Write(bool v) { to.WriteBool(v); }
    void Write(uint8_t v) { to.WriteU8(v); }
    void Write(int16_t v) { to.WriteI16(v); }
    void Write(uint16_t v) { to.WriteU16(v); }
    void Write(int32_t v) { to.WriteI32(v); }
    void Write(uint32_t v) { to.WriteU32(v); }
    void Write(int64_t v) { to.WriteI64(v); }
    void Write(float v) { to.WriteF32(v); }
    void Write(double v) { to.WriteF64(v); }
    void Write(const Guid& v) { to.WriteGuid(v); }
    void Write(const DateTime& v) { to.WriteF64(v.toOle()); }
    void Write(const std::string& v) { to.WriteText(v); }
    void Write(const Ascii& v) { to.WriteTextA(v); }
    template <class T>
    void Write(const std::vector<T>& list) {
        if (list.size() > UINT8_MAX) return to.Fail();
        to.WriteU8(uint8_t(list.size()));
        for (const T& element : list) Write(element);
    }
    template <class T>
    void Write(const LongList<T>& list) {
        if (list.size() > INT16_MAX) return to.Fail();
        to.WriteI16(int16_t(list.size()));
        for (const T& element : list) Write(element);
    }
    template <class T, size_t N>
    void Write(const std::array<T, N>& list) {
        for (const T& element : list) Write(element);
    }
    template <class T>
    void Write(const std::optional<T>& v) {
        to.WriteBool(v.has_value());
        if (v) Write(*v);
    }
    template <class T>
    requires requires(T& v, FieldWriter& w) { v.Fields(w); }
    void Write(const T& v) {
        const_cast<T&>(v).Fields(*this);  // one list serves both directions; this one only looks
    }

    PacketWriter& to;
};

// Throws when the body ends before its fields do.
class FieldReader {
public:
    explicit FieldReader(PacketRead& from) : from(from) {}

    template <class... T>
    void operator()(T&... fields) {
        (Read(fields), ...);
    }

private:
    void Read(bool& v) { v = from.ReadBoolean(); }
    void Read(uint8_t& v) { v = from.ReadByte(); }
    void Read(int16_t& v) { v = from.ReadInt16(); }
    void Read(uint16_t& v) { v = from.ReadUInt16(); }
    void Read(int32_t& v) { v = from.ReadInt32(); }
    void Read(uint32_t& v) { v = from.ReadUInt32(); }
    void Read(int64_t& v) { v = from.ReadInt64(); }
    void Read(float& v) { v = from.ReadFloat(); }
    void Read(double& v) { v = from.ReadDouble(); }
    void Read(Guid& v) { v = from.ReadGuid(); }
    void Read(DateTime& v) { v = DateTime::FromOle(from.ReadDouble()); }
    void Read(std::string& v) { v = from.ReadString(); }
    void Read(Ascii& v) { v = from.ReadStringA(); }
    template <class T>
    void Read(std::vector<T>& list) {
        ReadList(list, from.ReadByte());
    }
    template <class T>
    void Read(LongList<T>& list) {
        int16_t count = from.ReadInt16();
        if (count < 0) throw Error("a list in a packet has less than no entries");
        ReadList(list, count);
    }
    template <class T, size_t N>
    void Read(std::array<T, N>& list) {
        for (T& element : list) Read(element);
    }
    template <class T>
    void Read(std::optional<T>& v) {
        v.reset();
        if (from.ReadBoolean()) Read(v.emplace());
    }
    template <class T>
    requires requires(T& v, FieldReader& r) { v.Fields(r); }
    void Read(T& v) { v.Fields(*this); }

    // Grows as it reads: a count alone makes nobody allocate.
    template <class T>
    void ReadList(std::vector<T>& list, int count) {
        list.clear();
        for (int i = 0; i < count; ++i) Read(list.emplace_back());
    }

    PacketRead& from;
};

template <class Body>
void WriteFields(PacketWriter& to, const Body& body) {
    FieldWriter writer(to);
    writer(body);
}

template <class Body>
Body ReadFields(PacketRead& from) {
    Body body;
    FieldReader reader(from);
    reader(body);
    return body;
}
