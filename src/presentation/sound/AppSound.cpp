#include "presentation/sound/AppSound.h"

#include "foundation/settings/GameSetting.h"
#include "presentation/sound/SoundTables.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(UISoundEvent)

namespace {
constexpr BGMSoundType menuMusic[] = {BGMSoundType::Main_1, BGMSoundType::Main_2, BGMSoundType::Main_3};
constexpr float menuFade = 0.5f;

TSoundManager<BGMSoundType> music;
TSoundManager<UIEffectSound> effects;
Ref<SceneObject> musicRoot, effectsRoot;
size_t menuPiece = 0;  // the one chosen last
bool muted = false;
std::optional<BGMSoundType> dueAfterMute;  // what would be playing now

template <class T>
void AddAll(TSoundManager<T>& manager, SoundGroupType group) {
    for (auto& [name, value] : InfoOf<T>().members) {
        auto row = SoundListTBL::GetSound(group, value);
        if (row)
            manager.Add(T(value), Assets::Load<AudioClip>("Sound/" + row->filepath), float(row->adjustVolume) / 100,
                        row->loop);
    }
}
}  // namespace

void AppSound::Initialize(SceneObject& root) {
    if (!musicRoot) musicRoot = &Stage::Create("UIBGM", &root);
    if (!effectsRoot) effectsRoot = &Stage::Create("UISound", &root);
    music.Initialize(musicRoot.get());
    effects.Initialize(effectsRoot.get());
    AddAll(music, SoundGroupType::BGM);
    AddAll(effects, SoundGroupType::Effect);
    menuPiece = size_t(Random::Stream("look").Int(0, 2));
    ApplySound();
}

void AppSound::Destroy() {
    effects.Destroy();
    music.Destroy();
    DestroyObject(effectsRoot);
    DestroyObject(musicRoot);
}

bool AppSound::isValid() { return effects.isValid(); }

void AppSound::PlayUISound(UIEffectSound type, bool forcePlay, float fadeTime, float delayTime) {
    if (!muted) effects.Play(type, forcePlay, fadeTime, delayTime);
}
void AppSound::PlayUISound(UIEffectSound type, float volume, bool forcePlay, float fadeTime, float delayTime) {
    if (!muted) effects.Play(type, volume, forcePlay, fadeTime, delayTime);
}
void AppSound::StopUISound(UIEffectSound type, float fadeSpeed) { effects.Stop(type, fadeSpeed); }

void AppSound::PlayBGMSound(BGMSoundType type, bool forcePlay, float fadeTime, float delayTime) {
    if (muted)
        dueAfterMute = type;
    else
        music.Play(type, forcePlay, fadeTime, delayTime);
}
void AppSound::StopBGMSound() {
    dueAfterMute.reset();
    music.StopAll();
}
void AppSound::StopBGMSound(BGMSoundType type, float fadeSpeed) {
    if (dueAfterMute == type) dueAfterMute.reset();
    music.Stop(type, fadeSpeed);
}
bool AppSound::isPlaying(BGMSoundType type) { return music.IsPlaying(type); }

void AppSound::PlayRandomBGM() {
    if (std::ranges::any_of(menuMusic, [](auto piece) { return isPlaying(piece) || dueAfterMute == piece; })) return;
    StopBGMSound();
    for (size_t tries = 0; tries < std::size(menuMusic); ++tries) {
        menuPiece = (menuPiece + 1) % std::size(menuMusic);
        if (music.Has(menuMusic[menuPiece])) break;
    }
    PlayBGMSound(menuMusic[menuPiece], false, menuFade);
}

void AppSound::OnMute(bool mute) {
    if (muted == mute) return;
    muted = mute;
    if (mute) {
        for (auto& [name, type] : InfoOf<BGMSoundType>().members)
            if (isPlaying(BGMSoundType(type)) && !music.IsStopping(type)) dueAfterMute = BGMSoundType(type);
        music.StopAll();
    } else if (auto piece = std::exchange(dueAfterMute, {})) {
        const bool isOfMenu = std::ranges::count(menuMusic, *piece) > 0;
        isOfMenu ? PlayRandomBGM() : PlayBGMSound(*piece, false, menuFade);
    }
}

bool AppSound::isMute() { return muted; }

float AppSound::GroupVolume(SettingType isOn, SettingType volume, SoundGroupType group) {
    if (!GameSetting::IsAbleSound(isOn)) return 0;
    return GameSetting::GetSetting_Float(volume) * float(SoundGroupTBL::GetFactor(group)) * GameSetting::fVolume_Calc();
}

void AppSound::ApplyBGMVolume() {
    music.SetVolume(GroupVolume(SettingType::Play_BGM, SettingType::Volume_BGM, SoundGroupType::BGM));
}
void AppSound::ApplyUIVolume() {
    effects.SetVolume(GroupVolume(SettingType::Play_EFFECT, SettingType::Volume_EFFECT, SoundGroupType::Effect));
}

bool UISoundEvent::Play(EventType type) {
    if (type == eventType) AppSound::PlayUISound(uiSound);
    return false;  // the touch itself is for others
}
