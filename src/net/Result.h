#pragma once
#include <string>

#include "net/wire/PacketRead.h"
#include "net/wire/ReturnCode.h"

namespace Net {
// What became of a request: what the server says, or why it never got there.
class Result {
public:
    static Result OK() { return {0, 0}; }
    static Result Failed() { return {0, 0xFFFF}; }    // it couldn't be sent
    static Result Locked() { return {0, 0xFFFE}; }    // the same request still waits for its answer
    static Result Unlocked() { return {0, 0xFFFD}; }  // an answer that nobody waits for

    Result() = default;
    // Takes the first field of an answer.
    explicit Result(PacketRead& answer);
    Result(uint16_t serverCode, uint16_t clientCode) : mServerCode(serverCode), mClientCode(clientCode) {}
    Result(std::string packetName, uint16_t clientCode) : mClientCode(clientCode), mPacketName(std::move(packetName)) {}

    ReturnCode returnCode() const { return ReturnCode(mServerCode); }
    uint16_t server() const { return mServerCode; }
    uint16_t client() const { return mClientCode; }
    bool isOK() const { return isServerOK() && isClientOK(); }
    bool isServerOK() const { return mServerCode < firstError; }
    bool isClientOK() const { return mClientCode == 0; }
    void SetServerResult(uint16_t code) { mServerCode = code; }
    void SetClientResult(uint16_t code) { mClientCode = code; }

    std::string ToString() const;
    // For the player.
    std::string GetMessage() const;
    bool operator==(const Result&) const = default;

private:
    std::string GetServerMessage() const;
    std::string GetClientMessage() const;

    uint16_t mServerCode = 0, mClientCode = 0;
    std::string mPacketName;
};
}  // namespace Net
