#include "net/wire/PacketFrames.h"

#include <cstring>

#include "runtime/base/Error.h"

using namespace NetworkConstants;

namespace {
struct Header {
    uint16_t size;
    uint8_t cipher;
    uint8_t sequence;
    uint16_t checksum;
    uint16_t packetId;
};
static_assert(sizeof(Header) == HEADER_SIZE);

int32_t Next(int32_t count) { return count < MAX_PACKET_SEQUENCE ? count + 1 : 1; }

uint16_t Sum(ByteView bytes) {
    uint32_t sum = 0;
    for (uint8_t byte : bytes) sum += byte;
    return uint16_t(sum);
}
}  // namespace

bool PacketFrames::Fits(size_t bodySize, PACKET_ENCRYPT_TYPE cipher) {
    size_t sent = cipher == PACKET_ENCRYPT_TYPE::pET_AES ? bodySize / 16 * 16 + 16 : bodySize;
    return sent + HEADER_SIZE <= MAX_FRAME_SIZE;
}

bool PacketFrames::PacketEncrypt(uint16_t packetId, PACKET_ENCRYPT_TYPE cipher, ByteView body, Bytes& out) {
    if (!Fits(body.size(), cipher)) return false;
    m_SendCount = Next(m_SendCount);
    size_t start = out.size();
    out.resize(start + HEADER_SIZE);
    if (cipher == PACKET_ENCRYPT_TYPE::pET_AES)
        m_Cipher.Encrypt(body, out);
    else
        out.insert(out.end(), body.begin(), body.end());
    std::span<uint8_t> sent(out.begin() + start + HEADER_SIZE, out.end());
    if (cipher == PACKET_ENCRYPT_TYPE::pET_XOR) AESCipher::DecryptXOR(sent, uint8_t(m_SendCount));
    Header header{uint16_t(HEADER_SIZE + sent.size()), uint8_t(cipher), uint8_t(m_SendCount), Sum(sent), packetId};
    std::memcpy(&out[start], &header, sizeof header);
    return true;
}

PacketFrames::Outcome PacketFrames::PacketDecrypt(ByteView received, Frame& frame) {
    Header header;
    if (received.size() < sizeof header) return Outcome::Incomplete;
    std::memcpy(&header, received.data(), sizeof header);
    if (received.size() < header.size) return Outcome::Incomplete;

    m_RecvCount = Next(m_RecvCount);
    int smallest = peer == Peer::Server ? HEADER_SIZE + 1 : HEADER_SIZE;
    if (header.sequence != m_RecvCount || header.size < smallest) return Outcome::Rejected;
    ByteView body = received.subspan(HEADER_SIZE, header.size - HEADER_SIZE);
    if (Sum(body) != header.checksum) return Outcome::Rejected;

    frame.packetId = header.packetId;
    frame.size = header.size;
    frame.body.clear();
    if (header.cipher != uint8_t(PACKET_ENCRYPT_TYPE::pET_AES)) {
        frame.body.assign(body.begin(), body.end());
        if (header.cipher == uint8_t(PACKET_ENCRYPT_TYPE::pET_XOR)) AESCipher::DecryptXOR(frame.body, header.sequence);
        return Outcome::Accepted;
    }
    try {
        m_Cipher.Decrypt(body, frame.body);
        return Outcome::Accepted;
    } catch (const Error&) {
        return Outcome::Rejected;
    }
}
