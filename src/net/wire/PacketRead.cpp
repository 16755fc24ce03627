#include "net/wire/PacketRead.h"

#include "runtime/base/Utf.h"

namespace {
std::string_view AsText(ByteView bytes) { return {reinterpret_cast<const char*>(bytes.data()), bytes.size()}; }
}  // namespace

ByteView PacketRead::ReadBytes(size_t count) {
    if (count > body.size() - at) [[unlikely]]
        throw Error("the packet ends before its fields do");
    ByteView bytes = body.subspan(at, count);
    at += count;
    return bytes;
}

std::string PacketRead::ReadString() { return Utf::FromBytes16(AsText(ReadBytes(ReadUInt16()))); }

std::string PacketRead::ReadStringA() {
    std::string text(AsText(ReadBytes(ReadUInt16())));
    for (char& c : text)
        if (uint8_t(c) > 127) c = '?';
    return text;
}

std::string PacketRead::ReadFixedString(size_t byteCount) {
    std::string text = Utf::FromBytes16(AsText(ReadBytes(byteCount)));
    text.resize(std::min(text.find('\0'), text.size()));
    constexpr auto blanks = " \t\r\n\v\f";
    text.erase(text.find_last_not_of(blanks) + 1);
    text.erase(0, std::min(text.find_first_not_of(blanks), text.size()));
    return text;
}

char32_t PacketRead::ReadChar() {
    if (isRecvEnd()) ReadBytes(1);
    size_t start = 0;
    char32_t character = Utf::Next(AsText(body.subspan(at)), start);
    at += start;
    return character;
}
