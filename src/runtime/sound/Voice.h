#pragma once
#include <array>
#include <atomic>
#include <optional>
#include <span>

#include "runtime/sound/ClipReader.h"

// How a sound is heard.
struct Tone {
    float volume = 1;  // 0 to 1
    float pitch = 1;
    bool loop = false;
};

// One sound on its way to the ear. The game fills it, hands it to the mixer by `Sounding`, and has it back after
// `Ended`; meanwhile the two speak only through the atomic values, so neither ever waits for the other.
class Voice {
public:
    enum class State { Free, Sounding, Ended };

    // The game's side.
    void Begin(const Shared<AudioClip>& clip, const Tone& tone, float delay);
    void Change(const Tone& tone);
    void Free();

    std::atomic<State> state = State::Free;
    std::atomic<bool> paused = false, stopped = false;
    std::atomic<int64_t> played = 0;  // frames of the clip, all its rounds together
    uint32_t generation = 0;
    int clipRate = 0;
    int64_t clipFrames = 0;

    // The mixer's side: adds its sound.
    void Mix(std::span<Frame> out);
    void Pass(int64_t frames);  // as long without a sound: nothing is decoded
    const std::string& clipName() const { return reader->name(); }

private:
    Frame Between() const;
    bool Advance();
    void End();

    std::atomic<float> volume, pitch;
    std::atomic<bool> loop;

    std::optional<ClipReader> reader;
    int64_t wait = 0;  // frames before it begins
    bool begun = false;
    float gain = 0;  // follows what is asked in small steps, so that nothing clicks
    Frame now, next;
    double between = 0;            // where the ear is on the way from `now` to `next`
    std::array<Frame, 16> around;  // what speech is drawn through, so that no hiss comes with it: see `Between`
};
