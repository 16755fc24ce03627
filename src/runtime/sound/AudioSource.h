#pragma once
#include "runtime/sound/Mixer.h"

// A place that plays one clip at a time.
class AudioSource {
public:
    AudioSource() = default;
    AudioSource(const AudioSource&) = delete;
    AudioSource& operator=(const AudioSource&) = delete;
    ~AudioSource() { Stop(); }

    Shared<AudioClip> clip;  // a new one is heard from the next Play on

    void Play() { PlayDelayed(0); }  // from its start, even when it plays already
    void PlayDelayed(float seconds);
    void Stop() { Mixer::Stop(sound); }
    void Pause() { Mixer::Pause(sound, true); }
    void UnPause() { Mixer::Pause(sound, false); }
    bool isPlaying() const { return Mixer::isPlaying(sound); }  // true while a delayed one waits, false while paused

    float Volume() const { return tone.volume; }
    void SetVolume(float volume) { Set(tone.volume, std::clamp(volume, 0.0f, 1.0f)); }
    float Pitch() const { return tone.pitch; }
    void SetPitch(float pitch) { Set(tone.pitch, pitch); }
    float Pan() const { return tone.pan; }
    void SetPan(float pan) { Set(tone.pan, pan); }
    bool Loop() const { return tone.loop; }
    void SetLoop(bool loop) { Set(tone.loop, loop); }

private:
    template <class T>
    void Set(T& field, T value) {
        field = value;
        Mixer::Change(sound, tone);
    }

    Tone tone;
    Mixer::Handle sound;
};
