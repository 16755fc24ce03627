#pragma once
#include <gtest/gtest.h>

#include "net/wire/Fields.h"

// A packet's body as it travels. Answers have a code before their fields.
Bytes BytesOf(const auto& body, std::optional<uint16_t> code = {}) {
    Bytes bytes;
    PacketWriter writer(bytes);
    if (code) writer.WriteU16(*code);
    WriteFields(writer, body);
    EXPECT_TRUE(writer.ok());
    return bytes;
}
