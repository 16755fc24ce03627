#include "runtime/sound/Limiter.h"

namespace {
constexpr float ceiling = 0.95f, recovery = 1.0f / (0.4f * 48000);  // back to full in 0.4 s
constexpr size_t attack = 48;                                       // frames
}  // namespace

void Limiter::Apply(std::span<Frame> block) {
    float peak = 0;
    for (Frame frame : block) peak = std::max({peak, std::abs(frame.left), std::abs(frame.right)});
    float wanted = peak > ceiling ? ceiling / peak : 1;
    if (wanted == 1 && gain == 1) return;

    float fall = (gain - wanted) / attack;
    for (Frame& frame : block) {
        gain = gain > wanted ? std::max(gain - fall, wanted) : std::min(gain + recovery, wanted);
        frame = {std::clamp(frame.left * gain, -1.0f, 1.0f), std::clamp(frame.right * gain, -1.0f, 1.0f)};
    }
}
