#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Shared.h"

class Image;
struct Sprite;

// Plays a row of pictures on an image.
class SpriteAnimation : public Component {
public:
    void Play() { isPlaying = bool(target); }
    void Stop() { isPlaying = false; }
    void Reset();
    void UpdateSprite();  // shows the present one
    static int RepeatIndex(int val, int max);

    int frameIndex = 0;
    bool isPlaying = false;

protected:
    void OnShown() override;
    void OnHidden() override { Reset(); }
    void OnFrame() override;

private:
    double Now() const;

    Ref<Image> target;  // by itself, the one on its object
    std::vector<Shared<Sprite>> frames;
    int framerate = 20;  // a second; below 1 it plays backwards
    int startFrame = 0;
    bool isPlayOnAwake = true, isLoop = true;
    bool isIgnoreTimeScale = true;  // in real time
    double due = 0;

    FIELDS(Component, target, frames, framerate, startFrame, isPlayOnAwake, isLoop, isIgnoreTimeScale)
};
