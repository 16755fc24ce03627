/*
 * Steps through the frames of an image at a set rate. OnShown finds the image and starts playing
 * if asked to; OnFrame waits until due, moves the index, and UpdateSprite shows the frame and sets
 * the next due time.
 */
#include "ui/widgets/motion/SpriteAnimation.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(SpriteAnimation)

void SpriteAnimation::Reset() {
    isPlaying = false;
    frameIndex = startFrame;
}

void SpriteAnimation::OnShown() {
    if (!target) target = object().Get<Image>();
    if (!isPlayOnAwake) return;
    Reset();
    Play();
}

// Wraps negative values too: for -1 of 5, the remainder is -1, plus 5 is 4.
int SpriteAnimation::RepeatIndex(int val, int max) { return max < 1 ? 0 : (val % max + max) % max; }

double SpriteAnimation::Now() const { return isIgnoreTimeScale ? Clock::UnscaledTime() : Clock::GameTime(); }

void SpriteAnimation::UpdateSprite() {
    if (framerate != 0) due = Now() + std::abs(1.0 / framerate);
    if (size_t(frameIndex) < frames.size()) UIUtil::SetImage(target, frames[size_t(frameIndex)]);
}

void SpriteAnimation::OnFrame() {
    int count = int(frames.size());
    // The millisecond of slack lets a frame that comes a hair early still count.
    if (!isPlaying || count == 0 || Now() < due - 0.001) return;
    int next = frameIndex + (framerate < 1 ? -1 : 1);
    if (!isLoop && (next < 0 || next >= count)) {
        isPlaying = false;
        return;
    }
    frameIndex = RepeatIndex(next, count);
    UpdateSprite();
}
