#pragma once
#include "presentation/SoundIds.h"

class SceneObject;

// Music and the sounds of the interface. Before Initialize everything here is silent and does nothing.
class AppSound {
public:
    static void Initialize(SceneObject& root);
    static void Destroy();

    static void PlayUISound(UIEffectSound type, bool forcePlay = true, float fadeTime = 0, float delayTime = 0);
    static void PlayRandomBGM();
    static void OnMute(bool mute);
    static bool isMute();
};
