#pragma once
#include "match/presentation/sound/CommentarySituation.h"
#include "match/presentation/sound/SoundPart.h"
#include "runtime/object/Action.h"

namespace Match {
// The songs of the fans.
class SoundCheer : public SoundPart<CheerSoundType> {
public:
    explicit SoundCheer(SceneObject& parent) : SoundPart("Cheer", parent) {
        AddListed(SoundGroupType::Cheer, +CheerSoundType::Hit_Home, +CheerSoundType::StrikeOut_Away);
        Add(CheerSoundType::Max, nullptr, 1, false);
    }
    void PlayCheer(const std::string& file, int volume) { PlayFile(file, file, float(volume) / 100); }
};

// What the spectators do without being asked.
ENUM(StandsAnswer, Rise, Applause, Cheer, Roar, Sigh, VisitorsCheer, VisitorsRoar, Stomp, Max)

// The spectators, most of them for the home side. Their murmur never ends; they rise while a ball flies, and answer
// what becomes of it: the louder, the more hangs on it. What they do is heard here and seen in the park.
class Stands {
public:
    Stands(SceneObject& parent, Action<float> onRise);

    static bool isTheirs(EffectSoundType sound);
    void Play(EffectSoundType sound);
    void Stop(EffectSoundType sound, float fadeTime);
    void Hear(EffectSoundType call);
    void See(CommentarySituation situation);

    void Sing(CheerSoundType song);
    void Sing(const std::string& file, int volume);  // percent
    void FallSilent(float fadeTime);                 // who sang
    bool isSinging() const;
    bool isCheering() const;  // so that nobody is heard who doesn't shout

    void SetLevel(float ofCrowd, float ofSongs);
    std::array<SoundManager*, 3> all() { return {&crowd, &answers, &songs}; }

private:
    bool isCelebrating() const;  // a home run, and nothing else
    void AwaitPitch(EffectSoundType loop);
    void FollowBall(bool isHomeAtBat);
    void Answer(bool isBattersLuck, float weight);
    void Say(StandsAnswer answer, float level);
    void Show(StandsAnswer answer) const;

    SoundCheer songs;
    SoundPart<EffectSoundType> crowd;
    SoundPart<StandsAnswer> answers;
    Action<float> onRise;         // the share that gets up; with 0 they sit down
    bool isBallFollowed = false;  // of this pitch
    double homeRunAt = -10, answeredAt = -10;
    float lastForce = 0;  // of that answer
};
}  // namespace Match
