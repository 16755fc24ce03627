#include "runtime/sound/AudioSource.h"

void AudioSource::PlayDelayed(float seconds) {
    Stop();
    sound = Mixer::Play(clip, tone, seconds);
}
