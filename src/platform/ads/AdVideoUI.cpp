/*
 * Plays a clip in the platform window and answers once through onClosed. The end of the video
 * leads to Close(true), the button and the back key to Close(false).
 */
#include "platform/ads/AdVideoUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(AdVideoUI)

bool AdVideoUI::Play(Shared<VideoClip> clip, Action<bool> onClosed) {
    MainUI::RemoveUI(UI::PlatformWindowUI);
    auto ui = MainUI::Open<AdVideoUI>(UI::PlatformWindowUI, UIResc("Platform", "AdVideoUI"));
    if (!ui) return false;
    ui->onClosed = std::move(onClosed);
    ui->video->clip = std::move(clip);
    ui->video->Play();
    return true;
}

void AdVideoUI::Init() {
    video->ended.Add(Bind(this, [this] { Close(true); }));
    UIUtil::SetRawImage(image, video->target);
}

void AdVideoUI::OnFrame() { UIUtil::SetSlider(slider_Seen, float(video->frame()), 0, float(video->frameCount())); }

void AdVideoUI::Close(bool isWatched) {
    // Taken before the window is removed, so that Clear, which takes the same callback, can't add
    // a false to this answer.
    auto answer = onClosed.Take();
    MainUI::RemoveUI(UI::PlatformWindowUI);
    answer(isWatched);
}
