#include "runtime/sound/AudioSource.h"

#include "runtime/object/Reflect.h"

COMPONENT(AudioSource)

void AudioSource::PlayDelayed(float seconds) {
    Stop();
    if (isShown()) sound = Mixer::Play(clip, tone(), seconds);
}
