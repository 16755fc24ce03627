#pragma once
#include <string>

#include "match/presentation/sound/CommentarySituation.h"
#include "presentation/sound/SoundIds.h"

namespace Match {
// What a match sounds like: bat, glove and umpire, the songs of the stands, and the commentators.
class GameSound {
public:
    void Initialize(bool IsDefault = true) {}
    void Destroy() {}
    void Update() {}

    void PlaySound(EffectSoundType type) {}
    void StopSound(EffectSoundType type, float fadeTime = 0) {}
    void PlayCheer(CheerSoundType type) {}
    void PlayCheer(const std::string& path, const std::string& cheer, int volume) {}
    void StopCheer() {}  // it fades
    void PlayCommentary(CommentarySituation situation) {}
    void MuteAllSound(bool mute) { isMute = mute; }
    void Pause() {}
    void UnPause() {}
    bool isPlayingCheer() const { return false; }

    bool isMute = false, isMuteCommentary = false, isMuteCheer = false;
};
}  // namespace Match
