/*
 * Takes each packet on its way and gives back the packets that arrive instead: none, the same one,
 * or several. A share of them, drawn by chance, is lost, held back, cut, repeated, preceded by an
 * earlier packet or altered in its bytes. Bodies are noted before any damage, so that they can
 * come again later, and packets held back wait until some call lets them out.
 */
#pragma once
#include <array>
#include <deque>
#include <limits>
#include <map>

#include "runtime/base/Random.h"
#include "tests/service/Client.h"

// What a stranger may do to the packets of his game: they come damaged, cut, repeated, late, at a wrong moment or not
// at all.
class Noise {
public:
    using Packet = Client::Packet;

    Noise(uint64_t seed, std::string_view line, float share) : chance(seed, line), share(share) {}

    // What arrives in its place.
    std::vector<Packet> Spoil(Packet packet) {
        // The latest body of each id, noted before any damage, so seen is never empty when
        // Remember picks from it.
        seen[packet.id] = packet.body;
        std::vector<Packet> arriving;
        if (!chance.Chance(share)) {
            arriving.push_back(std::move(packet));
        } else {
            ++spoilt;
            Spoil(packet, arriving);
        }
        // Oldest first, until a draw fails. A packet held back in this very call can already leave
        // here; those still waiting move only when another packet comes.
        for (; !late.empty() && chance.Chance(0.1f); late.pop_front()) arriving.push_back(std::move(late.front()));
        return arriving;
    }

    int spoilt = 0;  // packets

private:
    void Spoil(Packet& packet, std::vector<Packet>& arriving) {
        // The upper bound is exclusive, so six of ten draws end in Exaggerate. A return keeps the
        // packet itself from arriving now, a break lets it follow what is already in arriving:
        // case 3 makes 1 to 19 copies, so 2 to 20 arrive.
        switch (chance.Int(0, 10)) {
            case 0: return;
            case 1: return late.push_back(std::move(packet));
            case 2: packet.body.resize(size_t(chance.Int(0, int(packet.body.size()) + 1))); break;
            case 3: arriving.assign(size_t(chance.Int(1, 20)), packet); break;
            case 4: arriving.push_back(Remember()); break;
            case 5: Scramble(packet.body); break;
            default:
                for (int i = chance.Int(1, 4); i > 0; --i) Exaggerate(packet.body);
        }
        arriving.push_back(std::move(packet));
    }

    // Something that was said before, out of place and a little other.
    Packet Remember() {
        auto [id, body] = *std::next(seen.begin(), chance.Int(0, int(seen.size())));
        if (chance.Chance(0.7f)) Exaggerate(body);
        return {id, body};
    }

    void Scramble(Bytes& body) {
        for (auto& byte : body)
            if (chance.Chance(0.2f)) byte = uint8_t(chance.Int(0, 256));
    }

    // Numbers at the edge of what can be meant, and beyond.
    void Exaggerate(Bytes& body) {
        using Real = std::numeric_limits<float>;
        constexpr std::array reals{0.f,
                                   -0.f,
                                   0.01f,
                                   1.f,
                                   -1.f,
                                   4.9f,
                                   10.f,
                                   -10.f,
                                   60.f,
                                   90.f,
                                   199.f,
                                   360.f,
                                   -360.f,
                                   500.f,
                                   -500.f,
                                   1000.f,
                                   1e30f,
                                   Real::infinity(),
                                   Real::quiet_NaN()};
        constexpr std::array<int32_t, 5> wholes{0, 1, -1, INT32_MAX, INT32_MIN};
        if (body.empty()) return;
        const auto at = size_t(chance.Int(0, int(body.size())));
        auto put = [&](auto value) {
            // A value that would run over the end is left out: four bytes at 6 in a body of 8
            // would end at 10.
            if (at + sizeof value <= body.size()) std::memcpy(&body[at], &value, sizeof value);
        };
        switch (chance.Int(0, 4)) {
            case 0: return put(reals[size_t(chance.Int(0, int(reals.size())))]);
            case 1: return put(wholes[size_t(chance.Int(0, int(wholes.size())))]);
            default: return put(uint8_t(chance.Int(0, 20)));
        }
    }

    Random chance;
    float share;
    std::map<uint16_t, Bytes> seen;
    std::deque<Packet> late;
};
