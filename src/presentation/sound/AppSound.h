#pragma once
#include "foundation/settings/SettingType.h"
#include "presentation/sound/SoundIds.h"
#include "presentation/sound/TSoundManager.h"
#include "runtime/ui/Touches.h"

// Music and the sounds of the interface. Before Initialize everything here is silent and does nothing.
class AppSound {
public:
    static void Initialize(SceneObject& root);
    static void Destroy();
    static bool isValid();

    static void PlayUISound(UIEffectSound type, bool forcePlay = true, float fadeTime = 0, float delayTime = 0);
    static void PlayUISound(UIEffectSound type, float volume, bool forcePlay, float fadeTime, float delayTime);
    static void StopUISound(UIEffectSound type, float fadeSpeed = 0);
    static void PlayBGMSound(BGMSoundType type, bool forcePlay = true, float fadeTime = 0, float delayTime = 0);
    static void StopBGMSound();
    static void StopBGMSound(BGMSoundType type, float fadeSpeed = 0);
    static void PlayRandomBGM();  // the next piece for the menus, unless one of them plays
    static bool isPlaying(BGMSoundType type);

    // While the game sleeps nothing new is heard; afterwards the music plays that is due by then.
    static void OnMute(bool mute);
    static bool isMute();

    // After the player changed the volumes
    static void ApplySound() { ApplyBGMVolume(), ApplyUIVolume(); }
    static void ApplyBGMVolume();
    static void ApplyUIVolume();
    static float GroupVolume(SettingType isOn, SettingType volume, SoundGroupType group);
};

// Plays sounds when its object is pressed or released.
class UISoundEvent : public Component, public PointerTarget {
public:
    NESTED_ENUM(EventType, Down, Up)
    UIEffectSound uiSound = UIEffectSound::Ok;
    EventType eventType = EventType::Down;

    bool OnPointerDown(const Pointer&) override { return Play(EventType::Down); }
    bool OnPointerUp(const Pointer&) override { return Play(EventType::Up); }

private:
    bool Play(EventType type);

    FIELDS(Component, uiSound, eventType)
};
