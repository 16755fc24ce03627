#pragma once
#include "runtime/draw/Texture.h"
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"
#include "runtime/sound/Mixer.h"
#include "runtime/video/VideoClip.h"

// Plays a video onto a texture, which a RawImage shows. The pictures keep to the sound: a late one is left out.
class VideoPlayer : public Component {
public:
    Shared<VideoClip> clip;  // a new one plays from the next Play on
    Shared<Texture> target = MakeShared<Texture>();
    bool loop = false;

    Event<> started;  // its first picture is there, and its sound begins
    Event<> ended;    // also at the end of each round of a loop, and soon after Play when there is nothing to play

    void Prepare();  // shows the first picture
    void Play();     // from the start
    void Stop();     // raises no event
    bool isPlaying() const { return state != State::Idle; }

    int frame() const { return shown; }
    int frameCount() const { return clip ? clip->frameCount : 0; }

    float Volume() const { return volume; }
    void SetVolume(float value);

protected:
    void OnFrame() override;
    void OnHidden() override { Stop(); }

private:
    enum class State { Idle, Starting, Playing };

    void Begin();
    void Advance();
    void Finish();
    bool Show(int frame);

    State state = State::Idle;
    bool ready = false;
    int shown = 0;
    double time = 0;
    float volume = 1;
    Mixer::Handle sound;

    FIELDS(Component, clip, loop, volume, started, ended)
};
