#include "runtime/sound/Voice.h"

#include <algorithm>
#include <cmath>

#include "runtime/sound/Mixer.h"

namespace {
constexpr auto relaxed = std::memory_order_relaxed;

// Speech has half of the mixer's frames. A straight line from one to the next would mirror its highs above 12 kHz, and
// that sounds like tin. These are the shares of the frames around, for each place between the middle two.
constexpr int taps = 16, places = 512;
using Shares = std::array<std::array<float, taps>, places>;

const Shares& SharesAround() {
    static const Shares shares = [] {
        Shares all;
        for (int place = 0; place < places; ++place)
            for (int tap = 0; tap < taps; ++tap) {
                const double way = M_PI * (tap - (taps / 2 - 1) - double(place) / places);
                const double wave = way == 0 ? 1 : std::sin(way) / way;
                all[size_t(place)][size_t(tap)] = float(wave * (0.5 + 0.5 * std::cos(way / (taps / 2))));
            }
        return all;
    }();
    return shares;
}

bool IsCoarse(int rate) { return rate <= Mixer::rate / 2; }
}  // namespace

void Voice::Begin(const Shared<AudioClip>& clip, const Tone& tone, float delay) {
    reader.emplace(clip);
    clipRate = clip->rate;
    clipFrames = clip->frames;
    wait = int64_t(std::max(0.0f, delay) * Mixer::rate);
    begun = false;
    between = 0;
    around.fill({});
    SharesAround();  // not in the mixer's time
    paused = stopped = false;
    played = 0;
    Change(tone);
    generation++;
    state.store(State::Sounding, std::memory_order_release);
}

void Voice::Change(const Tone& tone) {
    volume.store(std::clamp(tone.volume, 0.0f, 1.0f), relaxed);
    pitch.store(std::clamp(tone.pitch, 0.01f, 8.0f), relaxed);
    loop.store(tone.loop, relaxed);
}

void Voice::Free() {
    reader.reset();
    state.store(State::Free, relaxed);
}

void Voice::Mix(std::span<Frame> out) {
    bool ending = stopped.load(relaxed), silent = ending || paused.load(relaxed);
    if (!begun) {
        if (ending) return End();
        if (silent) return;
        size_t skipped = std::min<int64_t>(wait, out.size());
        wait -= skipped;
        out = out.subspan(skipped);
        if (out.empty()) return;
        begun = true;
        gain = volume.load(relaxed);
        for (int64_t unheard = played % clipFrames; unheard > 0; --unheard) reader->Next(next, loop.load(relaxed));
        if (!Advance() || !Advance()) return End();
    }
    const float wanted = silent ? 0 : volume.load(relaxed);
    double step = double(pitch.load(relaxed)) * clipRate / Mixer::rate;
    for (Frame& frame : out) {
        gain = Mixer::Glide(gain, wanted);
        if (silent && gain == 0) return ending ? End() : void();
        frame = frame + Between() * gain;
        for (between += step; between >= 1; between -= 1)
            if (!Advance()) return End();
    }
}

void Voice::Pass(int64_t frames) {
    if (stopped.load(relaxed)) return End();
    if (paused.load(relaxed)) return;
    const int64_t waited = std::min(wait, frames);
    wait -= waited;
    between += double(pitch.load(relaxed)) * clipRate / Mixer::rate * double(frames - waited);
    const auto whole = int64_t(between);
    between -= double(whole);
    const int64_t before = played.fetch_add(whole, relaxed);
    if (!loop.load(relaxed) && before % clipFrames + whole >= clipFrames) End();
}

Frame Voice::Between() const {
    if (!IsCoarse(clipRate)) return now + (next - now) * float(between);
    const auto& shares = SharesAround()[size_t(between * places)];
    Frame sum;
    for (size_t tap = 0; tap < taps; ++tap) sum = sum + around[tap] * shares[tap];
    return sum;
}

bool Voice::Advance() {
    now = next;
    if (!reader->Next(next, loop.load(relaxed))) return false;
    if (IsCoarse(clipRate)) {
        std::shift_left(around.begin(), around.end(), 1);
        around.back() = next;
    }
    played.fetch_add(1, relaxed);
    return true;
}

void Voice::End() { state.store(State::Ended, std::memory_order_release); }
