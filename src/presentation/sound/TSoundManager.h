#pragma once
#include <map>

#include "presentation/sound/SoundFading.h"
#include "runtime/base/Enum.h"

// The sounds of one enum: an object with a loudspeaker for each, below one root.
class SoundManager {
public:
    void Initialize(SceneObject* root);  // without a root, it makes one of its own
    void Destroy();
    bool isValid() const { return valid; }
    bool isActive() const { return active && valid; }

    void Add(int sound, const std::string& name, Shared<AudioClip> clip, float volume, bool loop);
    void Remove(int sound) { sounds.erase(sound); }  // its object stays in the scene
    void Attach(int sound, SceneObject& to);         // heard from there
    void Detach(int sound, bool toRoot);

    void ApplyClip(int sound, Shared<AudioClip> clip);
    void ApplyVolume(int sound, float volume);  // from the next time on
    void ApplyLoop(int sound, bool loop);

    bool Has(int sound) const { return sounds.contains(sound); }
    bool IsPlaying(int sound) const;
    bool IsStopping(int sound) const;  // it fades out
    // One that plays already begins again only when it is forced to. Rises to its volume within the fade's seconds.
    void Play(int sound, bool forcePlay, float fadeTime, float delayTime) {
        Play(sound, volume, forcePlay, fadeTime, delayTime);
    }
    void Play(int sound, float volume, bool forcePlay, float fadeTime, float delayTime);
    void Stop(int sound, float fadeSpeed);  // falls by that much a second; 0 at once
    void StopAll();
    void Pause();
    void UnPause();
    void Break();  // ends every fade, then every sound
    void SetActive(bool value);
    void SetVolume(float value);

private:
    struct SoundInfo {
        Ref<SceneObject> sound;
        Ref<AudioSource> audio;
        float volume = 1;
    };
    SoundInfo* Find(int sound);

    std::map<int, SoundInfo> sounds;
    Ref<SoundFading> fading;
    Ref<SceneObject> goRoot;
    float volume = 1;
    bool active = true, valid = false;
};

template <class T>
class TSoundManager : public SoundManager {
public:
    void Add(T sound, Shared<AudioClip> clip, float volume, bool loop) {
        SoundManager::Add(+sound, NameOf(sound), std::move(clip), volume, loop);
    }
    bool Has(T sound) const { return SoundManager::Has(+sound); }
    bool IsPlaying(T sound) const { return SoundManager::IsPlaying(+sound); }
    void Play(T sound, bool forcePlay = true, float fadeTime = 0, float delayTime = 0) {
        SoundManager::Play(+sound, forcePlay, fadeTime, delayTime);
    }
    void Play(T sound, float volume, bool forcePlay, float fadeTime, float delayTime) {
        SoundManager::Play(+sound, volume, forcePlay, fadeTime, delayTime);
    }
    void Stop(T sound, float fadeSpeed = 0) { SoundManager::Stop(+sound, fadeSpeed); }
};
