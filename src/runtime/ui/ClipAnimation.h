#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Fields.h"
#include "runtime/ui/AnimationClip.h"

// Plays a clip on its object and what is below.
class ClipAnimation : public Component {
public:
    Shared<AnimationClip> Clip() const { return clip; }
    void SetClip(Shared<AnimationClip> value);

    void Play();  // on from its time; from the start when it has come to its end
    void Stop();  // and stays as it is
    void Rewind() { SetTime(0); }
    void Sample();  // shows the present time at once
    float Time() const { return time; }
    void SetTime(float value) {
        time = value;
        heard = value > 0 ? value : -1;
    }
    float Length() const { return clip ? clip->length : 0; }
    bool isPlaying() const { return playing; }

protected:
    void OnShown() override;
    void OnHidden() override { Stop(); }
    void OnFrame() override;

private:
    // What a track moves here.
    struct Target {
        Ref<SceneObject> object;
        Ref<Component> component;
        const Field* field = nullptr;
    };
    void FindTargets();
    void CallEvents(float to);

    Shared<AnimationClip> clip;
    bool playsWhenShown = true, loops = false;
    bool inRealTime = false;     // also while the game's time stands still: popups
    float time = 0, heard = -1;  // events up to there are through
    bool playing = false;
    std::vector<Target> targets;

    FIELDS(Component, clip, playsWhenShown, loops, inRealTime)
    METHODS(Play, Stop, Rewind)
};
