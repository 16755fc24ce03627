#pragma once
#include "runtime/object/Component.h"

// Counts from one number to another in real time: a score that runs up, a bar that fills.
class TweenValue : public Component {
public:
    void Play(float startValue, float endValue, float time);
    void Stop() { playing = false; }
    void Reset();
    bool isPlaying() const { return playing; }

    Action<float> onPlaying;  // each frame on the way
    Action<float> onFinish;   // once, with the end value

protected:
    void OnFrame() override;

private:
    float from = 0, to = 0, rate = 0, part = 0;
    bool playing = false;

    FIELDS(Component)
};
