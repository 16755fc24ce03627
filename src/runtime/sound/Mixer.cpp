#include "runtime/sound/Mixer.h"

#include <SDL.h>

#include "runtime/base/Log.h"
#include "runtime/sound/Limiter.h"
#include "runtime/sound/Tape.h"

namespace {
constexpr size_t blockFrames = 512;

std::array<Voice, 64> voices;
std::atomic<float> volume = 1;
float volumeNow = 1;
Limiter limiter;
SDL_AudioDeviceID device = 0;
std::vector<Frame> rendered;
double owed = 0;  // frames of game time not mixed yet
std::vector<Tape> tapes;

void MixBlock(std::span<Frame> block) {
    std::fill(block.begin(), block.end(), Frame{});
    for (Voice& voice : voices)
        if (voice.state.load(std::memory_order_acquire) == Voice::State::Sounding) voice.Mix(block);
    float wanted = volume.load(std::memory_order_relaxed);
    for (Frame& frame : block) frame = frame * (volumeNow = Mixer::Glide(volumeNow, wanted));
    limiter.Apply(block);
}

void Mix(std::span<Frame> out) {
    for (size_t at = 0; at < out.size(); at += blockFrames)
        MixBlock(out.subspan(at, std::min(blockFrames, out.size() - at)));
}

void FillDevice(void*, Uint8* bytes, int size) { Mix({reinterpret_cast<Frame*>(bytes), size / sizeof(Frame)}); }

void PassUnheard(int64_t frames) {
    for (Voice& voice : voices)
        if (voice.state.load(std::memory_order_acquire) == Voice::State::Sounding) voice.Pass(frames);
}

// Each sound comes alone, so that every tape can choose.
void RecordBlock(size_t frames) {
    for (Tape& tape : tapes) tape.BeginBlock(frames);
    for (size_t i = 0; i < voices.size(); i++) {
        if (voices[i].state.load(std::memory_order_acquire) != Voice::State::Sounding) continue;
        std::array<Frame, blockFrames> sound{};
        const auto alone = std::span(sound).first(frames);
        voices[i].Mix(alone);
        for (Frame& frame : alone) frame = frame * volume;
        for (Tape& tape : tapes) tape.Hear(i, voices[i].generation, voices[i].clipName(), alone);
    }
    for (Tape& tape : tapes) tape.EndBlock();
}

// The voice behind a handle, while it sounds.
Voice* Find(Mixer::Handle handle) {
    Voice& voice = voices[handle.voice];
    bool sounds =
        voice.generation == handle.generation && voice.state.load(std::memory_order_acquire) == Voice::State::Sounding;
    return sounds && !voice.stopped ? &voice : nullptr;
}

size_t Owed(float seconds) {
    owed += double(seconds) * Mixer::rate;
    const auto whole = size_t(owed);
    owed -= double(whole);
    return whole;
}

void FreeEnded() {
    for (Voice& voice : voices)
        if (voice.state.load(std::memory_order_acquire) == Voice::State::Ended) voice.Free();
}
}  // namespace

bool Mixer::Open() {
    SDL_AudioSpec wanted{};
    wanted.freq = rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.callback = FillDevice;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (!device) {
        Log::Warning(std::string("No sound: ") + SDL_GetError());
        return false;
    }
    SDL_PauseAudioDevice(device, 0);
    return true;
}

void Mixer::Close() {
    if (device) SDL_CloseAudioDevice(device);
    device = 0;
    tapes.clear();
}

void Mixer::Pass(float seconds) {
    if (!device) {
        const size_t frames = Owed(seconds);
        if (tapes.empty()) PassUnheard(int64_t(frames));
        for (size_t at = 0; at < frames && !tapes.empty(); at += blockFrames)
            RecordBlock(std::min(blockFrames, frames - at));
    }
    FreeEnded();
}

bool Mixer::Record(const std::string& path, std::vector<std::string> words) {
    if (!device) tapes.emplace_back(path, std::move(words));
    return !device;
}

std::span<const Frame> Mixer::Render(float seconds) {
    rendered.clear();
    if (!device) {
        rendered.resize(Owed(seconds));
        Mix(rendered);
    }
    FreeEnded();
    return rendered;
}

float Mixer::Volume() { return volume; }
void Mixer::SetVolume(float value) { volume = std::clamp(value, 0.0f, 1.0f); }

Mixer::Handle Mixer::Play(const Shared<AudioClip>& clip, const Tone& tone, float delay) {
    if (!clip) return {};
    for (size_t i = 0; i < voices.size(); i++) {
        if (voices[i].state.load(std::memory_order_acquire) == Voice::State::Sounding) continue;
        voices[i].Begin(clip, tone, delay);
        return {uint32_t(i), voices[i].generation};
    }
    Log::Warning("Too many sounds at once: " + clip->name + " isn't heard");
    return {};
}

void Mixer::Change(Handle handle, const Tone& tone) {
    if (auto* voice = Find(handle)) voice->Change(tone);
}
void Mixer::Pause(Handle handle, bool paused) {
    if (auto* voice = Find(handle)) voice->paused = paused;
}
void Mixer::Stop(Handle handle) {
    if (auto* voice = Find(handle)) voice->stopped = true;
}
bool Mixer::isPlaying(Handle handle) {
    auto* voice = Find(handle);
    return voice && !voice->paused;
}
float Mixer::Position(Handle handle) {
    auto* voice = Find(handle);
    return voice ? float(voice->played) / voice->clipRate : 0;
}
