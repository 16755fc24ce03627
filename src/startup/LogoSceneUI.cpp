#include "startup/LogoSceneUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"

COMPONENT(LogoSceneUI)

void LogoSceneUI::Init() {
    NewBases(2);
    playIndex = 0;
    listClip.assign(clips.begin(), clips.begin() + ptrdiff_t(std::min(clips.size(), clipsShown)));
    if (!videoPlayer) return;
    videoPlayer->SetVolume(1);
    videoPlayer->ended.Add(Bind(this, &LogoSceneUI::EndReached));
    if (imageLogo) imageLogo->SetTexture(videoPlayer->target);
}

void LogoSceneUI::Clear() {
    UIManager::Clear();
    listClip.clear();
}

void LogoSceneUI::EndReached() {
    if (!videoPlayer || playIndex >= listClip.size()) return onNextScene();
    videoPlayer->clip = listClip[playIndex++];
    videoPlayer->Play();
}

bool LogoSceneUI::OnPointerClick(const Pointer&) {
    if (videoPlayer) videoPlayer->Stop();
    EndReached();
    return true;
}
