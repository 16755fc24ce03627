#pragma once
#include "runtime/sound/AudioSource.h"

// Lets sounds rise and fall in game time. Each has one fade at the most; one that falls to silence ends its sound.
class SoundFading : public Component {
public:
    // Volume a second. False when there is nothing to fade: then the sound has that volume already, or takes it at
    // once.
    bool Fade(const Ref<AudioSource>& audio, float volume, float speed);
    bool Remove(const Ref<AudioSource>& audio);
    void Clear() { fadeInfos.clear(); }
    bool IsExists(const Ref<AudioSource>& audio) const;
    bool IsFadingOut(const Ref<AudioSource>& audio) const;

protected:
    void OnFrame() override;

private:
    struct FadeInfo {
        Ref<AudioSource> audio;
        float value, slope;
    };
    static bool Advance(const FadeInfo& fade, float seconds);  // true at its end

    std::vector<FadeInfo> fadeInfos;

    FIELDS(Component)
};
