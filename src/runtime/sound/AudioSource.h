#pragma once
#include "runtime/object/Component.h"
#include "runtime/sound/Mixer.h"

// Plays one clip at a time. An object may have several.
class AudioSource : public Component {
public:
    ~AudioSource() override { Stop(); }

    Shared<AudioClip> clip;  // a new one is heard from the next Play on
    bool playsWhenShown = false;

    void Play() { PlayDelayed(0); }  // from its start, even when it plays already
    void PlayDelayed(float seconds);
    void Stop() { Mixer::Stop(sound); }
    void Pause() { Mixer::Pause(sound, true); }
    void UnPause() { Mixer::Pause(sound, false); }
    bool isPlaying() const { return Mixer::isPlaying(sound); }  // true while a delayed one waits, false while paused

    float Volume() const { return volume; }
    void SetVolume(float value) {
        volume = std::clamp(value, 0.0f, 1.0f);
        Changed();
    }
    float Pitch() const { return pitch; }
    void SetPitch(float value) {
        pitch = value;
        Changed();
    }
    bool Loop() const { return loop; }
    void SetLoop(bool value) {
        loop = value;
        Changed();
    }

protected:
    void OnShown() override {
        if (playsWhenShown) Play();
    }
    void OnHidden() override { Stop(); }

private:
    Tone tone() const { return {volume, pitch, loop}; }
    void Changed() { Mixer::Change(sound, tone()); }

    float volume = 1, pitch = 1;
    bool loop = false;
    Mixer::Handle sound;

    FIELDS(Component, clip, playsWhenShown, volume, pitch, loop)
};
