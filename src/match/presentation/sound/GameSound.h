#pragma once
#include <memory>
#include <string>

#include "match/presentation/sound/CommentarySituation.h"
#include "presentation/sound/SoundIds.h"
#include "runtime/object/Action.h"

namespace Match {
// What a match sounds like: bat, glove and umpire, the songs of the stands, and the commentators.
// Where the game has no sound at all, as in the tools, it loads nothing and does nothing.
class GameSound {
public:
    GameSound();
    ~GameSound();

    void Initialize(bool IsDefault = true);  // false for the commentary of highlights
    void Destroy();
    void Update();

    void PlaySound(EffectSoundType type);
    void StopSound(EffectSoundType type, float fadeTime = 0);

    // The stands sing one song at a time.
    void PlayCheer(CheerSoundType type);
    void PlayCheer(const std::string& path, const std::string& cheer, int volume);  // percent
    void StopCheer();                                                               // it fades
    bool isPlayingCheer() const;

    void PlayCommentary(CommentarySituation situation);
    void StopCommentary();  // the sentence; what was to follow it still does
    bool isPlayingCommentary() const;

    void MuteAllSound(bool mute);
    void Pause();
    void UnPause();  // with the volumes that the player chose meanwhile

    Action<float> onStandsRise;  // the share of the spectators; with 0 they sit down
    bool isMute = false, isMuteCommentary = false, isMuteCheer = false;

private:
    struct Parts;

    bool isOn() const;
    bool MayCheer() const;
    void ApplyVolumes();

    std::unique_ptr<Parts> parts;
};
}  // namespace Match
