#pragma once
#include "net/wire/AESCipher.h"
#include "net/wire/NetworkConstants.h"

// One connection's frames in both directions: its cipher and its two counters. A frame is
//   u16 size, u8 cipher, u8 sequence, u16 sum of the body's bytes as sent, u16 packet id, body
class PacketFrames {
public:
    enum class Peer { Server, Client };
    enum class Outcome { Incomplete, Rejected, Accepted };
    struct Frame {
        uint16_t packetId = 0;
        uint16_t size = 0;  // of the whole frame as received
        Bytes body;         // in plain
    };

    // A client may send frames without a body, a server may not.
    explicit PacketFrames(Peer peer) : peer(peer) {}

    static bool Fits(size_t bodySize, PACKET_ENCRYPT_TYPE cipher);
    // Appends the frame. False, with nothing appended, for a body that no frame can hold.
    bool PacketEncrypt(uint16_t packetId, PACKET_ENCRYPT_TYPE cipher, ByteView body, Bytes& out);
    // Takes the frame at the start of what was received. After Rejected the stream can't be trusted any more.
    Outcome PacketDecrypt(ByteView received, Frame& frame);

    // Takes all whole frames off the front of what was received. False when the stream can't be trusted any more, or as
    // soon as `take(Frame&)` says so.
    template <class Take>
    bool CutFrames(Bytes& received, Take&& take) {
        size_t at = 0;
        auto outcome = Outcome::Accepted;
        for (Frame frame; outcome == Outcome::Accepted; at += frame.size) {
            outcome = PacketDecrypt(ByteView(received).subspan(at), frame);
            if (outcome != Outcome::Accepted) break;
            if (!take(frame)) outcome = Outcome::Rejected;
        }
        received.erase(received.begin(), received.begin() + at);
        return outcome != Outcome::Rejected;
    }

    int sendCount() const { return m_SendCount; }
    int recvCount() const { return m_RecvCount; }
    void ResetCounts() { m_SendCount = m_RecvCount = 0; }
    AESCipher& Cipher() { return m_Cipher; }
    void SetKey(const AESCipher::Key& key) { m_Cipher = AESCipher(key); }

private:
    Peer peer;
    int32_t m_SendCount = 0, m_RecvCount = 0;  // the last frame's sequence
    AESCipher m_Cipher;
};
