#include "presentation/sound/TSoundManager.h"
#include "runtime/object/Stage.h"

void SoundManager::Initialize(SceneObject* root) {
    sounds.clear();
    goRoot = root ? root : &Stage::Create("Sound(s)");
    fading = goRoot->GetOrAdd<SoundFading>();
    volume = 1;
    active = valid = true;
}

void SoundManager::Destroy() {
    StopAll();
    if (fading) fading->Clear();
    sounds.clear();
    goRoot = nullptr;
    fading = nullptr;
    valid = false;
}

SoundManager::SoundInfo* SoundManager::Find(int sound) {
    auto found = sounds.find(sound);
    return found == sounds.end() || !found->second.audio ? nullptr : &found->second;
}

void SoundManager::Add(int sound, const std::string& name, Shared<AudioClip> clip, float soundVolume, bool loop) {
    if (!valid || sounds.contains(sound)) return;
    auto& object = Stage::Create(name, goRoot.get());
    auto audio = object.Add<AudioSource>();
    audio->clip = std::move(clip);
    audio->SetLoop(loop);
    sounds[sound] = {&object, audio, soundVolume};
}

void SoundManager::Attach(int sound, SceneObject& to) {
    auto* info = Find(sound);
    if (!info) return;
    info->sound->SetParent(&to);
    info->sound->SetPosition(Vec3(0));
    info->sound->layer = to.layer;
}

void SoundManager::Detach(int sound, bool toRoot) { Attach(sound, toRoot && goRoot ? *goRoot : Stage::Scene()); }

void SoundManager::ApplyClip(int sound, Shared<AudioClip> clip) {
    if (auto* info = Find(sound)) info->audio->clip = std::move(clip);
}

void SoundManager::ApplyVolume(int sound, float soundVolume) {
    if (auto* info = Find(sound)) info->volume = soundVolume;
}

void SoundManager::ApplyLoop(int sound, bool loop) {
    if (auto* info = Find(sound)) info->audio->SetLoop(loop);
}

bool SoundManager::IsPlaying(int sound) const {
    auto found = sounds.find(sound);
    return isActive() && found != sounds.end() && found->second.audio && found->second.audio->isPlaying();
}

void SoundManager::Play(int sound, float level, bool forcePlay, float fadeTime, float delayTime) {
    auto* info = Find(sound);
    if (!isActive() || !info || !info->audio->clip || (info->audio->isPlaying() && !forcePlay)) return;
    float target = level * info->volume;
    fading->Remove(info->audio);
    info->audio->SetVolume(fadeTime > 0 ? 0 : target);
    info->audio->PlayDelayed(delayTime);
    if (fadeTime > 0) fading->Fade(info->audio, target, target / fadeTime);
}

void SoundManager::Stop(int sound, float fadeSpeed) {
    auto* info = Find(sound);
    if (!isActive() || !info) return;
    if (fadeSpeed > 0 && fading->Fade(info->audio, 0, fadeSpeed)) return;
    fading->Remove(info->audio);
    info->audio->Stop();
}

bool SoundManager::IsStopping(int sound) const {
    auto info = sounds.find(sound);
    return fading && info != sounds.end() && fading->IsFadingOut(info->second.audio);
}

void SoundManager::StopAll() {
    if (!isActive()) return;
    for (auto& [sound, info] : sounds) Stop(sound, 0);
}

void SoundManager::Pause() {
    if (!isActive()) return;
    for (auto& [sound, info] : sounds)
        if (info.audio) info.audio->Pause();
}

void SoundManager::UnPause() {
    if (!isActive()) return;
    for (auto& [sound, info] : sounds)
        if (info.audio) info.audio->UnPause();
}

void SoundManager::Break() {
    if (!isActive()) return;
    fading->Clear();
    StopAll();
}

void SoundManager::SetActive(bool value) {
    Break();
    active = value;
}

void SoundManager::SetVolume(float value) {
    if (volume == value) return;
    volume = value;
    // A fade-in that went on would end at the old volume. What fades out goes on doing so, and gets no louder.
    for (auto& [sound, info] : sounds)
        if (IsStopping(sound)) {
            info.audio->SetVolume(std::min(info.audio->Volume(), info.volume * volume));
        } else if (info.audio && info.audio->isPlaying()) {
            if (fading) fading->Remove(info.audio);
            info.audio->SetVolume(info.volume * volume);
        }
}
