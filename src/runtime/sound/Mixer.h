#pragma once
#include <span>

#include "runtime/object/Shared.h"
#include "runtime/sound/Frame.h"
#include "runtime/sound/Voice.h"

// Adds up everything that sounds. With an audio device the device asks for it on its own thread; without one
// (headless, or a machine without sound) game time drives it, so that sounds end when they should, and nobody hears
// them.
namespace Mixer {
inline constexpr int rate = 48000;

bool Open();  // false, with a line in the log, when there is no device
void Close();
void Pass(float seconds);  // once a frame
// The same for the tests, which listen: without a device it mixes that much time, to be looked at until the next call.
std::span<const Frame> Render(float seconds);
// Records all that sounds from here on, until `Close`; with words, only what has one of them in its path. False when a
// device is open: it takes the sound for itself.
bool Record(const std::string& path, std::vector<std::string> words);

float Volume();
void SetVolume(float volume);

// A sound that was started. It may have ended long ago: then everything about it does nothing.
struct Handle {
    uint32_t voice = 0, generation = 0;
};
Handle Play(const Shared<AudioClip>& clip, const Tone& tone, float delay = 0);
void Change(Handle handle, const Tone& tone);
void Pause(Handle handle, bool paused);
void Stop(Handle handle);
bool isPlaying(Handle handle);
float Position(Handle handle);  // seconds into the clip; 0 once it has ended

// One step of a loudness on its way to another: 10 ms from silence to full.
inline float Glide(float from, float to) {
    constexpr float step = 1.0f / 480;
    return from < to ? std::min(from + step, to) : std::max(from - step, to);
}
}  // namespace Mixer
