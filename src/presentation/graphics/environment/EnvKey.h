#pragma once
#include <string>
#include <string_view>

namespace Graphics {

// What the light of a scene depends on, packed into one number: graphics quality, weather, part of the match, time.
struct EnvKey {
    int key = 0;

    EnvKey() = default;
    explicit EnvKey(int key) : key(key) {}
    EnvKey(int quality, int weather, int period, int time) : key(MakeKey(quality, weather, period, time)) {}

    int quality() const { return key >> 24 & 15; }
    int weather() const { return key >> 16 & 15; }
    int period() const { return key >> 8 & 15; }
    int time() const { return key & 63; }
    std::string keyString() const;    // "0102030C"
    std::string keyStringEx() const;  // "01/02/03/012"

    // What doesn't fit is cut off.
    static int MakeKey(int quality, int weather, int period, int time);
    // All bits of each part that is not 0.
    static int MaskKey(int quality, int weather, int period, int time);
    static int MaskKey(const EnvKey& key);

    // "weather 2 time 4": the others are 0.
    bool Read(std::string_view text);
};

}  // namespace Graphics
