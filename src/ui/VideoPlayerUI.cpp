#include "ui/VideoPlayerUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/video/VideoPlayer.h"
#include "ui/UIUtil.h"

COMPONENT(VideoPlayerUI)

Ref<VideoPlayerUI> VideoPlayerUI::player() {
    if (!instance)
        instance = MakeUI<VideoPlayerUI>(&Stage::Scene(), UIResc("UI", "VideoPlayer", "VideoPlayerUI"), false);
    return instance;
}

void VideoPlayerUI::Init() {
    UIBase::Init();
    videoPlayer = object().Get<VideoPlayer>();
}

bool VideoPlayerUI::Prepare(const Shared<VideoClip>& clip) {
    if (!clip || !player() || !instance->videoPlayer) return false;
    instance->videoPlayer->clip = clip;
    instance->videoPlayer->Prepare();
    return true;
}

bool VideoPlayerUI::Play(const Shared<VideoClip>& clip, Action<> action, bool isLoop, bool isVideoDoneClose) {
    return player() && Play(clip, instance->wholeWindow, std::move(action), {}, isLoop, isVideoDoneClose);
}

bool VideoPlayerUI::Play(const Ref<RawImage>& rawImage, Action<> action, Action<> onStart, bool isLoop,
                         bool isVideoDoneClose) {
    if (!player() || !instance->videoPlayer) return false;
    return Play(instance->videoPlayer->clip, rawImage, std::move(action), std::move(onStart), isLoop, isVideoDoneClose);
}

bool VideoPlayerUI::Play(const Shared<VideoClip>& clip, const Ref<RawImage>& rawImage, Action<> action,
                         Action<> onStart, bool isLoop, bool isVideoDoneClose) {
    if (!player()) return false;
    instance->Apply(clip, rawImage, std::move(action), std::move(onStart), isLoop, isVideoDoneClose);
    return true;
}

void VideoPlayerUI::Apply(const Shared<VideoClip>& clip, const Ref<RawImage>& picture, Action<> action,
                          Action<> onStart, bool isLoop, bool isVideoDoneClose) {
    if (!videoPlayer || !clip) return;
    SetActive(true);
    UIUtil::SetActive(wholeWindow, picture == wholeWindow);
    UIUtil::SetRawImage(picture, videoPlayer->target);
    videoPlayer->clip = clip;
    videoPlayer->loop = isLoop;
    videoPlayer->ended.RemoveAll();
    videoPlayer->started.RemoveAll();
    onEnd = std::move(action);
    if (onEnd) {
        videoPlayer->ended.Add(Bind(this, [this, isVideoDoneClose] { OnEnd(isVideoDoneClose); }));
        videoPlayer->started.Add(std::move(onStart));
        videoPlayer->SetVolume(1);
    }
    videoPlayer->Play();
}

void VideoPlayerUI::OnEnd(bool isVideoDoneClose) {
    videoPlayer->ended.RemoveAll();
    SetActive(false);
    if (isVideoDoneClose) videoPlayer->Stop();
    onEnd.Take()();
}

bool VideoPlayerUI::Stop() {
    if (!player()) return false;
    instance->SetActive(false);
    if (instance->videoPlayer) instance->videoPlayer->Stop();
    return true;
}

bool VideoPlayerUI::isPlaying() { return instance && instance->videoPlayer && instance->videoPlayer->isPlaying(); }

double VideoPlayerUI::currentFrameRate() {
    if (!instance || !instance->videoPlayer) return 1;
    auto& shown = *instance->videoPlayer;
    return shown.frameCount() ? double(shown.frame()) / shown.frameCount() : 0;
}
