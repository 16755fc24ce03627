#include "runtime/video/VideoPlayer.h"

#include <algorithm>

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"

COMPONENT(VideoPlayer)

void VideoPlayer::Prepare() {
    Stop();
    ready = clip && Show(0);
}

void VideoPlayer::Play() {
    Prepare();
    state = State::Starting;
}

void VideoPlayer::Stop() {
    Mixer::Stop(sound);
    state = State::Idle;
}

void VideoPlayer::SetVolume(float value) {
    volume = value;
    Mixer::Change(sound, {.volume = volume});
}

void VideoPlayer::OnFrame() {
    if (state == State::Playing) return Advance();
    if (state != State::Starting) return;
    if (!ready) return Finish();
    Begin();
    started();
}

void VideoPlayer::Begin() {
    state = State::Playing;
    time = 0;
    if (clip->sound) sound = Mixer::Play(clip->sound, {.volume = volume});
}

void VideoPlayer::Advance() {
    time += Clock::UnscaledDelta();
    // The sound device has a clock of its own, and hands its time out in steps.
    if (Mixer::isPlaying(sound) && std::abs(Mixer::Position(sound) - time) > 0.05) time = Mixer::Position(sound);
    bool isOver = time >= clip->length();
    const int last = clip->frameCount - 1;
    int due =
        isOver ? loop ? 0 : last : std::min(int(time * clip->frameRate), last);  // just before the end it rounds up
    if (due != shown && !Show(due)) return Finish();
    if (!isOver) return;
    if (!loop) return Finish();
    Mixer::Stop(sound);
    Begin();
    ended();
}

void VideoPlayer::Finish() {
    Stop();
    ended();
}

bool VideoPlayer::Show(int frame) {
    try {
        clip->Paint(frame, *target);
        shown = frame;
        return true;
    } catch (const Error& error) {
        Log::Error("The video " + clip->name + " can't be shown: " + error.what());
        return false;
    }
}
