#include "presentation/graphics/environment/EnvKey.h"

#include "presentation/graphics/environment/EnvText.h"
#include "runtime/base/Format.h"

namespace Graphics {

std::string EnvKey::keyString() const { return Format("{0:X8}", key); }
std::string EnvKey::keyStringEx() const {
    return Format("{0:00}/{1:00}/{2:00}/{3:000}", quality(), weather(), period(), time());
}

int EnvKey::MakeKey(int quality, int weather, int period, int time) {
    return (quality & 15) << 24 | (weather & 15) << 16 | (period & 15) << 8 | (time & 63);
}

int EnvKey::MaskKey(int quality, int weather, int period, int time) {
    return MakeKey(quality ? ~0 : 0, weather ? ~0 : 0, period ? ~0 : 0, time ? ~0 : 0);
}

int EnvKey::MaskKey(const EnvKey& key) { return MaskKey(key.quality(), key.weather(), key.period(), key.time()); }

bool EnvKey::Read(std::string_view text) {
    constexpr std::string_view names[] = {"quality", "weather", "period", "time"};
    int parts[4] = {};
    while (!text.empty()) {
        auto name = std::find(std::begin(names), std::end(names), TakeWord(text));
        if (name == std::end(names) || !TakeValue(parts[name - names], text)) return false;
    }
    key = MakeKey(parts[0], parts[1], parts[2], parts[3]);
    return true;
}

}  // namespace Graphics
