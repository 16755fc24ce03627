#pragma once
#include <optional>
#include <string>

#include "net/wire/NetworkConstants.h"

// A packet's id stands with its fields, and who means it says Net::R_ACCOUNT_LOGIN::id. R_ asks, and A_ with the same
// name answers under the next number; E_ comes from the server unasked; N_ goes there and gets no answer.
namespace Net {
// The server that speaks that packet: each has numbers of its own.
constexpr SERVER_TYPE ServerOf(uint16_t id) {
    if (id < 10000 || id >= 20000) return SERVER_TYPE::GSERVER;
    return id < 11000 ? SERVER_TYPE::ASERVER : id < 12000 ? SERVER_TYPE::CSERVER : SERVER_TYPE::CHAMPSERVER;
}

// The one answer that doesn't follow its request: three lists come as events between the two.
constexpr uint16_t lateRequest = 43102, lateAnswer = 43106;

// "A_ACCOUNT_LOGIN"; empty where no packet has that id. The build takes the names from the packets' headers.
std::string NameOfId(uint16_t id);
// "PROTOCOL_TYPE.A_ACCOUNT_LOGIN"; the number where the id has no name; empty for the redirect server.
std::string PacketName(SERVER_TYPE server, uint16_t id);
// The id that answers a request; none for what gets no answer.
std::optional<uint16_t> AnswerOf(SERVER_TYPE server, uint16_t id);
std::optional<uint16_t> RequestOf(SERVER_TYPE server, uint16_t answer);
}  // namespace Net
