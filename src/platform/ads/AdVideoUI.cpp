#include "platform/ads/AdVideoUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/MainUI.h"

COMPONENT(AdVideoUI)

bool AdVideoUI::Play(Action<bool> onClosed) {
    auto ui = MainUI::ActiveUI<AdVideoUI>(UI::PlatformWindowUI, UIResc("Platform", "AdVideoUI"), 1001);
    if (!ui || !ui->video || !ui->video->clip) return MainUI::RemoveUI(UI::PlatformWindowUI), false;
    ui->onClosed = std::move(onClosed);
    ui->video->Play();
    return true;
}

void AdVideoUI::Init() {
    if (!video) return;
    video->ended.Add(Bind(this, [this] { Close(true); }));
    if (image) image->SetTexture(video->target);
}

void AdVideoUI::Close(bool isWatched) {
    auto answer = onClosed.Take();
    MainUI::RemoveUI(UI::PlatformWindowUI);
    answer(isWatched);
}
