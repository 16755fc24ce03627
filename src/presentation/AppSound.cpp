/*
 * Keeps the mute flag, which OnMute sets and isMute returns; the other functions do nothing.
 */
#include "presentation/AppSound.h"

namespace {
bool muted = false;
}

void AppSound::Initialize(SceneObject&) {}
void AppSound::Destroy() {}
void AppSound::PlayUISound(UIEffectSound, bool, float, float) {}
void AppSound::PlayRandomBGM() {}
void AppSound::OnMute(bool mute) { muted = mute; }
bool AppSound::isMute() { return muted; }
