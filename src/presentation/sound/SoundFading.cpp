#include "presentation/sound/SoundFading.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"

COMPONENT(SoundFading)

bool SoundFading::Fade(const Ref<AudioSource>& audio, float volume, float speed) {
    if (!audio || !audio->isPlaying() || audio->Volume() == volume) return false;
    Remove(audio);
    if (speed <= 0) {
        audio->SetVolume(volume);
        return false;
    }
    fadeInfos.push_back({audio, volume, volume > audio->Volume() ? speed : -speed});
    return true;
}

bool SoundFading::Remove(const Ref<AudioSource>& audio) {
    return std::erase_if(fadeInfos, [&](const FadeInfo& fade) { return fade.audio == audio; }) > 0;
}

bool SoundFading::IsExists(const Ref<AudioSource>& audio) const {
    return std::any_of(fadeInfos.begin(), fadeInfos.end(), [&](auto& fade) { return fade.audio == audio; });
}

bool SoundFading::IsFadingOut(const Ref<AudioSource>& audio) const {
    return audio && std::ranges::any_of(fadeInfos, [&](auto& fade) { return fade.audio == audio && fade.value <= 0; });
}

bool SoundFading::Advance(const FadeInfo& fade, float seconds) {
    if (!fade.audio) return true;
    float volume = fade.audio->Volume() + fade.slope * seconds;
    bool atEnd = fade.slope < 0 ? volume <= fade.value : volume >= fade.value;
    if (atEnd && fade.slope < 0 && fade.value <= 0) fade.audio->Stop();
    fade.audio->SetVolume(atEnd ? fade.value : volume);
    return atEnd;
}

void SoundFading::OnFrame() {
    if (fadeInfos.empty()) return;
    float seconds = Clock::Delta();
    std::erase_if(fadeInfos, [seconds](const FadeInfo& fade) { return Advance(fade, seconds); });
}
