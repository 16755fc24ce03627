#include "net/wire/PacketWriter.h"

#include "runtime/base/Utf.h"

void PacketWriter::WriteText(std::string_view text) {
    std::string units = Utf::ToBytes16(text);
    if (units.size() > UINT16_MAX) return Fail();
    WriteU16(uint16_t(units.size()));
    WriteBytes({reinterpret_cast<const uint8_t*>(units.data()), units.size()});
}

void PacketWriter::WriteTextA(std::string_view text) {
    size_t count = Utf::Count(text);
    if (count > UINT16_MAX) return Fail();
    WriteU16(uint16_t(count));
    for (size_t at = 0; at < text.size();) {
        char32_t character = Utf::Next(text, at);
        WriteU8(character < 0x80 ? uint8_t(character) : '?');
    }
}
