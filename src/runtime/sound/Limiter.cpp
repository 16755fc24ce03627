#include "runtime/sound/Limiter.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr float ceiling = 0.89f;  // -1 dB: between two samples a loudspeaker swings farther than they do
constexpr float recovery = 1.0f / (0.4f * 48000);  // back to full in 0.4 s
}  // namespace

void Limiter::Apply(std::span<Frame> block) {
    for (Frame& frame : block) {
        Foresee(std::max(std::abs(frame.left), std::abs(frame.right)));
        std::swap(frame, coming[next]);
        frame = frame * gain;
        next = (next + 1) % coming.size();
        MoveGain();
    }
}

// By the time that it is heard the mix is soft enough.
void Limiter::Foresee(float peak) {
    if (peak <= ceiling) return;
    wanted = std::min(wanted, ceiling / peak);
    fall = std::max(fall, (gain - wanted) / float(coming.size()));
    loudFor = coming.size();
}

void Limiter::MoveGain() {
    if (loudFor > 0) {
        --loudFor;
        gain = std::min(gain, std::max(gain - fall, wanted));
    } else {
        gain = std::min(gain + recovery, 1.0f);
        wanted = 1;
        fall = 0;
    }
}
